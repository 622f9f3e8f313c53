using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The bill that tears open before a great skill. 0,0 is the middle of the screen; the bill extends beyond its left edge.</summary>
static class Playbill
{
    const int Rays = 32;
    const float LetterSize = 88, MarginHeight = 350;
    const string SmallLetters = "ぁぃぅぇぉっゃゅょァィゥェォッャュョ";

    static readonly SKPoint[] corners = [new(-1010, -367), new(0, -428), new(-114, 176), new(-1010, 214)];

    /// <summary>The middle of the strip at the left of the bill, which the figure never covers.</summary>
    public static SKPoint Margin => new(-868, -155);

    /// <summary>The area in which the figure is visible: it may lean out above and at the right, but is cut off at the foot.</summary>
    public static SKPath VisibleArea =>
        Shapes.Polygon(new(-1010, -560), new(400, -560), new(400, 130), corners[2] + new SKPoint(10, -30), corners[3] + new SKPoint(0, -30));

    /// <param name="light">The colour of the sun: what shines gold on red would turn brown on blue.</param>
    /// <param name="middle">The middle of the sun, behind the figure's face.</param>
    public static void Draw(Paper paper, SKColor color, SKColor light, SKPoint middle)
    {
        using var torn = Torn(0, 5);
        using var inner = Torn(-23, 9);
        paper.Cut(torn, new Sheet(Tint.Hex("fbf3e6"), Tint.Hex("e4d6c8")) { Height = 3.4f });
        paper.Cut(inner, new Sheet(color.Darker(.12f)) { Height = 0, EdgeWidth = 2 }, () => DrawSun(paper, color, light, middle));
    }

    /// <summary>Writes letters into the margin from top to bottom. A "." leaves a gap.</summary>
    public static void Write(Paper paper, string text, SKColor color, SKColor light)
    {
        var dice = new Dice((uint)text.Length);
        var size = Math.Min(LetterSize, MarginHeight / text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '.') continue;
            using var outline = Letters.Outline(text[i..(i + 1)], size, "Black");
            using var letter = outline.Placed(-outline.Bounds.MidX, -outline.Bounds.MidY);
            using var rim = letter.Grown(7);
            var aside = SmallLetters.Contains(text[i]) ? size * .1f : 0;
            paper.At(Margin.X + aside + dice.Between(-7, 7), Margin.Y - MarginHeight / 2 + (i + .5f) * size, () =>
            {
                paper.Cut(rim, new Sheet(color.Darker(.3f)) { Height = .8f });
                paper.Cut(letter, new Sheet(light.Mix(Tint.Hex("fff8e6"), .6f)) { Height = .4f });
            }, text[i] == 'ー' ? 90 : dice.Between(-9, 9));
        }
    }

    /// <summary>Draws pleated paper whose rays reach every corner.</summary>
    static void DrawSun(Paper paper, SKColor color, SKColor light, SKPoint middle)
    {
        var second = color.Mix(light, .62f);
        SKPath Ray(int i, float far) => Shapes.Polygon(middle, Shapes.Polar(middle.X, middle.Y, far, i * 360f / Rays),
            Shapes.Polar(middle.X, middle.Y, far, (i + 1) * 360f / Rays));
        for (var i = 0; i < Rays; i++)
        {
            using var ray = Ray(i, 1000);
            paper.Fill(ray, new Sheet(i % 2 == 0 ? color.Mix(second, .55f) : color.Darker(.12f)) { Grain = .5f });
        }
        using (var ring = Shapes.Star(middle.X, middle.Y, 410, 368, Rays / 2))
            paper.Cut(ring, new Sheet(second) { Height = 1.6f }, () =>
            {
                for (var i = 0; i < Rays; i += 2)
                {
                    using var ray = Ray(i, 700);
                    paper.Flat(ray, second.Lighter(.2f).Fade(.6f));
                }
            });
        using var disc = Shapes.Disc(middle.X + 10, middle.Y + 20, 290);
        paper.Cut(disc, new Sheet(light.Mix(Tint.Hex("fff2cc"), .66f)) { Height = 1.6f });
    }

    /// <summary>Returns the outline of the bill, grown by a distance, with edges torn by hand.</summary>
    static SKPath Torn(float grown, uint seed)
    {
        var dice = new Dice(seed);
        var points = new List<SKPoint>();
        for (var side = 0; side < 4; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % 4]);
            var edge = to - from;
            var outside = new SKPoint(edge.Y / edge.Length, -edge.X / edge.Length);
            // This side lies beyond the edge of the screen.
            var steps = side == 3 ? 1 : (int)(edge.Length / 26);
            for (var i = 0; i < steps; i++)
            {
                var far = grown + (i == 0 ? 0 : dice.Between(-8, 8));
                points.Add(new(from.X + edge.X * i / steps + outside.X * far, from.Y + edge.Y * i / steps + outside.Y * far));
            }
        }
        return Shapes.Polygon([.. points]);
    }
}
