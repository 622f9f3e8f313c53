namespace MirelQuorin;

/// <summary>An item that can be spent for more experience in an event.</summary>
public sealed class QuestBoostItem : Component
{
    CommonImage _ItemIcon;
    Label _ItemCount, _ItemRate;
    SceneObject _BoostOn;
    ItemEntity.EventItemInfo? _eventItemInfo;
    int _indexKey;
    bool _isApiBost;

    /// <param name="indexKey">The index in the event's list of items.</param>
    public void Init(ItemEntity.EventItemInfo itemInfo, int indexKey)
    {
        (_eventItemInfo, _indexKey) = (itemInfo, indexKey);
        _ItemIcon.SetImage((int)FileType.Item, itemInfo.item_id, $"{itemInfo.item_type_id}", FileConstants.FILE_OPTION_SS, true);
        _ItemCount.Text = $"×{itemInfo.item_count:#,0}";
        _ItemRate.Text = itemInfo.boost_rate;
        // The data are loaded again after each run, but the player's choice stays.
        Use(_isApiBost && itemInfo.item_count > 0);
        Object.State = itemInfo.item_count > 0 ? Object.State : "none";
    }

    public void OnBoost() => OnBoost(_isApiBost ? 0 : 1);

    public void OnBoost(int isBool)
    {
        if (_eventItemInfo is not { item_count: > 0 }) return;
        SoundManager.Tap();
        Use(isBool == 1);
    }

    void Use(bool on)
    {
        _isApiBost = _BoostOn.Shown = on;
        Object.State = on ? "on" : "";
        if (ApiCommonDto.userQuestInfo?.event_item_list is { } items && _indexKey < items.Count) items[_indexKey].is_boost = on;
    }
}
