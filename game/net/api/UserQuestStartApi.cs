namespace MirelQuorin;

public sealed class UserQuestStartApi : FightEntry<UserQuestStartApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_START;
    protected override string ActionName => "クエスト";

    public void PostData()
    {
        List<(string, string)> keys =
        [
            (ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""),
            (ApiConstants.TOTAL_QUEST_COUNT, $"{ApiCommonDto._totalQuestCount + 1}"),
            (ApiConstants.PARTY_ID, ApiCommonDto._partyId),
            (ApiConstants.FRIEND_USER_ID, ApiCommonDto._friendUserId),
            (ApiConstants.FRIEND_STYLE_ID, ApiCommonDto._friendStyleId),
        ];
        if (ApiCommonDto._questSkipCount > 0) keys.Add((ApiConstants.SKIP_FLAG, "1"));
        if (Items is { Count: > 0 } items) keys.Add((ApiConstants.ITEM_IDS, Json.Write(items)));
        Post([.. keys]);
    }

    /// <summary>The items that the player spends on this quest: boosts, or those that summon a boss.</summary>
    static List<string>? Items => Boosts ?? QuestSceneManager.SummonItems;

    /// <summary>The boosts selected in an event in which a Style is raised. They increase the rewards. Null in other quests.</summary>
    public static List<string>? Boosts => !QuestSceneManager.IsGrowEvent ? null
        : [.. ApiCommonDto.userQuestInfo!.event_item_list.Where(item => item.is_boost).Select(item => item.item_id)];

    /// <summary>Also reloads the quest, since its view may have been outdated.</summary>
    protected override void AfterError()
    {
        base.AfterError();
        if (QuestStoryView.Exists) SceneLoadManager.Reload(QuestStoryView.Instance.Load);
    }
}
