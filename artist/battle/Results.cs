/*
 * Supplies the pictures of the result pages as a lazy sequence: All yields one entry after
 * another, each with a name, a size and a callback that draws it. Larger motifs have their own
 * methods below, and small ones are drawn in place. The methods share no changing state, just
 * three fixed colours, so entries can be added or reordered freely as long as their names stay
 * unique.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The parts of the result pages after a fight.</summary>
static class Results
{
    static readonly SKColor night = Tint.Hex("2c1f2e"), red = Tint.Hex("b0333c"), thread = Tint.Hex("f0e2c8");

    public static IEnumerable<ThemePicture> All()
    {
        // The front tears at 886, which leaves 634 on the right. The back tears at 634, so its
        // halves mirror the front's and the same sheet has the same width on both sides.
        yield return ThemePicture.Fixed("result_ticket", 1520, 640, 2.6f, paper => Ticket(paper, 886, false));
        yield return ThemePicture.Fixed("result_ticket_back", 1520, 640, 2.6f, paper => Ticket(paper, 634, true));
        yield return ThemePicture.Fixed("rosette", 424, 520, 1.6f, Rosette);
        yield return Lid("lift_lid", Tint.Hex("5f3d44"));
        yield return Lid("lift_lid_gold", Tint.Hex("c9914c"));
        yield return ThemePicture.Fixed("lift_scissors", 220, 104, .8f, Scissors);
        yield return new("lift_hole", 284, 34, paper =>
        {
            // The radii are half the picture's width and height, so the oval touches all four
            // edges.
            using var hole = Shapes.Oval(142, 17, 142, 17);
            paper.Flat(hole, Tint.Hex("120a14"));
        });
        yield return new("spotlight", 400, 720, paper => paper.Beam(200, 0, 50, 200, 686, 150, 20, Lighting.Lamp, .42f));
        // A layer over the scene of the fight, as large as the screen: dark sides, light in the middle.
        yield return new("result_light", 480, 270, paper =>
        {
            // This local colour hides the class's field of the same name, which is a different
            // shade.
            var night = Tint.Hex("1d1026");
            // Squeezes a square of 480 into the height of 270, so the round gradient and the glow
            // become ellipses. The centre at 200 lands at 112.5, somewhat above the middle.
            paper.Canvas.Scale(1, 270f / 480);
            using (var dark = SKShader.CreateRadialGradient(new(240, 200), 290,
                [night.Fade(.06f), night.Fade(.2f), night.Fade(.6f)], [.2f, .56f, 1], SKShaderTileMode.Clamp))
            using (var paint = new SKPaint { Shader = dark, IsDither = true }) paper.Canvas.DrawPaint(paint);
            paper.Glow(240, 210, 230, Lighting.Moon, .3f);
        });
        yield return ThemePicture.Fixed("reward_pegs", 140, 660, .5f, Pegs);
        yield return ThemePicture.Fixed("dust", 250, 110, 1, paper =>
        {
            foreach (var (x, y, r) in new[] { (34f, 84f, 26f), (86, 66, 36), (212, 80, 30), (152, 56, 50) })
            {
                using var puff = Shapes.Wavy(x, y, r, r * .05f, 8);
                paper.Lay(puff, Tint.Hex("d9cec4"), Tint.Hex("b9aba6"), 1, 1.8f);
            }
        });
        yield return ThemePicture.Fixed("post_rabbit", 450, 560, 1.4f, paper =>
        {
            // The shift comes before the scale, so it counts in picture units: the rabbit's own x
            // of about 154 falls on the left edge, and what lies left of it is cut off.
            paper.Canvas.Translate(-90, 4);
            paper.Canvas.Scale(.585f);
            Animals.Rabbit(paper);
        });
        // The gained part of a gauge, beside the gold part that was there before.
        yield return ThemePicture.Strip("fill_gain", 8, 16, 0, (paper, width) =>
            Buttons.Pill(paper, 0, 0, width, 16, new Sheet(Tint.Hex("fbe6c6")) { Height = 0, Grain = .3f }), 64);
        yield return ThemePicture.Sliced("mp_frame", 24, 0, (paper, width, height) =>
        {
            using var line = Shapes.Ticket(2, 2, width - 4, height - 4, 10);
            paper.Line(line, Tint.Hex("5fe0da"), 3.4f);
        }, 32) with
        { Shaded = false };
        yield return ThemePicture.Fixed("bell_rope", 60, 500, .8f, paper =>
        {
            // The rope ends at 410 and the tassel starts at 404, so the overlap hides the joint.
            // Both are centred on x = 30.
            using (var rope = Shapes.Box(25, 0, 10, 410)) paper.Lay(rope, Palette.LightGold, Palette.Gold.Darker(.16f), .8f, 1.4f);
            Theatre.Tassel(paper, 30, 404, 1.36f);
        });
    }

    /// <summary>Draws two sheets joined at a perforated line. The smaller one is for the player.</summary>
    static void Ticket(Paper paper, float tear, bool back)
    {
        const float width = 1520, height = 640, corner = 30;
        // Each call makes a new sheet, and the back swaps which half gets which.
        Sheet Wine() => new(Tint.Hex("7d4848"), Tint.Hex("613a3e")) { Height = 2.4f };
        Sheet Cream() => new(Tint.Hex("f2eade"), Tint.Hex("ddd0c2")) { Height = 2.4f, Edge = Tint.Hex("fffaf0") };

        Half(0, tear, back ? Wine() : Cream(), back);
        Half(tear, width - tear, back ? Cream() : Wine(), false);
        // The holes come after both halves, since each straddles the tear. They run from 40 to
        // 598, 37 in all, and so stay clear of the rounded corners.
        for (var y = 40f; y < height - 34; y += 15.5f)
        {
            using var hole = Shapes.Disc(tear, y, 4);
            paper.Flat(hole, Tint.Hex("2b1c28").Fade(.85f));
        }

        void Half(float x, float wide, Sheet sheet, bool rays)
        {
            using var shape = Shapes.Ticket(x, 0, wide, height, corner);
            paper.Cut(shape, sheet, () =>
            {
                // Each ray fills half of a slice of 360 / 14, about 25.7 degrees: ray 0 covers 0
                // to 12.9 and the rest of the slice stays plain. The length of 900 reaches past
                // the half's farthest corner.
                for (var i = 0; rays && i < 14; i++)
                {
                    using var ray = Shapes.Polygon(new(346, 296), Shapes.Polar(346, 296, 900, i * 360 / 14f),
                        Shapes.Polar(346, 296, 900, (i + .5f) * 360 / 14));
                    paper.Flat(ray, Tint.Hex("4f2c36").Fade(.38f));
                }
            });
            using var line = Shapes.Ticket(x + 12, 12, wide - 24, height - 24, corner);
            paper.Line(line, Palette.Gold.Fade(.75f), 2);
        }
    }

    /// <summary>Draws a rosette of pleated gold round a dark disc, on two red ribbons. The screen writes the number, centred on 212, 212.</summary>
    static void Rosette(Paper paper)
    {
        foreach (var side in new[] { -1, 1 })
        {
            float near = 212 + side * 26, far = 212 + side * 116;
            // The fourth point is a notch at y = 462, above the two tips at 498 and 512, which
            // gives a swallowtail. The upper ends at 330 lie under the pleats, so the ribbons must
            // be drawn first.
            using var ribbon = Shapes.Polygon(new(near, 330), new(far, 330), new(far + side * 36, 498),
                new((near + far) / 2 + side * 22, 462), new(near + side * 8, 512));
            paper.Lay(ribbon, red, red.Darker(.26f), 1, 1.8f);
        }
        paper.Pleats(212, 212, 128, 210, 0, 360, 40, Palette.LightGold.Darker(.06f), Palette.Gold.Darker(.1f), 1.4f);
        // Fewer folds and a turn of 4 degrees keep this ring's pleats from lining up with those
        // behind. The disc of radius 134 then covers the inner ends of both rings, at 128 and 110.
        paper.Pleats(212, 212, 110, 172, 4, 364, 36, Tint.Hex("f3d79c"), Tint.Hex("e2b468"), 1);
        using var disc = Shapes.Disc(212, 212, 134);
        paper.Cut(disc, new Sheet(Tint.Hex("3a2736"), night) { Height = 1 });
        using var line = Shapes.Disc(212, 212, 125);
        paper.Line(line, Palette.Gold.Fade(.8f), 2.2f);
    }

    static ThemePicture Lid(string name, SKColor color) => ThemePicture.Fixed(name, 276, 38, .6f, paper =>
    {
        using var lid = Shapes.Polygon(new(20, 0), new(256, 0), new(276, 38), new(0, 38));
        paper.Lay(lid, color.Darker(.12f), color.Lighter(.04f), .6f, 1.6f);
    });

    /// <summary>Draws a scissor lift: two crosses of wooden beams with gold rivets, which can fold flat.</summary>
    static void Scissors(Paper paper)
    {
        // The lower cross comes first, so the upper one lies over it.
        for (var i = 1; i >= 0; i--)
            foreach (var rising in new[] { true, false })
            {
                // The crosses span 4 to 48 and 56 to 100, so their beams meet at 26 and 78, where
                // the rivets go. With "rising" true, the beam runs from the upper left to the
                // lower right.
                float top = i * 52 + 4, foot = top + 44;
                using var beam = Shapes.Tube((10, rising ? top : foot, 15), (210, rising ? foot : top, 15));
                paper.Lay(beam, rising ? Tint.Hex("d6a35c") : Tint.Hex("b9843f"), .9f, 1.6f);
            }
        foreach (var y in new[] { 26f, 78 })
        {
            using var rivet = Shapes.Disc(110, y, 7.5f);
            paper.Lay(rivet, Tint.Hex("f6e2b0"), .5f, 1.2f);
        }
    }

    /// <summary>Draws two threads from above, each with a peg at its end.</summary>
    static void Pegs(Paper paper)
    {
        foreach (var x in new[] { 12f, 128 })
        {
            // The thread ends at 640, behind the peg that covers 622 to 658, so no loose end
            // shows.
            using (var line = Shapes.Box(x - 1.2f, 0, 2.4f, 640)) paper.Flat(line, thread.Fade(.62f));
            using var peg = Shapes.Box(x - 7, 622, 14, 36, 3);
            paper.Lay(peg, Palette.LightGold, Palette.Gold.Darker(.1f), .5f, 1.3f);
        }
    }
}
