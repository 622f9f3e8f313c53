using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Sheets for the clothes of a figure: thinner than a panel's, darker towards the foot, with folds and hems.</summary>
static class Cloth
{
    /// <summary>Draws one sheet of a figure. <paramref name="deep"/>: how much darker it is at its foot.</summary>
    public static void Sheet(this Paper paper, SKPath shape, SKColor color, Action? details = null, float height = .6f, float deep = .13f,
        float grain = .38f) =>
        paper.Cut(shape, new Sheet(color.Lighter(.03f), color.Darker(deep))
        {
            Height = height, ShadowOpacity = .4f, Grain = grain, Edge = color.Lighter(.36f), EdgeWidth = 1.3f,
        }, details);

    /// <summary>Draws a small flat detail on a sheet: buttons, sparks, stripes.</summary>
    public static void Detail(this Paper paper, SKPath shape, SKColor color, float height = .2f) =>
        paper.Cut(shape, new Sheet(color) { Height = height, ShadowOpacity = .36f, Grain = .2f, EdgeWidth = .7f });

    /// <summary>Draws folds as dark wedges from a point at the waist to the hem: "x,y x,y,width" each, separated by ";".</summary>
    public static void Folds(this Paper paper, SKColor color, string folds)
    {
        foreach (var fold in folds.Split(';'))
        {
            var n = fold.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(float.Parse).ToArray();
            var wedge = Shapes.Polygon(new(n[0], n[1]), new(n[2] - n[4] / 2, n[3]), new(n[2] + n[4] / 2, n[3]));
            paper.Cut(wedge, new Sheet(color.Darker(.17f), color.Darker(.3f))
            {
                Height = .1f, ShadowOpacity = .22f, Grain = .3f, Edge = color.Lighter(.3f).Fade(.6f), EdgeWidth = .8f,
            });
        }
    }

    /// <summary>Draws the border along the lower edge of a sheet. Must be called within the details of that sheet.</summary>
    public static void Hem(this Paper paper, SKPath shape, SKColor color, float width, float above = 0)
    {
        var low = above == 0 ? shape : shape.Placed(0, -above);
        var band = low.Without(shape.Placed(0, -above - width));
        paper.Cut(band, new Sheet(color.Lighter(.05f), color.Darker(.05f))
        {
            Height = .15f, ShadowOpacity = .3f, Grain = .2f,
            EdgeWidth = .6f
        });
    }

    /// <summary>Draws a hem with a thin second line above it.</summary>
    public static void RichHem(this Paper paper, SKPath shape, SKColor color, float width, float gap = 6, float second = 3.2f)
    {
        paper.Hem(shape, color, width);
        paper.Hem(shape, color.Lighter(.2f), second, width + gap);
    }

    /// <summary>Draws with the origin moved, rotated and scaled.</summary>
    public static void At(this Paper paper, float x, float y, Action draw, float turn = 0, float scale = 1, bool flip = false)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        if (turn != 0) paper.Canvas.RotateDegrees(turn);
        if (scale != 1 || flip) paper.Canvas.Scale(flip ? -scale : scale, scale);
        draw();
        paper.Canvas.Restore();
    }
}
