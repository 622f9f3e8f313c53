/*
 * Turns drawing commands given in a 100 × 100 box into sheets, prints and lines on a Paper, placed
 * at x, y and scaled to size. The shape methods build a path in box units and pass it to Cut, or
 * to Print for flat colour, where it is moved and scaled just once. Leaf, Glow and Turned convert
 * their points themselves. Inside makes a second Cutter for a smaller box on the same paper.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// Draws a thing made of paper in a box of 100 × 100 at any size. Colours are written "f6ecdc" or "#gold". Heights grow with the picture, edges hardly do.
/// </summary>
sealed class Cutter(Paper paper, float x, float y, float size)
{
    /// <summary>
    /// The edge grows with the square root of the size and stays at .8 from size 64 downward. Size
    /// 400 gives scale 4 but an edge of only 2.
    /// </summary>
    readonly float scale = size / 100, edge = MathF.Max(.8f, MathF.Sqrt(size / 100));

    public void Cut(string svg, string color, float height = .5f, Action? on = null)
    {
        using var shape = Shapes.Svg(svg);
        Cut(shape, color, height, on);
    }

    /// <summary>
    /// The path stays with the caller, who disposes of it; only the placed copy is released here.
    /// What is drawn in the callback still uses the coordinates of the whole box, not of this
    /// sheet. The height grows with the root of the scale, so at scale 4 it is doubled.
    /// </summary>
    public void Cut(SKPath shape, string color, float height = .5f, Action? on = null)
    {
        using var placed = shape.Placed(x, y, scale);
        paper.Cut(placed, new Sheet(Tint.Hex(color)) { Height = height * MathF.Sqrt(scale), Grain = .4f, EdgeWidth = edge }, on);
    }

    public void Disc(float cx, float cy, float r, string color, float height = .5f, Action? on = null) =>
        Oval(cx, cy, r, r, color, height, on);

    public void Oval(float cx, float cy, float rx, float ry, string color, float height = .5f, Action? on = null)
    {
        using var shape = Shapes.Oval(cx, cy, rx, ry);
        Cut(shape, color, height, on);
    }

    public void Box(float left, float top, float width, float high, string color, float height = .5f, float round = 0, Action? on = null)
    {
        using var shape = Shapes.Box(left, top, width, high, round);
        Cut(shape, color, height, on);
    }

    /// <summary>Draws a strip with a width at each point: "10,20,8 30,40,12".</summary>
    public void Tube(string line, string color, float height = .5f, bool round = true, Action? on = null)
    {
        using var shape = Shapes.Tube(line, round);
        Cut(shape, color, height, on);
    }

    public void Spark(float cx, float cy, float r, string color, float height = .3f)
    {
        using var shape = Shapes.Spark(cx, cy, r);
        Cut(shape, color, height);
    }

    public void Star(float cx, float cy, float outer, float inner, int points, string color, float height = .4f, float turn = 0)
    {
        using var shape = Shapes.Star(cx, cy, outer, inner, points, turn);
        Cut(shape, color, height);
    }

    public void Leaf(float x1, float y1, float x2, float y2, float width, string color, float height = .4f, float bend = 0) =>
        paper.Leaf(x + x1 * scale, y + y1 * scale, x + x2 * scale, y + y2 * scale, width * scale, Tint.Hex(color), height, bend * scale);

    /// <summary>Draws flat colour on the paper: folds, stripes, print.</summary>
    public void Print(string svg, string color, float opacity = 1)
    {
        using var shape = Shapes.Svg(svg);
        Print(shape, color, opacity);
    }

    public void Print(SKPath shape, string color, float opacity = 1)
    {
        using var placed = shape.Placed(x, y, scale);
        paper.Flat(placed, Tint.Hex(color).Fade(opacity));
    }

    public void Line(string svg, string color, float width, float opacity = 1)
    {
        using var shape = Shapes.Svg(svg);
        using var placed = shape.Placed(x, y, scale);
        // Unlike a sheet's edge, a line's width follows the full scale, so it keeps its proportion
        // to the drawing.
        paper.Line(placed, Tint.Hex(color).Fade(opacity), width * scale);
    }

    /// <summary>Prints words centred on a point.</summary>
    public void Word(string text, float cx, float cy, float high, string color, float turn = 0)
    {
        // Centres the real outline, not the baseline: the middle of its bounds is first moved to
        // 0,0, so that the turn goes round the word itself, and then to the wanted point. All this
        // is in box units, and Print does the scaling.
        using var letters = Letters.Outline(text, high, "Black");
        var bounds = letters.Bounds;
        using var centred = letters.Placed(-bounds.MidX, -bounds.MidY);
        using var turned = centred.Placed(cx, cy, 1, turn);
        Print(turned, color);
    }

    public void Glow(float cx, float cy, float r, string color, float opacity) =>
        paper.Glow(x + cx * scale, y + cy * scale, r * scale, Tint.Hex(color), opacity);

    /// <summary>Draws another thing smaller, with its upper left corner at a point.</summary>
    public void Inside(float left, float top, float wide, Action<Cutter> draw) =>
        draw(new Cutter(paper, x + left * scale, y + top * scale, wide * scale));

    /// <summary>Draws something rotated round a point.</summary>
    public void Turned(float cx, float cy, float angle, Action draw)
    {
        // The canvas itself is turned, so this covers whatever the callback draws, and turns
        // inside each other add up. Save and Restore must stay paired, or all later drawing would
        // be tilted.
        paper.Canvas.Save();
        paper.Canvas.RotateDegrees(angle, x + cx * scale, y + cy * scale);
        draw();
        paper.Canvas.Restore();
    }
}
