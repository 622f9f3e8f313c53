/*
 * Requests the ranking of one quest group. The record is stored before the popup updates, because
 * UpdateDisplay takes no argument, while the landing page gets it directly.
 */
namespace MirelQuorin;

public sealed class UserQuestEventRankingApi : Endpoint<UserQuestEventRankingApi, UserQuestDto.UserBattleRankingInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_EVENT_RANKING;

    public void PostData(string quest_group_id) => Post((ApiConstants.QUEST_GROUP_ID, quest_group_id));

    protected override void OnAnswer(UserQuestDto.UserBattleRankingInfo record)
    {
        ApiCommonDto.userQuestBattleRankingInfo = record;
        QuestEventRankingPopupPanel.Instance.UpdateDisplay();
        QuestLandingPageView.Instance.Renew(record);
    }

    /// <summary>
    /// Goes to the home screen after a refusal as well as after a failed connection.
    /// </summary>
    protected override void AfterError() => NextSceneManager.Go(Scenes.Home);
}
