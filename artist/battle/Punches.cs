/*
 * Writes two rigs into the caller's archive: "mission_stars", then "confetti". In the first, each
 * entry of places gives a dotted outline, a hole and a falling piece, and there is one clip for
 * each possible count of earned stars. Holes and pieces rest at scale zero, so a star that a clip
 * does not move shows just its outline. Confetti builds a separate rig whose scraps are thrown by
 * a single clip.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// Stars punched out of the ticket after a fight: light shines through, and the pieces fall down. 0,0 is
/// the middle star. "result_0" to "result_3", by the number of stars.
/// </summary>
static class Punches
{
    static readonly (float X, float Y, float R)[] places = [(-236, 10, 96), (0, -4, 112), (236, 10, 96)];
    static readonly SKColor paperColor = Tint.Hex("e9dfd2");

    public static void Save(DrawnArchive archive)
    {
        using (var rig = new EffectRig(1000))
        {
            for (var i = 0; i < places.Length; i++)
            {
                var (x, y, r) = places[i];
                rig.Part("dots" + i, paper => Dotted(paper, x, y, r * .94f), x, y);
                // The last two rest values are the scales, so the hole is invisible until a clip
                // gives it a size.
                rig.Part("hole" + i, paper => Hole(paper, x, y, r), x, y, rest: [0, 0, 0, 0, 0]);
            }
            // A second loop, so that the pieces are added after the outlines and holes of all
            // three stars and not between them.
            for (var i = 0; i < places.Length; i++)
            {
                var (x, y, r) = places[i];
                rig.Part("piece" + i, paper =>
                {
                    using var star = Shapes.Star(x, y, r * .96f, r * .48f, 5);
                    paper.Lay(star, paperColor.Lighter(.2f), paperColor.Darker(.08f), 1, 1.8f);
                }, x, y, rest: [0, 0, 0, 0, 0]);
            }
            // Runs from zero up to and including the number of places, which gives four clips.
            // "result_0" gets a header without tracks, so it stays at the rest pose.
            for (var earned = 0; earned <= places.Length; earned++)
            {
                rig.Clip($"[result_{earned} 1.9]");
                for (var i = 0; i < earned; i++)
                {
                    // Stars follow each other at .15, .39 and .63. The last piece ends its fall at
                    // .63 + .95 = 1.58, inside the clip's 1.9; a fifth star would end at 2.06 and
                    // no longer fit.
                    var at = .15f + .24f * i;
                    rig.Clip($"dots{i}.size 0:1 {at}:0h 1.9:0");
                    rig.Clip($"hole{i}.size 0:0 {at}:1h 1.9:1");
                    rig.Clip($"piece{i}.size 0:0 {at}:1h {at + .1f}:.9 {at + .9f}:.5 1.9:.5");
                    rig.Clip($"piece{i}.y 0:0 {at}:0 {at + .08f}:-14o {at + .95f}:{690}i 1.9:690");
                    // The pieces drift sideways by -24, 22 and 68, so they spread a little as they
                    // fall.
                    rig.Clip($"piece{i}.x 0:0 {at}:0 {at + .95f}:{(i - 1) * 46 + 22} 1.9:{(i - 1) * 46 + 22}");
                    rig.Clip($"piece{i}.r 0:0 {at}:0 {at + .95f}:{(i % 2 == 0 ? 250 : -210)} 1.9:{(i % 2 == 0 ? 250 : -210)}");
                }
            }
            rig.Save(archive, "mission_stars");
        }
        Confetti(archive);
    }

    static void Dotted(Paper paper, float x, float y, float r)
    {
        using var star = Shapes.Star(x, y, r, r * .5f, 5);
        // Dashes of .1 with round caps and a stroke of 5 become dots 5 wide, one every 11.7 along
        // the outline.
        using var dots = SKPathEffect.CreateDash([.1f, 11.6f], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5,
            StrokeCap = SKStrokeCap.Round, Color = Tint.Hex("8c7a76").Fade(.8f), PathEffect = dots,
        };
        paper.Canvas.DrawPath(star, paint);
    }

    /// <summary>Draws a hole: a shadow at its upper edge, and the thickness of the paper at the lower one.</summary>
    static void Hole(Paper paper, float x, float y, float r)
    {
        using var star = Shapes.Star(x, y, r, r * .5f, 5);
        // The rim is the same star moved down by 3. The bright star then covers all of it but a
        // thin edge at the bottom.
        using (var rim = star.Placed(0, 3)) paper.Flat(rim, Tint.Hex("fffdf6"));
        using var bright = SKShader.CreateRadialGradient(new(x, y + r * .1f), r * .86f,
            [Tint.Hex("fff6d4"), Tint.Hex("f8d78c"), Tint.Hex("e9ad55")], [0, .46f, 1],
            SKShaderTileMode.Clamp);
        using (var light = new SKPaint { IsAntialias = true, Shader = bright }) paper.Canvas.DrawPath(star, light);
        paper.Canvas.Save();
        paper.Canvas.ClipPath(star, SKClipOperation.Intersect, true);
        using var all = Shapes.Box(x - 2 * r, y - 2 * r, 4 * r, 4 * r);
        // The sheet is a box with the star cut out, so its shadow falls inwards over the star's
        // edge. The clip keeps that shadow within the hole, and Restore lifts the clip again.
        using var sheet = all.Without(star);
        paper.DropShadow(sheet, 9, 6, .6f);
        paper.Canvas.Restore();
    }

    /// <summary>Saves scraps in all colours that are thrown up and sink.</summary>
    static void Confetti(DrawnArchive archive)
    {
        using var rig = new EffectRig(300);
        SKColor[] colors = [Tint.Hex("f0b45c"), Tint.Hex("d8504a"), Tint.Hex("5f8fd8"), Tint.Hex("6fbf72"), Tint.Hex("fff0cc")];
        const int count = 20;
        for (var i = 0; i < count; i++)
        {
            var color = colors[i % colors.Length];
            rig.Part("scrap" + i, paper =>
            {
                using var scrap = i % 3 == 0 ? Shapes.Spark(0, 0, 17) : Shapes.Box(-15, -5.5f, 30, 11, 1.5f);
                paper.Cut(scrap, new Sheet(color) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
            }, rest: [0, 0, 0, 0, 1]);
        }
        rig.Clip($"[throw 1.9]");
        for (var i = 0; i < count; i++)
        {
            // The seed depends on the index alone, so each scrap has its own fixed number.
            var dice = new Dice((uint)(i * 7 + 3));
            rig.Fly("scrap" + i, -90 + (i - count / 2f) * 17, dice.Between(190, 430), .015f * i, 1.9f, i % 2 == 0 ? 300 : -260, 170);
        }
        rig.Save(archive, "confetti");
    }
}
