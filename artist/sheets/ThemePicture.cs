using System.Text.Json.Nodes;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Distances from the four sides of a sheet.</summary>
readonly record struct Sides(float Left, float Top, float Right, float Bottom)
{
    public Sides(float all) : this(all, all, all, all) { }
    public JsonArray Json => [Left, Top, Right, Bottom];
}

/// <summary>
/// A picture of the theme. Its sheet starts at 0,0; the margin outside of it contains its shadow. With a border it is a
/// nine-slice: corners keep their size, everything between them is tiled.
/// </summary>
sealed record ThemePicture(string Name, float Width, float Height, Action<Paper> Draw)
{
    public Sides Margin { get; init; }

    /// <summary>Measured from the edges of the sheet, without the margin.</summary>
    public Sides Border { get; init; }

    /// <summary>Whether the game adds the gradient, so that it fits any height.</summary>
    public bool Shaded { get; init; }

    public int GrainSize { get; init; } = 512;

    /// <summary>Returns the space that the shadow of a sheet at this height needs.</summary>
    public static Sides ShadowMargin(float height)
    {
        var soft = height <= 0 ? 0 : 1.5f + 2.5f * height;
        return new(MathF.Ceiling(2.8f * soft) + 1, MathF.Ceiling(1.8f * soft) + 1, MathF.Ceiling(2.8f * soft) + 1, MathF.Ceiling(3.8f * soft) + 1);
    }

    /// <summary>Returns a sheet that the game can resize in both directions. <paramref name="draw"/> gets its width and height.</summary>
    public static ThemePicture Sliced(string name, float border, float height, Action<Paper, float, float> draw, int tile = 128) =>
        Sliced(name, new Sides(border), height, draw, tile, tile);

    public static ThemePicture Sliced(string name, Sides border, float height, Action<Paper, float, float> draw, int tileWidth, int tileHeight)
    {
        float width = border.Left + tileWidth + border.Right, high = border.Top + tileHeight + border.Bottom;
        return new(name, width, high, paper => draw(paper, width, high))
        {
            Margin = ShadowMargin(height), Border = border, Shaded = true, GrainSize = Math.Min(tileWidth, tileHeight),
        };
    }

    /// <summary>Returns a strip of fixed height that can only become wider: pills, gauges, headers.</summary>
    public static ThemePicture Strip(string name, float side, float high, float height, Action<Paper, float> draw, int tile = 128)
    {
        var width = side * 2 + tile;
        return new(name, width, high, paper => draw(paper, width))
        {
            Margin = ShadowMargin(height), Border = new(side, 0, side, 0), GrainSize = tile,
        };
    }

    public static ThemePicture Fixed(string name, float width, float high, float height, Action<Paper> draw) =>
        new(name, width, high, draw) { Margin = ShadowMargin(height) };

    public SKBitmap Render() => Bitmaps.Draw((int)MathF.Ceiling(Margin.Left + Width + Margin.Right),
        (int)MathF.Ceiling(Margin.Top + Height + Margin.Bottom), paper =>
        {
            paper.Canvas.Translate(Margin.Left, Margin.Top);
            Draw(new Paper(paper.Canvas, Seed()) { GrainSize = GrainSize });
        });

    /// <summary>Returns the entry for pictures.json.</summary>
    public JsonObject Json()
    {
        var json = new JsonObject();
        if (Border != default) json["border"] = Border.Json;
        if (Margin != default) json["margin"] = Margin.Json;
        if (Shaded) json["shaded"] = true;
        return json;
    }

    // All states of a button have the same grain, since it would otherwise flicker when pressed.
    uint Seed()
    {
        var stem = Name.Split('_') is [var first, var second, ..] ? first + second : Name;
        return (uint)stem.Aggregate(17, (sum, c) => sum * 31 + c);
    }
}
