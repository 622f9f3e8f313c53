namespace MirelQuorin;

public static class UserEqDto
{
    public class LocalEqInfo
    {
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<EquipmentEntity.EqInfo> eq_list;
        public List<ContentsEntity.ContentsInfo> contents_list;
    }

    public class UserEqStrengthInfo
    {
        public string api_name;
        public string user_id;
        public List<EquipmentEntity.EqLvInfo> eq_lv_list;
        public List<ItemEntity.MaterialItemInfo> material_item_list;
    }

    public class UserEqAwakeInfo
    {
        public string api_name;
        public string user_id;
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
