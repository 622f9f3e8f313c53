/*
 * Paints the hall of the doors and the separate pictures that are laid on it: the turntable, a
 * cog, a key icon, the light of a door and a corner with tools. Hall fills a whole background,
 * while Pictures pairs each name and size with the method or lambda that draws it. Roll and Cog
 * are shared pieces, used at several places and sizes. The code keeps no changing state, but
 * within a picture the order of the calls decides what lies in front.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>deza's store of backdrops: they hang rolled up over a revolving stage, which ネジカ turns with cogs.</summary>
static class TurningStage
{
    const float Rx = 868, Ry = 178, Thick = 34;
    static readonly SKColor wood = Hex("7a4f48"), brass = Hex("c98f4a");

    public static void Hall(Paper paper)
    {
        for (var x = -30f; x < 1960; x += 137)
        {
            using var panel = Box(x, -20, 137, 720);
            // The x values are -30 plus multiples of 137, so the division gives the panel's
            // number, and odd panels come out .06 darker.
            var tone = Hex("3b2a4c").Darker((int)((x + 30) / 137) % 2 * .06f);
            paper.Lay(panel, tone.Lighter(.02f), tone.Darker(.1f), .5f, 1.3f, .14f);
        }
        paper.Glow(960, 480, 760, Hex("b08ab0"), .3f);
        using (var floor = Box(-20, 680, 1960, 420)) paper.Lay(floor, Hex("4a2f3f"), Hex("2c1a28"), 1.4f, 1.6f);
        using (var rail = Box(-20, 676, 1960, 16)) paper.Lay(rail, Hex("6a4858"), Hex("54374a"), 1, 1.5f);
        Roll(paper, 84, 176, 532, Hex("5c8a78"));
        // This roll's left rope, at x 514, crosses in front of the first roll because it is drawn
        // later. On the right the last roll covers a rope of the one before, at x 1394. Between
        // the rolls the middle of the wall stays free.
        Roll(paper, 464, 236, 262, Hex("c07f4c"));
        Roll(paper, 1194, 236, 260, Hex("4f78ac"));
        Roll(paper, 1304, 176, 532, Hex("8a4664"));
        Scenery.Vignette(paper, .42f, 0);
    }

    /// <summary>
    /// Each roll is 40 high with its top at y. The ropes end at that top, and the bands, laid
    /// later, hide their ends, since both share the same centre 52 from the left end. The hem
    /// starts at y + 26 and reaches y + 54, so 14 of it show below the roll. With hangs false,
    /// ropes and hem are left out and the roll can lie on the floor.
    /// </summary>
    static void Roll(Paper paper, float x, float y, float wide, SKColor color, bool hangs = true)
    {
        foreach (var at in hangs ? new[] { x + 50, x + wide - 60 } : [])
        {
            using var rope = Box(at, -10, 4, y + 10);
            paper.Flat(rope, brass.Fade(.8f));
        }
        if (hangs) using (var hem = Box(x + 20, y + 26, wide - 40, 28)) paper.Lay(hem, color.Darker(.1f), color.Darker(.2f), 1, 1.4f);
        using (var roll = Box(x, y, wide, 40, 8)) paper.Lay(roll, color.Lighter(.08f), color.Darker(.14f), 1.6f, 1.7f);
        foreach (var at in new[] { x - 16, x + wide - 2 })
        {
            using var knob = Box(at, y + 9, 18, 22, 4);
            paper.Lay(knob, brass, brass.Darker(.2f), .8f, 1.3f);
        }
        foreach (var at in new[] { x + 44, x + wide - 66 })
        {
            using var band = Box(at, y - 3, 16, 46, 3);
            paper.Lay(band, brass.Lighter(.1f), brass.Darker(.1f), .8f, 1.3f);
        }
    }

    public static IEnumerable<ThemePicture> Pictures()
    {
        // The size follows the disc: 20 free at either side, and below it room for the rim and the
        // teeth. Disc counts on the same 20 for its centre, so change both together.
        yield return ThemePicture.Fixed("turntable", 2 * Rx + 40, 2 * Ry + 90, 1.6f, Disc);
        yield return ThemePicture.Fixed("cog_large", 340, 340, 1.4f, paper => Cog(paper, 170, 170, 150, 20));
        // The key is drawn lying flat around the origin, then turned by 135 degrees, which puts
        // the bow at the upper right. Its pieces overlap and are united, so they fill as one
        // shape.
        yield return ThemePicture.Fixed("icon_key_flat", 96, 96, 0, paper => paper.At(48, 48, () =>
        {
            using var bow = Star(-24, 0, 25, 20, 8).Without(Oval(-24, 0, 10, 10));
            using var shaft = bow.Union(Box(-4, -5.5f, 48, 11, 2)).Union(Box(22, 0, 9, 20, 2)).Union(Box(36, 0, 9, 16, 2));
            paper.Flat(shaft, SKColors.White);
        }, 135));
        yield return ThemePicture.Fixed("doorlight", 760, 190, 0, paper => paper.Spill(260, 500, 0, 190, 150, Hex("fff0b8"), 1));
        yield return ThemePicture.Fixed("door_corner", 1240, 380, 1.4f, Corner);
    }

    /// <summary>Draws ネジカ's tools in the light of her lamp, where short lists of quests leave the floor free.</summary>
    static void Corner(Paper paper)
    {
        const float floor = 330;
        paper.LightPool(470, floor + 4, 430, 42, Lighting.Lamp, .2f);
        Roll(paper, 790, floor - 30, 330, Hex("5c8a78"), false);
        // The second roll is 40 higher, the thickness of a roll, so it rests on the first.
        Roll(paper, 850, floor - 70, 250, Hex("c07f4c"), false);
        foreach (var (x, r, teeth) in new[] { (140f, 78f, 16), (252, 46, 12) })
        {
            paper.FloorShadow(x, floor + 6, r * 1.8f);
            // The centre lies r above floor + 4, so cogs of any size stand on the same line. The
            // first value of the lit edges is positive here and negative for the toolbox, because
            // the lantern at x 400 stands between them.
            paper.WithLitEdges(2, -1, Lighting.Lamp, .8f, () => Cog(paper, x, floor + 4 - r, r, teeth));
        }
        paper.FloorShadow(640, floor + 6, 250);
        paper.WithLitEdges(-2.4f, -1, Lighting.Lamp, .8f, () =>
        {
            using (var handle = Svg("M566 214 V186 Q566 172 580 172 H700 Q714 172 714 186 V214")) paper.Line(handle, brass.Darker(.2f), 12);
            using (var box = Box(526, 212, 228, 120, 6)) paper.Lay(box, Hex("a8444a"), Hex("7a2f3a"), 1.6f, 1.8f);
            using (var lid = Box(518, 208, 244, 34, 5)) paper.Lay(lid, Hex("c0565a"), Hex("97404a"), 1, 1.7f);
            using var plate = Box(622, 232, 36, 30, 4);
            paper.Lay(plate, brass.Lighter(.2f), brass, .7f, 1.3f);
        });
        paper.FloorShadow(400, floor + 6, 190);
        using (var crate = Box(318, 244, 164, 88, 4)) paper.Lay(crate, Hex("8f6248"), Hex("64433a"), 1.5f, 1.7f);
        foreach (var y in new[] { 266f, 304 })
        {
            using var plank = Box(326, y, 148, 5);
            paper.Flat(plank, Hex("4a2f2c").Fade(.5f));
        }
        paper.Glow(400, 200, 250, Lighting.Lamp, .5f);
        Scenery.Lantern(paper, 400, 200, 46, Hex("f0b860"));
        using (var ring = Svg("M372 156 Q400 94 428 156")) paper.Line(ring, brass, 6);
        foreach (var (x, turn) in new[] { (1080f, 12f), (1150, -20) })
            paper.At(x, floor + 6, () =>
            {
                using var bow = Oval(-34, 0, 19, 9).Without(Oval(-34, 0, 9, 4));
                using var key = bow.Union(Box(-18, -3, 62, 6, 2)).Union(Box(30, 0, 7, 11, 1)).Union(Box(40, 0, 7, 9, 1));
                paper.Lay(key, brass.Lighter(.2f), brass, .8f, 1.3f);
            }, turn);
    }

    /// <summary>
    /// Inside this class the name Disc means this method and hides the one from Shapes, so circles
    /// here are made with Oval and two equal radii.
    /// </summary>
    static void Disc(Paper paper)
    {
        const float x = Rx + 20, y = Ry + 6;
        // Teeth below the rim, closer together towards the sides.
        for (var i = 1; i < 46; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 46);
            // Equal steps of angle around the front half give the crowding at the sides. In the
            // middle, at i = 23, foot is 412 and the tooth runs from 378 to 416. The rim, laid
            // next, ends at 396 there and hides the upper part. Both ends of the half circle are
            // skipped.
            float at = x - (Rx + 4) * cos, foot = y + Thick + Ry * sin + 16, w = 6 + 18 * sin;
            using var tooth = Box(at - w, foot - 34, w * 1.5f, 38, 4);
            paper.Lay(tooth, brass.Darker(.12f), brass.Darker(.34f), .8f, 1.4f);
        }
        // The first arc follows the front edge of the top, the second runs back along the same
        // curve 34 lower, so the path is the visible thickness of the disc.
        using (var rim = Svg($"M{x - Rx} {y} A{Rx} {Ry} 0 0 0 {x + Rx} {y} L{x + Rx} {y + Thick} A{Rx} {Ry} 0 0 1 {x - Rx} {y + Thick} Z"))
            paper.Lay(rim, Hex("8f3446"), Hex("5c2434"), 1.4f, 1.8f);
        using var top = Oval(x, y, Rx, Ry);
        paper.Cut(top, new Sheet(wood.Lighter(.04f), wood.Darker(.12f)) { Height = 0, EdgeWidth = 2.4f }, () =>
        {
            for (var i = 0; i < 72; i++)
            {
                // Steps of 5 degrees make a full circle in 72 seams. Scaling Rx and Ry by the same
                // factor keeps seams and rings in the disc's perspective.
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 36);
                using var seam = Open((x + Rx * .18f * cos, y + Ry * .18f * sin), (x + Rx * cos, y + Ry * sin));
                paper.Line(seam, Hex("2c1420").Fade(.3f), 2);
            }
            foreach (var r in new[] { .93f, .5f })
            {
                using var ring = Oval(x, y, Rx * r, Ry * r);
                paper.Line(ring, brass.Fade(.55f), 3);
            }
        });
    }

    static void Cog(Paper paper, float x, float y, float r, int teeth)
    {
        using var wheel = new SKPathBuilder();
        for (var i = 0; i < teeth * 4; i++)
        {
            // Each tooth takes four points, two on the outer radius and two at .87 of it. With 20
            // teeth the points are 4.5 degrees apart: 2.25 and 6.75 are outside, 11.25 and 15.75
            // inside. The half step keeps the first tooth clear of angle 0.
            var at = Polar(x, y, i % 4 < 2 ? r : r * .87f, (i + .5f) * 90f / teeth);
            if (i == 0) wheel.MoveTo(at);
            else wheel.LineTo(at);
        }
        wheel.Close();
        using var cog = wheel.Detach();
        paper.Lay(cog, brass.Darker(.06f), brass.Darker(.3f), 1.4f, 2);
        using (var inner = Oval(x, y, r * .66f, r * .66f)) paper.Lay(inner, Hex("8a5a48"), Hex("6d4440"), 0, 2);
        for (var i = 0; i < 5; i++)
        {
            var at = Polar(x, y, r * .42f, i * 72);
            using var hole = Oval(at.X, at.Y, r * .1f, r * .1f);
            paper.Lay(hole, Hex("4a2c34"), 0, 1.6f);
        }
        using var hub = Oval(x, y, r * .17f, r * .17f);
        paper.Lay(hub, brass.Lighter(.24f), .8f, 1.6f);
    }
}
