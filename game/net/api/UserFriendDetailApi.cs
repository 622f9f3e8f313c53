/*
 * Requests the details of one player by user id and stores them for FriendDetailPanel.
 */
namespace MirelQuorin;

public sealed class UserFriendDetailApi : Endpoint<UserFriendDetailApi, UserFriendDto.UserFriendDetail>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND_DETAIL;

    public void PostData(string friendUserId) => Post((ApiConstants.FRIEND_USER_ID, friendUserId));

    protected override void OnAnswer(UserFriendDto.UserFriendDetail record)
    {
        ApiCommonDto.userFriendDetail = record;
        // The panel may be gone when the answer arrives, so it is called only if it exists.
        if (FriendDetailPanel.Exists) FriendDetailPanel.Instance.InitDetailApiCallback();
    }
}
