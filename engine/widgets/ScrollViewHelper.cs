namespace Engine;

/// <summary>Makes the scroll view on the same object faster, without a bar, and stop at its ends.</summary>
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
