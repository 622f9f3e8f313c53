namespace MirelQuorin;

/// <summary>Starts a fight on a floor of the forest. All its fighters have been shown before, so nothing needs to be downloaded.</summary>
public sealed class UserQuestDungeonPlayApi : FightEntry<UserQuestDungeonPlayApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_START;
    protected override string ActionName => "クエスト";

    public void PostData() => Post(
        (ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""), (ApiConstants.TOTAL_QUEST_COUNT, $"{ApiCommonDto._totalQuestCount + 1}"),
        (ApiConstants.PARTY_ID, "1"), (ApiConstants.FORMATION_ID, ApiCommonDto._formationId ?? ""),
        (ApiConstants.STYLE_IDS, Json.Write(ApiCommonDto._questStyleIds ?? [])), (ApiConstants.FRIEND_USER_ID, "0"), (ApiConstants.FRIEND_STYLE_ID, "0"));

    protected override void Enter(UserQuestDto.UserQuestStartInfo record) => Begin();

    /// <summary>After a refusal the scene is reloaded, since it was outdated: the time may have run out while the machine slept.</summary>
    protected override void AfterError()
    {
        if (WasRefused) SceneLoadManager.NextSceneRedirect(Scenes.Dungeon, Scenes.Dungeon);
        else base.AfterError();
    }
}
