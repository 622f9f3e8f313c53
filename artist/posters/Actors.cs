using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Figures of the cast in pictures that are not their own.</summary>
static class Actors
{
    /// <summary>The Style with that id, or the character's first one while it isn't drawn.</summary>
    public static Doll Get(string id) =>
        (Cast.Styles.TryGetValue(id, out var make) ? make : Cast.Styles.First(pair => pair.Key[..2] == id[..2]).Value)();

    /// <summary>
    /// Puts the point between the eyes at x,y; <paramref name="size"/> is the height of the whole figure. It throws its shadow on the
    /// picture.
    /// </summary>
    public static void Face(Paper paper, string id, float x, float y, float size, string? mood = null, bool left = false,
        bool arms = true)
    {
        Face(paper, Get(id), x, y, size, mood, left, arms);
    }

    static void Face(Paper paper, Doll doll, float x, float y, float size, string? mood, bool left, bool arms = true)
    {
        var scale = size / 900;
        using var shadow = SKImageFilter.CreateDropShadow(size * .007f, size * .008f, size * .007f, size * .007f, Tint.Shadow.Fade(.41f));
        using var paint = new SKPaint { ImageFilter = shadow };
        paper.Canvas.SaveLayer(paint);
        paper.Canvas.Translate(x, y);
        paper.Canvas.Scale(left ? scale : -scale, scale);
        paper.Canvas.Translate(-doll.EyeMiddle, -doll.EyeLine);
        doll.Draw(new Paper(paper.Canvas) { ShadowOnPaper = true }, mood == null ? null : Mood.All[mood], arms);
        paper.Canvas.Restore();
    }

    /// <summary>Somebody who explains: the free hand points ahead, at what there is to see. A rod points as well, all else would be in the way.</summary>
    public static void Explain(Paper paper, string id, float x, float y, float size, string mood, bool left = false)
    {
        var doll = Get(id);
        if (doll.NearWeapon) (doll.Far, doll.Pose) = (Pointing(doll.Far), doll.Pose with { Far = (64, 92), Head = 5 });
        else
        {
            (doll.Near, doll.NearFree, doll.Pose) = (Pointing(doll.Near), true, doll.Pose with { Near = (52, 90), Head = 5 });
            if (doll.Pose.Emblem.Y > -100) doll.Pose = doll.Pose with { Far = (10, 16) };
        }
        Face(paper, doll, x, y, size, mood, left);
    }

    static Arm Pointing(Arm arm) => arm with { Hand = Hand.Point, Thing = null };

    /// <summary>The same, standing with its soles at x,y.</summary>
    public static void Stand(Paper paper, string id, float x, float y, float size, string? mood = null, bool left = false)
    {
        var doll = Get(id);
        var scale = size / 900;
        Face(paper, id, x + (left ? 1 : -1) * (doll.EyeMiddle - Doll.MiddleX) * scale, y - (Doll.Floor - doll.EyeLine) * scale, size, mood,
            left);
    }
}
