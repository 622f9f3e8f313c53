namespace MirelQuorin;

/// <summary>What the game must know of a scene before opening it. All scenes are listed in <see cref="Scenes"/>.</summary>
public sealed record GameScene(string Name)
{
    /// <summary>Returns the header and the menus of the open view; null leaves them unchanged.</summary>
    public Func<ViewFrame?> Frame { get; init; } = () => ViewFrame.None;

    /// <summary>Returns the number of the open view, for the back button.</summary>
    public Func<int> View { get; init; } = () => 1;

    /// <summary>Selects the view that opens next, given a number from <see cref="View"/>.</summary>
    public Action<int>? SelectView { get; init; }

    /// <summary>Returns the view to go back to, given the one that was left for another scene.</summary>
    public Func<int, int> ReturnView { get; init; } = view => view;

    /// <summary>Whether the scene has a single view. A step back within it leads home.</summary>
    public bool IsOneView { get; init; }

    /// <summary>Whether opening the scene clears the history of the back button.</summary>
    public bool ClearsHistory { get; init; }

    /// <summary>Whether the red curtain is used between this scene and a fight.</summary>
    public bool LeadsToFights { get; init; }

    /// <summary>Returns the call that the scene needs before it opens, given the previous scene; null if it needs none.</summary>
    public Func<string, Action?> Call { get; init; } = _ => null;

    /// <summary>Drops the stored answers that no other scene reads.</summary>
    public Action Forget { get; init; } = () => { };
}
