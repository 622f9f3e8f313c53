namespace MirelQuorin;

/// <summary>Asks once more who is a friend, without leaving the scene.</summary>
public sealed class UserFriendListApi : Endpoint<UserFriendListApi, UserFriendDto.UserFriendInfo>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND;
    public void PostData() => Post();

    protected override void Take(UserFriendDto.UserFriendInfo record)
    {
        ApiCommonDto.userFriendInfo = record;
        FriendView.Instance.ShowRows();
    }
}
