using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The still pictures of a Style. All look to the right, and all but "_ss" have a transparent background:
/// <code>
/// _l     1000 x 1000   the whole figure, soles 50 above the foot of the picture
/// _m      700 x 700    the same
/// _s      224 x 376    from hat to knee: the portrait beside a member's skills
/// _xs     216 x 210    from hat to breast, for a card
/// _ss     128 x 128    the same on its own square, like the things that stand beside it
/// _icon    96 x 96     from hat to collar, for a round frame
/// _MOOD   352 x 384    bust for stories, in the archive "_story"
/// </code>
/// </summary>
static class Portraits
{
    public static SKBitmap Whole(Doll doll, int size, Mood? mood = null) => Bitmaps.Draw(size, size, paper =>
    {
        Place(paper.Canvas, size, size, 500, 500, 1000);
        doll.Draw(paper, mood);
    }, 1, 1, true);

    /// <summary>Returns a picture by the ending of its name.</summary>
    public static SKBitmap Make(Doll doll, string ending, Mood? mood = null) => ending switch
    {
        "_l" => Whole(doll, 1000, mood),
        "_m" => Whole(doll, 700, mood),
        "_s" => Bust(doll, 224, 376, 400, mood),
        "_xs" => Bust(doll, 216, 210, 470, mood),
        "_icon" => Bust(doll, 96, 96, 360, mood),
        "_MOOD" => Bust(doll, 352, 384, 430, mood),
        _ => throw new ArgumentException($"No picture of a Style ends in {ending}."),
    };

    /// <summary>Returns "_ss": on a square in the colour of the Style's attribute.</summary>
    public static SKBitmap Square(Doll doll, SKColor color, int size = 128)
    {
        var ground = Tint.Hex("3a2a3c").Mix(color, .5f);
        var square = new Thing("", "", $"{(uint)ground & 0xffffff:x6}", _ => { }).Square(size);
        using var canvas = new SKCanvas(square);
        using var window = Shapes.Ticket(size * .03f, size * .03f, size * .94f, size * .94f, size * .1f);
        canvas.ClipPath(window, SKClipOperation.Intersect, true);
        canvas.Translate(size * .03f, size * .03f);
        DrawBust(new Paper(canvas) { ShadowOnPaper = true }, doll, size * .94f, size * .94f, 424);
        return square;
    }

    /// <summary>Returns the figure from the hat down, as far as the picture reaches.</summary>
    static SKBitmap Bust(Doll doll, int width, int height, float wide, Mood? mood) =>
        Bitmaps.Draw(width, height, paper => DrawBust(paper, doll, width, height, wide, mood), 1, 1, true);

    static void DrawBust(Paper paper, Doll doll, float width, float height, float wide, Mood? mood = null)
    {
        // The tips of tall hats are cut off, so that all faces have about the same size.
        var top = Math.Clamp(Top(doll) - 10, doll.EyeY - 236, doll.EyeY - 190);
        Place(paper.Canvas, width, height, doll.EyeX - 8, top + wide * height / width / 2, wide);
        var pose = doll.Pose;
        doll.Pose = Lifted(doll);
        doll.Draw(paper, mood);
        doll.Pose = pose;
    }

    /// <summary>Returns the usual pose with the thing in the hand raised beside the cheek, which distinguishes the roles of one character.</summary>
    static Pose Lifted(Doll doll)
    {
        const float beside = 158, below = 66;
        var pose = doll.Pose;
        var near = doll.FarArm.Thing == null;
        var (arm, shoulder, turn) = near ? (doll.NearArm, doll.NearShoulder, pose.NearThing) : (doll.FarArm, doll.FarShoulder, pose.FarThing);
        if (arm.Thing == null) return pose;
        var emblem = SKMatrix.CreateRotationDegrees(turn).MapPoint(pose.Emblem.X, pose.Emblem.Y);
        var grip = doll.Eyes + new SKPoint((near ? beside : -beside) / doll.Size, below / doll.Size) - emblem;
        // The elbow bends away from things that hang down from the hand, since it would cover them.
        var angles = arm.AnglesToReach(grip - shoulder, near != pose.Emblem.Y > 0);
        return near ? pose with { Near = angles } : pose with { Far = angles };
    }

    /// <summary>Returns the upper end of the hair or the hat.</summary>
    static float Top(Doll doll)
    {
        const float scale = .08f;
        using var rough = Bitmaps.Draw((int)(1000 * scale), (int)(1000 * scale), paper => doll.Draw(paper, arms: false), scale, 1, true);
        return rough.ContentBounds().Top / scale;
    }

    static void Place(SKCanvas canvas, float width, float height, float x, float y, float wide)
    {
        canvas.Translate(width / 2, height / 2);
        canvas.Scale(-width / wide, width / wide);
        canvas.Translate(-x, -y);
    }
}
