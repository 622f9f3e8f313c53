/*
 * Describes missions grouped by type, the answer to claiming their rewards, and mission panels.
 * UserMissionReward brings back at most one group, which may be null, so it can't replace the
 * whole list of UserMissionInfo. Panel cells have a text as status and missions a number, so the
 * two aren't interchangeable.
 */
namespace MirelQuorin;

public static class UserMissionDto
{
    public class UserMissionInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<MissionTypeInfo> mission_type_list;
    }

    /// <summary>
    /// A group of missions, whereas UserQuestDto.MissionTypeInfo is a single mission with a clear
    /// flag.
    /// </summary>
    public class MissionTypeInfo
    {
        public string mission_type_id;
        public string mission_type_name;
        public List<MissionInfo> mission_list;
    }

    public class MissionInfo
    {
        public string mission_id;
        public string mission_name;
        public int mission_status;
        public int mission_count;
        public int complete_count;
        public int link_type_id;
        public string load_url;
        /// <summary>
        /// The reward is spread over four fields here, but claimed rewards come as
        /// RewardEntity.RewardInfo.
        /// </summary>
        public int reward_type_id;
        public string reward_id;
        public int reward_count;
        public string reward_name;
        public string limit_date;
    }

    public class UserMissionReward
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public MissionTypeInfo? mission_type_info;
        public List<RewardEntity.RewardInfo> reward_list;
    }

    public class UserPanelMissionInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string panel_mission_id;
        public List<PanelMissionInfo> mission_list;
    }

    /// <summary>One cell of a mission panel.</summary>
    public class PanelMissionInfo
    {
        public string panel_id;

        /// <summary>"1" open, "2" completed, "3" completed but not shown as such yet.</summary>
        public string status;
        public string link_id;
    }
}
