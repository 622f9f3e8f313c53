namespace MirelQuorin;

public static class ItemEntity
{
    public class ItemInfo
    {
        public string item_id;
        public int item_type_id;
        public int rarity;
        public int style_type_id;
        public string item_name;
        public int max_count;
        public int item_count;
        public int sell_gold;
        public string description;

        /// <summary>Returns a copy with this count, for a request.</summary>
        public ItemInfo Of(int count)
        {
            var copy = (ItemInfo)MemberwiseClone();
            copy.item_count = count;
            return copy;
        }
    }

    /// <summary>A tab of the item box.</summary>
    public class ItemTypeInfo
    {
        public int tab_id;
        public string name;
        public List<int> item_type_ids;
    }

    public class EventItemInfo
    {
        public int event_group_id;
        public string item_id;
        public int item_type_id;
        public string item_name;
        public int item_count;
        public string boost_rate;
        public bool is_boost;
    }

    /// <summary>The values of an item as material.</summary>
    public class MaterialItemInfo
    {
        public string item_id;
        public int item_type_id;
        public string eq_type_id;
        public int style_type_id;
        public int exp_gold;
        public int exp_default;

        /// <summary>Experience for a target of the same colour.</summary>
        public int exp_add;
    }

    public class GiftItemInfo
    {
        public string item_id;
        public int exp;
        public string favorite_flag;
    }
}
