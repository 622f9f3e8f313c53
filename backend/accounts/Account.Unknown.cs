namespace MirelQuorin.Backend;

// Rows can disappear from the tables. What a player has of them is set aside, and returns together with the rows.
public partial class Account
{
    public Unknown Unknown = new();

    /// <summary>Adapts the account to the current tables.</summary>
    public void AdaptToTables(Master master)
    {
        if (Fight is { Told: "", IsDuel: false } fight) AdaptToTables(fight, master);
        SeparateUnknown(Styles, Unknown.Styles, style => master.Styles.Find(style.Id) != null);
        SeparateUnknown(Equipment, Unknown.Equipment, piece => master.Equipment.Find(piece.Id) != null);
        SeparateUnknown(Orbs, Unknown.Orbs, orb => master.Orbs.Find(orb.Id) != null);
        SeparateUnknown(Formations, Unknown.Formations, formation => master.Formations.Find(formation) != null);
        SeparateUnknown(Presents, Unknown.Presents, present => master.HasThing(present.RewardType, present.RewardId));
        SeparateUnknown(Items, Unknown.Items, item => master.Items.Find(item) != null);
        SeparateUnknown(Quests, Unknown.Quests, quest => master.Quests.Find(quest) != null);

        var owned = Styles.Select(style => style.Id).ToHashSet();
        string? Known(string? style) => style != null && owned.Contains(style) ? style : null;
        foreach (var style in Styles)
        {
            style.CachedRecord = null;
            if (master.Rarities.Find(Text(style.Rarity)) == null) style.Rarity = master.Styles[style.Id].rarity;
            if (master.Skills.Find(style.Inherited) == null || master.Styles.Find(style.InheritedFrom) == null)
                (style.Inherited, style.InheritedFrom) = (null, null);
        }
        foreach (var piece in Equipment)
        {
            piece.CachedRecord = null;
            if (Known(piece.Wearer) == null) (piece.Wearer, piece.Slot) = (null, null);
        }
        foreach (var orb in Orbs)
            if (Known(orb.Style) == null) (orb.Style, orb.Skill) = (null, null);
        if (Name != "") AddMissingParties(master);
        Fight?.Styles.RemoveAll(style => !owned.Contains(style));
        foreach (var party in Parties)
        {
            party.Styles = Array.ConvertAll(party.Styles, Known);
            if (!Formations.Contains(party.Formation)) party.Formation = Formations[0];
        }
        if (Styles.Count > 0) (IconStyle, SupportStyle) = (Known(IconStyle) ?? Styles[0].Id, Known(SupportStyle) ?? Styles[0].Id);
        Royale.Rank = Math.Clamp(Royale.Rank, 1, master.BattleRanks.Count);
        if (Forest != null && master.QuestGroups.Find(Forest.Group) == null) CancelForestRun(Forest);
        // The party that was fighting can't be restored: the player has to choose another one, and nobody loses HP.
        else if (Forest?.Out is { } party && (!Formations.Contains(party.Formation) || party.Styles.Exists(style => style != null && !owned.Contains(style))))
            Forest.Out = null;
    }

    /// <summary>Adapts a fight, which can still be won after the tables have changed. What was spent on things that have been removed is given back.</summary>
    void AdaptToTables(Fight fight, Master master)
    {
        if (master.Quests.Find(fight.Quest) == null)
        {
            Fight = null;
            Refund(fight);
            return;
        }
        foreach (var boost in fight.Boosts.FindAll(item => master.Boosts.Find(item) == null))
        {
            fight.Boosts.Remove(boost);
            fight.Paid[boost] = fight.Paid.GetValueOrDefault(boost, 1) - 1;
            Add(boost, 1);
        }
    }

    /// <summary>Ends a run whose forest was removed. The player gets back its stamina and the try.</summary>
    void CancelForestRun(ForestRun run)
    {
        Forest = null;
        Stamina.Points += run.Paid;
        Today.Counts[ForestRun.Tries] = Math.Max(0, Today[ForestRun.Tries] - 1);
    }

    /// <summary>Adds the formations that everybody begins with, and missing parties.</summary>
    void AddMissingParties(Master master)
    {
        if (Formations.Count == 0) Formations = [.. master.Formations.Where(formation => formation.owned).Select(formation => formation.formation_id)];
        while (Parties.Count < Limits.Parties) Parties.Add(new() { Formation = Formations[0] });
    }

    static void SeparateUnknown<T>(List<T> known, List<T> unknown, Predicate<T> isKnown)
    {
        var back = unknown.FindAll(isKnown);
        unknown.RemoveAll(isKnown);
        unknown.AddRange(known.Where(thing => !isKnown(thing)));
        known.RemoveAll(thing => !isKnown(thing));
        known.AddRange(back);
    }

    static void SeparateUnknown<T>(Dictionary<string, T> known, Dictionary<string, T> unknown, Predicate<string> isKnown)
    {
        foreach (var (from, to, goes) in new[] { (unknown, known, true), (known, unknown, false) })
            foreach (var id in from.Keys.Where(id => isKnown(id) == goes).ToList())
            {
                to[id] = from[id];
                from.Remove(id);
            }
    }
}

/// <summary>Things of a player whose rows are missing in the tables.</summary>
public class Unknown
{
    public List<OwnedStyle> Styles = [];
    public List<OwnedEquipment> Equipment = [];
    public List<OwnedOrb> Orbs = [];
    public List<string> Formations = [];
    public List<Present> Presents = [];
    public Dictionary<string, int> Items = [];
    public Dictionary<string, QuestRecord> Quests = [];
}
