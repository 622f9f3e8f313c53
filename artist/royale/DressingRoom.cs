/*
 * Draws the mirror, lamp, rank seal, tickets and playbill rod of the royale screens. All gives
 * each picture a name, a fixed size and a drawing function, and RoyaleWork.All hands the list to
 * SheetWork for one archive. The methods below draw in the pixels of that size, from back to
 * front, so the order of their statements decides what covers what. Shapes hold native Skia paths
 * and are therefore disposed as soon as they are drawn.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The mirrors from which other troupes look out, and the things round them.</summary>
static class DressingRoom
{
    /// <summary>
    /// Size of the mirror, and the width of its wooden frame, by which the glass is inset.
    /// </summary>
    const float Wide = 296, High = 460, Wood = 27;

    public static IEnumerable<ThemePicture> All()
    {
        yield return ThemePicture.Fixed("royale_mirror", Wide, High, 1.8f, Mirror);
        yield return ThemePicture.Fixed("royale_lamp", 22, 22, 0, paper =>
        {
            // The glow reaches 44 from the centre, thus 33 beyond the picture of 22, and the
            // margin of 36 makes room for it.
            paper.Glow(11, 11, 44, Hex("ffd890"), .55f);
            using var bulb = Disc(11, 11, 10.5f);
            paper.Lay(bulb, Hex("fff8e2"), Hex("f8dca2"), .6f, 1.4f);
        }) with
        { Margin = new(36) };
        yield return ThemePicture.Fixed("royale_rank", 160, 160, 1, Rank);
        yield return ThemePicture.Fixed("royale_ticket", 58, 92, .7f, paper => Ticket(paper, false));
        yield return ThemePicture.Fixed("royale_ticket_torn", 58, 92, .4f, paper => Ticket(paper, true));
        yield return ThemePicture.Fixed("playbill_rod", 1576, 118, 1.4f, Rod);
    }

    static SKPath Arch(float inset)
    {
        // The radius shrinks with the inset while the centre stays at (148, 148), so frame, groove
        // and glass run parallel. An inset of 27 gives a radius of 121 and sides at x 27 and 269.
        var radius = Wide / 2 - inset;
        return Svg($"M{inset} {High - inset} V{Wide / 2} A{radius} {radius} 0 0 1 {Wide - inset} {Wide / 2} V{High - inset} Z");
    }

    static void Mirror(Paper paper)
    {
        var gold = Hex("c88f4c");
        using (var frame = Arch(0))
            paper.Cut(frame, new Sheet(gold.Lighter(.06f), gold.Darker(.2f)) { Height = 1.8f, Edge = gold.Lighter(.5f), EdgeWidth = 2.2f });
        using (var groove = Arch(Wood - 4)) paper.Line(groove, gold.Darker(.5f), 3);
        using var glass = Arch(Wood);
        // The scene uses the coordinates of the whole mirror and runs past the glass; Cut confines
        // it to the arch.
        paper.Cut(glass, new Sheet(Hex("8a6488"), Hex("553a5c")) { Height = 0, Edge = Hex("3a2440"), EdgeWidth = 3 }, () =>
        {
            // The room behind the mirror: a lamp behind the figure, curtains at both sides, boards.
            for (var i = 0; i < 3; i++)
            {
                using var light = Wavy(Wide / 2, 196, 168 - i * 44, 4, 9, i * 21);
                paper.Lay(light, Hex("8a6488").Mix(Hex("e9c2a2"), .26f + i * .3f), 1.3f, 1.5f);
            }
            paper.Glow(Wide / 2, 190, 210, Lighting.Lamp, .3f);
            using (var floor = Box(0, High - 92, Wide, 100)) paper.Lay(floor, Hex("7c5264"), Hex("5a3a50"), 1.2f, 1.6f);
            // Seven seams, 46 apart at the back and 78 apart at the front, make the boards run
            // towards the viewer.
            for (var x = -3; x <= 3; x++)
            {
                using var seam = Open((Wide / 2 + x * 46, High - 92), (Wide / 2 + x * 78, High));
                paper.Line(seam, Hex("2c1828").Fade(.34f), 1.8f);
            }
            paper.LightPool(Wide / 2, High - 50, 112, 24, Lighting.Lamp, .26f);
            // The fold reaching furthest inwards comes first, and the outer ones then overlap it.
            // On the left, the inner edges lie near x 64, 49 and 34.
            foreach (var side in new[] { -1, 1 })
                for (var i = 2; i >= 0; i--)
                {
                    float from = Wide / 2 + side * 130, to = Wide / 2 + side * (114 - i * 15);
                    using var fold = Svg($"M{from} 0 H{to - side * 8} C{to - side * 12} 160 {to + side * 12} 250 {to + side * 4} {High - 74} H{from} Z");
                    paper.Lay(fold, Hex("8a3a48").Darker(i % 2 * .14f), Hex("5c2636"), .8f, 1.4f, .24f);
                }
            foreach (var (x, wide) in new[] { (70f, 44f), (136, 16) })
            {
                using var shine = Polygon(new(x + 60, 0), new(x + 60 + wide, 0), new(x + wide - 130, High), new(x - 130, High));
                paper.Flat(shine, Hex("fff4e4").Fade(.08f));
            }
            // A sheet with a hole in the shape of the glass. Only its shadow is drawn, and last,
            // so that it falls on the finished scene and the glass looks sunk into the frame.
            using var around = Box(-40, -40, Wide + 80, High + 80).Without(glass);
            paper.DropShadow(around, 4, 8, .6f);
        });
        // The sill over which the figures step.
        using (var sill = Box(6, High - 30, Wide - 12, 24, 4)) paper.Lay(sill, gold.Lighter(.22f), gold.Darker(.06f), 1.2f, 1.8f);
    }

    /// <summary>Draws a pleated seal. The screen writes the rank on it.</summary>
    static void Rank(Paper paper)
    {
        using (var back = Star(80, 80, 79, 67, 16)) paper.Lay(back, Palette.LightGold, Palette.Gold, 1, 2);
        using (var disc = Disc(80, 80, 56)) paper.Cut(disc, new Sheet(Hex("a03440"), Hex("7c2430")) { Height = .6f, Edge = Hex("d8888a"), EdgeWidth = 1.6f });
        using var line = Disc(80, 80, 50);
        paper.Line(line, Palette.LightGold.Fade(.6f), 1.8f);
    }

    /// <summary>Draws a ticket. A used one is torn off at the seam.</summary>
    static void Ticket(Paper paper, bool torn)
    {
        var color = torn ? Hex("63525c") : Palette.Gold;
        // The class name is needed, since the method of this class hides the imported one.
        using var whole = Shapes.Ticket(0, 0, 58, 92, 8);
        if (torn)
        {
            // The jagged edge runs between y 37 and 48, and the other corners lie at or beyond the
            // ticket's edges, so the intersection keeps just the lower half.
            using var rest = Polygon(new(0, 46), new(10, 37), new(20, 47), new(30, 38), new(41, 48), new(50, 39), new(58, 46), new(58, 100), new(0, 100));
            using var stub = whole.Intersect(rest);
            paper.Lay(stub, color, color.Darker(.16f), .4f, 1.4f);
            return;
        }
        paper.Lay(whole, color.Lighter(.08f), color.Darker(.06f), .7f, 1.8f);
        // Six holes, at x 7 to 47, mark the seam.
        for (var x = 7f; x < 54; x += 8)
        {
            using var hole = Disc(x, 31, 1.7f);
            paper.Flat(hole, color.Darker(.45f));
        }
        using var crown = Svg("M15 48 L22 57 L29 44 L36 57 L43 48 L40 70 H18 Z");
        paper.Flat(crown, Hex("8c2f38"));
    }

    /// <summary>Draws a rod from which a playbill hangs on two threads.</summary>
    static void Rod(Paper paper)
    {
        // Threads come before the rod, which begins at y 50 and hides their ends at 64.
        foreach (var x in new[] { 244f, 1332 })
        {
            using var thread = Box(x - 1.5f, -10, 3, 74);
            paper.Flat(thread, Hex("e8c68a"));
        }
        using (var rod = Box(20, 50, 1536, 24, 12)) paper.Lay(rod, Hex("b9794a"), Hex("8a5632"), 1.4f, 1.8f);
        // With a radius of 21 the knobs span x 1 to 1575, just inside the width of 1576.
        foreach (var x in new[] { 22f, 1554 })
        {
            using var knob = Disc(x, 62, 21);
            paper.Lay(knob, Hex("f4d59a"), Hex("d0984e"), 1.2f, 1.8f);
        }
    }
}
