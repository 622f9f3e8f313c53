using SkiaSharp;

namespace MirelQuorin.Artist;

enum Hand { Fist, Rest, Open, Flat, Point, Three, Thumb, Fox, Spell }

/// <summary>An arm: a sleeve round both bones, a cuff, a hand, and the thing that it holds. Its origin is the shoulder.</summary>
sealed record Arm
{
    public const float Upper = 82, Lower = 76, Grip = 14;

    public required SKColor Sleeve { get; init; }
    public SKColor? Cuff { get; init; }
    public float CuffLength { get; init; } = 13;
    public float CuffWider { get; init; } = 7;
    public float Shoulder { get; init; } = 46;
    public float Wrist { get; init; } = 36;

    /// <summary>How much wider than the arm the sleeve ends.</summary>
    public float Flare { get; init; }
    public Hand Hand { get; init; } = Hand.Rest;
    public SKColor? Glove { get; init; }

    /// <summary>The thing in the hand, drawn upright with the grip at the origin.</summary>
    public Action<Paper>? Thing { get; init; }

    /// <summary>The thing after its use: a bow whose string was released.</summary>
    public Action<Paper>? ThingAfterUse { get; init; }

    /// <summary>Whether the thing covers the arm, as a shield does.</summary>
    public bool ThingInFront { get; init; }

    /// <summary>Draws puffs or plates on the upper arm, hanging straight down from the shoulder.</summary>
    public Action<Paper>? OnUpper { get; init; }

    /// <summary>Draws on the forearm, hanging straight down from the elbow.</summary>
    public Action<Paper>? OnLower { get; init; }

    /// <summary>1 is an adult's length; children have shorter arms (.9).</summary>
    public float Length { get; init; } = 1;

    public static SKPoint Direction(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return new SKPoint(-sin, cos);
    }

    public SKPoint Elbow(float upper) => new(Direction(upper).X * Upper * Length, Direction(upper).Y * Upper * Length);

    public SKPoint WristAt(float upper, float lower, float beyond = 0)
    {
        SKPoint elbow = Elbow(upper), direction = Direction(lower);
        return new SKPoint(elbow.X + direction.X * (Lower * Length + beyond), elbow.Y + direction.Y * (Lower * Length + beyond));
    }

    /// <summary>
    /// Returns the angles that bring the grip to a point relative to the shoulder, or as close as the arm reaches. <paramref name="left"/>: the elbow
    /// is at the left of a hanging arm, and above one that points to the left. Otherwise it is at the right, or below.
    /// </summary>
    public (float Upper, float Lower) AnglesToReach(SKPoint grip, bool left)
    {
        float upper = Upper * Length, lower = Lower * Length + Grip;
        var far = Math.Clamp(grip.Length, MathF.Abs(upper - lower) + 1, upper + lower - 1);
        float Inner(float a, float b, float opposite) => MathF.Acos((a * a + b * b - opposite * opposite) / (2 * a * b)) * 180 / MathF.PI;
        var angle = MathF.Atan2(-grip.X, grip.Y) * 180 / MathF.PI;
        var side = left ? -1 : 1;
        return (angle - side * Inner(upper, far, lower), angle + side * Inner(lower, far, upper));
    }

    public void Draw(Paper paper, SKColor skin, float upper, float lower, float thing, float dark)
    {
        if (!ThingInFront) DrawThing(paper, upper, lower, thing);
        DrawLimb(paper, skin, upper, lower, dark);
        if (ThingInFront) DrawThing(paper, upper, lower, thing);
    }

    public void DrawThing(Paper paper, float upper, float lower, float thing)
    {
        var grip = WristAt(upper, lower, Grip);
        if (Thing != null) paper.At(grip.X, grip.Y, () => Thing(paper), thing);
    }

    /// <summary>Draws sleeve and hand without the thing that it holds.</summary>
    public void DrawLimb(Paper paper, SKColor skin, float upper, float lower, float dark)
    {
        var wrist = WristAt(upper, lower);
        paper.At(wrist.X, wrist.Y, () => DrawHand(paper, skin, dark), lower);
        DrawSleeve(paper, upper, lower, dark);
    }

