/*
 * Paints a striped wall, a two-colour duel backdrop and two views of four mirrors after a fight.
 * Cheering and Empty work alike: Rooms.Mirrors paints the room, then Inside clips the canvas to
 * one glass after another while guests or chairs are drawn. The mirrors table therefore has to
 * match where that room shows its glass. Later calls cover earlier ones, so statement order
 * decides what stands in front.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The dressing room of ranked fights. After a fight its mirrors show the audience: cheering, or gone.</summary>
static class Royale
{
    /// <summary>
    /// X is the centre line of a mirror, not its left edge: 250 with width 250 spans 125 to 375.
    /// </summary>
    static readonly (float X, float Width, float Top)[] mirrors = [(250, 250, 210), (560, 290, 160), (1360, 290, 160), (1670, 250, 210)];
    static readonly SKColor[] furs = [Hex("f0e2d6"), Hex("c9b0c0"), Hex("c88f70"), Hex("a8705c"), Hex("eec3a4")];

    /// <summary>Draws a striped wallpaper with a rail above the boards. The screen adds the mirrors, since somebody looks out of each.</summary>
    public static void Wall(Paper paper, SKColor color, SKColor night)
    {
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, night.Lighter(.1f), night);
        // Stripes are 88 wide and start 176 apart, so the gaps equal them. They run down to 820,
        // past the top of the boards at 800, so no bare strip shows there.
        for (var x = 44f; x < 1960; x += 176)
        {
            using var stripe = Box(x, -20, 88, 840);
            paper.Lay(stripe, color.Darker(.46f), color.Darker(.6f), 1, 1.5f, .12f);
        }
        Theatre.Boards(paper, 800, color.Mix(Hex("5f3f44"), .4f).Darker(.3f));
        // Spans 786 to 803 and hides the seam between wallpaper and boards, so it has to come
        // after both.
        using (var rail = Box(-20, 786, 1960, 17)) paper.Lay(rail, Hex("9a6446"), Hex("74462f"), 1.4f, 1.6f);
        Vignette(paper, .42f, 0);
    }

    /// <summary>Draws two colours that meet in the light in the middle, one for each troupe.</summary>
    public static void FaceToFace(Paper paper)
    {
        using (var back = Box(-20, -20, 1960, 1120)) paper.Fill(back, Hex("33375f"), Hex("1c1e38"));
        // Sheets go from widest to narrowest, each 112 shorter, so every edge stays visible. The
        // mix runs .25, .5, .75, 1: the front sheet has the second colour in full.
        for (var i = 0; i < 4; i++)
        {
            var x = 1210 - i * 112f;
            using var left = Svg($"M-60 -60 H{x + 130} L{x - 230} 1140 H-60 Z");
            var color = Hex("33375f").Mix(Hex("8a343c"), (i + 1) / 4f).Darker(i == 3 ? .1f : .18f);
            paper.DropShadow(left, 5, 16, .45f);
            paper.Fill(left, color.Lighter(.04f), color.Darker(.24f));
            paper.Rim(left, color.Lighter(.3f), 2);
        }
        foreach (var (x, color) in new[] { (440f, "8a343c"), (1480, "41467a") })
        {
            for (var i = 0; i < 3; i++)
            {
                var r = 440 - i * 96f;
                using var star = Star(x, 480, r, r * .88f, 18, i * 10);
                paper.Lay(star, Hex(color).Lighter(.07f * (i + 1)), 1.4f, 1.6f);
            }
            paper.Glow(x, 480, 520, Hex("ffdca8"), .2f);
        }
        Theatre.Boards(paper, 866, Hex("5a3f4c"));
        Vignette(paper, .42f, 0);
    }

    public static void Cheering(Paper paper)
    {
        Rooms.Mirrors(paper, Hex("8a3f46"), Hex("2a1626"));
        // The lambda captures the loop variable m. That works because Inside runs draw before it
        // returns; an action kept for later would read the final m.
        for (var m = 0; m < mirrors.Length; m++)
            Inside(paper, mirrors[m], () =>
            {
                var (x, width, _) = mirrors[m];
                // Integer division picks the row and the remainder the side: guests 0 and 1 stand
                // behind at y 590 and 616, guests 2 and 3 in front at 740 and 766, larger. For m =
                // 1 the furs are 1, 3, 0, 2, so no two in a mirror match.
                for (var i = 0; i < 4; i++)
                    Guest(paper, x + (i % 2 == 0 ? -.21f : .22f) * width, 590 + i / 2 * 150 + i % 2 * 26,
                        50 + i / 2 * 10, (i + m * 3) % 5, furs[(i * 2 + m) % furs.Length]);
            });
    }

    public static void Empty(Paper paper)
    {
        Rooms.Mirrors(paper, Hex("4a5680"), Hex("171a2c"));
        foreach (var mirror in mirrors)
            Inside(paper, mirror, () =>
            {
                Moon(paper, mirror.X + 20, mirror.Top + 190, 46);
                for (var i = 0; i < 2; i++) Chair(paper, mirror.X + (i == 0 ? -.22f : .22f) * mirror.Width, 836 - i * 22);
            });
    }

    /// <summary>Draws the picture in a mirror: paler, with reflections on the glass.</summary>
    static void Inside(Paper paper, (float X, float Width, float Top) mirror, Action draw)
    {
        var (x, width, top) = mirror;
        var inset = width * .08f;
        var arch = width / 2 - inset;
        // For width 250 and top 210, inset is 20 and arch 105: the sides climb from 820 to 335 and
        // a half circle closes them at 230.
        using var glass = Svg($"M{x - arch} {840 - inset} L{x - arch} {top + width / 2} A{arch} {arch} 0 0 1 {x + arch} {top + width / 2} L{x + arch} {840 - inset} Z");
        // Without this Save and its Restore the clip would stay and cut off the next mirrors.
        paper.Canvas.Save();
        paper.Canvas.ClipPath(glass, SKClipOperation.Intersect, true);
        draw();
        // The bands and the veil reach beyond the glass and are trimmed by the clip. They follow
        // draw because they tint what it painted.
        foreach (var k in new[] { -.3f, .12f })
        {
            using var shine = Polygon(new(x + width * k, top), new(x + width * (k + .2f), top),
                new(x + width * (k - .5f), 860), new(x + width * (k - .7f), 860));
            paper.Flat(shine, Hex("fff4e4").Fade(.14f));
        }
        using var veil = Box(x - width, top, width * 2, 900);
        paper.Flat(veil, Hex("c98a92").Fade(.16f));
        paper.Canvas.Restore();
    }

    static void Guest(Paper paper, float x, float y, float r, int kind, SKColor fur)
    {
        Light(paper, x + r * 1.15f, y - r * .3f, r * .3f);
        using (var body = Svg($"M{x - r * 1.05f} {y + r * 3} Q{x - r} {y + r * .7f} {x} {y + r * .7f} Q{x + r} {y + r * .7f} {x + r * 1.05f} {y + r * 3} Z"))
            paper.Lay(body, fur.Mix(Hex("c2605c"), .5f), 1, 1.5f);
        foreach (var side in new[] { -1, 1 })
        {
            // Kind 4 wears the hat below, so its ears shrink to radius .1; the switch still has to
            // return a path for Lay.
            using var ear = kind switch
            {
                0 => Oval(0, 0, r * .24f, r * .7f).Placed(x + side * r * .44f, y - r * 1.2f, 1, side * 8),
                1 => Polygon(new(x + side * r * .96f, y - r * .1f), new(x + side * r * .9f, y - r * 1.2f), new(x + side * r * .2f, y - r * .8f)),
                _ => Disc(x + side * r * .72f, y - r * .7f, kind == 4 ? .1f : r * .3f),
            };
            paper.Lay(ear, fur.Darker(.06f), .8f, 1.4f);
        }
        // Goes over the inner ends of the ears and under the hat and face.
        using (var head = Disc(x, y, r)) paper.Lay(head, fur, 1, 1.6f);
        if (kind == 4)
        {
            using var hat = Box(x - r * .56f, y - r * 1.7f, r * 1.12f, r, 4);
            paper.Lay(hat, Hex("5c4468"), .8f, 1.4f);
            using var brim = Oval(x, y - r * .72f, r, r * .14f);
            paper.Lay(brim, Hex("5c4468").Lighter(.1f), .6f, 1.4f);
        }
        foreach (var side in new[] { -1, 1 })
        {
            using var eye = Svg($"M{x + side * r * .38f - r * .16f} {y - r * .02f} Q{x + side * r * .38f} {y - r * .3f} {x + side * r * .38f + r * .16f} {y - r * .02f}");
            paper.Line(eye, Palette.Ink, r * .08f);
            using var cheek = Oval(x + side * r * .6f, y + r * .22f, r * .17f, r * .1f);
            paper.Flat(cheek, Hex("e07a70").Fade(.5f));
        }
        using var mouth = Svg($"M{x - r * .24f} {y + r * .2f} Q{x} {y + r * .74f} {x + r * .24f} {y + r * .2f} Z");
        paper.Flat(mouth, Hex("9c2f33"));
    }

    static void Light(Paper paper, float x, float y, float r)
    {
        paper.Glow(x, y, r * 3, Hex("ffdca8"), .4f);
        using var stick = Box(x - 3, y, 6, r * 6);
        paper.Lay(stick, Hex("a9744a"), .4f, 1);
        using var star = Star(x, y, r, r * .5f, 5);
        paper.Lay(star, Hex("ffe29a"), .5f, 1.2f);
    }

    static void Chair(Paper paper, float x, float foot)
    {
        SKColor wood = Hex("6b5470"), cushion = Hex("8a5468");
        foreach (var side in new[] { -1, 1 })
        {
            using var leg = Box(x + side * 40 - 5, foot - 70, 10, 74);
            paper.Lay(leg, wood.Darker(.1f), .6f, 1.2f);
        }
        using (var back = Svg($"M{x - 46} {foot - 66} V{foot - 150} Q{x} {foot - 196} {x + 46} {foot - 150} V{foot - 66} Z")) paper.Lay(back, cushion, 1, 1.5f);
        // Covers foot - 82 to foot - 58, hiding where the legs and the back end, so it is laid
        // last.
        using var seat = Box(x - 52, foot - 82, 104, 24, 8);
        paper.Lay(seat, cushion.Lighter(.1f), 1, 1.5f);
    }
}
