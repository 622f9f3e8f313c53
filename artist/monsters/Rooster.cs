/*
 * Defines the rooster as bones and named parts, each part a drawing callback tied to a bone. The
 * drawing methods work in a space where he looks left, and Turned wraps each of them so that the
 * rig gets the mirrored picture. The bones are given directly in the mirrored space. Draw builds a
 * fresh rooster, paints the parts in the order they were added and mirrors the result back for
 * posters.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Monsters.Features;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Monsters;

/// <summary>
/// アケボノ, a rooster who fights on the troupe's side, with the same joints as the enemies. He is drawn looking to the left, and mirrored for his rig.
/// </summary>
sealed class Rooster : Monster
{
    static readonly SKColor gold = Hex("dfae62"), ink = Palette.Ink, white = Hex("f1e6d6"), comb = Hex("c23a40"), legs = Hex("dc9b45");

    public Rooster() : base(false)
    {
        // Bone positions and drawing coordinates are mirror images, and each pair adds up to 1000:
        // the leg bone at 570 carries the leg drawn at 430, and the jaw at 650 the beak hinged
        // near 350. Move both when changing one.
        Bone("body", "root", 480, 850);
        Bone("tail1", "body", 350, 690);
        Bone("wing1", "body", 520, 600);
        Bone("head", "body", 540, 470);
        Bone("crest", "head", 550, 190, new(550, 40, 2.6f, .25f, .1f, 9));
        Bone("jaw", "head", 650, 340);
        Bone("L1", "root", 570, 840);
        Bone("L2", "root", 440, 840);
        // Draw paints later parts over earlier ones, so the tail and the legs come before the body
        // and the scarf comes last.
        Add("tail", "tail1", Turned(Tail));
        Add("leg2", "L2", Turned(paper => Leg(paper, 560)));
        Add("leg1", "L1", Turned(paper => Leg(paper, 430)));
        Add("body", "body", Turned(Body));
        Add("wing", "wing1", Turned(Wing));
        Add("ruff", "head", Turned(Ruff));
        Add("crest", "crest", Turned(Crest));
        Add("beak", "jaw", Turned(paper =>
        {
            using var lower = Closed(PathPoint.Corner(348, 318), PathPoint.Corner(236, 330), (290, 362), PathPoint.Corner(352, 366));
            paper.Lay(lower, legs.Darker(.24f), .5f, 1.5f);
        }));
        Add("head", "head", Turned(Head));
        // Must keep the centre and size of the eye in Head, 408, 268 and 44, or the lid no longer
        // covers it.
        Add(Lids, "head", Turned(paper => ShutEye(paper, 408, 268, 44, white)));
        Add("scarf", "body", Turned(Scarf));
    }

    /// <summary>Draws him for posters and stories.</summary>
    public static void Draw(Paper paper) => paper.Mirrored(() =>
    {
        // The parts mirror themselves already, so the outer mirroring turns him to the left again.
        // The lids are left out because they would shut his eye.
        foreach (var part in new Rooster().Parts)
            if (part.Name != Lids) part.Draw(paper);
    }, Middle);

    static Action<Paper> Turned(Action<Paper> draw) => paper => paper.Mirrored(() => draw(paper), Middle);

    static void Tail(Paper paper)
    {
        string[] plumes = ["7e3543", "2d5566", "b8433f", "3b7a78", "8f3d4a", "2f6170", "d08a45"];
        // All seven plumes spring from the same root at 640, 690. Their tips go down in steps of
        // 74 from 235 to 679, while the sine pushes the middle ones outward, to about 944 for the
        // fifth.
        for (var i = 0; i < plumes.Length; i++)
        {
            var (x, y) = (850 + 95 * MathF.Sin(i * .42f), 235 + i * 74f);
            Folded(paper, Hex(plumes[i]), i % 2 == 0, (640, 690, 40), (730, 560 + i * 14, 74), (x - 60, y + 20, 66), (x + 60, y + 80, 10));
        }
    }

    static void Leg(Paper paper, float x)
    {
        // The foot reaches 84 to the left of x but 58 to the right, so the toes point the way he
        // looks before mirroring.
        using var leg = Tube((x, 830, 34), (x - 4, 925, 26));
        paper.Lay(leg, legs.Darker(.05f), .5f, 1.5f);
        using var foot = Closed(PathPoint.Corner(x - 84, 950), PathPoint.Corner(x - 52, 922), (x - 10, 908), PathPoint.Corner(x + 58, 950));
        paper.Lay(foot, legs, .6f, 1.6f);
    }

    static void Body(Paper paper)
    {
        using var body = Closed("^350,400 300,520 282,640 318,770 420,862 550,880 670,820 730,700 ^752,590 660,600 580,520 ^540,390");
        Stacked(paper, body, white.Darker(.16f), white, 3, 24);
    }

    static void Wing(Paper paper)
    {
        var wing = Hex("c9793c");
        // The lowest row of four feathers is laid first and the top row of six last, so each row
        // covers the roots of the one below.
        for (var row = 2; row >= 0; row--)
            for (var i = 0; i < 6 - row; i++)
                paper.Leaf(470 + i * 22 + row * 16, 600 + i * 16 + row * 30, 610 + i * 20 + row * 26, 640 + i * 28 + row * 44, 56,
                    wing.Lighter(.1f * row).Darker(i % 2 * .06f), .6f);
    }

    /// <summary>Draws the feathers round the neck, the middle one on top.</summary>
    static void Ruff(Paper paper)
    {
        for (var row = 2; row >= 0; row--)
            for (var i = 0; i < 9; i++)
            {
                // Runs from -1 for the first feather over 0 for the fifth to 1 for the ninth. It
                // fans the tips out wider than the roots and lifts the outer tips by 34.
                var offset = (i - 4) / 4f;
                paper.Leaf(440 + offset * 84, 400 + row * 26, 440 + offset * (128 + row * 14), 520 + row * 44 - MathF.Abs(offset) * 34, 44,
                    gold.Lighter(.22f - row * .1f).Darker(i % 2 * .07f), .5f);
            }
    }

    static void Crest(Paper paper)
    {
        // The space that ends the first piece of text keeps its last point apart from the first
        // one of the second piece.
        using var crest = Closed("^352,190 330,120 352,78 390,110 ^398,112 404,50 446,34 466,96 ^470,100 500,56 540,70 534,124 " +
            "^532,126 572,118 584,150 556,196 ^520,220");
        Stacked(paper, crest, comb.Darker(.14f), comb.Lighter(.05f), 2, 13);
    }

    static void Head(Paper paper)
    {
        using var head = Closed("440,140 530,170 576,260 560,360 500,424 420,428 350,390 318,300 350,196");
        Stacked(paper, head, white.Darker(.1f), white.Lighter(.06f), 2, 18);
        // The wattle goes under the upper beak, which is laid over its top end. The lower beak is
        // a part of its own, so that the jaw can move it.
        using (var wattle = Closed("^352,372 316,420 312,480 346,510 384,480 ^392,392"))
            Stacked(paper, wattle, comb.Darker(.1f), comb, 1, 14);
        using (var upper = Closed(PathPoint.Corner(352, 262), (280, 276), PathPoint.Corner(196, 334), (280, 328), PathPoint.Corner(356, 326)))
            paper.Lay(upper, legs.Lighter(.08f), .8f, 1.7f);
        Eye(paper, 408, 268, 44, white, Hex("b8672c"), new(.26f, -10, -.24f));
        using var brow = Open((360, 208), (408, 190), (462, 214));
        paper.Line(brow, ink, 13);
    }

    /// <summary>Draws his scarf.</summary>
    static void Scarf(Paper paper)
    {
        using (var scarf = Closed("^322,418 440,450 ^566,404 586,450 ^566,486 440,520 ^330,482 308,450"))
            Stacked(paper, scarf, Hex("42557f"), Hex("5b72a6"), 1, 14);
        Torn(paper, 520, 470, 60, 150, 74, Hex("5b72a6"));
    }
}
