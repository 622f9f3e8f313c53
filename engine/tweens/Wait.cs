namespace Engine;

/// <summary>Moves nothing: a clip calls somebody when its time has come.</summary>
public sealed class Wait : Tween
{
    protected override void Apply(float part) { }
}
