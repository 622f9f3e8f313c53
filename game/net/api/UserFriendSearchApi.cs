/*
 * Looks up a player by code and stores the answer in userFriendSearch, which it shares with
 * UserFriendRecomendApi.
 */
namespace MirelQuorin;

/// <summary>Finds a player by the code that players can share.</summary>
public sealed class UserFriendSearchApi : Endpoint<UserFriendSearchApi, UserFriendDto.UserFriendInfo>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND_SEARCH;

    public void PostData(string userCode) => Post((ApiConstants.USER_CODE, userCode));

    protected override void OnAnswer(UserFriendDto.UserFriendInfo record)
    {
        ApiCommonDto.userFriendSearch = record;
        // If the view is gone, the answer is still stored and only the callback is skipped.
        if (FriendView.Exists) FriendView.Instance.UserFriendSearchApiCallBack();
    }
}
