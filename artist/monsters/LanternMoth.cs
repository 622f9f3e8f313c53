/*
 * Builds a moth-like enemy from bones and from parts that are painted later, when Whole or
 * MonsterRig.Make calls their delegates. The order of the Add calls is the paint order: wings,
 * legs, tassel, lantern, ruff, feelers, head and lids. One pair of wing methods serves both sides,
 * the second side being a mirrored and slightly smaller copy. The form changes the colours through
 * ByForm and decides whether Feeler hangs a lamp from its tip.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>ちょうちんガ, a moth with a lantern in her belly. The strong form has two more.</summary>
sealed class LanternMoth : Monster
{
    /// <summary>
    /// Cream and gold are shared by both forms; the others are set in the constructor, before any
    /// part can be drawn.
    /// </summary>
    readonly SKColor dark, red, wing, cream = Hex("f6e3c0"), paperLight, paperDark, skin, gold = Hex("e0a858");

    public LanternMoth(bool strong) : base(strong)
    {
        dark = ByForm("45284a", "1f2748");
        red = ByForm("a0465c", "3a5a96");
        wing = ByForm("dd9a68", "7fa8cc");
        paperLight = ByForm("ffe3a0", "f0f4ff");
        paperDark = ByForm("d17c3a", "6a84c4");
        skin = ByForm("9a5a62", "54507e");
        Bone("body", "root", 528, 800);
        Bone("wing2", "body", 600, 452);
        Bone("wing1", "body", 462, 452);
        Bone("head", "body", 552, 425);
        Bone("feeler1", "head", 484, 268, new(470, 90, 2.2f, .2f, 0, 20));
        Bone("feeler2", "head", 618, 264, new(780, 170, 2.2f, .2f, 0, 20));
        Bone("tail1", "body", 524, 858, new(524, 950, 1.5f, .14f, 1, 34));
        Bone("L1", "body", 410, 765);
        Bone("L2", "body", 440, 830);
        Bone("L3", "body", 614, 830);
        Bone("L4", "body", 640, 770);
        // MonsterRig negates the rotation keys of this bone, so a clip that turns both wings by 10
        // gives this one -10 and they beat as mirror images. The name must match the bone's.
        Opposite.Add("wing2");

        Add("wing2", "wing2", paper =>
        {
            paper.Canvas.Save();
            // Points go through these calls in reverse: the first wing's hinge (462, 452) moves to
            // the origin, is mirrored and shrunk, then lands at (600, 456). The wing corner (18,
            // 134) ends up near (986, 183).
            paper.Canvas.Translate(600, 456);
            paper.Canvas.Scale(-.87f, .86f);
            paper.Canvas.Translate(-462, -452);
            LowerWing(paper);
            UpperWing(paper);
            paper.Canvas.Restore();
            // Drawn after Restore, so in plain frame coordinates, and large enough for the whole
            // mirrored wing. SrcATop tints only what is already painted. In Whole all parts share
            // a canvas, so this part has to stay first, or the box would darken others too.
            using var shade = Box(560, 150, 440, 720);
            paper.Flat(shade, Hex("150d18").Fade(.16f), SKBlendMode.SrcATop);
        });
        Add("wing1", "wing1", paper =>
        {
            LowerWing(paper);
            UpperWing(paper);
        });
        // The outer pair comes before the inner pair, whose feet stand lower, at 940 instead of
        // 902, and so appear nearer.
        Add("leg1", "L1", paper => Leg(paper, "392,752,24 350,772,26 336,806,22 338,868,21", 286, 902, 1));
        Add("leg4", "L4", paper => Leg(paper, "660,756,24 694,782,26 700,816,22 698,868,21", 752, 902, -1));
        Add("leg2", "L2", paper => Leg(paper, "470,822,26 438,838,28 434,866,24 440,908,22", 388, 940, 1));
        Add("leg3", "L3", paper => Leg(paper, "590,822,26 614,838,28 616,866,24 610,908,22", 664, 940, -1));
        // Comes before the lantern, whose lower cap ends at y 858 and hides the top of the knob.
        // The ring is painted last to cover the joint between knob and threads.
        Add("tassel", "tail1", paper =>
        {
            using var knob = Disc(524, 858, 15);
            paper.Lay(knob, gold.Lighter(.1f), .5f, 1.3f);
            Tassel(paper, 524, 872, 42, 78, gold);
            using var ring = Box(510, 866, 28, 12, 5);
            paper.Lay(ring, gold.Lighter(.2f), .5f, 1.3f);
        });
        Add("lantern", "body", Lantern);
        // Painted after the lantern, to hide its upper edge, and before the head. The smaller ruff
        // lies on the larger one.
        Add("ruff", "body", paper =>
        {
            Ruff(paper, 533, 430, 110, 1.44f, 13);
            Ruff(paper, 535, 428, 78, 1.62f, 11);
        });
        // The roots of both feelers lie at the head's outline, so the head is added after them to
        // cover the ends.
        Add("feeler1", "feeler1", paper => Feeler(paper, [(486, 266, 13), (456, 200, 10), (452, 140, 8), (494, 70, 5)], strong));
        Add("feeler2", "feeler2", paper => Feeler(paper, [(616, 264, 13), (660, 210, 10), (722, 170, 8), (798, 172, 5)], strong));
        Add("head", "head", Head);
        // Must match the centres and radii of the Eye calls in Head, and come after the head to
        // cover them.
        Add(Lids, "head", paper =>
        {
            ShutEye(paper, 514, 350, 44, skin.Lighter(.1f));
            ShutEye(paper, 620, 346, 36, skin.Lighter(.1f));
        });
    }

    void UpperWing(Paper paper)
    {
        using var outline = Closed("^18,134 90,136 170,152 260,202 350,288 410,364 ^452,440 ^470,480 440,494 380,502 320,504 ^272,502 " +
            "222,476 172,456 134,436 122,414 ^124,392 96,376 78,354 ^86,326 56,314 42,294 ^54,266 30,256 20,232 ^38,204 16,182 10,160");
        paper.Cut(outline, new Sheet(dark.Lighter(.05f), dark) { Height = 1.1f, EdgeWidth = 1.8f }, () =>
        {
            // Three fans open to the left from almost the same hinge, with radii 446, 330 and 188.
            // Going from largest to smallest leaves a red, a wing-coloured and a cream band; the
            // reverse order would hide the inner ones.
            paper.Pleats(452, 462, 20, 446, 166, 219, 11, red.Lighter(.05f), red.Darker(.2f), .8f, .03f);
            paper.Pleats(452, 462, 20, 330, 167, 224, 11, wing.Lighter(.06f), wing.Darker(.13f), 1, .06f);
            paper.Pleats(462, 462, 20, 188, 168, 234, 9, cream, cream.Darker(.13f), 1, .07f);
            // Its outer side lies beyond the wing and is trimmed by the cut, so the rim follows
            // the scalloped outline while its inner side stays smooth.
            using var rim = Closed("^0,100 120,126 260,190 370,290 ^480,450 ^452,440 ^430,418 380,330 300,250 200,186 100,162 ^0,160");
            paper.Lay(rim, dark.Lighter(.06f), 1, 1.8f);
        });
        foreach (var (x, y, r) in new[] { (74f, 182f, 15f), (66, 240, 13), (82, 298, 12), (118, 356, 11), (162, 412, 11) })
        {
            using var dot = Disc(x, y, r);
            paper.Lay(dot, cream.Darker(.03f), .5f, 1.2f);
        }
        Target(paper, 212, 326, 67, ByForm("3f74b4", "d9a04c"));
        // The disc taken away is moved 13 right and 8 up, which leaves a crescent that is 16 thick
        // on the left and open on the right.
        using var moon = Disc(211, 326, 26).Without(Disc(224, 318, 23));
        paper.Lay(moon, Hex("f8e6b8"), .4f, 1);
    }

    void LowerWing(Paper paper)
    {
        using var outline = Closed("^430,470 340,486 250,520 180,580 140,650 128,704 142,746 ^166,786 186,774 206,774 218,792 ^223,824 " +
            "238,802 254,796 272,806 ^286,838 302,812 322,804 340,808 ^354,816 372,784 ^430,700");
        paper.Cut(outline, new Sheet(dark.Mix(red, .3f), dark.Mix(red, .16f)) { Height = 1.1f, EdgeWidth = 1.8f }, () =>
        {
            // As in UpperWing, the fans go from the largest radius to the smallest. Here they open
            // from straight down to the left, angles growing clockwise from the right.
            paper.Pleats(440, 480, 20, 330, 92, 176, 9, red.Darker(.12f), red.Darker(.3f), .8f, .05f);
            paper.Pleats(440, 480, 20, 226, 96, 178, 8, wing.Mix(red, .34f), wing.Mix(red, .34f).Darker(.16f), 1, .06f);
            paper.Pleats(446, 480, 10, 90, 90, 168, 5, wing.Lighter(.14f), wing.Darker(.06f), .7f);
        });
        Target(paper, 252, 652, 33, gold);
        Target(paper, 338, 693, 23, gold);
    }

    void Target(Paper paper, float x, float y, float r, SKColor colour)
    {
        using var outer = Disc(x, y, r);
        paper.Lay(outer, dark.Darker(.1f), .8f, 1.6f);
        using var ring = Disc(x, y, r * .77f);
        paper.Lay(ring, colour, .4f, 1.4f);
        // Large targets get a wider centre. A radius of 67 gives a ring of 51.6 and a centre of
        // 34.8, while 33 gives 25.4 and 11.2.
        using var inner = Disc(x, y, r * (r > 50 ? .52f : .34f));
        paper.Lay(inner, dark.Darker(.2f), .5f, 1.2f);
    }

    /// <summary>
    /// The toe is the x of the shoe's tip, from which the outline extends 70 towards the leg. With
    /// direction 1 and toe 286 it covers 286 to 356; with -1 and toe 752 it is mirrored and covers
    /// 682 to 752.
    /// </summary>
    void Leg(Paper paper, string line, float toe, float floor, float direction)
    {
        using var leg = Tube(line);
        paper.Lay(leg, skin.Lighter(.04f), skin.Darker(.12f), .7f, 1.5f);
        using var shoe = Closed(PathPoint.Corner(0, 0), (8, -20), (34, -33), (58, -36), (70, -26), PathPoint.Corner(69, 0)).Placed(toe, floor, 1,
            0, direction < 0);
        paper.Lay(shoe, dark.Mix(red, .2f), .8f, 1.5f);
        using var ball = Disc(toe + direction * 6, floor - 20, 9);
        paper.Lay(ball, gold.Lighter(.14f), .5f, 1.2f);
    }

    void Lantern(Paper paper)
    {
        using var body = Closed("^398,508 ^668,508 694,560 706,640 700,710 672,766 ^612,824 ^438,824 378,766 350,710 344,640 356,560");
        paper.Cut(body, new Sheet(paperDark, paperDark.Darker(.05f)) { Height = 1, EdgeWidth = 0 }, () =>
        {
            // Nine strips 42 high at steps of 38 reach from y 486 to 832, past both ends of the
            // lantern, and overlap by 4 at the sides.
            for (var i = 0; i < 9; i++)
            {
                // Lightest slightly below the fifth strip's place: .07 for i = 0, .93 for i = 4
                // and .20 for i = 8. More strips would need a larger divisor, since i = 9 already
                // gives a negative tone.
                float y = 486 + i * 38, tone = 1 - MathF.Abs(i - 4.3f) / 4.6f;
                // Strips above the middle bow upwards and those below bow downwards, from -8.8 to
                // 8.8, which makes the body look round. The curve itself moves by half of that, as
                // this is only its control point.
                var sag = (i - 4) * 2.2f;
                using var strip = Svg($"M330 {y} Q526 {y + sag} 720 {y} L720 {y + 42} Q526 {y + 42 + sag} 330 {y + 42} Z");
                var colour = paperDark.Mix(paperLight, tone);
                paper.Fill(strip, colour.Lighter(.02f), colour.Darker(.04f));
                using var edge = Svg($"M330 {y} Q526 {y + sag} 720 {y}");
                paper.Line(edge, Hex("fff6e0").Fade(.6f), 2.4f);
            }
            // Brightest in the middle, darker towards the sides.
            using var shade = new SKPaint { IsDither = true };
            shade.Shader = SKShader.CreateLinearGradient(new(344, 0), new(706, 0),
                [paperDark.Darker(.3f).Fade(.5f), paperDark.Fade(.12f), paperDark.Fade(0), paperDark.Fade(.12f),
                paperDark.Darker(.3f).Fade(.5f)],
                [0, .2f, .5f, .8f, 1], SKShaderTileMode.Clamp);
            // Wider than the lantern, and trimmed by the cut. The gradient spans the widest part
            // of the outline, x 344 to 706.
            paper.Canvas.DrawRect(330, 480, 400, 360, shade);
            paper.Glow(530, 656, 200, Hex("fff0c0"), .34f);
        });
        paper.Rim(body, paperLight, 1.6f);
        using var ring = Disc(534, 656, 84).Without(Disc(534, 656, 71));
        var sign = ByForm("ac484c", "3a4a94");
        paper.Lay(ring, sign, .6f, 1.4f);
        using var flame = Closed("^535,592 556,628 578,656 570,692 534,712 498,692 490,658 512,634");
        paper.Lay(flame, sign.Lighter(.04f), sign, .6f, 1.4f);
        using var core = Closed("^534,645 552,672 554,694 534,710 514,694 516,672");
        paper.Lay(core, Hex("fae4b0"), .5f, 1.2f);
        // The upper cap hides the lower edge of the paper at y 824, and the narrower one continues
        // it downwards.
        foreach (var (x, y, w, h) in new[] { (437f, 816f, 176f, 24f), (465, 841, 120, 17) })
        {
            using var cap = Box(x, y, w, h, 7);
            paper.Lay(cap, dark.Mix(red, .2f), .8f, 1.4f);
            using var line = Box(x, y + 4, w, 6, 2);
            paper.Lay(line, gold, .2f, 1);
        }
    }

    void Ruff(Paper paper, float x, float y, float r, float wide, int folds)
    {
        paper.Canvas.Save();
        paper.Canvas.Translate(x, y);
        // Pleats draws a round fan at the origin, and the canvas stretches it sideways only: a
        // radius of 110 at 1.44 becomes about 158 wide on each side but stays 110 deep.
        paper.Canvas.Scale(wide, 1);
        var ruff = ByForm("f2e6d2", "dfe6f4");
        paper.Pleats(0, 0, 8, r, 4, 176, folds, ruff, ruff.Darker(.11f), 1, .07f);
        paper.Canvas.Restore();
    }

    void Feeler(Paper paper, ReadOnlySpan<(float X, float Y, float Width)> line, bool lamp)
    {
        var hair = ByForm("d9ad78", "a8bcdc");
        var steps = Sample(line);
        // Goes from the tip back to the root in steps of two, so hairs nearer the root overlap
        // those beyond. The first five samples stay bare, and a line with fewer than six would get
        // no hairs.
        for (var i = steps.Count - 1; i > 4; i -= 2)
        {
            var (at, side, _) = steps[i];
            SKPoint along = new(-side.Y, side.X);
            // Turns the hairs towards the tip: if the feeler ends higher than it starts, a
            // direction that points down is reversed. A feeler that does not rise keeps the
            // direction as it is.
            var direction = line[0].Y - line[^1].Y > 0 && along.Y > 0 ? -1 : 1;
            // Half a sine wave over the feeler: close to 18 at the tip, and 52 halfway.
            var length = 18 + 34 * MathF.Sin(i / (float)steps.Count * MathF.PI);
            foreach (var s in new[] { -1, 1 })
            {
                float dx = side.X * s * .9f + along.X * direction * .42f, dy = side.Y * s * .9f + along.Y * direction * .42f;
                paper.Leaf(at.X, at.Y, at.X + dx * length, at.Y + dy * length, 10, hair, .3f);
            }
        }
        // Comes after the hairs to cover their roots.
        using var stem = Tube(line, true);
        paper.Lay(stem, red.Darker(.3f), .5f, 1.2f);
        if (!lamp) return;
        var end = line[^1];
        // Everything here hangs from the last point of the line, inside the feeler's own part, so
        // it moves with that bone. For feeler1 the thread runs from y 70 to 110 and the lamp is
        // placed at 128.
        using var thread = Open((end.X, end.Y), (end.X, end.Y + 40));
        paper.Line(thread, gold, 2.4f);
        Stages.Scenery.Lantern(paper, end.X, end.Y + 58, 21, Hex("f2b75c"));
    }

    void Head(Paper paper)
    {
        using var head = Closed("446,346 454,296 496,256 556,246 616,254 660,298 668,346 654,396 612,432 556,442 500,432 458,396");
        paper.Cut(head, new Sheet(skin, skin.Darker(.1f)) { Height = 1.2f }, () =>
        {
            // Each oval is smaller and closer to the wing colour than the one before, from radii
            // of about 99 × 85 to 73 × 58, and its centre sinks slightly, so the face brightens
            // towards the middle.
            foreach (var (inset, tone) in new[] { (12f, .22f), (24, .44f), (38, .74f) })
            {
                using var sheet = Oval(558, 346 + inset * .1f, 111 - inset, 97 - inset * 1.02f);
                var colour = skin.Mix(wing, tone);
                paper.Lay(sheet, colour.Lighter(.03f), colour.Darker(.04f), .7f, 1.5f);
            }
            using var chin = Closed("^440,372 500,396 560,402 620,396 ^680,370 ^680,460 ^440,460");
            paper.Lay(chin, skin.Mix(wing, .22f), skin.Darker(.04f), .5f, 1.4f);
        });
        Eye(paper, 514, 350, 44, skin.Lighter(.06f), Hex("5e9fcc"), new(.17f, 1, .26f, 0));
        Eye(paper, 620, 346, 36, skin.Lighter(.06f), Hex("5e9fcc"), new(.17f, -2, .2f, 0));
        using var blaze = Closed("^556,320 534,290 522,266 536,248 556,244 578,248 590,266 578,292");
        paper.Lay(blaze, Hex("f6e8d0"), .6f, 1.4f);
        foreach (var (x, y, rx, ry) in new[] { (474f, 400f, 17f, 11f), (644, 392, 12, 10) })
        {
            using var cheek = Oval(x, y, rx, ry);
            paper.Lay(cheek, Hex("e58f84"), .4f, 1.1f);
        }
        using var mouth = Closed("^549,401 566,408 590,408 ^607,398 598,414 576,420 558,412");
        paper.Lay(mouth, Hex("4a2430"), 0, 0);
    }
}
