/*
 * Sends one change to a friendship, whose kind is chosen by updateTypeId, and takes the friend
 * info in the answer as the new state. A refusal makes FriendView reload if it exists.
 */
namespace MirelQuorin;

/// <summary>Sends, cancels or answers a friend request, or removes a friend.</summary>
public sealed class UserFriendUpdateApi : Endpoint<UserFriendUpdateApi, UserFriendDto.UserFriendInfo>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND_UPDATE;
    protected override string ActionName => "";
    protected override int Retries => 0;

    public void PostData(string friendUserId, string updateTypeId) =>
        Post((ApiConstants.FRIEND_USER_ID, friendUserId), (ApiConstants.UPDATE_TYPE_ID, updateTypeId));

    protected override void OnAnswer(UserFriendDto.UserFriendInfo record)
    {
        ApiCommonDto.userFriendInfo = record;
        // The open scene decides which view is told, since both use this call. In any other scene
        // the answer is only stored.
        if (Stage.SceneName == Scenes.Friend) FriendView.Instance.UserFriendUpdateApiCallBack();
        else if (Stage.SceneName == Scenes.Battle) ResultFriendView.Instance.OnApplyComplete();
    }

    protected override void AfterRefusal()
    {
        if (FriendView.Exists) FriendView.Instance.Reload();
    }
}
