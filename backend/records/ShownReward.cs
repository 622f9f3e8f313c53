namespace MirelQuorin.Backend;

static class ShownReward
{
    /// <summary>
    /// A reward as lists announce it. Where chance will decide among several things, the first one stands for all, or the one of the
    /// given colour.
    /// </summary>
    public static RewardEntity.RewardInfo Shown(this Reward reward, int colour = 0) =>
        (reward.Choices.FirstOrDefault(thing => thing.Colour == colour) ?? reward.Choices[0]).Times(reward.Count);
}
