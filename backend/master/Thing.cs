namespace MirelQuorin.Backend;

/// <summary>Anything that can be given: an item, a Style, a piece of equipment, a formation, an orb.</summary>
public sealed record Thing(RewardType Type, string Id, string Name, int Rarity, int Colour = 0)
{
    public RewardEntity.RewardInfo ToReward(int count) => new()
    {
        reward_type_id = (int)Type,
        reward_id = Id,
        reward_count = count,
        reward_name = Name,
        rarity = Rarity.ToString(),
        eq_id = Type == RewardType.EQ ? Id : "",
    };
}
