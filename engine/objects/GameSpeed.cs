namespace Engine;

/// <summary>
/// Speed of game time: 0 is stopped, 2 is double speed. Each reason for a speed has its own property and the strongest one counts,
/// so code that slows the game down needn't check whether the player has paused it.
/// </summary>
public static class GameSpeed
{
    static bool paused;

    /// <summary>The speed that the player or the scene has chosen.</summary>
    public static float Chosen { get; set; } = 1;

    /// <summary>Temporary speed that overrides <see cref="Chosen"/>; null if there is none.</summary>
    public static float? Slowed { get; set; }

    /// <summary>Stops game time at once, even in the middle of a frame.</summary>
    public static bool Paused
    {
        get => paused;
        set
        {
            if (value && !paused) Frame.StopGameTime();
            paused = value;
        }
    }

    internal static float Now => paused ? 0 : Slowed ?? Chosen;

    /// <summary>Restores normal speed.</summary>
    public static void Reset() => (Chosen, Slowed, Paused) = (1, null, false);
}
