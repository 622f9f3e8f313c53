/*
 * Holds the data of the draw screens: the groups on offer, the outcome of one draw and the log of
 * past draws. A GachaGroupInfo ties together its buttons, rates and possible rewards, while
 * GachaLotoInfo stands both for things on offer and for things drawn. The records only carry data,
 * apart from IsNewStyle, which is worked out from new_flag and reward_info at each read and is
 * kept out of the JSON.
 */
using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>Draws of all kinds, including the omikuji.</summary>
public static class UserGachaDto
{
    public class UserGachaInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<GachaGroupInfo> gacha_group_list;
        public List<StyleEntity.StyleInfo> style_list;
        public List<EquipmentEntity.EqInfo> eq_list;
        public List<ItemEntity.ItemInfo>? item_list;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    /// <summary>
    /// The outcome of one button, so gacha_info is a single button here, whereas UserGachaInfo
    /// lists whole groups.
    /// </summary>
    public class UserGachaExec
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public GachaInfo gacha_info;
        public List<GachaLotoInfo> gacha_loto_list;
        /// <summary>
        /// This and the next three lists may be null, so check them before looping; contents_list
        /// isn't marked so.
        /// </summary>
        public List<StyleEntity.CharaInfo>? user_chara_list;
        public List<StyleEntity.StyleInfo>? user_style_list;
        public List<EquipmentEntity.EqInfo>? user_eq_list;
        public List<ItemEntity.ItemInfo>? item_list;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    public class UserGachaLog
    {
        public string api_name;
        public string user_id;
        public List<GachaLogInfo> gacha_log_list;
    }

    /// <summary>One gacha with its buttons, rates and pictures.</summary>
    public class GachaGroupInfo
    {
        public string gacha_group_id;

        /// <summary>"0", or the gacha under whose label this one is listed.</summary>
        public string tab_id;
        public int gacha_type_id;
        public string gacha_title;
        public string open_schedule;
        public string option_image;
        public string harf_price_flag;
        public int harf_ticket_count;
        public List<ItemEntity.ItemInfo> item_list;
        public List<GachaInfo> gacha_list;
        public List<GachaRarityInfo> gacha_rarity_list;
        public List<GachaLotoInfo> gacha_loto_list;
        public List<RewardEntity.RewardInfo> pickup_list;
        public List<string> banner_list;
        public string description;
    }

    /// <summary>A draw button.</summary>
    public class GachaInfo
    {
        public string gacha_id;
        public string gacha_group_id;
        public int exec_count;
        public string gacha_count;
        public string item_id;
        public int item_type_id;
        public string item_name;
        public int price;
        public string button_file;
        public string gacha_text;
        public string counter;
        public string disable_flag;
        public string disable_message;
    }

    public class GachaRarityInfo
    {
        public string rarity;
        public string rate;
    }

    /// <summary>A thing that can be drawn, or was drawn.</summary>
    public class GachaLotoInfo
    {
        /// <summary>
        /// IsNewStyle tests this with a property pattern, so a null here gives false and not an
        /// exception. A reward of type STYLE without a reward_id gives false too.
        /// </summary>
        public RewardEntity.RewardInfo reward_info;

        /// <summary>What a duplicate was exchanged for.</summary>
        public RewardEntity.RewardInfo? change_reward_info;
        /// <summary>
        /// Only the exact text "1" counts as new for IsNewStyle; null, "0" or an empty text
        /// doesn't.
        /// </summary>
        public string new_flag;
        public string rate;

        /// <summary>Whether this is a Style that the player didn't have before.</summary>
        [JsonIgnore]
        public bool IsNewStyle => new_flag == "1" && reward_info is { reward_type_id: (int)RewardType.STYLE, reward_id: not null };
    }

    /// <summary>
    /// One entry of the log, whose list lets several drawn things share a name and a date.
    /// </summary>
    public class GachaLogInfo
    {
        public string gacha_name;
        public string regist_date;
        public List<GachaLotoInfo> gacha_loto_list;
    }
}
