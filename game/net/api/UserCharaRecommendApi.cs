namespace MirelQuorin;

/// <summary>Requests the result of the vote for the favourite character.</summary>
public sealed class UserCharaRecommendApi : Endpoint<UserCharaRecommendApi, UserHomeDto.UserCharaRecomend>
{
    protected override string ApiName => ApiConstants.API_USER_CHARA_RECOMMEND;

    /// <summary>The view loads its picture before it opens.</summary>
    protected override bool HidesLoading => false;

    public void PostData() => Post();

    protected override void OnAnswer(UserHomeDto.UserCharaRecomend record)
    {
        ApiCommonDto.userCharaRecommend = record;
        HomeView.Instance.OnRecommendView();
    }
}
