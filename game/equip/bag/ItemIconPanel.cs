/*
 * Fills a cell with an item's picture, name and count, and passes taps on to ItemView, which holds
 * the current item's id for all cells.
 */
namespace MirelQuorin;

/// <summary>A cell for an item, shown in a pocket of the trunk.</summary>
public sealed class ItemIconPanel : Component
{
    CommonImage _iconImageObject;
    Label _nameText, _numText;
    ItemEntity.ItemInfo? _itemInfo;

    public void Init(ItemEntity.ItemInfo item)
    {
        _itemInfo = item;
        (_nameText.Text, _numText.Text) = (item.item_name, $"×{item.item_count:#,0}");
        _iconImageObject.SetImage((int)FileType.Item, item.item_id, $"{item.item_type_id}", FileConstants.FILE_OPTION_SS, true);
        UpdateMark();
    }

    /// <summary>
    /// Compares with the id in ItemView, so after that id changes, each cell needs this call again
    /// to lose or gain its mark.
    /// </summary>
    public void UpdateMark() => Object.State = _itemInfo?.item_id == ItemView.Instance._current_item_id ? "chosen" : "";

    public void TapThis()
    {
        if (_itemInfo == null) return;
        SoundManager.Tap();
        ItemView.Instance.Choose(_itemInfo);
    }
}
