/*
 * Sends a vote, puts the answer in the field that UserCharaRecommendApi also fills, and updates
 * the list in RecommendView.
 */
namespace MirelQuorin;

/// <summary>Votes for a favourite character.</summary>
public sealed class UserCharaRecommendPostApi : Endpoint<UserCharaRecommendPostApi, UserHomeDto.UserCharaRecomend>
{
    protected override string ApiName => ApiConstants.API_USER_CHARA_RECOMMEND_POST;
    protected override string ActionName => "投票";

    /// <summary>
    /// The flag is "1" only for exactly 1: 0, 2 or -1 send "0".
    /// </summary>
    public void PostData(string charaId, int allFlag) => Post((ApiConstants.CHARA_ID, charaId), (ApiConstants.ALL_FLAG, allFlag == 1 ? "1" : "0"));

    protected override void OnAnswer(UserHomeDto.UserCharaRecomend record)
    {
        ApiCommonDto.userCharaRecommend = record;
        // A null or empty message opens no popup; the list is updated either way.
        if (!string.IsNullOrEmpty(record.post_message)) CommonLoading.Instance.SystemPopup("確認", record.post_message, CallbackError);
        RecommendView.Instance.UpdateList();
    }
}
