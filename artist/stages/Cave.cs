/*
 * Paints a cave as a stack of layers, yielded from back to front: sky and light, far roof and
 * bank, lake, nearer roof, pillars, floor and rocks. CreateLayers fixes their names, order and
 * depth numbers; a layer is painted when its lambda is called, and then reads Up and Battle. Up
 * lifts the picture: some layers translate their canvas by it, others subtract a share of it from
 * their heights, and no layer does both. Broken, Stalactites, Pillar and Crystal build the shapes,
 * with fixed seeds for the irregular ones.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>もどらずの泉: light falls through a gap in the roof onto a lake between crystals.</summary>
sealed class Cave : PaintedStage
{
    /// <summary>
    /// The second argument grows from 0 for the sky to 1.35 for the rocks, in the order in which
    /// the layers are yielded; the vignette on top has 0 again. A new layer belongs where its
    /// number fits.
    /// </summary>
    public override IEnumerable<StageLayer> CreateLayers()
    {
        // The gap in the roof and its glow rise by only half of Up. With Up = 100 they rise by 50,
        // but the lake by 100.
        var high = Up * .5f;
        yield return new("sky", 0, paper =>
        {
            Openings(paper, Whole, SKRect.Create(694, 214 - high, 520, 410), Hex("98c2d4"), Hex("6c86ac"), Hex("302a54"),
                (hole, i) => Broken(hole, 90 + i), 1.36f);
            paper.Glow(960, 330 - high, 420, Hex("e8fbff"), .36f);
            // The origin of the rays stays at -191, while their 740 - Up keeps step with the lake,
            // whose edge is at 750 - Up.
            Rays(paper, new(960, -191), 200, 740 - Up, [(-18.5f, 7), (-9.5f, 4), (-3, 3.6f), (3.4f, 4.4f), (10.4f, 3), (18.5f, 8)], Hex("e4f8ff"), .5f);
        });
        // A greater Up lowers the first number, which flattens the arch of the roof instead of
        // moving it.
        yield return new("stalactites_far", .2f, paper => Stalactites(paper, 176 - high * .4f, Hex("6a5c94"), 3, .5f));
        yield return new("bank_far", .34f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            using var bank = Hill(Whole, 696, 16, 2.8f, 2);
            paper.Lay(bank, Hex("5c467e"), Hex("46386c"), 1.4f, 1.9f);
        });
        yield return new("lake", .5f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            using var lake = Hill(Whole, 750, 3, .3f, 2);
            paper.Lay(lake, Hex("3f86b4"), Hex("285a8c"), 1.2f, 2);
            // From the largest to the smallest, since each ring covers the middle of the one
            // before. All share the centre 960, 790, below the gap.
            foreach (var (rx, ry, color) in new (float, float, string)[] { (560, 31, "4d9fc0"), (399, 22, "66b8c6"), (230, 13, "9fe0d4") })
            {
                using var ring = Oval(960, 790, rx, ry);
                paper.Lay(ring, Hex(color), .7f, 1.6f);
            }
            using var shine = new SKPaint { IsAntialias = true, Color = Hex("c4f0f4").Fade(.4f) };
            foreach (var (x, y, w) in new[] { (720f, 772f, 32f), (624, 792, 34), (1090, 788, 30), (1266, 772, 26), (520, 816, 32),
                (1350, 818, 30), (1030, 824, 34), (350, 804, 30) }) paper.Canvas.DrawOval(x, y, w, 2.6f, shine);
            Crystal(paper, 352, 762, 190, Hex("8f98dc"));
            Crystal(paper, 520, 772, 116, Hex("b873c4"));
            Crystal(paper, 1411, 772, 122, Hex("5cb4ac"));
            Crystal(paper, 1590, 764, 204, Hex("b877cc"));
        });
        yield return new("stalactites", .6f, paper => Stalactites(paper, 146 - high * .4f, Hex("4b3876"), 5, .8f));
        yield return new("pillars", .8f, paper =>
        {
            Pillar(paper, 210, 800 - Up);
            Pillar(paper, 1716, 800 - Up);
        });
        yield return new("floor", 1, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            // Reaches down to 1450 because the translation by Up lifts the lower edge too, and in
            // battle the stones lie as low as 876 + 420 = 1296.
            var sheet = new SKRect(Whole.Left, Whole.Top, Whole.Right, 1450);
            using var floor = Hill(sheet, 852, 9, 3.4f, 3);
            paper.Lay(floor, Hex("715a8a"), Battle ? Hex("3a2d56") : Hex("574676"), 1.6f, 2.2f);
            var dice = new Dice(5);
            // Each stone takes three numbers from the dice in both modes, so the first 20 have the
            // same x and size in battle and only their y is spread further.
            for (var i = 0; i < (Battle ? 54 : 20); i++)
            {
                float x = 200 + dice.Next() * 1500, y = 876 + dice.Next() * (Battle ? 420 : 40), w = 11 + dice.Next() * 20;
                using var stone = Oval(x, y, w, w * .22f + 1);
                paper.Lay(stone, Hex("8f74a2"), .3f, 1.2f);
            }
            // These two glows belong to the big crystals at 124 and 1804, and come first so that
            // they lie behind them. The bank repeats them at the same x.
            paper.Glow(130, 880, 260, Hex("6aa0e0"), .3f);
            paper.Glow(1790, 890, 280, Hex("f09a54"), .3f);
            Crystal(paper, 316, 898, 138, Hex("c470a8"));
            Crystal(paper, 1602, 902, 144, Hex("56b48e"));
            Mushroom(paper, 420, 888, 62, Hex("4fae98"), Hex("d8c0a0"));
            Mushroom(paper, 470, 896, 44, Hex("4fae98"), Hex("d8c0a0"));
            Mushroom(paper, 1490, 893, 62, Hex("4fae98"), Hex("d8c0a0"));
            Crystal(paper, 124, 908, 288, Hex("4f8cc0"));
            Crystal(paper, 1804, 908, 300, Hex("d08748"));
        });
        if (!Battle)
            yield return new("bank", 1.1f, paper =>
            {
                using var bank = Hill(Whole, 934, 10, 1.2f, 2.4f);
                paper.Lay(bank, Hex("5f4a7c"), Hex("3c2c58"), 1.3f, 1.9f);
                paper.Glow(130, 960, 300, Hex("6a90d0"), .26f);
                paper.Glow(1790, 960, 300, Hex("d08a6c"), .24f);
            });
        yield return new("rocks", 1.35f, paper =>
        {
            if (!Battle)
                paper.OnBothSides(() =>
                {
                    using var rock = Svg("M-140 880 C20 910 90 960 150 990 C230 1030 330 1000 430 1110 L-140 1110 Z");
                    paper.Lay(rock, Hex("2c2144"), Hex("1d1630"), 1.8f, 2, .22f);
                });
            Stalactites(paper, 118 - high * .3f, Hex("261c3c"), 8, 1);
            foreach (var (x, y) in new[] { (381f, 271f), (391, 304), (355, 453), (445, 448), (417, 502), (534, 504), (203, 484),
                (378, 593), (131, 694), (445, 709), (1472, 372), (1476, 420), (1618, 316), (1696, 284), (1726, 479), (1728, 578),
                (1566, 596), (1662, 622), (1828, 614), (1430, 700) })
                Firefly(paper, x, y - Up * .6f, Hex("d0ecff"));
        });
        yield return new("vignette", 0, paper => Vignette(paper, .4f), Scale: .25f);
    }

    /// <summary>Returns a hole broken into the rock, with long straight edges and sharp corners.</summary>
    static SKPath Broken(SKRect hole, int seed)
    {
        // The rectangle and the polygon share one path with the even-odd rule, so the result is a
        // sheet of rock as large as Whole in which the polygon is left out, whichever way round
        // its points run.
        var dice = new Dice((uint)seed);
        using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        path.AddRect(Whole, SKPathDirection.Clockwise);
        const int corners = 23;
        var points = new SKPoint[corners];
        for (var i = 0; i < corners; i++)
        {
            // A corner moves within the first 60 % of its own 23rd of the circle. So the angles
            // keep rising and the outline can't cross itself.
            var angle = (i + dice.Next() * .6f) * MathF.Tau / corners;
            // The radius is .86 to 1.02 of the ellipse in the rectangle, and .93 to 1.09 at every
            // third corner, which makes the points stick out.
            var r = .86f + dice.Next() * .16f + (i % 3 == 0 ? .07f : 0);
            points[i] = new(hole.MidX + hole.Width / 2 * r * MathF.Cos(angle), hole.MidY + hole.Height / 2 * r * MathF.Sin(angle));
        }
        path.AddPoly(points, true);
        return path.Detach();
    }

    /// <summary>Draws stalactites between round bays. The roof is an arch, and they are longer at its sides.</summary>
    static void Stalactites(Paper paper, float low, SKColor color, int seed, float size)
    {
        // Drop rolls the dice at each call, so the order of the calls is part of the shape.
        // Changing it changes all stalactites that follow.
        var dice = new Dice((uint)seed);
        // With low = 146 the arch is at 14.6 in the middle and at 160.6 at x = 0. Abs is needed
        // because a negative number to the power 1.7 is NaN.
        float Arch(float x) => low * .1f + low * MathF.Pow(MathF.Abs(x - 960) / 960, 1.7f);
        float Drop(float x) => Arch(x) + size * dice.Between(54, 120) * (.5f + MathF.Abs(x - 960) / 1100);
        using var path = new SKPathBuilder();
        var at = Whole.Left;
        path.MoveTo(at, Whole.Top);
        path.LineTo(at, Drop(at));
        // Each turn draws one bay: up from the last tip to the middle, then down to the next tip.
        // The control points close to the tips keep these sharp.
        while (at < Whole.Right)
        {
            float wide = dice.Between(72, 150), middle = at + wide * dice.Between(.4f, .6f), bay = Arch(middle) - 22, next = Drop(at + wide);
            path.CubicTo(at + wide * .07f, bay + 40, at + wide * .2f, bay, middle, bay);
            path.CubicTo(at + wide * .8f, bay, at + wide * .93f, bay + 40, at + wide, next);
            at += wide;
        }
        // The last bay usually ends beyond the right edge, so the outline goes up at the x that
        // was reached and not at Whole.Right.
        path.LineTo(at, Whole.Top);
        path.Close();
        using var roof = path.Detach();
        paper.DropShadow(roof, 6, 9, .5f);
        paper.Fill(roof, color.Darker(.26f), color.Lighter(.05f));
        paper.Rim(roof, color.Lighter(.34f), 1.8f);
    }

    static void Pillar(Paper paper, float x, float foot)
    {
        // All heights but the top, which stays at -20, depend on foot, so a greater Up shortens
        // the pillar. It is narrowest at .52 of foot, 74 wide, and ends 60 below foot: at 860 -
        // Up, where the floor at 852 - Up is painted over it.
        using var pillar = Svg($"M{x - 92} -20 C{x - 66} {foot * .16f} {x - 40} {foot * .36f} {x - 38} {foot * .52f} C{x - 36} " +
            $"{foot * .72f} {x - 52} {foot * .86f} {x - 96} {foot + 60} L{x + 100} {foot + 60} C{x + 54} {foot * .86f} {x + 36} " +
            $"{foot * .72f} {x + 36} {foot * .52f} C{x + 38} {foot * .36f} {x + 66} {foot * .16f} {x + 92} -20 Z");
        paper.DropShadow(pillar, 5, 9, .48f);
        paper.Fill(pillar, Hex("3c2a58"), Hex("4a3566"));
        paper.Rim(pillar, Hex("9a82b0"), 1.8f);
    }

    public static void Crystal(Paper paper, float x, float foot, float height, SKColor color)
    {
        // Glow and shadow come before the prisms and outside their rotation, so they stay level
        // behind the whole group.
        paper.Glow(x, foot - height * .4f, height * .95f, color.Lighter(.2f), .34f);
        paper.FloorShadow(x, foot, height * .95f, .5f);
        // X counts in .66 of the height, H and W in the height, Angle in degrees. The order is the
        // order of painting: four tall prisms, the highest in front of them, then the short ones
        // at its foot. The angle has the sign of X, so they all lean outwards.
        ReadOnlySpan<(float X, float H, float Angle, float W)> prisms =
        [
            (-.36f, .78f, -12, .24f), (.38f, .72f, 13, .23f), (-.17f, .7f, -5, .2f), (.2f, .66f, 7, .2f), (0, 1, 0, .28f), (-.5f, .5f, -30, .18f),
            (.54f, .52f, 30, .18f), (-.27f, .46f, -13, .17f), (.27f, .4f, 12, .16f), (-.55f, .28f, -50, .14f), (.58f, .3f, 48, .14f),
        ];
        for (var i = 0; i < prisms.Length; i++)
        {
            var (px, ph, angle, pw) = prisms[i];
            paper.Canvas.Save();
            paper.Canvas.Translate(x + px * height * .66f, foot);
            paper.Canvas.RotateDegrees(angle);
            // For a height of 190 the middle prism is 190 high, w is 26.6 and the point takes up
            // 61. H must stay above 1.15 times W, or the shoulders would sink below the foot.
            float h = ph * height, w = pw * height / 2, tip = w * 2.3f;
            // Steps of .61, wrapped at 1, give 0, .61, .22, .83 and so on, so that successive
            // prisms differ clearly in tone.
            var tone = color.Darker(.1f).Mix(color.Lighter(.1f), i * .61f % 1);
            using var whole = Polygon(new(-w, 0), new(-w, -h + tip), new(0, -h), new(w, -h + tip), new(w * .92f, 0));
            paper.DropShadow(whole, 3, 4, .4f);
            paper.Fill(whole, tone.Lighter(.12f), tone.Darker(.08f));
            // The three faces meet at a ridge slightly right of the middle and cover parts of the
            // whole prism, which is why the rim follows after them.
            using var dark = Polygon(new(w * .1f, 0), new(w * .1f, -h + tip * 1.25f), new(w, -h + tip), new(w * .92f, 0));
            paper.Fill(dark, tone.Darker(.1f), tone.Darker(.2f));
            using var light = Polygon(new(-w, -h + tip), new(0, -h), new(w * .1f, -h + tip * 1.25f));
            paper.Fill(light, tone.Lighter(.4f), tone.Lighter(.28f));
            using var side = Polygon(new(w * .1f, -h + tip * 1.25f), new(0, -h), new(w, -h + tip));
            paper.Fill(side, tone.Lighter(.2f), tone.Lighter(.1f));
            paper.Rim(whole, tone.Lighter(.55f), 1.3f);
            paper.Canvas.Restore();
        }
    }
}
