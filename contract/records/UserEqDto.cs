namespace MirelQuorin;

public static class UserEqDto
{
    public class LocalEqInfo
    {
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<EquipmentEntity.EqInfo> eq_list;
        public List<ItemEntity.ItemInfo>? item_list;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    /// <summary>
    /// An answer about one piece of equipment, or about all of its type. It says which, so that a screen doesn't use an answer for another piece.
    /// </summary>
    public abstract class EqAnswer
    {
        public string api_name;
        public string user_id;
        public string eq_id;

        /// <summary>Empty for all pieces of the type.</summary>
        public string user_eq_id;

        public bool IsFor(EquipmentEntity.EqInfo? piece) =>
            eq_id == piece?.eq_id && (string.IsNullOrEmpty(user_eq_id) || user_eq_id == piece?.user_eq_id);
    }

    public class UserEqStrengthInfo : EqAnswer
    {
        public List<EquipmentEntity.EqLvInfo> eq_lv_list;
        public List<ItemEntity.MaterialItemInfo> material_item_list;
    }

    public class UserEqAwakeInfo : EqAnswer
    {
        public EquipmentEntity.EqAwakeInfo eq_awake_info;
        public List<EquipmentEntity.EqAwakeRateInfo> eq_awake_rate_list;
    }

    public class UserEqUpdateInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<EquipmentEntity.EqInfo> user_eq_list;
        public List<ItemEntity.ItemInfo> item_list;
        public EquipmentEntity.EqAwakeInfo eq_awake_info;
        public List<EquipmentEntity.EqAwakeRateInfo> eq_awake_rate_list;
        public string result;
    }

    public class UserEqSellInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<EquipmentEntity.EqInfo> user_eq_list;
    }
}
