namespace MirelQuorin.Backend;

static class ShownReward
{
    /// <summary>どれかひとつ: an item that lists show in place of a random one. Players never receive it.</summary>
    const string OneOfThese = "100010";

    /// <summary>Returns a reward as lists show it: the thing of the given colour, or a placeholder if it is chosen at random.</summary>
    public static RewardEntity.RewardInfo Shown(this Reward reward, int colour = 0) =>
        reward.Choices is [var only] ? only.ToReward(reward.Count)
        : reward.Choices.FirstOrDefault(thing => thing.Colour == colour && colour > 0) is { } fitting ? fitting.ToReward(reward.Count)
        : new Thing(RewardType.ITEM, OneOfThese, reward.Name, 4).ToReward(reward.Count);
}
