namespace MirelQuorin;

public static class UserShopDto
{
    public class UserShopInfo
    {
        public string api_name;
        public string user_id;
        public UserInfoEntity.UserInfo user_info;
        public List<ShopGroupInfo> shop_group_list;
        public List<ItemEntity.ItemInfo> item_list;
        public List<string> payment_list;
    }

    /// <summary>A tab of a shop. All its products cost the same kind of item.</summary>
    public class ShopGroupInfo
    {
        public string shop_group_id;
        public string shop_group_name;
        public int item_type_id;
        public string item_id;
        public string item_name;
        public string item_count;
        public List<ShopInfo> shop_list;
    }

    public class ShopInfo
    {
        public string shop_id;
        public int shop_type_id;
        public string item_name;
        public string description;
        public string period_text;

        /// <summary>How many the player can still buy; empty if there is no limit.</summary>
        public string limit_count;
        public string buy_flag;
        public string new_flag;
        public int item_type_id;
        public string item_id;
        public string item_count;
        public string price;
        public int file_type_id;
        public string target_type_id;
        public string image_id;

        /// <summary>"1" for a pass, which has a dialog of its own.</summary>
        public string image_flag;
        public string product_id;
    }
}
