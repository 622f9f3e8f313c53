namespace MirelQuorin.Backend;

/// <summary>One of the three aims that every fight has.</summary>
public class QuestAim
{
    public required string aim;

    /// <summary>{0} stands for the seconds of the fight.</summary>
    public required string mission_name;
}
