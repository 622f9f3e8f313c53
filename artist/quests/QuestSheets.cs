/*
 * Describes the drawing jobs for the quest screens and supplies the pictures they write. All hands
 * out two jobs that do nothing until they are run with a folder: one writes everything from
 * Pictures into a single sheet, the other renders the two backgrounds of QuestScenes. Pictures
 * pairs each name with a size and a drawing action, given inline or left to Road, Window, Mirror
 * and Shelf. Where two pictures must match, one method draws both and a flag selects the variant,
 * so their shared geometry is changed in one place.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The parts from which the screens of the quests are built.</summary>
static class QuestSheets
{
    public static IEnumerable<Work> All()
    {
        yield return new("quests/sheets", folder => SheetWork.Write($"{folder}/ui/quest.aba", Pictures()), 1);
        yield return new("quests/scenes", folder =>
        {
            // The block releases the first bitmap before the second is drawn, so the two large
            // images are not held in memory together.
            using (var run = QuestScenes.TimeRun()) run.SaveJpeg($"{folder}/files/40/quest/time_run_bg.png");
            // The lamp is written with Save and not as a JPEG, which could not keep the
            // transparent opening in its glass.
            using var lamp = QuestScenes.Lamp();
            lamp.Save($"{folder}/files/40/quest/lamp_bg.png");
        }, 2);
    }

    static IEnumerable<ThemePicture> Pictures()
    {
        yield return Road("road_sewn", true);
        yield return Road("road_open", false);
        yield return ThemePicture.Fixed("unknown", 200, 200, .8f, paper =>
        {
            using var face = Letters.Outline("？", 220, "Black");
            var bounds = face.Bounds;
            // The glyph is centred by the box round its ink and not by its advance, which for a
            // full-width mark may leave uneven space. A middle at 110 gives a shift of -10.
            using var placed = face.Placed(100 - bounds.MidX, 100 - bounds.MidY);
            paper.Cut(placed, new Sheet(Hex("8a6a78")) { Height = .8f });
        });
        yield return ThemePicture.Fixed("quest_window", 330, 196, .6f, paper => Window(paper, false));
        yield return ThemePicture.Fixed("quest_page", 330, 196, .6f, paper => Window(paper, true));
        // The edge of the stage, behind which a row continues.
        yield return ThemePicture.Fixed("wing", 84, 968, 1.6f, paper =>
        {
            for (var i = 0; i < 3; i++)
            {
                // The first two folds are 4 wider than their step of 28, so that the next one
                // overlaps them and no gap opens. The last stays at 28 to end at 84, the width of
                // the picture.
                using var fold = Box(i * 28, 0, 28 + (i < 2 ? 4 : 0), 968);
                var tone = Hex("7d4746").Darker(i % 2 * .12f);
                paper.Lay(fold, tone, tone.Darker(.25f), .8f, 1.5f, .2f);
            }
        });
        // The left half of the floor on which the little theatres stand.
        yield return ThemePicture.Fixed("floorboards", 960, 118, 0, paper =>
        {
            using var floor = Box(0, 0, 960, 118);
            paper.Fill(floor, new Sheet(Hex("4a3040"), Hex("2e1d28")));
            for (var x = 0; x <= 2400; x += 92)
            {
                // Each seam starts at .86 of its distance from the right edge and ends at the full
                // distance, so the boards spread towards the viewer. For x = 92 it runs from
                // 880.88 to 868. At x = 0 it is upright on the right edge, where the other half
                // meets it.
                using var seam = Open((960 - x * .86f, 0), (960 - x, 118));
                paper.Line(seam, Hex("1d1018").Fade(.5f), 2);
            }
            using var edge = Open((0, 1), (960, 1));
            paper.Line(edge, Hex("8a5f5c").Fade(.6f), 2);
        });
        yield return ThemePicture.Fixed("tick", 44, 44, .6f, paper =>
        {
            using (var disc = Disc(22, 22, 22)) paper.Cut(disc, new Sheet(Palette.Gold) { Height = .6f, Edge = Palette.Gold.Lighter(.42f), Grain = .3f });
            // With 10 free on each side, the icon of 24 is centred in the disc of 44.
            Icons.Flat(paper, "check", 10, 10, 24, Palette.Ink);
        });
        yield return ThemePicture.Fixed("mirror", 322, 392, 1.4f, paper => Mirror(paper, false));
        // The background in a mirror.
        yield return ThemePicture.Fixed("mirror_glass", 266, 336, 0, paper =>
        {
            // The size equals that of the glass in Mirror, which lies at 28, 28 within the mirror
            // picture. The two have to be changed together.
            using var glass = Box(0, 0, 266, 336);
            paper.Cut(glass, new Sheet(Hex("5c3550"), Hex("41263f")) { Height = 0, EdgeWidth = 0 }, () =>
            {
                for (var i = 0; i < 4; i++)
                {
                    using var disc = Wavy(146, 150, 216 - i * 44, 7, 8, i * 19);
                    // Dividing by 3f gives the shares 0, 1/3, 2/3 and 1. With whole numbers the
                    // first three discs would all get the darkest tone.
                    paper.Lay(disc, Hex("7c4a58").Mix(Hex("e3a876"), i / 3f), 1.3f, 1.6f);
                }
                paper.Glow(146, 140, 190, Lighting.Lamp, .3f);
                // A frame 30 larger on every side, with the glass taken out, casts its shadow
                // inwards over the edges of the background.
                using var frame = Box(-30, -30, 326, 396);
                using var around = frame.Without(glass);
                paper.DropShadow(around, 5, 8, .6f);
            });
        });
        // The glow of a bulb has a radius of 40, and the bulbs are centred 14 from the edge, so
        // the light passes the picture by 26. The margin of 40 gives it room.
        yield return ThemePicture.Fixed("mirror_lit", 322, 392, 0, paper => Mirror(paper, true)) with { Margin = new(40) };
        yield return ThemePicture.Fixed("watch_hand", 64, 320, .8f, paper =>
        {
            using var hand = Closed("^32,0 50,190 44,250 ^32,262 20,250 14,190");
            paper.Lay(hand, Hex("b8503a"), .8f, 1.6f);
        });
        yield return ThemePicture.Fixed("lamp_oil", 340, 236, 0, paper =>
        {
            // The oil is as wide as the opening in the lamp, 340, and 36 higher than its 200.
            using var oil = Box(0, 0, 340, 236);
            paper.Fill(oil, new Sheet(Hex("eeb04c"), Hex("d28f34")) { Grain = .4f });
        });
        yield return ThemePicture.Fixed("lamp_shelf", 972, 434, 1.4f, Shelf);
        // The boss stands on this beside its medal, so that the medal stays free for the troupe.
        yield return ThemePicture.Fixed("boss_place", 132, 84, 1.4f, paper =>
        {
            // The side begins at the middle of the upper oval, 34, and is 16 deep. It is drawn
            // first so that the oval covers its upper edge.
            using (var side = Svg("M4 34 A62 32 0 0 0 128 34 V50 A62 32 0 0 1 4 50 Z")) paper.Lay(side, Hex("8a3038"), Hex("5c2030"), 1.4f, 1.6f);
            using (var top = Oval(66, 34, 62, 32)) paper.Lay(top, Palette.LightGold, Palette.Gold.Darker(.1f), 0, 1.6f);
            using (var cloth = Oval(66, 34, 53, 25)) paper.Lay(cloth, Hex("a83c46"), Hex("842c38"), 0, 1.8f);
            paper.FloorShadow(66, 36, 84, .7f);
        });
        yield return ThemePicture.Fixed("stage_ring", 180, 128, 0, paper =>
        {
            // One oval is stroked twice, wide and faint below, narrow and bright above. The wide
            // stroke reaches 89 of the 90 pixels to each side, so it can hardly grow without being
            // cut.
            using var glow = Oval(90, 64, 82, 54);
            paper.Line(glow, Hex("ffe2a0").Fade(.35f), 14);
            paper.Line(glow, Hex("ffe9bc"), 5);
        });
        yield return ThemePicture.Fixed("stage_dark", 126, 112, 0, paper =>
        {
            using var disc = Oval(63, 56, 62, 55);
            paper.Flat(disc, Hex("241a28").Fade(.5f));
            Icons.Draw(paper, "lock", 40, 30, 46, Icons.InMenu, .4f);
        });
    }

    /// <summary>
    /// Draws three bottles of oil and a gem, 236 apart, lit by the lamp at their left. The screen writes the
    /// counts on the tags round their necks, and the names on the board.
    /// </summary>
    static void Shelf(Paper paper)
    {
        using (var back = Ticket(14, 0, 944, 372, 14))
            paper.Cut(back, new Sheet(Hex("33232f"), Hex("261a27")) { Height = 0, EdgeWidth = 1.6f }, () =>
            {
                // The discs share a centre beyond the left edge and lie on one another, so their
                // strengths add up and the board is brightest near the lamp.
                foreach (var (r, strength) in new[] { (900f, .07f), (640, .08f), (400, .1f) })
                {
                    using var light = Wavy(-40, 250, r, r * .02f, 11, r);
                    paper.Flat(light, Lighting.Lamp.Fade(strength));
                }
            });
        // Fails on a duplicate id, and the lookup below fails on a missing one, so all four ids
        // must exist once in Currencies.
        var things = Currencies.All().ToDictionary(thing => thing.Id);
        // The last number is the height of the neck where the cord is tied. Zero stands for a
        // thing without a neck: the gem gets no cord or tag.
        foreach (var (id, x, size, neck) in new[] { ("100005", 134f, 236f, 236f),
            ("100006", 370, 236, 208), ("100007", 606, 236, 182), ("100002", 842, 176, 0) })
        {
            paper.FloorShadow(x, 356, size * .78f, .8f);
            // Puts the line at .955 of the thing's height on 358, whatever its size. At 236 the
            // top lies at 132.62, and the part below 356 disappears behind the board, which is
            // therefore drawn later.
            paper.WithLitEdges(-2.2f, -1.4f, Lighting.Lamp.Lighter(.4f), .9f, () => things[id].Draw(new Cutter(paper, x - size / 2, 358 - size * .955f, size)));
            if (neck == 0) continue;
            using (var cord = Svg($"M{x - 15} {neck} Q{x} {neck + 7} {x + 15} {neck} Q{x + 32} {neck - 6} {x + 44} {neck - 4}"))
                paper.Line(cord, Hex("c8444a"), 3.2f);
            Ornaments.Tag(paper, x + 46, neck - 2, 76, 52);
        }
        using (var board = Box(0, 356, 972, 78, 3)) paper.Lay(board, Hex("b0764e"), Hex("855039"), 1.6f, 2);
        using var grain = Open((14, 371), (958, 371));
        paper.Line(grain, Hex("d9a272").Fade(.5f), 1.6f);
    }

    /// <summary>Draws the window of a quest in a list, or a page of its story.</summary>
    static void Window(Paper paper, bool page)
    {
        using var window = Ticket(0, 0, 330, 196, 12);
        SKColor night = Hex(page ? "ecdfce" : "22343f"), light = Hex(page ? "f6ecde" : "4f7484");
        paper.Cut(window, new Sheet(night) { Height = .6f }, () =>
        {
            for (var i = 0; i < 4; i++)
            {
                // The discs shrink from 200 to 68 while the share of the light colour grows from
                // .24 to .96. On a page they spread from the upper right corner, in a window from
                // near the middle.
                using var disc = Wavy(page ? 300 : 165, page ? 20 : 108, 200 - i * 44, 5, 12, i * 11);
                paper.Lay(disc, night.Mix(light, .24f + i * .24f), page ? 0 : .7f, 1.2f);
            }
            if (page) return;
            // No tree stands between 94 and 238, which leaves the light round 165 open. The 204
            // lies below the lower edge at 196, so the trees seem to rise from beneath it.
            foreach (var (x, high) in new[] { (26f, 92f), (58, 124), (94, 74), (238, 80), (272, 128), (306, 98) })
                Stages.Theatre.Cypress(paper, x, 204, high, night.Darker(.1f));
        });
        paper.Line(window, Palette.Gold, 2.6f);
    }

    /// <summary>Draws a dressing-room mirror with its lamps. The lit version is laid over the dark one.</summary>
    static void Mirror(Paper paper, bool lit)
    {
        // The lit version skips all of this and draws just the bulbs with their glow. The bulbs
        // below share their places in both versions, so the one fits over the other.
        if (!lit)
        {
            using var glass = Box(28, 28, 266, 336);
            using (var frame = Box(0, 0, 322, 392, 8))
            using (var wood = frame.Without(glass)) paper.Lay(wood, Hex("c9995c"), Hex("9a6a38"), 1.4f, 2);
            paper.Cut(glass, new Sheet(Hex("54424f"), Hex("3a2c3c")) { Height = 0, EdgeWidth = 0 }, () =>
            {
                foreach (var x in new[] { 90f, 172 })
                {
                    // Both streaks move 200 to the left on their way down. The one at 90 is 46
                    // wide, the one at 172 is 18.
                    using var shine = Polygon(new(x, 20), new(x + (x < 100 ? 46 : 18), 20), new(x - 200 + (x < 100 ? 46 : 18), 380), new(x - 200, 380));
                    paper.Flat(shine, Hex("fff4e4").Fade(.07f));
                }
                using var wood = Box(0, 0, 322, 392).Without(glass);
                paper.DropShadow(wood, 5, 7, .6f);
            });
            // Drawn 2 outside the glass with a width of 4, the line lies on the wood and ends
            // exactly at the glass.
            using var line = Box(26, 26, 270, 340);
            paper.Line(line, Hex("6d4726"), 4);
        }
        for (var i = 0; i < 5; i++) Bulb(paper, 34 + i * 63.5f, 14, lit);
        for (var i = 0; i < 5; i++) Bulb(paper, 34 + i * 63.5f, 378, lit);
        // Rows 0 and 5 would fall on 14 and 378, where the top and bottom rows already have their
        // bulbs, so the sides take 1 to 4.
        for (var i = 1; i < 5; i++)
            foreach (var x in new[] { 14f, 308 }) Bulb(paper, x, 14 + i * 72.8f, lit);
    }

    static void Bulb(Paper paper, float x, float y, bool lit)
    {
        // The glow goes first, so that the bulb stays crisp on top of it.
        if (lit) paper.Glow(x, y, 40, Hex("ffd58a"), .55f);
        using var bulb = Disc(x, y, 11);
        paper.Lay(bulb, Hex(lit ? "fff4d4" : "7c6a62"), .4f, 1.2f);
    }

    /// <summary>A piece of the road: sewn with gold thread where the troupe has been, dotted beyond. The pieces join seamlessly.</summary>
    static ThemePicture Road(string name, bool sewn) => new(name, 26, 34, paper =>
    {
        var ribbon = Hex(sewn ? "f0e1c6" : "b9a89e");
        // The shapes run from -20 to 46 although the piece is 26 wide. Their ends and corners fall
        // outside it, so no end shows where two pieces meet.
        using (var below = Box(-20, 2, 66, 34)) paper.DropShadow(below, 1, 4, .5f);
        using (var strip = Box(-20, 1, 66, 32)) paper.Fill(strip, new Sheet(ribbon.Lighter(.04f), ribbon.Darker(.08f)) { Grain = .3f });
        foreach (var y in new[] { 1.8f, 32.2f })
        {
            using var edge = Open((-20, y), (46, y));
            paper.Line(edge, ribbon.Lighter(.5f).Fade(.7f), 1.4f);
        }
        // The stitch takes 16 of the 26 pixels, which leaves 10 between two stitches once the
        // pieces are repeated. The dot sits in the middle, so dots follow 26 apart.
        using var thread = sewn ? Open((4, 17), (20, 17)) : Disc(13, 17, 3.4f);
        if (sewn) paper.Line(thread, Hex("cf9245"), 5.5f);
        else paper.Flat(thread, Hex("7c6a70"));
    })
    { Margin = new(0, 10, 0, 12), GrainSize = 32 };
}
