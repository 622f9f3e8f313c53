namespace MirelQuorin;

/// <summary>Looks a player up by the code that others can pass on.</summary>
public sealed class UserFriendSearchApi : Endpoint<UserFriendSearchApi, UserFriendDto.UserFriendInfo>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND_SEARCH;

    public void PostData(string userCode) => Post((ApiConstants.USER_CODE, userCode));

    protected override void Take(UserFriendDto.UserFriendInfo record)
    {
        ApiCommonDto.userFriendSearch = record;
        if (FriendView.Exists) FriendView.Instance.UserFriendSearchApiCallBack();
    }
}
