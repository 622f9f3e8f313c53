namespace MirelQuorin.Backend;

/// <summary>A Style that a player has.</summary>
public class OwnedStyle
{
    public string Id;

    /// <summary>"0" for the Style itself; further copies have numbers of their own.</summary>
    public string Copy = "0";
    public int Rarity;
    public int Exp;

    /// <summary>Awakenings so far: each raises the level that it can reach.</summary>
    public int Awakenings;
    public int GiftExp;
    public DateTime Since;

    /// <summary>Skill taken over from another Style, or null; and that Style.</summary>
    public string? Inherited, InheritedFrom;

    /// <summary>How often that one was awakened when it taught: so well the skill is known, at least.</summary>
    public int InheritedAwakenings;

    /// <summary>The record that told of it last, and all that was true then.</summary>
    internal (StyleState State, StyleEntity.StyleInfo Info)? Told;

    /// <summary>The level that it can reach as it is.</summary>
    public int LevelCap(Rarity rarity) => rarity.max_lv + (rarity.comp_lv - rarity.max_lv) * Awakenings / rarity.use_gold.Count;
}
