namespace MirelQuorin;

/// <summary>An item that summons a boss. It hangs in the event's scene, with its number on a tag.</summary>
public sealed class QuestEventPriceTag : Component
{
    Image _Picture;
    Label _ItemCount;

    public void Init(ItemEntity.EventItemInfo item, Archive? archive)
    {
        EventPicture.Show(_Picture, archive, item.item_id + "_hanging");
        _ItemCount.Text = $"x{item.item_count:#,0}";
    }
}
