/*
 * Copies the new opponents and update counts into the stored userBattle instead of replacing it,
 * so its other data, such as party_list, remains. UserBattleApi must have stored that object
 * first.
 */
namespace MirelQuorin;

/// <summary>Requests other opponents.</summary>
public sealed class UserBattlePlayerApi : Endpoint<UserBattlePlayerApi, UserBattleDto.UserBattlePlayerInfo>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_PLAYER;
    protected override string ActionName => "";

    public void PostData() => Post();

    protected override void OnAnswer(UserBattleDto.UserBattlePlayerInfo record)
    {
        var royale = ApiCommonDto.userBattle!;
        (royale.battle_user_list, royale.battle_style_list) = (record.battle_user_list, record.battle_style_list);
        (royale.update_count, royale.update_max_count) = (record.update_count, record.update_max_count);
        // Without a PvpSceneManager on the stage, the scene still has to be loaded.
        if (Stage.Find<PvpSceneManager>() is { } scene) scene.CallbackBattlePlayerApi();
        else SceneLoadManager.ApiToLoadScene(true);
    }
}
