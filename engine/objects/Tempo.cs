namespace Engine;

/// <summary>
/// How fast game time runs: 0 stands still, 2 is double speed. Each reason has a place of its own, and the strongest counts. So whoever
/// wants another speed needn't ask whether the player has stopped the game.
/// </summary>
public static class Tempo
{
    static bool paused;

    /// <summary>The speed that the player or the scene has chosen.</summary>
    public static float Chosen { get; set; } = 1;

    /// <summary>For a moment it runs like this, whatever is chosen. Null: no longer.</summary>
    public static float? Slowed { get; set; }

    /// <summary>Stands still, from this very moment: what would have happened later in the frame waits as well.</summary>
    public static bool Paused
    {
        get => paused;
        set
        {
            if (value && !paused) Frame.Halt();
            paused = value;
        }
    }

    internal static float Now => paused ? 0 : Slowed ?? Chosen;

    /// <summary>As it is outside of fights.</summary>
    public static void Reset() => (Chosen, Slowed, Paused) = (1, null, false);
}
