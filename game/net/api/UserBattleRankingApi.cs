/*
 * Stores the ranking, then refreshes the ranking popup if it is shown, or otherwise calls back
 * PvpSceneManager. Its ActionName stays null, so the answers stored before it remain current.
 */
namespace MirelQuorin;

public sealed class UserBattleRankingApi : Endpoint<UserBattleRankingApi, UserBattleDto.UserBattleRankingInfo>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_RANKING;

    public void PostData() => Post();

    protected override void OnAnswer(UserBattleDto.UserBattleRankingInfo record)
    {
        ApiCommonDto.userBattleRanking = record;
        if (EventRankingPopupPanel.Exists && EventRankingPopupPanel.Instance.Shown) EventRankingPopupPanel.Instance.ApiCallBack();
        else PvpSceneManager.Instance.UserBattleApiCallBack();
    }
}
