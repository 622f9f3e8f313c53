namespace Engine;

/// <summary>Shakes the object with decreasing strength, even while it moves.</summary>
public sealed class Shake : Tween
{
    static readonly Random random = new(7);
    Vector2 thrown;

    public Vector2 Limit { get; set; } = new(10, 10);

    protected override void Apply(float part)
    {
        var now = part is <= 0 or >= 1 ? default : Limit * (1 - part) * new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);
        Object.Position += now - thrown;
        thrown = now;
    }
}
