namespace MirelQuorin;

/// <summary>The money of an event, and how much of it the player has.</summary>
public sealed class QuestEventMedalItem : Component
{
    Label _ItemCount;
    CommonImage _Icon;

    public void Init(ItemEntity.EventItemInfo item)
    {
        _ItemCount.Text = $"x{item.item_count:#,0}";
        _Icon.SetImage((int)FileType.Item, item.item_id, $"{item.item_type_id}", FileConstants.FILE_OPTION_SS, true);
    }
}
