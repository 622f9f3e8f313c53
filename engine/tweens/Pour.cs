namespace Engine;

/// <summary>Animates how far a gauge or picture is filled.</summary>
public sealed class Pour : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 1;
    protected override void Apply(float part)
    {
        if (Get<IFilled>() is { } filled) filled.Fill = Math.Clamp(Mix(From, To, part), 0, 1);
    }
}
