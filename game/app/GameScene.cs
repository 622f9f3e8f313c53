namespace MirelQuorin;

/// <summary>What the game knows of a scene before it plays. They all stand in <see cref="Scenes"/>.</summary>
public sealed record GameScene(string Name)
{
    /// <summary>Header and menus of the view that is open. Null leaves them as they were.</summary>
    public Func<ViewFrame?> Frame { get; init; } = () => ViewFrame.None;

    /// <summary>Which of its views is open, for the way back.</summary>
    public Func<int> View { get; init; } = () => 1;

    /// <summary>Names the view that opens next, by what <see cref="View"/> said.</summary>
    public Action<int>? Return { get; init; }

    /// <summary>To which view the way back leads, once one was left for another scene.</summary>
    public Func<int, int> WayBack { get; init; } = view => view;

    /// <summary>It has a single view: a step back within it leads home.</summary>
    public bool IsOneView { get; init; }

    /// <summary>No way leads back from it.</summary>
    public bool IsBeginning { get; init; }

    /// <summary>The red curtain falls between it and a fight.</summary>
    public bool LeadsToFights { get; init; }

    /// <summary>The call whose answer it opens with, by the scene that the player comes from. Null: it opens at once.</summary>
    public Func<string, Action?> Call { get; init; } = _ => null;

    /// <summary>Drops the answers that no other scene reads.</summary>
    public Action Forget { get; init; } = () => { };
}
