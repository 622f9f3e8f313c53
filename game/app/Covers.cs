namespace MirelQuorin;

/// <summary>Lies over the view that is open. If the player changes something here, that view is brought up to date when it is seen again.</summary>
public sealed class Covers : Component
{
    int deeds;

    protected override void OnShow() => deeds = Possessions.Deeds;

    protected override void OnHide()
    {
        // A scene that is over is hidden with all that lies in it.
        if (deeds != Possessions.Deeds && !Object.Shown && Object.Parent?.Active == true) Stage.Find<IScene>()?.Outdate();
    }
}
