namespace MirelQuorin.Backend;

/// <summary>A Style that a player has.</summary>
public class OwnedStyle
{
    public string Id;
    public int Rarity;
    public int Exp;

    /// <summary>Awakenings so far: each raises the level that it can reach.</summary>
    public int Awakenings;
    public int GiftExp;
    public DateTime Since;

    /// <summary>Skill taken over from another Style, or null.</summary>
    public string? Inherited;
}
