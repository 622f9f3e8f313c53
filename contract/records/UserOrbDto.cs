/*
 * Carries the orbs of a player with the Styles whose skills can take them, and the answer to a
 * sale of orbs. Both answers list orbs as UserOrbInfo.
 */
namespace MirelQuorin;

/// <summary>Orbs, which can be put on skills. All their values are sent as texts.</summary>
public static class UserOrbDto
{
    public class UserOrbInfo
    {
        public string user_orb_id;
        public string orb_id;
        public string style_id;
        public string skill_id;
        public string name;
        /// <summary>
        /// Parse the numeric texts of an orb before adding them up: "9" + "10" gives "910", not 19.
        /// </summary>
        public string cost_mp;
        public string add_mp;
        public string cool_time;
        public string effect_param;
        public string effect_count;
        public string effect_rate;
        public string sell_gold;
        public string description;
        public string image_id;
    }

    public class UserOrbSkillInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<StyleEntity.StyleInfo> style_list;
        public List<UserOrbInfo> user_orb_list;
    }

    public class UserOrbSellInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string gold;
        public List<UserOrbInfo> user_orb_list;
    }
}
