namespace MirelQuorin;

/// <summary>Marks a view that covers another one. If the player changes something there, the view below reloads its data when it is visible again.</summary>
public sealed class Covers : Component
{
    int changes;

    protected override void OnShow() => changes = Possessions.ChangeCount;

    protected override void OnHide()
    {
        // Not if the view was hidden together with its scene.
        if (changes != Possessions.ChangeCount && !Object.Shown && Object.Parent?.Active == true) Stage.Find<IScene>()?.MarkOutdated();
    }
}
