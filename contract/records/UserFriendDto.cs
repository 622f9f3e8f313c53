/*
 * Shapes the player's friend list and the detail of one friend, reusing the FriendInfo of
 * UserInfoEntity in both and adding a party to the detail.
 */
namespace MirelQuorin;

public static class UserFriendDto
{
    public class UserFriendInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<UserInfoEntity.FriendInfo> friend_list;
    }

    public class UserFriendDetail
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.FriendInfo friend_info;
        public UserPartyDto.PartyInfo party_info;
    }
}
