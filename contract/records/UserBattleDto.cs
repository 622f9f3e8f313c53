/*
 * These records carry the state of the ranked fights, from the player's own standing and opponents
 * to the result of a fight and the rewards. They hold no logic, and their fields are null or 0
 * until filled. Opponents and ranking rows share one type, and rewards end in the common
 * RewardInfo, except in BattleRankInfo, which spells out a single reward in its own fields.
 */
namespace MirelQuorin;

/// <summary>Ranked fights against the parties of other players.</summary>
public static class UserBattleDto
{
    public class UserBattleInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string battle_version;
        public string battle_open_flag;
        public int battle_count;
        public int battle_max_count;
        public string battle_time;
        public int battle_full_time;
        public int battle_recovery_count;
        /// <summary>
        /// Text here, but a number in BattleRankInfo, so comparing the two needs a conversion.
        /// </summary>
        public string battle_rank;
        /// <summary>
        /// Also text, while BattleUserInfo and UserBattleEndInfo keep battle_exp as a number.
        /// </summary>
        public string battle_exp;
        public string battle_need_rank;
        public string battle_need_exp;
        public string battle_need_max_exp;
        public string battle_limit;
        public int rank_no;
        public int item_count;
        public int update_count;
        public int update_max_count;

        /// <summary>"1" after reaching a new rank, "-1" after losing one at a season's end, "0" otherwise.</summary>
        public string rankup_flag;
        public List<BattleUserInfo> battle_user_list;
        public List<StyleEntity.StyleInfo> battle_style_list;
        public List<UserPartyDto.PartyInfo> party_list;
        public List<BattleRankInfo> battle_rank_list;
        public List<BattleRankRewardInfo> battle_rank_reward_list;
        public List<RankingRewardInfo> ranking_reward_list;
        /// <summary>
        /// May be null, so check it before reading its reward_list.
        /// </summary>
        public BattleRankRewardInfo? battle_total_reward_info;
    }

    /// <summary>
    /// Repeats the update counts and the two lists of UserBattleInfo under the same names and
    /// types, so values can be carried over field by field without conversion.
    /// </summary>
    public class UserBattlePlayerInfo
    {
        public string api_name;
        public string user_id;
        public int update_count;
        public int update_max_count;
        public List<BattleUserInfo> battle_user_list;
        public List<StyleEntity.StyleInfo> battle_style_list;
    }

    public class UserBattleRankingInfo
    {
        public string api_name;
        public string user_id;
        public List<BattleUserInfo> total_ranking_list;
    }

    public class UserBattleEndInfo
    {
        public string api_name;
        public string user_id;
        public int battle_exp;
        public string rankup_flag;
        public RewardEntity.RewardInfo reward_info;
    }

    public class BattleRankInfo
    {
        public int battle_rank;
        public string style_lv;
        public string rank_no;
        public string rank_count;
        public string reward_flag;
        /// <summary>
        /// Together with the next two fields this describes one reward like a RewardInfo, but the
        /// count is text and must be converted before it fits there.
        /// </summary>
        public int reward_type_id;
        public string reward_id;
        public string reward_count;
    }

    /// <summary>An opponent, or a row of the ranking.</summary>
    public class BattleUserInfo
    {
        public string user_id;
        public string user_name;
        public string chara_id;
        public string style_id;
        public string image_id;
        public string battle_rank;
        public int rank_no;
        public int battle_exp;
        public string total_score;
        public UserPartyDto.PartyInfo party_info;
        public List<StyleEntity.StyleInfo> user_style_list;
    }

    public class BattleRankRewardInfo
    {
        public string battle_rank;
        public int rank_no;
        public string open_date;
        public List<RewardEntity.RewardInfo> reward_list;
    }

    /// <summary>
    /// A reward for a range of places. The bounds are numbers beside the text in rank_no, so a
    /// place can be compared with them without parsing that text.
    /// </summary>
    public class RankingRewardInfo
    {
        public string rank_no;
        public int rank_no_start;
        public int rank_no_end;
        public List<RewardEntity.RewardInfo> reward_list;
    }
}
