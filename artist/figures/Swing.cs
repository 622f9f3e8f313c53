namespace MirelQuorin.Artist;

/// <summary>
/// How a piece trails behind the part that carries it: swings per second, damping, how much it hangs down when its owner leans, and its limit in degrees.
/// A strip bends along its length; any other piece turns as a whole round <see cref="Pivot"/>.
/// </summary>
sealed record Swing(float Hertz, float Damping, float Hang, float Limit)
{
    /// <summary>The name of the bone. Clips move some of them as well: "tail" and "skirt" flutter in skill_1.</summary>
    public string Bone { get; init; } = "cloth";
    public bool Strip { get; init; } = true;

    /// <summary>Where a stiff piece is attached, and its far end, in the body's frame.</summary>
    public (float X, float Y) Pivot { get; init; }
    public (float X, float Y) Tip { get; init; }

    /// <summary>How far the rows of a skirt stay parallel to the floor.</summary>
    public float Level { get; init; }

    /// <summary>Whether the piece widens to cover the legs.</summary>
    public bool Covers { get; init; }

    public static readonly Swing Ponytail = new(1.5f, .3f, .5f, 26) { Bone = "tail" };
    public static readonly Swing LongCape = new(1.3f, .3f, .5f, 34) { Bone = "cape" };
    public static readonly Swing Skirt = new(2.2f, .32f, .45f, 20) { Bone = "skirt", Level = .62f, Covers = true };
    public static readonly Swing Petticoat = Skirt with { Covers = false };
    public static readonly Swing LongGown = new(1.5f, .32f, .45f, 20) { Bone = "skirt", Level = .85f };
    public static readonly Swing Trousers = new(5.5f, .32f, .45f, 20) { Bone = "skirt", Level = .62f };

    public static Swing ShoulderCape(float x = 500, float y = 432) =>
        new(2.6f, .35f, .3f, 16) { Bone = "collar", Strip = false, Pivot = (x, y), Tip = (x, y + 110) };

    public static Swing Stiff(float x, float y, float tipX, float tipY, float hertz = 2.2f, float damping = .25f, float hang = 0,
        float limit = 20) =>
        new(hertz, damping, hang, limit) { Strip = false, Pivot = (x, y), Tip = (tipX, tipY) };
}
