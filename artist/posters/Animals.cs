/*
 * Draws a post rabbit in layers of paper from back to front, so the order of the statements
 * decides what covers what. Rabbit works in the coordinates of the whole frame and calls Ear,
 * Letter and Emptied for parts with an origin of their own, which paper.At moves and turns. The
 * flag empty swaps the full bag and the raised letter for the upturned bag; the rest is drawn
 * alike.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>Animals that belong to the troupe, in a frame of 1000 × 1000 with their feet at 950.</summary>
static class Animals
{
    /// <summary>
    /// The text has no leading "#", so Hex finds no theme colour by it and reads the digits. The
    /// lookup still loads theme.xml, so this class needs that file.
    /// </summary>
    static readonly SKColor gold = Hex("dfae62"), ink = Palette.Ink;

    /// <summary>Draws 迷兎, the post rabbit, whose watch is fast because he is always late.</summary>
    /// <param name="empty">Whether he has delivered everything and shows his empty bag.</param>
    public static void Rabbit(Paper paper, bool empty = false)
    {
        SKColor fur = Hex("f4eadb"), coat = Hex("59497d"), waistcoat = Hex("c98a4a"), red = Hex("b23b40"), leather = Hex("8a5a3c");
        // The ears come before the head, which hides their roots: these lie at about 280, the top
        // of the head at 256.
        Ear(paper, fur, 556, 250, 17, true);
        Ear(paper, fur, 416, 246, -11, false);
        foreach (var x in new[] { 408f, 566f })
        {
            using var foot = Closed((x - 78, 918), (x - 40, 886), (x + 30, 884), (x + 62, 918), (x + 50, 950), (x - 60, 950));
            Stacked(paper, foot, fur.Darker(.14f), fur, 1, 12);
        }
        using var tails = Closed("^390,560 340,680 312,800 ^296,900 ^470,900 ^510,900 ^690,900 670,800 636,680 ^590,560");
        Stacked(paper, tails, coat.Darker(.3f), coat, 2, 14);
        using (var chest = Closed("^432,570 ^548,570 560,700 ^540,806 ^490,846 ^442,806 424,700"))
            paper.Cut(chest, new Sheet(waistcoat.Lighter(.08f), waistcoat.Darker(.1f)) { Height = .5f }, () =>
            {
                // Eight stripes, at 420, 442 and so on to 574. They run past the waistcoat at both
                // ends because Cut clips them to its outline.
                for (var x = 420; x < 580; x += 22) Lines(paper, waistcoat.Darker(.3f).Fade(.5f), 3, $"{x},560 {x},860");
            });
        foreach (var y in new[] { 670f, 724, 778 })
        {
            using var button = Disc(490, y, 10);
            paper.Lay(button, gold, .3f, 1.3f);
        }
        foreach (var flip in new[] { false, true })
        {
            // Flipping scales by -1 before the move, so x becomes 980 - x: the corner at 438 lands
            // on 542. The axis is 490, where the buttons are.
            using var lapel = Closed("^438,566 396,610 ^372,668 ^410,676 ^400,706 ^456,790 444,680").Placed(flip ? 980 : 0, 0, 1, 0, flip);
            paper.Lay(lapel, coat.Lighter(.1f), coat.Darker(.04f), .7f, 1.7f);
        }
        // The full bag.
        if (!empty) using (var strap = Tube((400, 572, 24), (520, 720, 24), (640, 800, 24))) paper.Lay(strap, leather, .6f, 1.5f);
        // The letters come before the bag so that they seem to stick out of it: the first spans
        // about -100 to -32, and the bag starts at -44.
        if (!empty) paper.At(668, 806, () =>
        {
            Letter(paper, -30, -66, 104, -14, red);
            Letter(paper, 26, -58, 96, 10, Hex("42699a"));
            using var bag = Closed("^-84,-44 ^84,-44 88,40 ^72,72 ^-72,72 -88,40");
            Stacked(paper, bag, leather.Darker(.16f), leather.Lighter(.06f), 1, 12);
            using var flap = Closed("^-86,-48 ^86,-48 70,12 0,30 -70,12");
            paper.Lay(flap, leather.Lighter(.12f), leather.Darker(.06f), .7f, 1.6f);
            using var lockPlate = Disc(0, 18, 12);
            paper.Lay(lockPlate, gold, .3f, 1.2f);
        }, 6);
        // The watch, some minutes ahead.
        using (var arm = Tube((392, 606, 78), (300, 690, 66), (262, 780, 58))) Stacked(paper, arm, coat.Darker(.16f), coat.Lighter(.04f), 1, 12);
        // The end of the cord must stay within the rim drawn later: it is 42 from the rim's
        // centre, whose radius is 58.
        Cord(paper, "440,740 360,800 258,846", 7);
        using (var hand = Disc(252, 818, 37)) Stacked(paper, hand, fur.Darker(.1f), fur, 1, 9);
        using (var rim = Disc(240, 884, 58)) paper.Lay(rim, gold.Lighter(.1f), gold.Darker(.1f), .8f, 1.7f);
        using (var face = Disc(240, 884, 44)) paper.Lay(face, Hex("fbf3e6"), .2f, 1);
        Lines(paper, ink, 7, "^240,884 ^240,852", "^240,884 ^264,896");
        using (var arm = Tube((590, 606, 78), (706, 640, 66), (770, 560, 58), (786, 480, 54)))
            Stacked(paper, arm, coat.Darker(.1f), coat.Lighter(.08f), 1, 12);
        // Drawn before the paw, which then covers the letter's lower edge, or the top of the bag,
        // so that he seems to hold it.
        if (empty) paper.At(800, 468, () => Emptied(paper, leather), 6);
        else paper.At(800, 392, () => Letter(paper, 0, 0, 210, 8, red));
        using (var hand = Disc(788, 462, 38)) Stacked(paper, hand, fur.Darker(.1f), fur, 1, 9);

        // The outline is symmetric about x 480, so a point changed on one side needs its partner
        // at 960 - x, as 704 has 256.
        using var head = Closed("480,256 580,270 650,340 668,410 ^704,440 ^660,458 ^676,498 ^622,500 570,548 480,566 390,548 " +
            "^338,500 ^284,498 ^300,458 ^256,440 292,410 310,340 380,270");
        Stacked(paper, head, fur.Darker(.17f), fur.Lighter(.04f), 3, 13);
        foreach (var x in new[] { 338f, 606f })
        {
            using var blush = Oval(x, 470, 34, 20);
            paper.Flat(blush, Hex("e58f7f").Fade(.5f));
        }
        Eye(paper, 384, 396, 46, fur, Hex("9a5340"), new(.1f, -16, -.2f));
        Eye(paper, 556, 396, 49, fur, Hex("9a5340"), new(.1f, 16, -.2f));
        Lines(paper, ink, 10, "330,326 368,304 414,302", "522,302 568,304 612,328");
        // Cheeks, teeth and nose share the middle 459, left of the head's 480, which turns the
        // face slightly aside. Move them together.
        foreach (var x in new[] { 428f, 490f })
        {
            using var cheek = Oval(x, 488, 40, 32);
            paper.Lay(cheek, fur.Lighter(.5f), fur, .5f, 1.5f);
        }
        using (var teeth = Box(444, 508, 30, 26, 5)) paper.Lay(teeth, Hex("fffaf0"), .3f, 1.2f);
        using (var nose = Closed("430,446 459,438 488,446 ^459,474")) paper.Lay(nose, Hex("d9797a"), .5f, 1.4f);
        using (var bow = Closed("^490,584 ^400,548 392,590 ^404,634 ^490,600 ^576,634 588,590 ^580,548"))
            Stacked(paper, bow, red.Darker(.1f), red.Lighter(.05f), 1, 9);
        using (var knot = Disc(490, 592, 17)) paper.Lay(knot, red.Lighter(.1f), .5f, 1.4f);
        paper.At(488, 262, () =>
        {
            using var cap = Closed("^-96,8 -104,-50 -60,-92 10,-98 76,-80 100,-36 ^92,10");
            Stacked(paper, cap, Hex("33406a"), Hex("4d5f93"), 1, 12);
            using var peak = Closed("^-108,6 -60,-12 0,-16 60,-12 ^104,6 50,26 -10,30 -70,26");
            paper.Lay(peak, ink.Lighter(.08f), .8f, 1.6f);
            Letter(paper, 0, -44, 52, 0, red);
        }, -5);
    }

    /// <summary>Draws the upturned bag: its lining, its flap, and a button that was in it.</summary>
    static void Emptied(Paper paper, SKColor leather)
    {
        // The origin lies near the paw. The bag hangs upside down from there, so its mouth is at
        // the lower edge, 146, and the flap falls below it.
        using (var strap = Tube((-30, -30, 18), (-70, -96, 18), (10, -128, 18), (66, -70, 18), (34, -14, 18))) paper.Lay(strap, leather.Darker(.1f), .6f, 1.5f);
        using (var bag = Closed("^-66,-10 ^66,-10 96,60 ^104,146 ^-104,146 -96,60")) Stacked(paper, bag, leather.Darker(.16f), leather.Lighter(.06f), 1, 12);
        using (var mouth = Oval(0, 146, 104, 22)) paper.Lay(mouth, leather.Darker(.56f), leather.Darker(.4f), 0, 2);
        using (var flap = Closed("^-98,150 ^98,150 112,196 74,236 0,250 -74,236 -112,196"))
            paper.Lay(flap, leather.Lighter(.16f), leather.Darker(.04f), .8f, 1.6f);
        using (var plate = Disc(0, 228, 12)) paper.Lay(plate, gold, .3f, 1.2f);
        using (var button = Disc(-36, 330, 15)) paper.Lay(button, gold.Lighter(.1f), gold.Darker(.1f), .5f, 1.4f);
        foreach (var (x, y) in new[] { (-24f, 286f), (-44, 274) }) Lines(paper, ink.Fade(.4f), 4, $"{x},{y} {x + 2},{y + 22}");
    }

    /// <summary>
    /// The origin is near the root, so a turn swings the tip and hardly moves the root. A bent ear
    /// has a shorter outline and gets its folded tip as an extra sheet.
    /// </summary>
    static void Ear(Paper paper, SKColor fur, float x, float y, float turn, bool bent) => paper.At(x, y, () =>
    {
        using var ear = Closed(bent ? "^-40,30 -64,-80 ^-56,-164 10,-186 ^66,-132 60,-60 ^42,30" : "^-40,30 -64,-100 -46,-210 0,-268 46,-210 62,-100 ^42,30");
        Stacked(paper, ear, fur.Darker(.14f), fur, 1, 9);
        using var inner = Closed(bent ? "^-18,20 -36,-80 ^-30,-150 ^38,-120 34,-60 ^20,20" : "^-18,20 -36,-100 0,-220 34,-100 ^20,20");
        // The line is longer than either inner outline and is clipped, so it suits both.
        paper.Cut(inner, new Sheet(Hex("e8aea2"), Hex("d58c86")) { Height = .3f }, () => Lines(paper, Hex("b8686a").Fade(.5f), 4, "^0,30 ^2,-230"));
        if (!bent) return;
        using var tip = Closed("^-58,-166 0,-206 62,-186 104,-116 ^108,-18 60,-84 10,-126");
        paper.Lay(tip, fur.Lighter(.2f), fur.Darker(.04f), 1, 1.7f);
    }, turn);

    /// <summary>
    /// Everything scales with the width, and x,y is the middle. At 210 the sheet is about 139 high,
    /// the flap ends 17 below the middle, and the seal, 7 below it with a radius of 18, covers that
    /// tip.
    /// </summary>
    static void Letter(Paper paper, float x, float y, float wide, float turn, SKColor seal) => paper.At(x, y, () =>
    {
        float w = wide / 2, h = wide * .33f;
        using var sheet = Box(-w, -h, w * 2, h * 2);
        paper.Lay(sheet, Hex("f8efe0"), Hex("e9dac4"), .7f, 1.5f);
        using var flap = Polygon(new(-w, -h), new(w, -h), new(0, h * .25f));
        paper.Lay(flap, Hex("fdf6ea"), Hex("efe2ce"), .6f, 1.4f);
        using var wax = Disc(0, h * .1f, wide * .085f);
        paper.Lay(wax, seal, .4f, 1.2f);
    }, turn);
}
