/*
 * Requests the friend info for its scene and puts it in ApiCommonDto.userFriendInfo, which
 * UserFriendListApi and UserFriendUpdateApi replace later.
 */
namespace MirelQuorin;

public sealed class UserFriendApi : SceneEndpoint<UserFriendApi, UserFriendDto.UserFriendInfo>
{
    protected override string ApiName => ApiConstants.API_USER_FRIEND;

    public void PostData() => Post();

    protected override void Store(UserFriendDto.UserFriendInfo record) => ApiCommonDto.userFriendInfo = record;
}
