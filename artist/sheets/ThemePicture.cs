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
/// A picture of the theme. Its sheet begins at 0,0; the margin lies outside of it and holds its shadow.
/// With a border it is a nine-slice: corners keep their size, everything between them is tiled.
/// </summary>
sealed record ThemePicture(string Name, float Width, float Height, Action<Paper> Draw)
{
    public Sides Margin { get; init; }

    /// <summary>Counted from the sheet's own edges.</summary>
    public Sides Border { get; init; }

    /// <summary>The body is flat and gets its gradient from the game, whatever its height.</summary>
    public bool Shaded { get; init; }

    public int GrainSize { get; init; } = 512;

    /// <summary>Space for the shadow of a sheet that lies at this height.</summary>
    public static Sides Room(float height)
    {
        var soft = height <= 0 ? 0 : 1.5f + 2.5f * height;
        return new(MathF.Ceiling(2.8f * soft) + 1, MathF.Ceiling(1.8f * soft) + 1, MathF.Ceiling(2.8f * soft) + 1,
            MathF.Ceiling(3.8f * soft) + 1);
    }

    /// <summary>A sheet that the game makes as large as it likes. <paramref name="draw"/> gets its width and height.</summary>
    public static ThemePicture Sliced(string name, float border, float height, Action<Paper, float, float> draw, int tile = 128) =>
        Sliced(name, new Sides(border), height, draw, tile, tile);

    public static ThemePicture Sliced(string name, Sides border, float height, Action<Paper, float, float> draw, int tileWidth,
        int tileHeight)
    {
        float width = border.Left + tileWidth + border.Right, high = border.Top + tileHeight + border.Bottom;
        return new(name, width, high, paper => draw(paper, width, high))
        {
            Margin = Room(height), Border = border, Shaded = true, GrainSize = Math.Min(tileWidth, tileHeight),
        };
    }

    /// <summary>A strip of fixed height that only grows sideways: pills, gauges, headers.</summary>
    public static ThemePicture Strip(string name, float side, float high, float height, Action<Paper, float> draw, int tile = 128)
    {
        var width = side * 2 + tile;
        return new(name, width, high, paper => draw(paper, width))
        {
            Margin = Room(height), Border = new(side, 0, side, 0), GrainSize = tile,
        };
    }

    public static ThemePicture Fixed(string name, float width, float high, float height, Action<Paper> draw) =>
        new(name, width, high, draw) { Margin = Room(height) };

    public SKBitmap Picture() => Bitmaps.Draw((int)MathF.Ceiling(Margin.Left + Width + Margin.Right),
        (int)MathF.Ceiling(Margin.Top + Height + Margin.Bottom), paper =>
        {
            paper.Canvas.Translate(Margin.Left, Margin.Top);
            Draw(new Paper(paper.Canvas, Seed()) { GrainSize = GrainSize });
        });

    /// <summary>What pictures.json says of it.</summary>
    public JsonObject Json()
    {
        var json = new JsonObject();
        if (Border != default) json["border"] = Border.Json;
        if (Margin != default) json["margin"] = Margin.Json;
        if (Shaded) json["shaded"] = true;
        return json;
    }

    // States of one sheet have the same grain, or a button would flicker when it is pressed.
    uint Seed()
    {
        var stem = Name.Split('_') is [var first, var second, ..] ? first + second : Name;
        return (uint)stem.Aggregate(17, (sum, c) => sum * 31 + c);
    }
}
