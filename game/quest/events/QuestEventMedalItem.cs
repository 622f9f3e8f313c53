namespace MirelQuorin;

/// <summary>An event's money, and how much of it there is.</summary>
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
