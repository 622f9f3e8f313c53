namespace MirelQuorin;

/// <summary>Brings back what a window took the place of, when the window is closed.</summary>
public sealed class ComesBack : Component
{
    public SceneObject? To { get; set; }

    protected override void OnHide()
    {
        // Nothing comes back to a scene that is over, or when all of it is hidden.
        if (!Object.Shown && Object.Parent?.Active == true && To) To!.Show();
    }
}
