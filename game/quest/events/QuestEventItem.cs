namespace MirelQuorin;

/// <summary>The number of an event's item, for places that already show its picture.</summary>
public sealed class QuestEventItem : Component
{
    Label _ItemCount;

    public void Init(ItemEntity.EventItemInfo item) => _ItemCount.Text = $"×{item.item_count:#,0}";
}
