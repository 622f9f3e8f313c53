namespace MirelQuorin;

/// <summary>Players, as the server describes them.</summary>
public static class UserInfoEntity
{
    /// <summary>The player's own data, which the header of every screen shows.</summary>
    public class UserInfo
    {
        public string user_name;
        public string player_lv;
        public string exp;
        public string need_exp;
        public int stamina;
        public int stamina_max;

        /// <summary>Seconds until the next point.</summary>
        public int stamina_time;

        /// <summary>Seconds until the stamina is full.</summary>
        public int stamina_full_time;

        /// <summary>Price for restoring all stamina.</summary>
        public int stamina_price;

        /// <summary>Stamina that each of the <see cref="CommonConstants.STAMINA_DRINKS"/> restores.</summary>
        public List<int> stamina_drinks;
        public int max_friend;
        public int max_eq_count;
        public int login_datetime;
        public string login_date;
        public int gold;

        /// <summary>Free and paid money together.</summary>
        public int total_money;
        public int free_money;
        public int charge_money;
        public string icon_chara_id;
        public string icon_style_id;
        public string icon_image_id;
        public string friend_chara_id;
        public string friend_style_id;
        public string friend_image_id;
        public string tutorial_flag;
        public string user_code;
        public int session_time;
    }

    /// <summary>Another player: friend, stranger or helper in a quest.</summary>
    public class FriendInfo
    {
        public string user_id;

        /// <summary>A <see cref="FriendStatus"/>.</summary>
        public int status;
        public string user_name;
        public string player_lv;
        public string login_datetime;
        public string login_date;
        public string login_text;
        public string icon_chara_id;
        public string icon_style_id;
        public string friend_chara_id;
        public string friend_style_id;
        public string tutorial_flag;
        public string user_code;
        public StyleEntity.StyleInfo style_info;
        public List<EquipmentEntity.EqInfo> eq_list;
    }
}
