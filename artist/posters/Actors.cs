using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Draws figures of the cast in other pictures.</summary>
static class Actors
{
    /// <summary>Returns the Style with the id, or the character's first one if it isn't drawn yet.</summary>
    public static Doll Get(string id) =>
        (Cast.Styles.TryGetValue(id, out var make) ? make : Cast.Styles.First(pair => pair.Key[..2] == id[..2]).Value)();

    /// <summary>
    /// Draws a figure with the point between the eyes at x,y and its shadow on the picture. <paramref name="size"/>: height of the whole figure.
    /// </summary>
    public static void Face(Paper paper, string id, float x, float y, float size, string? mood = null, bool left = false, bool arms = true)
    {
        Face(paper, Get(id), x, y, size, mood, left, arms);
    }

    static void Face(Paper paper, Doll doll, float x, float y, float size, string? mood, bool left, bool arms = true)
    {
        var scale = size / 900;
        Shadowed(paper, size, () =>
        {
            paper.Canvas.Translate(x, y);
            paper.Canvas.Scale(left ? scale : -scale, scale);
            paper.Canvas.Translate(-doll.EyeX, -doll.EyeY);
            doll.Draw(new Paper(paper.Canvas) { ShadowOnPaper = true }, mood == null ? null : Mood.All[mood], arms);
        });
    }

    static void Shadowed(Paper paper, float size, Action draw)
    {
        using var shadow = SKImageFilter.CreateDropShadow(size * .007f, size * .008f, size * .007f, size * .007f, Tint.Shadow.Fade(.41f));
        using var paint = new SKPaint { ImageFilter = shadow };
        paper.Canvas.SaveLayer(paint);
        draw();
        paper.Canvas.Restore();
    }

    /// <summary>
    /// Draws a figure that explains something: the free hand points ahead. The hand with the thing is lowered out of the way, unless that is a rod.
    /// </summary>
    public static void Explain(Paper paper, string id, float x, float y, float size, string mood, bool left = false)
    {
        var doll = Get(id);
        if (doll.WeaponInNearHand) (doll.FarArm, doll.Pose) = (Pointing(doll.FarArm), doll.Pose with { Far = (64, 92), Head = 5 });
        else
        {
            (doll.NearArm, doll.NearArmInFront, doll.Pose) = (Pointing(doll.NearArm), true, doll.Pose with { Near = (52, 90), Head = 5 });
            if (doll.Pose.Emblem.Y > -100) doll.Pose = doll.Pose with { Far = (10, 16) };
        }
        Face(paper, doll, x, y, size, mood, left);
    }

    /// <summary>Draws a figure that stands at ease: the weight on the near leg (1) or the far one (-1), and the head tilted to the other side.</summary>
    public static void Lounge(Paper paper, string id, float x, float floor, float size, int weight, bool left = false)
    {
        var doll = Get(id);
        var pose = doll.Pose with { Hip = (13 * weight, 3), Lean = -4 * weight, Head = doll.Pose.Head + 8 * weight };
        doll.Pose = weight > 0 ? pose with { FarFoot = (pose.FarFoot.X - 24, -6), Feet = (9, 0) }
            : pose with { NearFoot = (pose.NearFoot.X + 26, -8), Feet = (0, -16) };
        On(paper, x, floor, size, left, paper => doll.Draw(paper, Mood.All["smile"]));
    }

    /// <summary>Draws a figure that rejoices.</summary>
    public static void Rejoice(Paper paper, string id, float x, float floor, float size, bool left = false) =>
        On(paper, x, floor, size, left, paper => Get(id).DrawClipEnd("victory", paper));

    static void On(Paper paper, float x, float floor, float size, bool left, Action<Paper> draw)
    {
        var scale = size / 900;
        Shadowed(paper, size, () =>
        {
            paper.Canvas.Translate(x, floor);
            paper.Canvas.Scale(left ? scale : -scale, scale);
            paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
            draw(new Paper(paper.Canvas) { ShadowOnPaper = true });
        });
    }

    static Arm Pointing(Arm arm) => arm with { Hand = Hand.Point, Thing = null };

    /// <summary>Draws a figure with its soles at x,y.</summary>
    public static void Stand(Paper paper, string id, float x, float y, float size, string? mood = null, bool left = false)
    {
        var doll = Get(id);
        var scale = size / 900;
        Face(paper, id, x + (left ? 1 : -1) * (doll.EyeX - Doll.MiddleX) * scale, y - (Doll.Floor - doll.EyeY) * scale, size, mood, left);
    }
}
