using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>A leg: one strip from the hip to the ankle, drawn straight, and the foot. Its origin is the hip joint.</summary>
sealed class Leg
{
    public const float Thigh = 118, Shin = 118, Sole = 42;

    /// <summary>The colour of trousers, tights or stockings.</summary>
    public required SKColor Cloth { get; init; }
    public required SKColor Boot { get; init; }

    /// <summary>The upper edge of the boot, measured from the hip; 236 is the ankle.</summary>
    public float BootTop { get; init; } = 160;
    public SKColor? Cuff { get; init; }
    public float CuffLength { get; init; } = 18;
    public float Top { get; init; } = 52;
    public float Ankle { get; init; } = 40;
    /// <summary>Larger than 1 for small people.</summary>
    public float ShoeSize { get; init; } = 1;
    public SKColor? Buckle { get; init; }
    public SKColor SoleColor { get; init; } = Tint.Hex("2e1c26");

    /// <summary>Whether the shoe is soft: without a heel, and with the cloth visible down to the ankle.</summary>
    public bool Slipper { get; init; }

    /// <summary>Whether a gown covers the legs and leaves at most the feet visible.</summary>
    public bool Hidden { get; init; }
    public bool Feet { get; init; } = true;

    /// <summary>Draws on the cloth of the leg, clipped to it.</summary>
    public Action<Paper>? OnLeg { get; init; }

    float Width(float y) => Top + (Ankle - Top) * Math.Clamp(y / 200, 0, 1);

    /// <param name="turn">Angle of the foot in degrees.</param>
    public void Draw(Paper paper, float footX, float footY, float turn, float dark)
    {
        float x = footX, y = Thigh + Shin + footY, far = MathF.Sqrt(x * x + y * y), angle = MathF.Atan2(-x, y) * 180 / MathF.PI;
        if (!Hidden)
        {
            // An almost straight leg is turned towards its foot and stretched to fit. Otherwise the knee points left.
            if (far > (Thigh + Shin) * .985f) Part(paper, dark, 0, 0, angle, far / (Thigh + Shin));
            else
            {
                var bend = MathF.Acos(far / 2 / Thigh) * 180 / MathF.PI;
                var (sin, cos) = MathF.SinCos((angle + bend) * MathF.PI / 180);
                Part(paper, dark, 0, 0, angle + bend, 1, -60, Thigh);
                Part(paper, dark, -sin * Thigh, cos * Thigh, angle - bend, 1, Thigh, 300);
            }
        }
        if (Feet) paper.At(x, y, () => DrawFoot(paper, dark), turn);
    }

    /// <summary>Draws the strip between two heights, rounded at a knee.</summary>
    void Part(Paper paper, float dark, float x, float y, float turn, float stretch, float from = 0, float to = 0) => paper.At(x, y, () =>
    {
        paper.Canvas.Scale(1, stretch);
        if (from == to)
        {
            DrawStrip(paper, dark);
            return;
        }
        using var half = Shapes.Box(-60, from, 120, to - from);
        using var knee = Shapes.Disc(0, Thigh, Width(Thigh) / 2);
        using var shown = half.Op(knee, SKPathOp.Union);
        paper.Canvas.Translate(0, from == Thigh ? -Thigh : 0);
        paper.Canvas.ClipPath(shown, SKClipOperation.Intersect, true);
        DrawStrip(paper, dark);
    }, turn);

    public void DrawStrip(Paper paper, float dark)
    {
        var cloth = Cloth.Darker(dark);
        var boot = Boot.Darker(dark);
        paper.Sheet(Shapes.Tube(Enumerable.Range(0, 8).Select(i => (0f, -16 + 36f * i, Width(-16 + 36f * i))).ToArray()), cloth,
            () => OnLeg?.Invoke(paper), .5f, .12f);
        if (Slipper) return;
        float a = Width(BootTop) / 2 + 2, b = Ankle / 2 + 2;
        paper.Sheet(Shapes.Closed(PathPoint.Corner(-a, BootTop), PathPoint.Corner(a, BootTop), (b + 1, 215), (b + 1, 236), PathPoint.Corner(b, 246),
            PathPoint.Corner(-b, 246), (-b - 1, 236), (-b - 1, 215)), boot, null, .5f, .05f);
        if (Cuff is { } cuff)
            paper.Sheet(Shapes.Closed(PathPoint.Corner(-a - 4, BootTop - 4), (0, BootTop - 2), PathPoint.Corner(a + 4, BootTop - 4),
                PathPoint.Corner(a + 3, BootTop - 4 + CuffLength), (0, BootTop - 1 + CuffLength), PathPoint.Corner(-a - 3, BootTop - 4 + CuffLength)),
                cuff.Darker(dark), null, .5f, .06f);
    }

    /// <summary>Draws the foot with the ankle at the origin, pointing left.</summary>
    public void DrawFoot(Paper paper, float dark) => paper.At(0, Sole, () =>
    {
        paper.Canvas.Translate(0, -Sole);
        Foot(paper, dark);
    }, 0, ShoeSize);

    void Foot(Paper paper, float dark)
    {
        var boot = Boot.Darker(dark);
        var b = Ankle / 2 + 2;
        if (Slipper)
        {
            paper.Sheet(Shapes.Closed($"^{-b + 4},6 {b - 4},2 ^{b},40 ^-52,40 -50,28 -30,16"), boot, null, .4f, .08f);
            paper.Detail(Shapes.Box(-52, 38, 52 + b, 4, 1.5f), SoleColor.Darker(dark), 0);
            return;
        }
        paper.Detail(Shapes.Polygon(new(-54, 33), new(b + 3, 35), new(b + 3, 42), new(2, 42), new(-3, 39), new(-8, 42), new(-44, 42),
            new(-54, 40)), SoleColor, .3f);
        var foot = Shapes.Closed($"^{-b + 4},-16 0,-17 ^{b - 4},-16 {b},2 {b + 4},8 ^{b + 2},36 -10,37 ^-53,35 -55,25 -46,16 -30,10 -21,2");
        // Without a light edge at the top, where the foot joins the leg.
        paper.Cut(foot, new Sheet(boot.Darker(.02f), boot.Darker(.13f)) { Height = 0, Grain = .3f, EdgeWidth = 0 }, () =>
        {
            paper.Line(Shapes.Open($"^{b},-2 {b + 1},3 {b + 4},8 ^{b + 2},36 -10,37 ^-53,35 -55,25 -46,16 -30,10 -21,2"), boot.Lighter(.36f).Fade(.7f), 2.4f);
            paper.Line(Shapes.Open("-52,18 -38,21 -30,30 -29,38"), boot.Lighter(.3f).Fade(.7f), 1);
            if (Buckle == null) return;
            paper.Sheet(Shapes.Closed($"^{-b - 2},-2 0,1 ^{b + 6},-2 ^{b + 6},8 0,11 ^{-b - 6},8"), boot.Darker(.16f), null, .3f, .05f);
        });
        if (Buckle is { } buckle) paper.Detail(Shapes.Box(-8, -4, 12, 14, 3), buckle.Darker(dark), .3f);
    }
}
