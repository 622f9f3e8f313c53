/*
 * Loads the battle data into ApiCommonDto.userBattle, which UserBattlePlayerApi later updates in
 * place.
 */
namespace MirelQuorin;

public sealed class UserBattleApi : SceneEndpoint<UserBattleApi, UserBattleDto.UserBattleInfo>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE;
    /// <summary>
    /// Empty rather than null: the call still gets one retry, but Possessions counts it as a
    /// change, which outdates the answers stored before it.
    /// </summary>
    protected override string ActionName => "";

    public void PostData() => Post();

    protected override void Store(UserBattleDto.UserBattleInfo record) => ApiCommonDto.userBattle = record;

    /// <summary>Goes home, unless the player is still there.</summary>
    protected override void AfterError()
    {
        if (Stage.SceneName == Scenes.Home) base.AfterError();
        else SceneLoadManager.ContinueAfterCall(false, () => NextSceneManager.Go(Scenes.Home));
    }
}
