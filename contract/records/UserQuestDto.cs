/*
 * Carries quests from the map to their results. UserQuestMainInfo lists the groups, UserQuestInfo
 * the quests of one group with the event around them, UserQuestStartInfo a fight with both sides
 * and its steps, and UserQuestEndInfo or QuestSkipInfo what a run brought. UserDungeonInfo reuses
 * QuestGroupInfo and QuestInfo for dungeons and their floors. JsonIgnore keeps two members out of
 * the JSON: IsBoss, worked out from event_group_id, and call_number, which the game sets itself.
 * The types check nothing, so readers handle nulls and parse numbers sent as texts.
 */
using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>Quests, their fights and the results, including dungeons and their floors.</summary>
public static class UserQuestDto
{
    public class UserQuestMainInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<QuestGroupInfo> quest_group_list;
        public List<ItemEntity.ItemInfo>? item_list;
    }

    /// <summary>Quests that belong together: those of a chapter, a character, a weekday or a dungeon.</summary>
    public class QuestGroupInfo
    {
        public int quest_type_id;
        public string quest_group_id;
        public string quest_group_name;
        public string open_flag;
        public string open_schedule;
        public int mode_id;
        public string style_id;
        public int event_id;
        /// <summary>
        /// A number, unlike the other flags of this record, so compare it with an int and not with
        /// a text.
        /// </summary>
        public int new_flag;
        public int x_pos;
        public int y_pos;
        public int header_type_id;
        public string header_text;
        public string open_name;
        public string complete_flag;
        public string play_flag;
        public string result_flag;
    }

    /// <summary>
    /// One opened group. It serves plain quests and events alike, so the fields about scores,
    /// rankings, boss chances and training don't matter to every group.
    /// </summary>
    public class UserQuestInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public int quest_type_id;
        public int event_type_id;
        public string quest_group_id;
        public string quest_group_name;
        public string quest_open_flag;
        public int mode_id;
        /// <summary>
        /// May lack the item that exchange_item_id names, so a search here has to allow for no
        /// match.
        /// </summary>
        public List<ItemEntity.EventItemInfo> event_item_list;
        public MissionCountInfo mission_count_info;
        public string boss_flag;
        public string exchange_flag;

        /// <summary>The id of the event's medals. <see cref="event_item_list"/> leaves them out if the event trains a character.</summary>
        public string exchange_item_id;
        public string mission_flag;
        public string gacha_group_id;
        public string event_time;
        public string story_flag;
        public string score_mission_flag;
        public int score;
        public int total_score;
        /// <summary>
        /// Starts as an empty text, so a title that is left out of the JSON reads as empty and not
        /// as null. An explicit null would still replace it by default.
        /// </summary>
        public string score_title = "";
        public string total_score_title = "";
        public string ranking_flag;
        public string single_ranking_flag;
        /// <summary>
        /// The player's place and points come three times: plain, first and second.
        /// UserBattleRankingInfo splits its lists in the same way.
        /// </summary>
        public int rank_no;
        public int point;
        public int first_rank_no;
        public int first_point;
        public int second_rank_no;
        public int second_point;
        public string summon_flag;
        public int chance_type_boss_id;
        public int chance_type_quest_id;
        public string chance_item_id;

        /// <summary>The highest number of runs in one skip; 10 if empty.</summary>
        public string max_skip_count;
        /// <summary>
        /// This and style_info_max are nullable, so check each before showing the trained
        /// character.
        /// </summary>
        public StyleEntity.StyleInfo? style_info_grow;
        public StyleEntity.StyleInfo? style_info_max;

        /// <summary>Names of the trained character's stats in this event, by their names in <see cref="Stat"/>.</summary>
        public Dictionary<string, string> lesson_names = [];
        /// <summary>
        /// The bosses by monster_id, to which the entries of event_monster_rate_list refer for name
        /// and level.
        /// </summary>
        public List<QuestEventMonsterInfo> monster_list;
        public List<QuestEventMonsterRate> event_monster_rate_list;
        public string image_id;
        public string image_sub_folder;
        public List<QuestInfo> quest_list;
        public List<UserPartyDto.PartyInfo> party_list;
        public List<StyleEntity.StyleInfo> style_list;
        public List<ItemEntity.ItemInfo>? item_list;
        public string event_reward_title;
        public List<RewardEntity.RewardInfo> event_reward_list;
    }

    public class QuestEventMonsterInfo
    {
        public string monster_id;
        public string monster_name;
        public int lv;
        public int item_rate;
    }

    /// <summary>The chance that three items call a certain boss.</summary>
    public class QuestEventMonsterRate
    {
        /// <summary>
        /// The rate belongs to three items and one boss together. The same items can therefore
        /// stand in several entries, one for each boss that they may call, and a search has to
        /// gather them all.
        /// </summary>
        public string item_a;
        public string item_b;
        public string item_c;
        public string monster_id;
        public int rate;
    }

    /// <summary>A quest, or a floor of a dungeon.</summary>
    public class QuestInfo
    {
        public string quest_id;
        public string quest_no;
        public string quest_name;
        public string stage_file_option;
        public string boss_monster_id;
        public string stamina;

        /// <summary>The item that pays for the quest: stamina or an event item.</summary>
        public string stamina_item_id;
        /// <summary>
        /// This and quest_count are texts, while total_quest_count and clear_count are ints, so
        /// parse before comparing across them.
        /// </summary>
        public string max_count;
        public string quest_count;

        /// <summary>Number of times that the quest was played.</summary>
        public int total_quest_count;
        public string story_flag;
        public string story_id;
        public string rare_quest_flag;
        public string skip_flag;
        public int skip_open_count;
        public int skip_item_cost;
        public int clear_count;
        public string continue_flag;
        public string friend_flag;

        /// <summary>A <see cref="QuestStatus"/>.</summary>
        public int status;
        public int quest_mission_count;

        /// <summary>An <see cref="EventUse"/>.</summary>
        public int event_group_id;

        /// <summary>Whether this quest is the fight against the boss of its event.</summary>
        [JsonIgnore]
        public bool IsBoss => event_group_id == (int)EventUse.BOSS;
        /// <summary>
        /// A text here, though the total_score of UserQuestInfo is an int.
        /// </summary>
        public string total_score;
        public List<QuestRewardInfo> quest_reward_list;
        /// <summary>
        /// A single fighter that may be null, kept apart from monster_list, so a reader that needs
        /// all enemies shouldn't rely on it.
        /// </summary>
        public StyleEntity.BattleStyleInfo? monster_info;
        public List<StyleEntity.BattleStyleInfo> monster_list;
        public string story_text;
        public List<UserInfoEntity.FriendInfo> friend_style_list;
    }

    /// <summary>
    /// Holds only ids and a count, so a name or picture has to be looked up by reward_type_id and
    /// reward_id together; reward_id alone doesn't tell the kind.
    /// </summary>
    public class QuestRewardInfo
    {
        public int quest_reward_type_id;
        public int reward_type_id;
        public string reward_id;
        public int reward_count;
    }

    public class MissionCountInfo
    {
        /// <summary>
        /// A list of its own, separate from the two counts, so its length needn't equal max_count.
        /// </summary>
        public List<int> point_list;
        public int max_count;
        /// <summary>
        /// Cast before dividing by max_count for a progress bar: with ints, 3 / 5 is 0 and not 0.6.
        /// A max_count of zero would throw in an int division.
        /// </summary>
        public int complete_count;
    }

    public class UserStamina
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<ItemEntity.ItemInfo> item_list;
    }

    /// <summary>A fight of any kind, with everything that the client needs for it.</summary>
    public class UserQuestStartInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        /// <summary>
        /// Tells the kinds of fight apart, since one record serves them all. The quest and event
        /// ids below needn't mean anything for a fight outside quests.
        /// </summary>
        public int battle_type_id;
        public int quest_type_id;
        public string quest_group_id;
        public string quest_id;
        public int event_type_id;
        public string target_no;
        public string battle_user_id;
        public string rank_no;
        /// <summary>
        /// May be null, so code shared by all kinds of fight has to check it.
        /// </summary>
        public UserBattleDto.BattleUserInfo? battle_user_info;
        public BattleRecords.BattleInfo battle_info;
        public List<BattleRecords.BattleStepInfo> battle_step_list;
        public UserPartyDto.PartyInfo party_info;
        /// <summary>
        /// Both sides use BattleStyleInfo, so the same code can handle the party and the enemies,
        /// but the lists themselves are what tells the sides apart.
        /// </summary>
        public List<StyleEntity.BattleStyleInfo> battle_style_list;
        public List<StyleEntity.BattleStyleInfo> monster_list;
        public List<BattleRecords.StyleTypeInfo> style_type_list;
        public List<ContentsEntity.ContentsInfo> contents_list;

        /// <summary>The number of the call that began the fight, by which reports refer to it. The game fills it in.</summary>
        [JsonIgnore]
        public string call_number = "";
    }

    /// <summary>
    /// The result of a fight that was played out. Unlike QuestSkipInfo it has no user_info, items
    /// or quest list, so those can't be refreshed from this answer.
    /// </summary>
    public class UserQuestEndInfo
    {
        public string api_name;
        public string user_id;
        public QuestResultInfo quest_result_info;
        public List<QuestRewardInfo> quest_reward_list;
        public BattleRecords.ExpInfo player_info;
        public List<BattleRecords.ExpInfo> party_exp_list;
        public UserInfoEntity.FriendInfo? friend_info;
        public List<StyleEntity.CharaInfo> user_chara_list;
        public List<StyleEntity.StyleInfo> user_style_list;
        public List<EquipmentEntity.EqInfo> user_eq_list;
    }

    public class QuestResultInfo
    {
        public string battle_name;
        public int player_exp;
        public int style_exp;
        /// <summary>
        /// This and clear_count are texts, while QuestInfo has ints under the same names, so parse
        /// them before copying them over.
        /// </summary>
        public string total_quest_count;
        public string clear_count;
        public string next_map_flag;
        public string next_map_text;
        public string friend_apply_flag;
        public int mission_count;
        public List<MissionTypeInfo> mission_type_list;
    }

    /// <summary>
    /// One mission of a quest. Within UserQuestDto the plain name means this type, and the mission
    /// groups need UserMissionDto in front.
    /// </summary>
    public class MissionTypeInfo
    {
        public string mission_name;
        public string clear_flag;
    }

    /// <summary>One skipped run: its result, and the player's lists afterwards.</summary>
    public class QuestSkipInfo
    {
        public string api_name;
        public string user_id;
        public QuestResultInfo quest_result_info;
        public List<QuestRewardInfo> quest_reward_list;
        public BattleRecords.ExpInfo player_info;
        public List<BattleRecords.ExpInfo> party_exp_list;
        public UserInfoEntity.FriendInfo? friend_info;
        public UserInfoEntity.UserInfo user_info;
        public List<StyleEntity.CharaInfo> user_chara_list;
        public List<StyleEntity.StyleInfo> user_style_list;
        public List<EquipmentEntity.EqInfo> user_eq_list;
        /// <summary>
        /// Not marked nullable, unlike the item_list of UserQuestInfo and UserDungeonInfo.
        /// </summary>
        public List<ItemEntity.ItemInfo> item_list;
        public List<ItemEntity.EventItemInfo> event_item_list;
        /// <summary>
        /// May be null, so keep the check when taking over the trained character after a skip.
        /// </summary>
        public StyleEntity.StyleInfo? style_info_grow;
        public List<QuestInfo> quest_list;
    }

    /// <summary>
    /// Three rankings side by side, each with the player's own entry, a list of players and a list
    /// of rewards. Keep the prefixes together: first_ranking_list goes with first_my_ranking_info
    /// and first_ranking_reward_list.
    /// </summary>
    public class UserBattleRankingInfo
    {
        public string api_name;
        public string user_id;
        public int item_type_id;
        public string item_id;
        public string point_name;
        public RankingUserInfo my_ranking_info;
        public RankingUserInfo first_my_ranking_info;
        public RankingUserInfo second_my_ranking_info;
        public List<RankingUserInfo> ranking_list;
        public List<RankingRewardInfo> ranking_reward_list;
        public List<RankingUserInfo> first_ranking_list;
        public List<RankingRewardInfo> first_ranking_reward_list;
        public List<RankingUserInfo> second_ranking_list;
        public List<RankingRewardInfo> second_ranking_reward_list;
    }

    public class RankingUserInfo
    {
        public string user_id;
        public string user_name;
        public string chara_id;
        public string style_id;
        public int rank_no;
        public int point;
    }

    public class RankingRewardInfo
    {
        /// <summary>
        /// A text, so use rank_no_start and rank_no_end to find the reward for a place: with 2 and
        /// 5, a player with rank_no 4 falls in the range.
        /// </summary>
        public string rank_no;
        public int rank_no_start;
        public int rank_no_end;
        public List<RewardEntity.RewardInfo> reward_list;
    }

    /// <summary>
    /// Serves both the choice of a dungeon and a visit in progress. Check play_flag first, since it
    /// tells which of the two applies, then read the groups as dungeons and the quests as floors.
    /// </summary>
    public class UserDungeonInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public string quest_group_id;
        public int popup_count;
        public string item_id;
        /// <summary>
        /// This and play_count are texts, but popup_count is an int.
        /// </summary>
        public string max_count;
        public string play_count;

        /// <summary>"0" if the player isn't in a dungeon.</summary>
        public string play_flag;
        public string stamina;
        public string result_flag;
        public int last_play_time;
        public List<QuestGroupInfo> quest_group_list;
        public List<QuestInfo> quest_list;
        public List<QuestRewardInfo> reward_list;
        /// <summary>
        /// Its entries are QuestStyleInfo and those of style_list are StyleInfo, so neither list
        /// can stand in for the other.
        /// </summary>
        public List<StyleEntity.QuestStyleInfo> quest_style_list;
        public List<ItemEntity.ItemInfo>? item_list;
        public List<UserPartyDto.FormationInfo> formation_list;
        public List<StyleEntity.StyleInfo> style_list;
    }
}
