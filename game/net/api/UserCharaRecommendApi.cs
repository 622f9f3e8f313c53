namespace MirelQuorin;

/// <summary>How the vote for the favourite stands.</summary>
public sealed class UserCharaRecommendApi : Endpoint<UserCharaRecommendApi, UserHomeDto.UserCharaRecomend>
{
    protected override string ApiName => ApiConstants.API_USER_CHARA_RECOMMEND;

    /// <summary>The hall needs its picture first.</summary>
    protected override bool EndsWaiting => false;

    public void PostData() => Post();

    protected override void Take(UserHomeDto.UserCharaRecomend record)
    {
        ApiCommonDto.userCharaRecommend = record;
        HomeView.Instance.OnRecommendView();
    }
}
