namespace MirelQuorin;

/// <summary>Shows an object again when the window that replaced it is closed.</summary>
public sealed class ReopenOnClose : Component
{
    public SceneObject? To { get; set; }

    protected override void OnHide()
    {
        // Not if the window was hidden together with its scene.
        if (!Object.Shown && Object.Parent?.Active == true && To) To!.Show();
    }
}
