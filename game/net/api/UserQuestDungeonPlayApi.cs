namespace MirelQuorin;

/// <summary>A fight on a floor of the forest. Whoever can stand there has been seen before: nothing is fetched.</summary>
public sealed class UserQuestDungeonPlayApi : FightEntry<UserQuestDungeonPlayApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_START;
    protected override string Deed => "クエスト";

    public void PostData() => Post(
        (ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""), (ApiConstants.TOTAL_QUEST_COUNT, $"{ApiCommonDto._totalQuestCount + 1}"),
        (ApiConstants.PARTY_ID, "1"), (ApiConstants.FORMATION_ID, ApiCommonDto._formationId ?? ""),
        (ApiConstants.STYLE_IDS, Json.Write(ApiCommonDto._questStyleIds ?? [])), (ApiConstants.FRIEND_USER_ID, "0"), (ApiConstants.FRIEND_STYLE_ID, "0"));

    protected override void Enter(UserQuestDto.UserQuestStartInfo record) => Begin();

    /// <summary>What was refused was out of date on the screen, too: the time may have run out while the machine slept.</summary>
    protected override void AfterError()
    {
        if (WasRefused) SceneLoadManager.NextSceneRedirect(Scenes.Dungeon, Scenes.Dungeon);
        else base.AfterError();
    }
}
