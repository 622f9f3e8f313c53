using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Everything on a head except hair and hat. The origin is the middle between the eyes; the face looks to the left.</summary>
sealed class Face
{
    public required SKColor Skin { get; init; }
    public required SKColor Iris { get; init; }
    public required SKColor Brow { get; init; }
    public SKColor Lash { get; init; } = Tint.Hex("38202a");

    /// <summary>Whether the lashes are long and end in a tail.</summary>
    public bool Lashes { get; init; } = true;
    public float BrowWidth { get; init; } = 6.5f;

    /// <summary>Less than 1 for narrower, calmer eyes.</summary>
    public float EyeHeight { get; init; } = 1;
    public Mood Rest { get; init; } = new(EyeShape.Open, 1, 0, 0, Mouth.Smile);

    /// <summary>Returns a mood by its name. When blinking, the mouth stays as it is.</summary>
    public Mood Mood(string name) => name switch
    {
        "rest" => Rest,
        "half" or "shut" when Rest.Eyes != EyeShape.Open => Rest,
        "half" => Rest with { Eyes = EyeShape.Open, Open = .58f },
        "shut" => Rest with { Eyes = EyeShape.ClosedArc, Lift = Rest.Lift - 1 },
        _ => Artist.Mood.All[name],
    };

    /// <summary>Draws freckles, whiskers or soot on the bare face.</summary>
    public Action<Paper>? Marks { get; init; }

    public static readonly SKPath Outline = Shapes.Closed("-4,-120 60,-112 90,-62 88,0 72,42 38,70 2,84 -20,84 -50,71 -74,44 -87,10 " +
        "-90,-30 -76,-86");

    public void DrawHead(Paper paper, bool ear = true)
    {
        if (ear)
        {
            paper.Sheet(Shapes.Closed("78,-14 90,-16 97,-4 94,14 85,25 76,22"), Skin, null, .3f, .08f);
            paper.Line(Shapes.Open("87,-6 91,2 86,12"), Skin.Mix(Tint.Hex("b0503f"), .45f), 1.6f);
        }
        paper.Sheet(Outline, Skin, () =>
        {
            // The nose has a little shadow towards the cheek.
            paper.Flat(Shapes.Closed("^-30,28 -27,38 ^-28,42 -36,41 ^-38,37"), Skin.Mix(Tint.Hex("a03a30"), .3f));
            Marks?.Invoke(paper);
        }, .7f, .03f, .16f);
    }

    /// <summary>Draws eyes, brows, mouth, blush and tears: one small picture per mood.</summary>
    public void DrawFeatures(Paper paper, Mood mood)
    {
        paper.Canvas.Save();
        paper.Canvas.ClipPath(Outline, SKClipOperation.Intersect, true);
        Blush(paper, -68, 38, 21, 12, mood.Blush);
        Blush(paper, 47, 39, 27, 15, mood.Blush);
        paper.Canvas.Restore();
        DrawEyes(paper, mood);
        DrawBrows(paper, mood, 1);
        Mouths.Draw(paper, mood.Mouth, Skin, -21, 57);
        if (mood.Tear)
        {
            var drop = Shapes.Closed("^50,38 58,54 56,64 48,67 41,62 42,52");
            paper.Cut(drop, new Sheet(Tint.Hex("cfe9f5"), Tint.Hex("7fb4d8"))
            {
                Height = .3f, Grain = 0, Edge = SKColors.White.Fade(.8f),
                EdgeWidth = 1
            });
        }
    }

    void DrawEyes(Paper paper, Mood mood)
    {
        new Eye(paper, this, mood.Winks ? mood with { Eyes = EyeShape.LaughArc } : mood, -49.5f, 1, .8f, true).Draw();
        new Eye(paper, this, mood, 30, 2, 1, false).Draw();
    }

    /// <summary>Draws skin over the open eyes, with the lashes below, for a blink.</summary>
    public void DrawLids(Paper paper)
    {
        paper.Canvas.Save();
        paper.Canvas.ClipPath(Outline, SKClipOperation.Intersect, true);
        paper.Flat(Shapes.Closed("-49,-42 -72,-30 -82,0 -74,30 -49,38 -26,30 -19,0 -27,-30"), Skin);
        paper.Flat(Shapes.Closed("32,-42 8,-30 0,0 8,32 32,40 60,30 80,14 82,-14 62,-32"), Skin);
        paper.Canvas.Restore();
        DrawEyes(paper, new(EyeShape.ClosedArc, 0, 0, 0, Mouth.Calm));
    }

    /// <summary>Draws the brows: on the face, and again, fainter, on the fringe.</summary>
    public void DrawBrows(Paper paper, Mood mood, float opacity)
    {
        var color = Brow.Fade(opacity);
        paper.At(-47, -50 - mood.Lift, () => paper.Flat(Arc(-17, 17, 7, BrowWidth * .95f, true), color), mood.Tilt);
        paper.At(26, -51 - mood.Lift, () => paper.Flat(Arc(-23, 22, 9, BrowWidth, false), color), -mood.Tilt);
    }

    // Thick at the nose, pointed at the temple.
    static SKPath Arc(float left, float right, float high, float width, bool mirror)
    {
        float inner = mirror ? right : left, outer = mirror ? left : right;
        return Shapes.Tube([(inner, 2, width * .55f), (inner * .5f, -high * .55f, width), (outer * .35f, -high * .62f, width * .9f), (outer, 1, 1)], true);
    }

    void Blush(Paper paper, float x, float y, float rx, float ry, float strength)
    {
        if (strength <= 0) return;
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.4f);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = Skin.Mix(Tint.Hex("e2442f"), .62f).Fade(strength * .62f),
            MaskFilter = soft
        };
        paper.Canvas.DrawOval(x, y, rx * .82f, ry * .8f, paint);
    }
}
