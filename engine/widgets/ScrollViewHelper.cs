namespace Engine;

/// <summary>Gives the scroll view on the same object the settings that all lists of the game share.</summary>
public sealed class ScrollViewHelper : Component
{
    protected internal override void OnStart()
    {
        if (Get<Scroll>() is not { } view) return;
        view.Elasticity = .2f;
        view.Deceleration = .135f;
        view.Sensitivity = 2;
        view.Clamped = true;
        view.HidesBar = true;
    }
}
