namespace MirelQuorin.Backend;

/// <summary>The fight that the player began last. It ends once: by a report, by giving up, or when the next fight begins.</summary>
public class Fight
{
    public BattleType Type = BattleType.BATTLE_QUEST;

    /// <summary>Empty for a fight against another troupe.</summary>
    public string Quest = "";

    /// <summary>Ids of the Styles that fight.</summary>
    public List<string> Styles = [];

    /// <summary>The player who lent a member, or "".</summary>
    public string Helper = "";

    /// <summary>Items that were spent to increase the rewards.</summary>
    public List<string> Boosts = [];

    /// <summary>The boss that was called, in an event whose bosses are called.</summary>
    public string Boss = "";

    /// <summary>The player whose troupe is the opponent, or "".</summary>
    public string Opponent = "";
    public bool Skipped;
    public bool Continued;

    /// <summary>The number of the call whose answer began or continued the fight.</summary>
    public string Call = "";

    /// <summary>The number of the call that began the fight. The report names it.</summary>
    public string Number = "";

    /// <summary>What was paid for the fight, by item id, including stamina.</summary>
    public Dictionary<string, int> Paid = [];

    /// <summary>The result, as it was sent; empty until the fight has ended. A repeated report gets the same result, and nothing is given twice.</summary>
    public string Told = "";

    /// <summary>Adds the items that the player has spent to <see cref="Paid"/>. <paramref name="before"/> contains the items before that.</summary>
    public void RecordCosts(Dictionary<string, int> before, Account player)
    {
        foreach (var (item, count) in before)
            if (count > player.Count(item)) Paid[item] = Paid.GetValueOrDefault(item) + count - player.Count(item);
    }

    /// <summary>What was paid for the fight, with names. Items that are missing in the tables are left out.</summary>
    public List<RewardEntity.RewardInfo> Costs(Master master) =>
        [.. Paid.Where(paid => paid.Value > 0 && master.Items.Find(paid.Key) != null).Select(paid => master.ItemOf(paid.Key).ToReward(paid.Value))];

    /// <summary>
    /// Whether a report is about this fight. A delayed report may be about an earlier fight against the same enemies. Older reports have no number.
    /// </summary>
    public bool IsReportedBy(Request report) => Number == "" || report.Text(ApiConstants.FIGHT_NUMBER, "") is var named && (named == "" || named == Number);

    public bool IsDuel => Type is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP;
}
