namespace Engine;

/// <summary>Changes nothing: only its end event matters, as a timed callback within a clip.</summary>
public sealed class Wait : Tween
{
    protected override void Apply(float part) { }
}
