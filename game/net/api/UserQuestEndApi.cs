/*
 * Sends the result of a won quest and hands the answer to the battle scene. ResultValues gathers
 * the data from ApiCommonDto and the battle view, so both must still hold the fight when the
 * report is sent. The answer is stored and the owned lists are saved before the scene goes on.
 */
namespace MirelQuorin;

/// <summary>Reports a won quest.</summary>
public sealed class UserQuestEndApi : FightReport<UserQuestEndApi, UserQuestDto.UserQuestEndInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_END;
    protected override string ActionName => "クエスト";

    static bool Skips => ApiCommonDto._questSkipCount > 0;

    /// <summary>
    /// With a skip count of 2 the skip flag "1" is sent in place of the battle log; with 0 the log
    /// is sent as JSON. PARAM_LIST is added only if Left returns a value.
    /// </summary>
    protected override (string, string)[] ResultValues =>
    [
        (ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""),
        (ApiConstants.TOTAL_QUEST_COUNT, $"{ApiCommonDto._totalQuestCount}"),
        Skips ? (ApiConstants.SKIP_FLAG, "1") : (ApiConstants.BATTLE_INFO, Json.Write(BattleView.Instance.battleLog)),
        .. BattleView.Instance.Left(BattleView.Instance._battleMemberLeftList) is { } left
            ? [(ApiConstants.PARAM_LIST, left)] : Array.Empty<(string, string)>(),
    ];

    public void PostData()
    {
        Send();
        if (Skips) CommonLoading.Instance.SetLoadingActive(false, true);
    }

    protected override void OnAnswer(UserQuestDto.UserQuestEndInfo record)
    {
        ApiCommonDto.userQuestEndInfo = record;
        OwnedLists.Save(record.user_chara_list, record.user_style_list, record.user_eq_list);
        if (BattleSceneManager.IsTutorial)
        {
            // The tutorial leaves the scene without BattleEndApiFinish and without storing a
            // notice of a new chapter, so the answer is marked as shown here.
            HttpManager.MarkAnswerShown();
            BattleSceneManager.Instance.Leave();
            return;
        }
        UserQuestApi.SaveNextMap(record.quest_result_info.next_map_flag, record.quest_result_info.next_map_text);
        BattleSceneManager.Instance.BattleEndApiFinish();
    }

    /// <summary>
    /// Sends the report again, with its values gathered anew.
    /// </summary>
    protected override void AfterError() => PostData();
}
