namespace MirelQuorin.Backend;

/// <summary>An orb that a player has.</summary>
public class OwnedOrb
{
    public string UserOrbId = "";
    public string Id;

    /// <summary>The Style and the skill that hold it; null when it lies in the box.</summary>
    public string? Style;
    public string? Skill;
}
