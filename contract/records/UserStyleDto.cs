/*
 * Groups plain data classes that carry a user's Styles together with related equipment, orbs and
 * items. Their public fields have no initial values, so one that isn't filled stays null, or 0 for
 * a number, even where its type isn't nullable. The answers about strength, awakening and gifts
 * derive from StyleAnswer, whose IsFor matches an answer with the Style at hand; the other classes
 * have no such check.
 */
namespace MirelQuorin;

public static class UserStyleDto
{
    public class LocalStyleInfo
    {
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<StyleEntity.CharaInfo> chara_list;
        public List<StyleEntity.CharaInfo> user_chara_list;
        public List<StyleEntity.StyleInfo> style_list;
        public List<UserOrbDto.UserOrbInfo> user_orb_list;
        public List<EquipmentEntity.EqInfo> eq_list;
        /// <summary>
        /// Declared nullable, unlike the other lists here, so readers must handle null as well as
        /// an empty list.
        /// </summary>
        public List<ItemEntity.ItemInfo>? item_list;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    public class UserStyleEqInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<EquipmentEntity.EqInfo> user_eq_list;
        public StyleEntity.StyleInfo style_info;
    }

    /// <summary>An answer about one Style in its current state. It says which one, so that a screen doesn't use an answer for another Style.</summary>
    public abstract class StyleAnswer
    {
        public string api_name;
        public string user_id;
        public string style_id;
        public string user_style_id;
        public int rarity;

        /// <summary>
        /// Compares both ids and the rarity together: an answer for rarity 3 stops matching once
        /// the Style has rarity 4, while other changes to the Style go unnoticed. For a null style
        /// the result is false even if both ids here are null, because the int rarity never equals
        /// null.
        /// </summary>
        public bool IsFor(StyleEntity.StyleInfo? style) =>
            (style_id, user_style_id, rarity) == (style?.style_id, style?.user_style_id, style?.rarity);
    }

    public class UserStyleStrengthInfo : StyleAnswer
    {
        public List<StyleEntity.StyleLvInfo> style_lv_list;
        public List<ItemEntity.MaterialItemInfo> material_item_list;
    }

    public class UserStyleAwakeInfo : StyleAnswer
    {
        public List<StyleEntity.StyleAwakeInfo> style_awake_list;
        public List<string> item_ids;
    }

    public class UserStyleGiftInfo : StyleAnswer
    {
        public List<ItemEntity.GiftItemInfo> gift_item_list;
    }

    public class UserStyleSkillInfo
    {
        public string api_name;
        public string user_id;
        public List<StyleEntity.StyleInfo> style_list;
        public List<UserOrbDto.UserOrbInfo> user_orb_list;
        public List<ItemEntity.ItemInfo>? item_list;
    }

    public class UserStyleUpdateInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public StyleEntity.StyleInfo style_info;
        public List<ItemEntity.ItemInfo> item_list;
    }

    public class UserStyleRevolutionInfo
    {
        public string api_name;
        public string user_id;
        public StyleEntity.StyleInfo style_info_defult;
        public StyleEntity.StyleInfo style_info_max;
    }

    public class UserStyleRevolution
    {
        public string api_name;
        public string user_id;
        public string style_id;
        public List<StyleEntity.StyleInfo> user_style_list;
        public List<EquipmentEntity.EqInfo> user_eq_list;
    }
}
