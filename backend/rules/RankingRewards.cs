namespace MirelQuorin.Backend;

/// <summary>The rewards for places in a ranking.</summary>
sealed class RankingRewards(ServerContext context, Account player)
{
    public RankingReward RewardFor(int place) => context.Master.Places.FirstOrDefault(band => place <= band.last) ?? context.Master.Places.Last();

    /// <summary>
    /// Sends the reward for a place. If a wrong clock had ended this season before, with a worse place, only the difference to that reward is sent.
    /// </summary>
    /// <param name="before">The best place that was already rewarded, or 0.</param>
    /// <returns>The best place that is rewarded now.</returns>
    public int Send(int place, int before, Func<RankingReward, List<Reward>> rewards, string title)
    {
        if (before > 0 && before <= place) return before;
        var had = before > 0 ? rewards(RewardFor(before)) : [];
        foreach (var reward in rewards(RewardFor(place)))
        {
            var thing = reward.Draw(context.Random);
            thing.reward_count -= had.Where(other => other.Name == reward.Name).Sum(other => other.Count);
            if (thing.reward_count > 0) player.Send(thing, $"{title}　{place}位", context.Now);
        }
        return place;
    }
}
