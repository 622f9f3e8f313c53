/*
 * Turns a picture into textured quads for the batch, whole, nine-sliced or partly filled. Draw and
 * DrawPart pick the way: one quad if there is neither border nor shading, a grid of pieces cut to
 * a visible area for the rest, and a fan around the middle for clockwise filling. Each way first
 * calls Prepare, because a picture has no page until it is loaded, and then takes the texture from
 * ChooseLevel. Corners are gathered in static buffers that all pictures share, so two draws must
 * not overlap.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>The direction in which a gauge or a cool-down fills. Clockwise begins at the top.</summary>
public enum FillDirection { Right, Left, Up, Down, Clockwise }

public sealed partial class Picture
{
    /// <summary>Brightness at the lower edge of a shaded picture; at the upper edge it is 1.</summary>
    const float Shade = .9f;

    /// <summary>
    /// Infinite bounds also leave the margin visible, which lies outside the area.
    /// </summary>
    static readonly Area everywhere = new(new(float.NegativeInfinity), new(float.PositiveInfinity));
    static readonly FastList<Piece> across = new(), down = new();
    /// <summary>
    /// The first 64 corners suffice for one quad and for the five of a round filling; only the
    /// sliced way may need more and checks for it.
    /// </summary>
    static VertexPositionColorTexture[] corners = new VertexPositionColorTexture[64];

    /// <summary>Draws the picture so that its sheet covers <paramref name="area"/> in the object's coordinates. The tint is premultiplied.</summary>
    public void Draw(Batch batch, in Matrix3x2 place, in Area area, Color tint)
    {
        if (Shaded || !Border.None) Draw(batch, place, area, tint, everywhere);
        else if (Prepare()) DrawWhole(batch, place, area, tint);
    }

    /// <summary>Draws the picture in one piece, without nine-slicing.</summary>
    void DrawWhole(Batch batch, in Matrix3x2 place, in Area area, Color tint)
    {
        // Only the page and the place on it come from the chosen level; size, margin and border
        // are read from this picture.
        var drawn = ChooseLevel(place, area);
        var scale = area.Size / Size;
        float left = area.Min.X - Margin.Left * scale.X, right = area.Max.X + Margin.Right * scale.X;
        float bottom = area.Min.Y - Margin.Bottom * scale.Y, top = area.Max.Y + Margin.Top * scale.Y;
        // Written as a negation so that NaN, as from 0 / 0 in the scale, is turned away too.
        if (!(right > left && top > bottom))
            return;
        float end = drawn.left + drawn.width, low = drawn.top + drawn.height;
        corners[0] = Corner(place, left, top, tint, drawn.left, drawn.top);
        corners[1] = Corner(place, right, top, tint, end, drawn.top);
        corners[2] = Corner(place, right, bottom, tint, end, low);
        corners[3] = Corner(place, left, bottom, tint, drawn.left, low);
        batch.Quads(drawn.page!, corners.AsSpan(0, 4));
    }

    /// <summary>Draws only a part of the picture. <paramref name="amount"/>: 0 to 1.</summary>
    public void DrawPart(Batch batch, in Matrix3x2 place, in Area area, Color tint, float amount, FillDirection direction)
    {
        if (amount >= 1)
        {
            Draw(batch, place, area, tint);
            return;
        }
        if (!(amount > 0))
            return;
        var (min, max) = area;
        var filled = area.Size * amount;
        // Only the side where the filling ends gets a bound: an area from x 10 to 210, filled to
        // .25 towards the right, is seen up to x 60, and its left margin stays visible.
        var (from, to) = everywhere;
        switch (direction)
        {
            case FillDirection.Right: to.X = min.X + filled.X; break;
            case FillDirection.Left: from.X = max.X - filled.X; break;
            case FillDirection.Up: to.Y = min.Y + filled.Y; break;
            case FillDirection.Down: from.Y = max.Y - filled.Y; break;
            case FillDirection.Clockwise: DrawRound(batch, place, area, tint, amount); return;
        }
        Draw(batch, place, area, tint, new(from, to));
    }

    void Draw(Batch batch, in Matrix3x2 place, in Area area, Color tint, in Area seen)
    {
        if (!Prepare())
            return;
        var drawn = ChooseLevel(place, area);
        // Half a pixel of the chosen level, in the picture's points: 100 points stored in 200
        // pixels give .25.
        var inset = Border.None || OnPixels(place, area) ? 0 : .5f * Width / (drawn.width * drawn.page!.Width);
        Piece.Lay(across, area.Size.X, Width, Margin.Left, Margin.Right, Border.Left, Border.Right, inset);
        // Rows are measured from the top edge downwards, so the top margin and border come first.
        Piece.Lay(down, area.Size.Y, Height, Margin.Top, Margin.Bottom, Border.Top, Border.Bottom, inset);
        var count = 0;
        if (corners.Length < across.Count * down.Count * 4)
            corners = new VertexPositionColorTexture[across.Count * down.Count * 4];
        for (var i = 0; i < down.Count; i++)
        {
            // The canvas's y points up but rows count down, so the bounds swap: with the area's
            // top at 100, a visible range from 40 to 100 becomes 0 to 60.
            var row = down[i].Cut(area.Max.Y - seen.Max.Y, area.Max.Y - seen.Min.Y);
            if (row.Empty)
                continue;
            float top = area.Max.Y - row.From, bottom = area.Max.Y - row.To;
            float high = drawn.top + drawn.height * row.Start / Height, low = drawn.top + drawn.height * row.End / Height;
            // The shade is taken at the cut edges, so a partly filled picture has the same
            // gradient as the whole one.
            var (light, dark) = Shaded ? (Shadow(tint, row.From / area.Size.Y), Shadow(tint, row.To / area.Size.Y)) : (tint, tint);
            for (var j = 0; j < across.Count; j++)
            {
                var column = across[j].Cut(seen.Min.X - area.Min.X, seen.Max.X - area.Min.X);
                if (column.Empty)
                    continue;
                float left = area.Min.X + column.From, right = area.Min.X + column.To;
                float start = drawn.left + drawn.width * column.Start / Width, end = drawn.left + drawn.width * column.End / Width;
                corners[count++] = Corner(place, left, top, light, start, high);
                corners[count++] = Corner(place, right, top, light, end, high);
                corners[count++] = Corner(place, right, bottom, dark, end, low);
                corners[count++] = Corner(place, left, bottom, dark, start, low);
            }
        }
        batch.Quads(drawn.page!, corners.AsSpan(0, count));
    }

    /// <summary>Whether each pixel of the picture falls exactly on one of the window, so that nothing is smoothed.</summary>
    static bool OnPixels(in Matrix3x2 place, in Area area)
    {
        var corner = place.Translation + area.Min;
        return Fonts.Scale == 1 && place is { M11: 1, M12: 0, M21: 0, M22: 1 } && Fonts.WholePixel(corner) == corner;
    }

    /// <summary>
    /// Covers just the sheet, without margin, slices or shading.
    /// </summary>
    void DrawRound(Batch batch, in Matrix3x2 place, in Area area, Color tint, float amount)
    {
        if (!Prepare())
            return;
        var drawn = ChooseLevel(place, area);
        var (min, max) = area;
        var half = area.Size / 2;
        var middle = area.Middle;
        var end = amount * MathF.Tau;
        // Angle from the top to the upper right corner, clockwise; for a square it is an eighth of
        // a turn.
        var corner = MathF.Atan2(half.X, half.Y);
        // The fan must have a point at each corner it passes, or it would cut the corner off. Half
        // of a square ends at π: the steps are π/4, 3π/4 and, shortened from 5π/4, π, which makes
        // three quads.
        Span<float> angles = [corner, MathF.PI - corner, MathF.PI + corner, MathF.Tau - corner, end];
        var last = On(place, 0);
        var centre = At(place, middle);
        var count = 0;
        foreach (var angle in angles)
        {
            // Each step is a triangle, sent as a quad whose last corner is doubled.
            var next = On(place, MathF.Min(angle, end));
            (corners[count], corners[count + 1], corners[count + 2], corners[count + 3]) = (centre, last, next, next);
            count += 4;
            last = next;
            if (angle >= end)
                break;
        }
        batch.Quads(drawn.page!, corners.AsSpan(0, count));

        VertexPositionColorTexture On(in Matrix3x2 place, float angle)
        {
            var (x, y) = MathF.SinCos(angle);
            // Goes from the middle to whichever edge is hit first. Straight up, x is 0 and its
            // quotient infinite, so the other one counts.
            return At(place, middle + new Vector2(x, y) * MathF.Min(half.X / MathF.Abs(x), half.Y / MathF.Abs(y)));
        }

        VertexPositionColorTexture At(in Matrix3x2 place, Vector2 point)
        {
            var part = (point - min) / (max - min);
            var x = Margin.Left + part.X * Size.X;
            var y = Margin.Top + (1 - part.Y) * Size.Y;
            return Corner(place, point.X, point.Y, tint, drawn.left + drawn.width * x / Width, drawn.top + drawn.height * y / Height);
        }
    }

    static Color Shadow(Color tint, float depth)
    {
        // Depth 0 gives 1, .5 gives .95 and 1 gives .9. Margins lie outside this range and are
        // clamped to the shade of the nearest edge. Alpha is kept, so the picture gets darker but
        // not more transparent.
        var light = 1 - (1 - Shade) * Math.Clamp(depth, 0, 1);
        return new((byte)(tint.R * light), (byte)(tint.G * light), (byte)(tint.B * light), tint.A);
    }

    static VertexPositionColorTexture Corner(in Matrix3x2 place, float x, float y, Color tint, float u, float v)
    {
        var at = Vector2.Transform(new(x, y), place);
        return new(new(at.X, at.Y, 0), tint, new(u, v));
    }
}
