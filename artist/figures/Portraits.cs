using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The still pictures of a Style, all looking to the right and, but for one, on clear ground:
/// <code>
/// _l     1000 x 1000   the whole figure, soles 50 above the foot of the picture
/// _m      700 x 700    the same
/// _s      224 x 376    tall bust: the portrait beside a member's skills
/// _xs     216 x 210    bust for a card
/// _ss     128 x 128    bust on its own square, like the things that stand beside it
/// _icon    96 x 96     the face, for a round frame
/// _MOOD   352 x 384    bust for stories, in the archive "_story"
/// </code>
/// </summary>
static class Portraits
{
    public static SKBitmap Whole(Doll doll, int size, Mood? mood = null) => Part(doll, size, size, 500, 500, 1000, mood);

    /// <summary>By the ending of its name.</summary>
    public static SKBitmap Make(Doll doll, string ending, Mood? mood = null) => ending switch
    {
        "_l" => Whole(doll, 1000, mood),
        "_m" => Whole(doll, 700, mood),
        "_s" => Bust(doll, 224, 376, 296, .4f, mood),
        "_xs" => Bust(doll, 216, 210, 348, .68f, mood),
        "_icon" => Bust(doll, 96, 96, 268, .6f, mood),
        _ => throw new ArgumentException($"No picture of a Style ends in {ending}."),
    };

    /// <summary>"_ss": on a square in the colour of the Style's attribute.</summary>
    public static SKBitmap Square(Doll doll, SKColor color, int size = 128)
    {
        var ground = Tint.Hex("3a2a3c").Mix(color, .5f);
        var square = new Thing("", "", $"{(uint)ground & 0xffffff:x6}", _ => { }).Square(size);
        using var canvas = new SKCanvas(square);
        using var window = Shapes.Ticket(size * .03f, size * .03f, size * .94f, size * .94f, size * .1f);
        canvas.ClipPath(window, SKClipOperation.Intersect, true);
        Place(canvas, size, size, doll.EyeMiddle + 12, doll.EyeLine - 338 * .13f, 338);
        doll.Draw(new Paper(canvas) { ShadowOnPaper = true });
        return square;
    }

    /// <summary>Cuts a piece of some width out of the frame, with the eyes at a part of its height.</summary>
    public static SKBitmap Bust(Doll doll, int width, int height, float wide, float eyes, Mood? mood = null)
    {
        var high = wide * height / width;
        return Part(doll, width, height, doll.EyeMiddle + 12, doll.EyeLine + high * (.5f - eyes), wide, mood);
    }

    static SKBitmap Part(Doll doll, int width, int height, float x, float y, float wide, Mood? mood)
    {
        return Picture.Draw(width, height, paper =>
        {
            Place(paper.Canvas, width, height, x, y, wide);
            doll.Draw(paper, mood);
        }, 1, 1, true);
    }

    static void Place(SKCanvas canvas, int width, int height, float x, float y, float wide)
    {
        canvas.Translate(width / 2f, height / 2f);
        canvas.Scale(-width / wide, width / wide);
        canvas.Translate(-x, -y);
    }
}
