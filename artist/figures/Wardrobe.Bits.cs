using SkiaSharp;

namespace MirelQuorin.Artist;

// Small details on clothes and hair.
static partial class Wardrobe
{
    public static void Buttons(this Paper paper, SKColor color, float r, params ReadOnlySpan<(float X, float Y)> places)
    {
        foreach (var (x, y) in places) paper.Detail(Shapes.Disc(x, y, r), color, .3f);
    }

    public static void Flower(this Paper paper, float x, float y, float r, SKColor petals, SKColor heart, int count = 5, float turn = 0)
    {
        // Flowers with few petals have round ones, others pointed ones.
        var petal = count < 8
            ? Shapes.Closed($"0,{-r * .1f} {r * .36f},{-r * .5f} {r * .3f},{-r * .94f} 0,{-r} {-r * .3f},{-r * .94f} " +
                $"{-r * .36f},{-r * .5f}")
            : Shapes.Closed($"0,{-r * .1f} {r * 1.8f / count},{-r * .62f} ^0,{-r} {-r * 1.8f / count},{-r * .62f}");
        for (var i = 0; i < count; i++)
            paper.At(x, y, () => paper.Cut(petal, new Sheet(petals) { Height = .25f, Grain = .2f, EdgeWidth = .8f }), turn + 360f * i / count);
        paper.Detail(Shapes.Disc(x, y, r * .3f), heart, .3f);
    }

    /// <summary>Draws balls of hair with their highlights.</summary>
    public static void Curls(this Paper paper, SKColor color, string balls)
    {
        foreach (var ball in balls.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var n = ball.Split(',').Select(float.Parse).ToArray();
            float x = n[0], y = n[1], r = n[2];
            paper.Sheet(Shapes.Oval(x, y, r * 1.12f, r), color, () =>
                paper.Line(Shapes.Open($"{x - r * .6f},{y - r * .22f} {x - r * .1f},{y - r * .56f} {x + r * .45f},{y - r * .42f}"),
                    color.Lighter(.42f).Fade(.75f), r * .15f), .45f);
        }
    }

    /// <summary>Draws a braid that hangs from a point: overlapping leaves, a band and a tuft.</summary>
    public static void Braid(this Paper paper, SKColor color, SKColor band, string line, float width, int count)
    {
        var walk = Shapes.Sample([.. Shapes.ParsePoints(line).Select(point => (point.X, point.Y, 1f))]);
        var (end, side, _) = walk[^1];
        var angle = MathF.Atan2(side.Y, side.X) * 180 / MathF.PI;
        paper.At(end.X, end.Y, () => paper.Sheet(Shapes.Closed($"^{-width * .26f},0 {width * .26f},0 {width * .42f},{width * .6f} " +
            $"^0,{width * 1.2f} {-width * .42f},{width * .6f}"), color, null, .4f), 0);
        for (var i = 0; i < count; i++)
        {
            var (at, across, _) = walk[i * (walk.Count - 1) / count];
            var left = i % 2 == 0 ? 1 : -1;
            var w = width * (1 - .28f * i / count);
            paper.At(at.X + across.X * left * w * .13f, at.Y + w * .28f, () =>
                paper.Sheet(Shapes.Oval(0, 0, w * .38f, w * .62f), color, () =>
                    paper.Line(Shapes.Open($"{left * w * .03f},{-w * .32f} {-left * w * .02f},{w * .26f}"), color.Lighter(.45f).Fade(.8f),
                        2), .45f, .12f), left * 38);
        }
        paper.At(end.X, end.Y, () => paper.Sheet(Shapes.Box(-width * .38f, -5, width * .76f, 11, 4), band, null, .4f), angle);
    }

    /// <summary>Returns stripes for the cloth of a leg.</summary>
    public static Action<Paper> Stripes(SKColor color) => paper =>
    {
        for (var y = 10; y < 236; y += 26) paper.Flat(Shapes.Box(-40, y, 80, 12), color);
    };

    public static void Pearls(this Paper paper, string balls, params SKColor[] colors)
    {
        var i = 0;
        foreach (var ball in balls.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var n = ball.Split(',').Select(float.Parse).ToArray();
            paper.Detail(Shapes.Disc(n[0], n[1], n[2]), colors[i++ % colors.Length], .35f);
        }
    }

    /// <summary>Returns a crescent that opens to the right before it is turned. <paramref name="thick"/>: width of its middle relative to the radius.</summary>
    public static SKPath Crescent(float x, float y, float r, float turn = 0, float thick = .5f)
    {
        // The hole is a slightly smaller disc, moved towards the horns.
        var hole = r * .88f;
        return Shapes.Disc(0, 0, r).Without(Shapes.Disc(thick * r + hole - r, 0, hole)).Placed(x, y, 1, turn);
    }
}
