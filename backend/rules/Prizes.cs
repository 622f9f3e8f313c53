namespace MirelQuorin.Backend;

/// <summary>What a place in a ranking brings.</summary>
sealed class Prizes(World world, Account player)
{
    public PlaceReward Of(int place) => world.Master.Places.FirstOrDefault(band => place <= band.last) ?? world.Master.Places.Last();

    /// <summary>
    /// Sends it. A clock that was wrong for a while may have ended the season before, with another place: what that has brought is a part of it.
    /// </summary>
    /// <param name="before">That place, or 0.</param>
    /// <returns>The best place that has been paid by now.</returns>
    public int Send(int place, int before, Func<PlaceReward, List<Reward>> rewards, string title)
    {
        if (before > 0 && before <= place) return before;
        var had = before > 0 ? rewards(Of(before)) : [];
        foreach (var reward in rewards(Of(place)))
        {
            var thing = reward.Draw(world.Dice);
            thing.reward_count -= had.Where(other => other.Name == reward.Name).Sum(other => other.Count);
            if (thing.reward_count > 0) player.Send(thing, $"{title}　{place}位", world.Now);
        }
        return place;
    }
}
