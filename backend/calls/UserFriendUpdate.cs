/*
 * Moves the player's relation to another player from one state to the next. The requested action
 * and the current status are matched as a pair, and a pair that isn't listed is refused. The limit
 * is checked before anything is stored, so a refusal leaves the friend list as it was.
 */
namespace MirelQuorin.Backend;

/// <summary>Sends or answers a friend request, or ends a friendship.</summary>
sealed class UserFriendUpdate : Call
{
    public override string Name => ApiConstants.API_USER_FRIEND_UPDATE;

    public override object Answer(Account player, Request request)
    {
        var other = Context.Master.Players.Find(request.Text(ApiConstants.FRIEND_USER_ID)) ?? throw new RefusedException("この座長は、もう旅に出てしまいました。");
        var what = (FriendUpdateType)request.Number(ApiConstants.UPDATE_TYPE_ID, 1, 5);
        var next = (what, RecordsOf(player).FriendStatusOf(other)) switch
        {
            (FriendUpdateType.REQUEST, FriendStatus.NONE) => FriendStatus.SEND,
            // The other player has asked already, so a request accepts that, too.
            (FriendUpdateType.REQUEST or FriendUpdateType.APPLY, FriendStatus.RECEIVE) => FriendStatus.EACH,
            (FriendUpdateType.CANCEL, FriendStatus.SEND) => FriendStatus.NONE,
            (FriendUpdateType.REJECT, FriendStatus.RECEIVE) => FriendStatus.NONE,
            (FriendUpdateType.DELETE, FriendStatus.EACH) => FriendStatus.NONE,
            _ => throw new RefusedException("この座長との間がらは、\nもう変わっています。"),
        };
        // Requests are always accepted, so they count towards the limit, too.
        var most = Context.Master.Rules.max_friend.ValueAt(player.Rank(Context.Master).Level);
        // Received requests don't count, so accepting one adds to the number: with a limit of 30
        // and 30 counted, it is refused. Cancelling, rejecting and deleting pass even then.
        if (next != FriendStatus.NONE && player.Friends.Values.Count(status => status is FriendStatus.EACH or FriendStatus.SEND) >= most)
            throw new RefusedException($"フレンドは{most}人までです。\nランクが上がると、増やせます。");
        // Having no relation is stored as a missing entry, not as NONE.
        if (next == FriendStatus.NONE) player.Friends.Remove(other.player_id);
        else player.Friends[other.player_id] = next;
        return new UserFriendDto.UserFriendInfo { friend_list = RecordsOf(player).Friends() };
    }
}
