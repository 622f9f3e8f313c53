namespace MirelQuorin.Backend;

/// <summary>The friend scene opens. Whoever was asked for friendship the last time has said yes meanwhile.</summary>
sealed class UserFriend : Call
{
    public override string Name => ApiConstants.API_USER_FRIEND;

    public override object Answer(Account player, Request request)
    {
        foreach (var (other, status) in player.Friends)
            if (status == FriendStatus.SEND) player.Friends[other] = FriendStatus.EACH;
        return new UserFriendDto.UserFriendInfo { friend_list = Known(player) };
    }

    /// <summary>Everybody with whom there is something: friends and open requests.</summary>
    List<UserInfoEntity.FriendInfo> Known(Account player) =>
    [
        .. from other in World.Master.Players
        let status = player.Friends.GetValueOrDefault(other.player_id)
        where status != FriendStatus.NONE
        select World.Records.Describe(other, status, World.Now),
    ];
}
