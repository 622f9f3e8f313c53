/*
 * Requests suggested players and stores them in userFriendSearch. UserFriendSearchApi fills the
 * same field, so the later answer replaces the earlier one, and FriendView is told if it exists.
 */
namespace MirelQuorin;

/// <summary>Requests players who are suggested as friends.</summary>
public sealed class UserFriendRecomendApi : Endpoint<UserFriendRecomendApi, UserFriendDto.UserFriendInfo>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND_RECOMEND;

    public void PostData() => Post();

    protected override void OnAnswer(UserFriendDto.UserFriendInfo record)
    {
        ApiCommonDto.userFriendSearch = record;
        if (FriendView.Exists) FriendView.Instance.UserFriendRecomendApiCallBack();
    }
}
