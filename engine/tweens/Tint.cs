namespace Engine;

/// <summary>Animates the colour of the picture or text on the same object.</summary>
public sealed class Tint : Tween
{
    public Rgba From { get; set; } = Rgba.White;
    public Rgba To { get; set; } = Rgba.White;
    protected override void Apply(float part)
    {
        if (Get<ITinted>() is { } tinted) tinted.Color = Color.Lerp(From, To, Math.Clamp(part, 0, 1));
    }
}
