namespace MirelQuorin.Backend;

public class OwnedStyle
{
    public string Id;

    /// <summary>"0" for the Style itself; further copies have numbers of their own.</summary>
    public string Copy = "0";
    public int Rarity;
    public int Exp;

    /// <summary>Number of awakenings so far. Each one raises the highest level.</summary>
    public int Awakenings;
    public int GiftExp;
    public DateTime Since;

    /// <summary>Skill that was inherited from another Style, and that Style; null if there is none.</summary>
    public string? Inherited, InheritedFrom;

    /// <summary>Awakenings of the other Style when it passed on the skill. The inherited skill is at least that strong.</summary>
    public int InheritedAwakenings;

    /// <summary>The record that was sent last, and the state that it was made from.</summary>
    internal (StyleState State, StyleEntity.StyleInfo Info)? CachedRecord;

    /// <summary>Returns the highest level that the Style can reach with its awakenings.</summary>
    public int LevelCap(Rarity rarity) => rarity.max_lv + (rarity.comp_lv - rarity.max_lv) * Awakenings / rarity.use_gold.Count;
}
