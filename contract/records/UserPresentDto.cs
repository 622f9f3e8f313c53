/*
 * Carries the presents of a player and the result of receiving them. UserPresentInfo has all tabs,
 * the received presents and the player's lists, while UserPresentTypeInfo has a single tab page,
 * enough for turning a page without loading the rest.
 */
namespace MirelQuorin;

public static class UserPresentDto
{
    public class UserPresentInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<PresentTypeInfo> present_type_list;
        public List<PresentInfo> receive_list;
        public string receive_message;
        /// <summary>
        /// May be null, unlike the lists after it, so check it before use.
        /// </summary>
        public List<ItemEntity.ItemInfo>? item_list;
        public List<StyleEntity.CharaInfo> user_chara_list;
        public List<StyleEntity.StyleInfo> user_style_list;
        public List<EquipmentEntity.EqInfo> user_eq_list;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    public class UserPresentTypeInfo
    {
        public string api_name;
        public string user_id;
        public PresentTypeInfo present_type_info;
    }

    /// <summary>One page of one tab.</summary>
    public class PresentTypeInfo
    {
        public string present_type_id;
        public string page_no;
        /// <summary>
        /// The range and the total are texts, so parse them before working out whether another page
        /// follows.
        /// </summary>
        public string start_count;
        public string end_count;
        public string total_count;
        public List<PresentInfo> present_list;
    }

    public class PresentInfo
    {
        public string present_id;
        public string receive_flag;
        /// <summary>
        /// Read this before reward_id, whose meaning depends on it.
        /// </summary>
        public int reward_type_id;

        /// <summary>For a Style, this is its picture id.</summary>
        public string reward_id;
        public int reward_count;
        public string title;
        public string item_name;
        public string regist_date;
    }
}
