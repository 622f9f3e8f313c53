/*
 * Collects what the home screen needs in one answer, and the answers for selling items, for the
 * news and for the character vote. UserHomeInfo is the root of the first and nests the badges,
 * banners, voice lines and login bonuses; a LoginBonusInfo in turn holds its days as BonusInfo.
 * Flags are texts and not booleans, so a reader compares them with a value. The types compute and
 * check nothing.
 */
namespace MirelQuorin;

public static class UserHomeDto
{
    public class UserHomeInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        /// <summary>
        /// Each of the two limited flags has a time of its own, so the 15 and 30 pairs are read
        /// separately.
        /// </summary>
        public string limited_15_flag;
        public string limited_15_time;
        public string limited_30_flag;
        public string limited_30_time;
        public string home_bg;
        public string battle_open_flag;
        public string panel_open_flag;
        public string post_open_flag;
        public string omikuzi_open_flag;
        public NewInfo new_info;
        public List<LoginBonusInfo> login_bonus_list;
        public List<BannerInfo> banner_list;
        public List<VoiceInfo> voice_list;
        public List<ItemEntity.ItemTypeInfo> item_type_list;

        /// <summary>Moved to <c>ApiCommonDto</c> when the answer arrives.</summary>
        public List<ItemEntity.ItemInfo>? item_list;
        public UserPartyDto.PartyInfo party_info;

        /// <summary>Never sent: the client finds the Style by the player's icon.</summary>
        public StyleEntity.StyleInfo? style_info;
    }

    /// <summary>One calendar of login bonuses.</summary>
    public class LoginBonusInfo
    {
        public string login_bonus_id;
        public string login_bonus_type_id;
        public string login_bonus_name;
        public List<BonusInfo> bonus_list;
    }

    /// <summary>One day of a calendar.</summary>
    public class BonusInfo
    {
        public int week_count;
        public int date_count;
        public int status;
        public RewardEntity.RewardInfo reward_info;
    }

    public class BannerInfo
    {
        public string banner_id;
        public int banner_type_id;
        public int link_type_id;
        public string load_url;
    }

    /// <summary>A line that the character on the home screen may say.</summary>
    public class VoiceInfo
    {
        public int cue_id;
        public string voice_text;
    }

    public class UserItemSellInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        /// <summary>
        /// A text, while the gold in user_info is an int, so convert it before comparing the two or
        /// copying one to the other.
        /// </summary>
        public string gold;
        public List<ItemEntity.ItemInfo> item_list;
    }

    public class UserNewsInfo
    {
        public string api_name;
        public string user_id;
        public List<string> new_list;
        public List<NewsInfo> news_list;
    }

    public class NewsInfo
    {
        public string news_id;
        public string news_type_id;
        public string title;
        public string display_date;
        public string image_url;

        /// <summary>"99" or empty if there is no link.</summary>
        public string link_id;
        /// <summary>
        /// Look at link_id first: with "99" or an empty text there, no link is to be offered.
        /// </summary>
        public string link_url;
        public string detail_text;
    }

    /// <summary>The vote for the favourite character.</summary>
    public class UserCharaRecomend
    {
        public string api_name;
        public string user_id;
        /// <summary>
        /// This and post_max_count are texts, so parse both before comparing them: as texts, "10"
        /// sorts before "9".
        /// </summary>
        public string post_count;
        public string post_max_count;
        public string post_image_bg;
        public string post_image_detail;
        public List<CharaRecomendInfo> recomend_list;
        public string post_message;
    }

    public class CharaRecomendInfo
    {
        public string chara_id;
        /// <summary>
        /// The count for this one character, unlike the post_count of UserCharaRecomend, which
        /// stands beside a maximum.
        /// </summary>
        public string post_count;
    }

    /// <summary>Which menu entries have a badge.</summary>
    public class NewInfo
    {
        public string banner_flag;
        public string news_flag;
        public string present_flag;
        public string mission_flag;
        public string panel_mission_flag;
        public string friend_flag;
        public string free_gacha_flag;
    }
}
