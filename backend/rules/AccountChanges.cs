namespace MirelQuorin.Backend;

/// <summary>
/// Finds out what a call has changed in an account. If its answer gets lost, the player can be told what it has given, and gets back the cost of a
/// fight that was never entered.
/// </summary>
sealed class AccountChanges(Account player)
{
    readonly Dictionary<string, int> items = player.Items.ToDictionary();
    readonly HashSet<object> things = [.. player.Styles, .. player.Equipment, .. player.Orbs, .. player.Formations, .. player.Presents];
    readonly (Fight?, int) fight = Last(player);

    /// <summary>Returns the last fight and its cost. Continuing a fight after a defeat changes only the cost.</summary>
    static (Fight?, int) Last(Account player) => (player.Fight, player.Fight?.Paid.Values.Sum() ?? 0);

    bool IsNew(object thing) => !things.Contains(thing);

    /// <summary>New presents in the box. One that was received at once is known by its content.</summary>
    List<Present> Sent => player.Presents.FindAll(present => IsNew(present) && !present.Received);

    /// <summary>Returns the record that is saved with the answer.</summary>
    public SavedAnswer ToAnswer(string number, string device, Master master)
    {
        if (player.Fight is { Told: "" } begun && Last(player) != fight)
        {
            begun.Call = number;
            if (begun != fight.Item1) begun.Number = number;
        }
        return new() { Number = number, Device = device, Gains = Gains(master), Boxed = Sent.Count > 0 };
    }

    /// <summary>Returns what the player has gained, the rarest first, because there may be too many to show them all.</summary>
    List<RewardEntity.RewardInfo> Gains(Master master)
    {
        var gains = new Dictionary<Thing, int>();
        void Add(Thing thing, int count) => gains[thing] = gains.GetValueOrDefault(thing) + count;

        foreach (var style in player.Styles.Where(IsNew)) Add(master.ThingOf((int)RewardType.STYLE, style.Id), 1);
        foreach (var piece in player.Equipment.Where(IsNew)) Add(master.ThingOf((int)RewardType.EQ, piece.Id), 1);
        foreach (var orb in player.Orbs.Where(IsNew)) Add(master.ThingOf((int)RewardType.SKILL_ORB, orb.Id), 1);
        foreach (var formation in player.Formations.Where(IsNew)) Add(master.ThingOf((int)RewardType.FORMATION, formation), 1);
        foreach (var present in Sent) Add(master.ThingOf(present.RewardType, present.RewardId), present.Count);
        foreach (var (item, count) in player.Items)
            if (count > items.GetValueOrDefault(item)) Add(master.ItemOf(item), count - items.GetValueOrDefault(item));
        return [.. gains.OrderByDescending(gain => gain.Key.Rarity).Select(gain => gain.Key.ToReward(gain.Value))];
    }
}
