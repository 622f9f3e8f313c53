namespace MirelQuorin;

/// <summary>The items of an event: its money, and the items that summon its bosses.</summary>
static class EventItems
{
    public static List<ItemEntity.EventItemInfo> Of(EventUse use) =>
        ApiCommonDto.userQuestInfo?.event_item_list?.FindAll(item => item.event_group_id == (int)use) ?? [];

    /// <summary>Shows the items for one use, as far as there are slots. Use 0 shows none.</summary>
    public static void Fill<T>(List<T> slots, EventUse use, Action<T, ItemEntity.EventItemInfo> show) where T : Component
    {
        var items = use == 0 ? [] : Of(use);
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Shown = i < items.Count;
            if (i < items.Count) show(slots[i], items[i]);
        }
    }
}
