/*
 * Builds the cut-paper effects of blows and lends its flying scraps to the other effects. Save
 * makes four slashes and three claw marks, each in its own EffectRig with a clip "hit" of length
 * .5. Scraps adds the strip and star parts, and Throw later gives them their flight in the clip
 * that is open at that moment. A caller therefore runs Scraps, opens a clip, and then calls Throw
 * with a count no greater than the number of scraps added.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Blows that land: crescents of paper sweep through, scraps and sparks fly.</summary>
static class Strikes
{
    static readonly SKColor ivory = Tint.Hex("fdf4e4"), white = Tint.Hex("fffaf0");

    /// <summary>Saves hit_0 to hit_3, the troupe's blows (colourless, red, blue, green), and beast_1 to beast_3, three claws.</summary>
    public static void Save(DrawnArchive archive)
    {
        // The index is also the number in the saved name. The claws start at 1, so gold is used by
        // hit_0 alone and the beasts get red, blue and green.
        SKColor[] colors = [Palette.Gold, Palette.Red, Palette.Blue, Palette.Green];
        for (var i = 0; i < 4; i++) Slash(archive, "hit_" + i, i == 0 ? Palette.Gold : colors[i].Lighter(.12f));
        for (var i = 1; i < 4; i++) Claws(archive, "beast_" + i, colors[i].Darker(.1f));
    }

    /// <summary>
    /// Three crescents, coloured, ivory and white, follow each other .02 apart. Each hangs on a
    /// moon bone for its width, inside a sweep bone for the swing, inside the common tilt.
    /// </summary>
    static void Slash(DrawnArchive archive, string name, SKColor color)
    {
        using var rig = new EffectRig(760);
        rig.Bone("tilt", rest: [-26, 0, 0, 1, 1]);
        (SKColor Color, float Thick, float Long)[] sheets = [(color, 104, 190), (ivory, 74, 178), (white, 44, 160)];
        for (var i = 0; i < 3; i++)
        {
            var (paper, thick, half) = sheets[i];
            // The crescent sweeps round a distant centre and becomes thinner until it disappears.
            rig.Bone("sweep" + i, 330, 0, "tilt");
            rig.Bone("moon" + i, -40 + i * 22, 0, "sweep" + i);
            // Must equal the x of the moon bone above, since the path is drawn round that pivot
            // and narrows towards it.
            var x = -40 + i * 22;
            rig.Slot("moon" + i, "moon" + i, p =>
            {
                using var path = new SKPathBuilder();
                // Two curves share both tips and differ in their control points. A quadratic curve
                // gets halfway to its control point, so the middle is .6 of thick: about 62 for
                // the coloured sheet, 44 for ivory and 26 for white.
                path.MoveTo(x + 70, -half);
                path.QuadTo(x - thick - 36, 0, x + 70, half);
                path.QuadTo(x - 36 + thick * .2f, 0, x + 70, -half);
                path.Close();
                using var moon = path.Detach();
                p.Cut(moon, new Sheet(paper) { Height = .7f, Grain = .4f });
            }, rim: i == 0);
        }
        Scraps(rig, color, 6);
        rig.Clip($"[hit .5]");
        for (var i = 0; i < 3; i++)
        {
            var late = .02f * i;
            rig.Clip($"sweep{i}.r 0:74 {late}:74 {.09f + late}:-2o {.2f + late}:-6 .5:-9");
            rig.Clip($"moon{i}.sx 0:0 {late + .001f}:1h {.2f + late}:1 {.3f + late}:0i .5:0");
        }
        Throw(rig, 6, .05f, .5f, 150);
        rig.Save(archive, name);
    }

    static void Claws(DrawnArchive archive, string name, SKColor color)
    {
        using var rig = new EffectRig(700);
        rig.Bone("tilt", rest: [28, 0, 0, 1, 1]);
        for (var i = 0; i < 3; i++)
        {
            // The bone sits at the top end of the claw, at -half, so scaling sy makes the tear
            // grow downwards from there. The middle claw is 340 long and the outer two 280.
            float x = (i - 1) * 62, half = i == 1 ? 170 : 140;
            rig.Bone("claw" + i, x, -half, "tilt");
            rig.Slot("claw" + i, "claw" + i, p =>
            {
                using var outer = Shapes.Tube([(x + 14, -half, 0), (x - 8, -half * .3f, 34), (x - 6, half * .3f, 30), (x + 16, half, 0)]);
                p.Cut(outer, new Sheet(color) { Height = .7f, Grain = .4f });
                using var inner = Shapes.Tube([(x + 10, -half * .8f, 0), (x - 5, -half * .2f, 15), (x - 3, half * .3f, 13), (x + 12, half * .8f, 0)]);
                p.Cut(inner, new Sheet(ivory) { Height = .3f, Grain = .3f });
            }, rim: true);
        }
        Scraps(rig, color, 6);
        rig.Clip($"[hit .5]");
        for (var i = 0; i < 3; i++)
        {
            var late = .03f * i;
            // The tear opens from the top down and then closes.
            rig.Clip($"claw{i}.sy 0:0 {late}:0 {.08f + late}:1.06o {.14f + late}:1 .5:1");
            rig.Clip($"claw{i}.sx 0:1 {.2f + late}:1 {.31f + late}:0i .5:0");
        }
        Throw(rig, 6, .06f, .5f, 140);
        rig.Save(archive, name);
    }

    /// <summary>Adds torn strips and sparks, which wait in the middle until they are thrown.</summary>
    public static void Scraps(EffectRig rig, SKColor color, int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Papers repeat every three strips, so the caller's colour appears on strips 0, 3, 6
            // and so on.
            var paper = i % 3 == 0 ? color : i % 3 == 1 ? ivory : Palette.Gold;
            rig.Part("strip" + i, p =>
            {
                using var torn = Shapes.Svg("M-34 -6 L26 -8 L36 -3 L28 0 L38 4 L27 8 L-32 7 L-38 1 L-30 -1 Z");
                p.Cut(torn, new Sheet(paper) { Height = .3f, Grain = .3f, EdgeWidth = 1.2f });
            }, rest: [0, 0, 0, 0, 1]);
            // Sizes repeat as 10, 14, 18 and the colours below alternate, so six stars are all
            // different.
            var r = 10f + i % 3 * 4;
            rig.Part("star" + i, p =>
            {
                using var spark = Shapes.Spark(0, 0, r);
                // This reads the shared loop variable, unlike r, which is fresh in each pass; the
                // alternation relies on the drawing being done before i moves on.
                p.Cut(spark, new Sheet(i % 2 == 0 ? white : Tint.Hex("f6d79a")) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
            }, rest: [0, 0, 0, 0, 1]);
        }
    }

    public static void Throw(EffectRig rig, int count, float from, float to, float far)
    {
        // Each pass draws four values in a fixed order, strip angle, strip distance, star angle,
        // star distance, so an extra draw shifts the ones after it.
        var dice = new Dice(11);
        for (var i = 0; i < count; i++)
        {
            // Slightly irregular distances, as if thrown by hand.
            var angle = i * 360f / count;
            // With six pieces, strip 1 flies at 36 to 70 degrees and star 1 at 72 to 106, so a
            // star stays clear of its own strip. Strips travel .8 to 1.3 times far, for example
            // 152 to 247 for 190.
            rig.Fly("strip" + i, angle + dice.Between(-24, 10), far * dice.Between(.8f, 1.3f), from + .01f * i, to, i % 2 == 0 ? 240 : -200);
            rig.Fly("star" + i, angle + dice.Between(12, 46), far * dice.Between(.65f, 1.2f), from + .02f + .01f * i, to, 90, 24);
        }
    }
}
