/*
 * Supplies concrete tweens and starts them by clip. Tween keeps the time and passes the eased part
 * to Apply, where a subclass can write a value of its object; Tint and Pour look up a component
 * there instead and do nothing if it is missing. Clips.Play collects tweens with FindAll and
 * restarts those with the given clip name.
 */
namespace Engine;

public sealed class Fade : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 1;
    protected override void Apply(float part) => Object.Alpha = Mix(From, To, part);
}

public sealed class Move : Tween
{
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    protected override void Apply(float part) => Object.Position = Vector2.Lerp(From, To, part);
}

public sealed class Zoom : Tween
{
    public Vector2 From { get; set; } = Vector2.One;
    public Vector2 To { get; set; } = Vector2.One;
    protected override void Apply(float part) => Object.Scale = Vector2.Lerp(From, To, part);
}

public sealed class Spin : Tween
{
    public float From { get; set; }
    public float To { get; set; }
    protected override void Apply(float part) => Object.Turn = Mix(From, To, part);
}

/// <summary>Colours the picture or text that it stands on.</summary>
public sealed class Tint : Tween
{
    public Ink From { get; set; } = Ink.White;
    public Ink To { get; set; } = Ink.White;
    protected override void Apply(float part)
    {
        // Ease.Back overshoots, so the part is clamped to keep the colour between From and To.
        if (Get<ITinted>() is { } tinted) tinted.Color = Color.Lerp(From, To, Math.Clamp(part, 0, 1));
    }
}

/// <summary>Fills a gauge or any picture by parts.</summary>
public sealed class Pour : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 1;
    protected override void Apply(float part)
    {
        // Ease.Back peaks at about 1.05; from 0 to 1 that would be more than full, so the clamp
        // holds it at 1.
        if (Get<IFilled>() is { } filled) filled.Fill = Math.Clamp(Mix(From, To, part), 0, 1);
    }
}

public sealed class Shake : Tween
{
    static readonly Random random = new(7);
    Vector2 rest;

    public Vector2 Limit { get; set; } = new(10, 10);

    protected override void Apply(float part)
    {
        if (part <= 0) rest = Object.Position;
        // A part of .25 leaves .75, so with the default limit each axis strays up to 7.5 from
        // rest. From 1 on nothing is left and the object stands at rest.
        var left = part >= 1 ? 0 : 1 - part;
        Object.Position = rest + Limit * left * new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1);
    }
}

/// <summary>Moves nothing: a clip calls somebody when its time has come.</summary>
public sealed class Wait : Tween
{
    protected override void Apply(float part) { }
}

public interface ITinted
{
    Ink Color { get; set; }
}

public interface IFilled
{
    float Fill { get; set; }
}

public static class Clips
{
    /// <summary>Starts all tweens of a clip on the object and below it.</summary>
    public static void Play(this SceneObject thing, string clip)
    {
        foreach (var tween in thing.FindAll<Tween>())
            if (tween.Clip == clip)
            {
                // Play alone would go on from the current time, so Restart must come first.
                tween.Restart();
                tween.Play();
            }
    }
}
