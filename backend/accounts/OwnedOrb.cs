namespace MirelQuorin.Backend;

public class OwnedOrb
{
    public string UserOrbId = "";
    public string Id;

    /// <summary>The Style and the skill that hold the orb; null if none does.</summary>
    public string? Style;
    public string? Skill;
}
