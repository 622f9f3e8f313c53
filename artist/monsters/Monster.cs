using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist.Monsters;

/// <summary>
/// An enemy cut into parts, from back to front, in a frame of 1000 × 1000. It faces right; its lowest point is at y 950, its middle
/// at x 500. The strong form has other colours and one more ornament.
/// </summary>
abstract class Monster(bool strong)
{
    public const int Frame = 1000, Floor = 950, Middle = 500;

    /// <summary>The part that covers the eyes in a blink. Clips control its opacity.</summary>
    public const string Lids = "lids";

    public sealed record Part(string Name, string Bone, Action<Paper> Draw, RigStrip? Strip = null);

    public List<Part> Parts { get; } = [];
    public List<RigBone> Bones { get; } =
    [
        // Mirrored, since monsters are drawn facing right, but rigs must face left.
        new("root", null, Middle, Floor) { Rest = [0, 0, 0, -1, 1] },
    ];

    /// <summary>Bones on the other side of the body, which rotate in the opposite direction, like a moth's second wing.</summary>
    public HashSet<string> Opposite { get; } = [];

    protected bool Strong => strong;

    /// <summary>Returns the colour for the current form.</summary>
    protected SKColor ByForm(string usual, string strongForm) => Tint.Hex(strong ? strongForm : usual);

    protected void Bone(string name, string? parent, float x, float y, RigSpring? spring = null, string? turn = null) =>
        Bones.Add(new RigBone(name, parent, x, y) { Spring = spring, Turn = turn });

    protected void Add(string name, string bone, Action<Paper> draw, RigStrip? strip = null) => Parts.Add(new(name, bone, draw, strip));

    /// <summary>Returns a strip of paper that bends along a line of points from top to bottom, each attached to a bone.</summary>
    protected static RigStrip Upright(params ReadOnlySpan<(string Bone, float X, float Y)> line)
    {
        var strip = new RigStrip { Columns = 3, Rows = 19, Soft = true };
        foreach (var (bone, x, y) in line) strip.Line.Add(new(bone, x, y));
        return strip;
    }

    /// <summary>Draws the whole figure at rest.</summary>
    public SKBitmap Whole(float scale = 1) => Bitmaps.Draw((int)(Frame * scale), (int)(Frame * scale), paper =>
    {
        foreach (var part in Parts)
            if (part.Name != Lids) part.Draw(paper);
        Shade(paper.Canvas, new(0, 0, Frame, Frame), SKBlendMode.SrcATop);
    }, scale, 5, true);

    /// <summary>Shades the figure: the light comes from the upper right and is a little warmer there.</summary>
    public static void Shade(SKCanvas canvas, SKRect place, SKBlendMode blend)
    {
        using var paint = new SKPaint { BlendMode = blend, IsDither = true };
        paint.Shader = SKShader.CreateRadialGradient(new(820, 90), 1060, [Tint.Hex("ffe0a8").Fade(.1f), Tint.Hex("a07a80").Fade(0),
            Tint.Hex("4a3050").Fade(.2f)], [0, .36f, 1],
            SKShaderTileMode.Clamp);
        canvas.DrawRect(place, paint);
    }
}
