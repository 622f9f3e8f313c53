namespace Engine;

/// <summary>Covers the object with a colour that fades out.</summary>
public sealed class Flash : Tween
{
    public Rgba Color { get; set; } = Rgba.White;
    protected override void Apply(float part) => Object.Effects.Flash = Playing ? Color.Premultiplied(Math.Clamp(1 - part, 0, 1)) : default;
}
