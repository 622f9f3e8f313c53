namespace MirelQuorin;

/// <summary>How much there is of an event's item, where its picture stands already.</summary>
public sealed class QuestEventItem : Component
{
    Label _ItemCount;

    public void Init(ItemEntity.EventItemInfo item) => _ItemCount.Text = $"×{item.item_count:#,0}";
}