    public void DrawHand(Paper paper, SKColor skin, float dark, Hand? other = null) =>
        Hands.Draw(paper, other ?? Hand, (Glove ?? skin).Darker(dark * .5f), Glove != null);

    public void DrawSleeve(Paper paper, float upper, float lower, float dark)
    {
        var color = Sleeve.Darker(dark);
        var line = Line(upper, lower);
        // A sharply bent arm overlaps itself and needs one outline round both parts.
        paper.Sheet(MathF.Abs(lower - upper) > 100 ? Shapes.Strip(line, true).Simplify()! : Shapes.Strip(line, true), color, () =>
            Creases(paper, line, upper, lower, color), .6f, .1f);
        if (OnUpper != null) paper.At(0, 0, () => OnUpper(paper), upper);
        var elbow = Elbow(upper);
        paper.At(elbow.X, elbow.Y, () =>
        {
            OnLower?.Invoke(paper);
            if (Cuff is { } cuff) DrawCuff(paper, cuff.Darker(dark));
        }, lower);
    }

    void DrawCuff(Paper paper, SKColor color)
    {
        float half = (Wrist + Flare + CuffWider) / 2, end = Lower * Length + 2, start = end - CuffLength;
        paper.Sheet(Shapes.Closed(PathPoint.Corner(-half, start), (0, start + 1.5f), PathPoint.Corner(half, start),
            PathPoint.Corner(half + .5f, end), (0, end + 2), PathPoint.Corner(-half - .5f, end)), color, null, .4f, .08f);
    }

    // The centre line from the shoulder to the wrist, with a rounded elbow.
    List<(SKPoint, SKPoint, float)> Line(float upper, float lower)
    {
        const float round = 32;
        SKPoint elbow = Elbow(upper), wrist = WristAt(upper, lower), a = Direction(upper), b = Direction(lower);
        SKPoint from = new(elbow.X - a.X * round, elbow.Y - a.Y * round), to = new(elbow.X + b.X * round, elbow.Y + b.Y * round);
        var line = new List<(SKPoint, SKPoint, float)>();
        void Add(SKPoint at, SKPoint along, float t) => line.Add((at, new SKPoint(along.Y, -along.X), Shoulder + (Wrist - Shoulder) * t
            + Flare * t * t * t));
        for (var i = 0; i <= 6; i++) Add(new(from.X * i / 6, from.Y * i / 6), a, .36f * i / 6);
        for (var i = 1; i <= 12; i++)
        {
            float t = i / 12f, r = 1 - t;
            var along = new SKPoint(a.X * r + b.X * t, a.Y * r + b.Y * t);
            var size = MathF.Max(along.Length, .001f);
            Add(new(r * r * from.X + 2 * r * t * elbow.X + t * t * to.X, r * r * from.Y + 2 * r * t * elbow.Y + t * t * to.Y),
                new(along.X / size, along.Y / size), .36f + .32f * t);
        }
        for (var i = 1; i <= 6; i++) Add(new(to.X + (wrist.X - to.X) * i / 6, to.Y + (wrist.Y - to.Y) * i / 6), b, .68f + .32f * i / 6);
        return line;
    }

    // Two dark folds at the inner side of the elbow.
    static void Creases(Paper paper, List<(SKPoint At, SKPoint Side, float Width)> line, float upper, float lower, SKColor color)
    {
        var bend = lower - upper;
        if (MathF.Abs(bend) is < 24 or > 150) return;
        var inner = bend > 0 ? -1 : 1;
        SKPoint On(int index, float side) => new(line[index].At.X + line[index].Side.X * line[index].Width * side,
            line[index].At.Y + line[index].Side.Y * line[index].Width * side);
        foreach (var (root, end) in new[] { (11, 8), (13, 17) })
        {
            SKPoint a = On(root, inner * .52f), b = On(end, -inner * .22f), c = On(end + (end > root ? -1 : 1), -inner * .16f);
            paper.Cut(Shapes.Polygon(a, b, c), new Sheet(color.Darker(.2f), color.Darker(.16f))
            {
                Height = .1f, ShadowOpacity = .2f, Grain = .3f, Edge = color.Lighter(.3f).Fade(.7f), EdgeWidth = .8f,
            });
        }
    }
}
