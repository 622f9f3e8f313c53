namespace MirelQuorin.Backend;

/// <summary>The fight that a player began last. It ends once: by a report, by giving up, or by the next one that begins.</summary>
public class Fight
{
    public BattleType Type = BattleType.BATTLE_QUEST;

    /// <summary>Empty between troupes.</summary>
    public string Quest = "";

    /// <summary>Who fights, by their Styles.</summary>
    public List<string> Styles = [];

    /// <summary>The player who lent a member, or "".</summary>
    public string Helper = "";

    /// <summary>What was spent to make it bring more.</summary>
    public List<string> Boosts = [];

    /// <summary>Who answered the call, in an event whose bosses are called.</summary>
    public string Boss = "";

    /// <summary>The player against whose troupe it goes, or "".</summary>
    public string Opponent = "";
    public bool Skipped;
    public bool Continued;

    /// <summary>The number of the call with whose answer it begins, or goes on.</summary>
    public string Call = "";

    /// <summary>The number of the call with which it began: by that its report names it.</summary>
    public string Number = "";

    /// <summary>What has been paid for it, by item id; the stamina is one of them.</summary>
    public Dictionary<string, int> Paid = [];

    /// <summary>What came of it, as it was told. A report that comes again hears the same, and nothing is given twice.</summary>
    public string Told = "";

    /// <summary>Remembers what has left the bag since it looked like <paramref name="before"/>.</summary>
    public void Note(Dictionary<string, int> before, Account player)
    {
        foreach (var (item, count) in before)
            if (count > player.Count(item)) Paid[item] = Paid.GetValueOrDefault(item) + count - player.Count(item);
    }

    /// <summary>What has been paid for it, by name. What the tables don't have any more can't be named.</summary>
    public List<RewardEntity.RewardInfo> Costs(Master master) =>
        [.. Paid.Where(paid => paid.Value > 0 && master.Items.Find(paid.Key) != null).Select(paid => master.ItemOf(paid.Key).Times(paid.Value))];

    /// <summary>A report that was kept may be about an earlier fight against the same enemies. Older ones name none.</summary>
    public bool IsToldBy(Request report) => Number == "" || report.Text(ApiConstants.FIGHT_NUMBER, "") is var named && (named == "" || named == Number);

    public bool IsDuel => Type is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP;
}
