namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public FriendStatus FriendStatusOf(Player other) => player.Friends.GetValueOrDefault(other.player_id);

    /// <summary>Returns all friends, and the players with open requests.</summary>
    public List<UserInfoEntity.FriendInfo> Friends() => [.. master.Players.Where(other => FriendStatusOf(other) != FriendStatus.NONE).Select(Describe)];
}
