namespace MirelQuorin;

public static class RewardEntity
{
    /// <summary>Anything that a player can be given.</summary>
    public class RewardInfo
    {
        public int reward_type_id;

        /// <summary>For a Style, this is its picture id.</summary>
        public string reward_id;
        public int reward_count;
        public string reward_name;
        public string rarity;
        public string eq_id;
    }
}
