/*
 * Shows the item, the count and the proceeds of a sale, and keeps the sale as an action until
 * OKButton runs it through ItemView; CancelButton only hides the panel.
 */
namespace MirelQuorin;

/// <summary>Asks for confirmation before items are sold.</summary>
public sealed class ItemConfirmPanel : SingletonComponentFast<ItemConfirmPanel>
{
    CommonImage _icon;
    Label _nameText, _numText, _goldText;
    Action? sell;

    public void Init(ItemEntity.ItemInfo item, int count)
    {
        // Item and count are fixed here, so a later change of the choice doesn't alter the
        // confirmed sale.
        sell = () => ItemView.Instance.UserItemSell(item.item_id, $"{count}");
        _icon.SetImage((int)FileType.Item, item.item_id, $"{item.item_type_id}", FileConstants.FILE_OPTION_SS, true);
        (_nameText.Text, _numText.Text, _goldText.Text) = (item.item_name, $"×{count:#,0}", $"{(long)count * item.sell_gold:#,0}");
        Show();
    }

    public void OKButton()
    {
        if (!ClickManager.TryTap()) return;
        Hide();
        sell?.Invoke();
    }

    public void CancelButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
