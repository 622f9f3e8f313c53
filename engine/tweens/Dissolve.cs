namespace Engine;

/// <summary>Dissolves the object in irregular spots, or lets it appear that way.</summary>
public sealed class Dissolve : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 1;
    protected override void Apply(float part) => Object.Effects.Dissolve = Math.Clamp(Mix(From, To, part), 0, 1);
}
