/*
 * Reports a fight that is given up, then leaves the battle on success and on error alike: an
 * answer leads to Scenes.Royale, an error to Scenes.Home. Both go through Leave, which deletes the
 * battle voices before changing the scene.
 */
namespace MirelQuorin;

/// <summary>Gives up a fight against another troupe.</summary>
public sealed class UserBattleRetireApi : Endpoint<UserBattleRetireApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_RETIRE;
    protected override int Retries => 0;

    public void PostData(int battleStatus, int battleTypeId)
    {
        Stage.KeepScreenOn = false;
        Post((ApiConstants.BATTLE_TYPE_ID, $"{battleTypeId}"), (ApiConstants.STATUS, $"{battleStatus}"));
    }

    protected override void OnAnswer(ApiCommonDto.BaseInfo record) => Leave(Scenes.Royale);
    protected override void AfterError() => Leave(Scenes.Home);

    static void Leave(string scene)
    {
        BattleSceneManager.DeleteVoices();
        NextSceneManager.Go(scene);
    }
}
