namespace Engine;

/// <summary>Moves a band of light across the object.</summary>
public sealed class Shine : Tween
{
    protected override void Apply(float part) => Object.Effects.Shine = part is > 0 and < 1 ? part : 0;
}
