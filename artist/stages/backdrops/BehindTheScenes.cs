/*
 * Paints a backstage corner with rolled backdrops, a trunk and a hat box. Draw sets the wall and
 * the sparks, calls Baggage for the props, and then lays the curtain and the vignette over them.
 * Each prop casts its floor shadow before its own parts, and these are stacked from back to front.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Stages.Theatre;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The backdrop of lists of people. Short lists leave the floor free for a trunk and a light.</summary>
static class BehindTheScenes
{
    /// <summary>
    /// Strap also colours the poles and bands of the rolls and the ribbon of the hat box, so a
    /// change reaches all three props.
    /// </summary>
    static readonly SKColor Leather = Hex("7a4248"), Strap = Hex("c08a4e");

    public static void Draw(Paper paper)
    {
        Rooms.Wall(paper, Hex("402f4a"), 870);
        foreach (var (x, y, r) in new[] { (520f, 240f, 12f), (1130, 200, 14), (1230, 420, 10) }) HangingSpark(paper, x, y, r);
        Baggage(paper);
        paper.Mirrored(() => Curtain(paper, 640, 560, 640, 700, 9, false, .3f));
        Vignette(paper, .36f, 0);
    }

    /// <summary>
    /// Paints no background of its own, so the caller must lay wall and floor first.
    /// </summary>
    public static void Baggage(Paper paper)
    {
        paper.Glow(250, 800, 560, Lighting.Lamp, .3f);
        Roll(paper, 566, 616, 742, Hex("4f7a78"));
        Roll(paper, 630, 668, 766, Hex("8a4a54"));
        Roll(paper, 698, 720, 792, Hex("a07a48"));
        paper.LightPool(330, 1030, 470, 46, Lighting.Lamp, .2f);
        Trunk(paper, 110, 1034);
        HatBox(paper, 830, 1030);
    }

    /// <summary>Draws a rolled-up backdrop that leans against the wall.</summary>
    static void Roll(Paper paper, float foot, float head, float top, SKColor cloth)
    {
        // Foot and head are x positions, top is a height: the first roll leans from 566, 984 to
        // 616, 742.
        paper.FloorShadow(foot, 1002, 90, .5f);
        paper.WithLitEdges(-3, 0, Lighting.Lamp, .5f, () =>
        {
            using var pole = Tube((foot - 3, 1004, 12), (head + 3, top - 22, 12));
            paper.Lay(pole, Strap, .6f, 1.3f);
            // Covers the middle of the pole, which is 20 longer at the foot and 22 at the top, so
            // only its ends stick out.
            using var roll = Tube((foot, 984, 46), (head, top, 46));
            paper.Lay(roll, cloth.Darker(.1f), cloth.Darker(.34f), 1.2f, 1.6f);
        });
        foreach (var at in new[] { .24f, .76f })
        {
            // Finds a point on the leaning axis. At .24 the first roll gives about 578, 926.
            float x = foot + (head - foot) * at, y = 984 + (top - 984) * at;
            using var band = Box(x - 25, y - 7, 50, 14, 3);
            paper.Lay(band, Strap.Darker(.1f), .4f, 1.2f);
        }
    }

    /// <summary>
    /// Here x is the left edge, whereas HatBox takes the middle. The body is 330 wide, which puts
    /// the centre at x + 165 for shadow, moon and clasp.
    /// </summary>
    static void Trunk(Paper paper, float x, float foot)
    {
        paper.FloorShadow(x + 165, foot, 400, .6f);
        using (var body = Box(x, foot - 150, 330, 150, 10)) paper.Lay(body, Leather, Leather.Darker(.3f), 1.8f, 1.8f);
        // Overlaps the body by 10 and juts out 8 on each side, so no gap shows at the joint.
        using (var lid = Box(x - 8, foot - 196, 346, 56, 14)) paper.Lay(lid, Leather.Lighter(.12f), Leather.Darker(.06f), 1.4f, 1.8f);
        foreach (var strap in new[] { x + 52, x + 250 })
        {
            using var band = Box(strap, foot - 197, 28, 197, 3);
            paper.Lay(band, Strap, Strap.Darker(.3f), .6f, 1.4f);
        }
        using (var label = Ticket(x + 112, foot - 104, 106, 64, 8)) paper.Lay(label, Hex("e9dcc6"), Hex("cdb9a2"), .5f, 1.3f);
        using (var moon = Spark(x + 165, foot - 72, 22)) paper.Flat(moon, Hex("9c4048"));
        using (var clasp = Box(x + 146, foot - 156, 38, 34, 5)) paper.Lay(clasp, Palette.Gold, Palette.DeepGold, .8f, 1.4f);
        // The light on the trunk, and two scripts.
        using (var script = Box(x + 210, foot - 214, 112, 18, 3)) paper.Lay(script, Hex("4f6a8a"), .8f, 1.3f);
        // Rests on the first script, whose top is at foot - 214; that one lies on the lid at foot
        // - 196.
        using (var other = Box(x + 222, foot - 230, 92, 16, 3)) paper.Lay(other, Hex("e2d2ba"), .6f, 1.3f);
        Lantern(paper, x + 110, foot - 236, 38, Hex("e9a94e"));
        using var handle = Svg($"M{x + 88} {foot - 272} Q{x + 110} {foot - 318} {x + 132} {foot - 272}");
        paper.Line(handle, Strap, 5);
    }

    static void HatBox(Paper paper, float x, float foot)
    {
        paper.FloorShadow(x, foot, 210, .5f);
        paper.WithLitEdges(-3, -1, Lighting.Lamp, .4f, () =>
        {
            using var box = Box(x - 82, foot - 106, 164, 106, 12);
            paper.Lay(box, Hex("54446c"), Hex("382c4c"), 1.6f, 1.7f);
            using var lid = Box(x - 90, foot - 134, 180, 40, 12);
            paper.Lay(lid, Hex("665484"), Hex("4e4068"), 1.2f, 1.7f);
        });
        // Spans lid and box in one piece, so it must come after both.
        using var ribbon = Box(x - 10, foot - 134, 20, 134);
        paper.Lay(ribbon, Strap, Strap.Darker(.3f), .4f, 1.3f);
    }
}
