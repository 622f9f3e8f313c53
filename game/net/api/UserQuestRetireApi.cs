/*
 * Reports a fight that ended without a win, with a status chosen by the caller. The battle scene
 * is left after an answer and after an error alike, but the sound of defeat is played only after
 * an answer.
 */
namespace MirelQuorin;

public sealed class UserQuestRetireApi : Endpoint<UserQuestRetireApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_RETIRE;
    protected override int Retries => 0;

    public void PostData(int questStatus)
    {
        // Happens before the call, so the screen may turn off again whatever becomes of the
        // report.
        Stage.KeepScreenOn = false;
        List<(string, string)> keys = [(ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""), (ApiConstants.STATUS, $"{questStatus}")];
        // This takes the right list, whereas the report of a won quest takes the left one. Without
        // a value from Left the key is omitted.
        if (BattleView.Instance.Left(BattleView.Instance._battleMemberRightList) is { } left) keys.Add((ApiConstants.PARAM_LIST, left));
        Post([.. keys]);
    }

    protected override void OnAnswer(ApiCommonDto.BaseInfo record)
    {
        TutorialView._isBackToApi = false;
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_BATTLE, SoundConstants.BATTLE_GAME_ORVER);
        BattleSceneManager.Instance.Leave();
    }

    /// <summary>The player can leave a lost fight even if the server can't be reached.</summary>
    protected override void AfterError()
    {
        TutorialView._isBackToApi = false;
        BattleSceneManager.Instance.Leave();
    }
}
