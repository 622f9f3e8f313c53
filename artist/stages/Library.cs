/*
 * Paints a library with a moonlit window as PaintedStage layers, from the moon behind the wall to
 * piles of books in front. CreateLayers yields a name, a camera factor and a drawing action per
 * layer; Flatten and Save in the base class run these in the order given, so a later layer covers
 * an earlier one. The helpers draw straight onto the Paper they receive, and Shelves fills its
 * rows through Books with one Dice made from its seed. In battle Up is 322 instead of 0, and
 * layers rise by different shares of it to suit the higher floor.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;
using static MirelQuorin.Artist.Stages.Scenery;

namespace MirelQuorin.Artist.Stages;

/// <summary>白ページ図書館: a round window with the moon in it, shelves to the ceiling, green lamps.</summary>
sealed class Library : PaintedStage
{
    static readonly SKColor Wall = Hex("6c4a6c"), Shelf = Hex("8c5f62");
    static readonly SKColor[] Covers = [Hex("b04b48"), Hex("3f6a9e"), Hex("6b5636"), Hex("8b3450"), Hex("4c7d58"), Hex("b98440"),
        Hex("5f3f74"), Hex("cbbba8"), Hex("38497c"), Hex("7a5a3c")];

    public override IEnumerable<StageLayer> CreateLayers()
    {
        // Far things rise less than the floor in battle: 322 * .3 = 96.6. Otherwise this is 0 and
        // the coordinates below hold as written.
        var high = Up * .3f;
        yield return new("moon", 0, paper =>
        {
            using var sky = Box(660, 40 - high, 600, 580);
            paper.Fill(sky, Hex("7fa6dc"), Hex("e8c8cc"));
            Moon(paper, 1008, 298 - high, 104);
            Cloud(paper, 846, 420 - high, 230, Hex("d3a4b2"));
        });
        yield return new("wall", .1f, paper =>
        {
            paper.Canvas.Translate(0, -high);
            // Both outlines run clockwise, so it is the even-odd rule that makes the circle a
            // hole; under the winding rule the wall would cover the moon.
            using var path = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            path.AddRect(new(Whole.Left, Whole.Top, Whole.Right, Whole.Bottom + 200), SKPathDirection.Clockwise);
            path.AddCircle(960, 330, 240, SKPathDirection.Clockwise);
            using var wall = path.Detach();
            paper.DropShadow(wall, 6, 10, .5f);
            paper.Fill(wall, Wall.Darker(.12f), Wall.Lighter(.02f));
            RoundWindow(paper);
            // 850 - Up + high undoes this layer's own shift. In battle it is 624.6, which drawn
            // 96.6 higher lands at 528, the edge of the floor.
            Rays(paper, new(960, 290), 306, 850 - Up + high, [(-28, 10), (-16.5f, 5), (-3.5f, 10), (9, 5), (16.5f, 4), (28, 10)], Hex("f4d8cc"), .34f);
        });
        yield return new("arches", .3f, paper =>
        {
            // The arches rise with the wall by high, the shelves with the floor by Up. Without the
            // Restore between them, both shifts would add up for the shelves.
            paper.Canvas.Save();
            paper.Canvas.Translate(0, -high);
            foreach (var (rx, ry, tone) in new[] { (560f, 640f, .02f), (780, 690, .1f) })
            {
                using var arch = Svg($"M{960 - rx} 700 A{rx} {ry} 0 0 1 {960 + rx} 700");
                using var stroke = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 26 };
                using var band = stroke.GetFillPath(arch)!;
                paper.Lay(band, Hex("7d5670").Darker(tone), 1.2f, 1.7f);
                stroke.StrokeWidth = 12;
                using var inner = stroke.GetFillPath(arch)!;
                paper.Lay(inner, Hex("8a6278").Darker(tone), .3f, 1.2f);
            }
            paper.Canvas.Restore();
            paper.Canvas.Translate(0, -Up);
            Shelves(paper, 424, 158, 482, 846, 4, 11, .22f);
            Shelves(paper, 1338, 158, 482, 846, 4, 12, .22f);
        });
        yield return new("small_lamps", .5f, paper =>
        {
            // In battle y is 100 - 57.96 = 42.04, which leaves the rod in Lamp a height of 33.48.
            // With the whole of high instead of .6 it would come out at -5.16.
            Lamp(paper, 620, 100 - high * .6f, .68f);
            Lamp(paper, 1300, 100 - high * .6f, .68f);
        });
        yield return new("shelves", .7f, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            Shelves(paper, 196, 228, 304, 846, 5, 21, .08f);
            Shelves(paper, 1496, 228, 304, 846, 5, 22, .08f);
            Ladder(paper);
        });
        // A Swing moves a whole layer, so each book gets its own, with the pivot 260 above its
        // middle. The x values must differ, since they make the names under which Save stores the
        // pictures.
        foreach (var (x, y, s, angle, cover, time) in new (float, float, float, float, string,
            float)[] { (520, 292, 1, -8, "a83a3e", 5.2f), (660, 208, .68f, 6, "3f6a9e", 4.4f), (1276, 222, .66f, -4, "b98440", 4.8f),
            (1410, 314, 1.08f, 8, "3f7a5c", 5.8f) })
            yield return new($"book_{x}", .8f, paper => FlyingBook(paper, x, y - high, s, angle, Hex(cover)), new(x, y - high - 260, 1.6f, time));
        yield return new("floor", 1, paper =>
        {
            paper.Canvas.Translate(0, -Up);
            Tiles(paper);
        });
        yield return new("lamps", 1.1f, paper =>
        {
            Lamp(paper, 330, 204 - high, 1);
            Lamp(paper, 1590, 204 - high, 1);
        });
        yield return new("near_shelves", 1.25f, paper =>
        {
            paper.Canvas.Translate(0, -Up * 1.22f);
            Shelves(paper, -120, 318, 126, 958, 6, 31, 0);
            Shelves(paper, 1728, 318, 126, 958, 6, 32, 0);
        });
        if (!Battle)
            yield return new("stacks", 1.4f, paper =>
            {
                Stack(paper, 254, 959, [(140, "a8484a"), (150, "6b5636"), (144, "8b3450"), (158, "6b5636")], 3);
                Stack(paper, 116, 1050, [(148, "b98440"), (140, "6b5636"), (134, "b98440"), (166, "b8aa9c"), (156, "38497c"), (130, "b04b48")], 5);
                Stack(paper, 1664, 959, [(146, "a02f45"), (142, "6b5636"), (164, "6b5636"), (150, "b98440"), (164, "a02f45")], 7);
                Stack(paper, 1800, 1050, [(144, "b8aa9c"), (140, "6b5636"), (156, "3f7a5c")], 9);
            });
        // Flatten looks for this very name to put the battle light beneath it; under another name
        // that light would be missing. At .25 the bitmap measures 510 × 270.
        yield return new("vignette", 0, paper => Vignette(paper, .44f), Scale: .25f);
    }

    static void RoundWindow(Paper paper)
    {
        using var lines = new SKPathBuilder();
        // Eight spokes stand 45° apart with a circle halfway between neighbours. As sin goes to x
        // and cos to y, i = 0 points straight down. The circles stay clear of the spokes: 183 *
        // sin 22.5° is 70, while radius and half strokes take 53.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            lines.MoveTo(960 + 112 * sin, 330 + 112 * cos);
            lines.LineTo(960 + 242 * sin, 330 + 242 * cos);
            (sin, cos) = MathF.SinCos((i + .5f) * MathF.PI / 4);
            lines.AddCircle(960 + 183 * sin, 330 + 183 * cos, 43, SKPathDirection.Clockwise);
        }
        lines.AddCircle(960, 330, 110, SKPathDirection.Clockwise);
        using var drawn = lines.Detach();
        using var stroke = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 10 };
        using var bars = stroke.GetFillPath(drawn)!;
        paper.Lay(bars, Hex("6d4760"), .9f, 1.2f);
        using var ring = Oval(960, 330, 251, 251);
        // The frame reaches from 236.5 to 265.5 and so hides the spoke ends at 242 and the edge of
        // the wall's hole at 240. Change these radii together.
        stroke.StrokeWidth = 29;
        using var frame = stroke.GetFillPath(ring)!;
        paper.Lay(frame, Hex("7d5268"), 1.6f, 1.8f);
    }

    static void Lamp(Paper paper, float x, float y, float s)
    {
        using var cone = Svg($"M{x - 16 * s} {y + 14 * s} L{x + 16 * s} {y + 14 * s} L{x + 138 * s} {y + 330 * s} L{x - 138 * s} " +
            $"{y + 330 * s} Z");
        using (var light = new SKPaint { IsAntialias = true, IsDither = true })
        {
            light.Shader = SKShader.CreateLinearGradient(new(0, y), new(0, y + 330 * s),
                [Hex("ffe8b0").Fade(.5f), Hex("ffe8b0").Fade(.2f), Hex("ffe8b0").Fade(0)], [0, .5f, 1], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(cone, light);
        }
        paper.Glow(x, y + 8 * s, 190 * s, Hex("ffdc98"), .5f);
        // The rod starts above the picture and ends 20 * s below the top of the shade, which is
        // laid over it later. For y = 204 and s = 1 its height is 182; y must exceed 42 * s - 20
        // to keep it positive.
        using var rod = Box(x - 2, -20, 4, y - 42 * s + 20);
        paper.Lay(rod, Palette.Gold, .5f, 1);
        using var bulb = Oval(x, y + 2 * s, 24 * s, 16 * s);
        paper.Lay(bulb, Hex("fff2c8"), .5f, 1.2f);
        using var shade = Svg($"M{x - 60 * s} {y - 8 * s} Q{x - 44 * s} {y - 54 * s} {x - 12 * s} {y - 62 * s} L{x + 12 * s} " +
            $"{y - 62 * s} Q{x + 44 * s} {y - 54 * s} {x + 60 * s} {y - 8 * s} Q{x} {y + 12 * s} {x - 60 * s} {y - 8 * s} Z");
        paper.Lay(shade, Hex("35806a"), Hex("245c54"), 1.3f, 1.8f);
        using var knob = Box(x - 13 * s, y - 66 * s, 26 * s, 11 * s, 4 * s);
        paper.Lay(knob, Hex("e8b868"), .6f, 1.2f);
    }

    static void Shelves(Paper paper, float x, float width, float top, float foot, int boards, int seed, float shade)
    {
        var wood = Shelf.Darker(shade + .06f);
        using var side = Box(x, top, width, foot - top);
        paper.Lay(side, wood.Darker(.12f), wood.Darker(.22f), 1.8f, 1.8f, .24f);
        using var inside = Box(x + 12, top + 20, width - 24, foot - top - 20);
        paper.Fill(inside, Hex("35202f").Darker(shade * .4f), Hex("4a2c38").Darker(shade * .4f));
        var dice = new Dice((uint)seed);
        // The top 22 stay free and the rows share the rest. With top 482, foot 846 and 4 boards,
        // room is 85.5: the first board lies at 577.5, the last at 834, and its thickness of 12
        // ends exactly at foot.
        var room = (foot - top - 22) / boards;
        for (var b = 0; b < boards; b++)
        {
            var low = top + 22 + (b + 1) * room - 12;
            paper.Canvas.Save();
            // A row may start left of the inside and its last book may run past the right, so the
            // clip cuts both. It ends before the board is laid, because the board juts out by 2
            // and covers the lower corners of leaning books.
            paper.Canvas.ClipRect(new(x + 12, top, x + width - 12, foot));
            Books(paper, x + 14, x + width - 12, low, room - 14, dice, shade);
            paper.Canvas.Restore();
            using var board = Box(x - 2, low, width + 4, 12);
            paper.Lay(board, wood.Lighter(.08f), wood.Darker(.08f), 1, 1.5f, .26f);
        }
        float m = x + width / 2, r = x + width + 14, l = x - 14;
        using var crown = Svg($"M{l} {top + 18} L{l} {top} L{m - width * .34f} {top - 2} Q{m - width * .17f} {top - 8} " +
            $"{m - width * .1f} {top - 26} Q{m} {top - 48} {m + width * .1f} {top - 26} Q{m + width * .17f} {top - 8} " +
            $"{m + width * .34f} {top - 2} L{r} {top} L{r} {top + 18} Z");
        paper.Lay(crown, wood.Lighter(.05f), wood.Darker(.08f), 1.2f, 1.8f, .28f);
        using var spark = Spark(m, top - 12, 14);
        paper.Lay(spark, Hex("e8c48a").Darker(shade * .6f), .4f, 1);
    }

    static void Books(Paper paper, float from, float to, float foot, float room, Dice dice, float shade)
    {
        var x = from - dice.Next() * 14;
        while (x < to)
        {
            // One throw decides what comes next: below .07 a gap, below .13 a globe, otherwise a
            // book. It also makes books lean above .87 and allows a gold dot between .5 and .8, so
            // a leaning book never has one. Every branch must advance x, or the loop would not
            // end.
            var pick = dice.Next();
            if (pick < .07f) { x += 26 + dice.Next() * 18; continue; }
            if (pick < .13f)
            {
                var r = room * .17f;
                using var stand = Polygon(new(x + r * .7f, foot), new(x + r * .9f, foot - r * .5f), new(x + r * 1.3f, foot - r * .5f), new(x + r * 1.5f, foot));
                paper.Lay(stand, Hex("a9743a"), .3f, 1);
                using var globe = Oval(x + r * 1.1f, foot - r * 1.35f, r, r);
                paper.Lay(globe, Hex("d9a04c").Darker(shade), .5f, 1.3f);
                x += r * 2.4f;
                continue;
            }
            float w = room * (.12f + dice.Next() * .12f), h = room * (.56f + dice.Next() * .3f);
            var color = Covers[dice.Below(Covers.Length)].Darker(shade + dice.Next() * .1f);
            var lean = pick > .87f ? 9 : 0;
            paper.Canvas.Save();
            // The book turns clockwise about its foot, which moves its top right by h * sin 9°,
            // about .16 * h, hence that term in the step below. With w = 12 and h = 50 a leaning
            // book takes 25, an upright one 13.
            paper.Canvas.RotateDegrees(lean, x, foot);
            using var book = Box(x + lean * .8f, foot - h, w, h, 1.5f);
            paper.DropShadow(book, 2, 2, .34f);
            paper.Fill(book, color.Lighter(.05f), color.Darker(.1f));
            paper.Rim(book, color.Lighter(.34f).Fade(.8f), 1.1f);
            using var gold = new SKPaint { IsAntialias = true, Color = Hex("e8c07a").Fade(.75f), StrokeWidth = 1.8f };
            var a = x + lean * .8f;
            paper.Canvas.DrawLine(a + 2, foot - h * .84f, a + w - 2, foot - h * .84f, gold);
            paper.Canvas.DrawLine(a + 2, foot - h * .14f, a + w - 2, foot - h * .14f, gold);
            if (pick is > .5f and < .8f && w > 15) paper.Canvas.DrawCircle(a + w / 2, foot - h * .5f, 3, gold);
            paper.Canvas.Restore();
            x += w + 1 + (lean > 0 ? h * .16f + 4 : 0);
        }
    }

    static void Ladder(Paper paper)
    {
        var wood = Hex("d99f62");
        // A rung lies 6.2 further right for every 54.5 down, a slope of .114 that follows the
        // rails with 58 over 520, or .112. Change one and the other must follow.
        for (var i = 0; i < 9; i++)
        {
            float y = 380 + i * 54.5f, x = 1506 + i * 6.2f;
            using var rung = Box(x - 6, y, 62, 8, 3);
            paper.Lay(rung, wood, .9f, 1.3f);
        }
        foreach (var x in new[] { 1496f, 1557 })
        {
            using var rail = Polygon(new(x, 326), new(x + 11, 326), new(x + 69, 846), new(x + 58, 846));
            paper.Lay(rail, wood, 1, 1.4f);
        }
    }

    static void FlyingBook(Paper paper, float x, float y, float s, float angle, SKColor cover)
    {
        paper.Canvas.Save();
        // Points are scaled first, then turned, then moved, so the shapes below are measured from
        // the book's own middle and angle turns it about (x, y).
        paper.Canvas.Translate(x, y);
        paper.Canvas.RotateDegrees(angle);
        paper.Canvas.Scale(s);
        using var back = Svg("M-62 -22 L-62 28 Q-20 18 2 38 Q22 14 62 22 L62 -26 L2 10 Z");
        paper.Lay(back, cover, 1.2f, 1.4f);
        for (var i = 2; i >= 0; i--)
        {
            float d = i * 4;
            using var left = Svg($"M2 {32 - d} Q-18 {10 - d} {-56 + i * 3} {20 - d} L{-52 + i * 3} {-30 - d * .6f} Q-16 " +
                $"{-34 - d * .6f} 2 {0 - d} Z");
            using var right = Svg($"M2 {32 - d} Q20 {6 - d} {58 - i * 3} {14 - d} L{50 - i * 3} {-36 - d * .6f} Q16 {-34 - d * .6f} 2 " +
                $"{0 - d} Z");
            paper.Lay(left, Hex("f6ece0"), Hex("dfd0c4"), .5f, 1.2f);
            paper.Lay(right, Hex("faf2e8"), Hex("e6d8cc"), .5f, 1.2f);
        }
        using var line = new SKPaint
        {
            IsAntialias = true, Color = Hex("9c8478").Fade(.5f), StrokeWidth = 1.5f,
            Style = SKPaintStyle.Stroke
        };
        for (var i = 0; i < 3; i++)
        {
            using var text = Svg($"M-44 {-22 + i * 9} Q-20 {-26 + i * 9} -6 {-8 + i * 9} M44 {-28 + i * 9} Q20 {-28 + i * 9} 10 " +
                $"{-12 + i * 9}");
            paper.Canvas.DrawPath(text, line);
        }
        paper.Canvas.Restore();
    }

    static void Tiles(Paper paper)
    {
        using var floor = Box(-140, 850, 2200, 600);
        paper.DropShadow(floor, -4, 9, .45f);
        paper.Fill(floor, Hex("8a5c60"), Hex("5f4050"));
        using var dark = new SKPaint { IsAntialias = true, Color = Hex("3c2440").Fade(.5f) };
        var y = 862f;
        var depth = 26f;
        // y takes the old depth before depth grows, so a row starts where the last one ended: 862,
        // 888, 920.24. The limit of 1450 becomes 1128 in battle, still below the picture.
        for (var row = 0; y < 1450; row++, y += depth, depth *= 1.24f)
        {
            // Spreads x away from a vanishing point at (960, 560). At 862 it stays as it is; at
            // 1164 its distance from the middle doubles, so 1056 becomes 1152.
            float Foot(float x, float at) => 960 + (x - 960) * (at - 560) / (862 - 560);
            for (var i = -26; i < 26; i++)
            {
                // Makes the chequered pattern. + binds before &, and the lowest bit also works for
                // negative i: -3 in row 0 gives 1 and is painted.
                if ((i + row & 1) == 0) continue;
                float a = 960 + i * 96, b = a + 96;
                using var tile = Polygon(new(Foot(a, y), y), new(Foot(b, y), y), new(Foot(b, y + depth), y + depth), new(Foot(a, y + depth), y + depth));
                if (tile.Bounds.Right < -120 || tile.Bounds.Left > 2040) continue;
                paper.Canvas.DrawPath(tile, dark);
            }
        }
        using var beam = Box(-140, 846, 2200, 16);
        paper.Lay(beam, Hex("c98f66"), Hex("ac7452"), 1, 1.6f);
    }

    /// <summary>
    /// Piles the books from the bottom up. The list must not be empty, because the first entry sets
    /// the width of the shadow on the floor.
    /// </summary>
    static void Stack(Paper paper, float x, float foot, ReadOnlySpan<(float Width, string Color)> books, int seed)
    {
        paper.FloorShadow(x, foot, books[0].Width * 1.2f, .55f);
        var dice = new Dice((uint)seed);
        foreach (var (width, rgb) in books)
        {
            // A throw of 0 shifts the book 13 to the left, .5 not at all. Books are 28 high but
            // foot climbs by 30: from 959 the first covers 930 to 958, the second 900 to 928.
            var left = x - width / 2 + (dice.Next() - .5f) * 26;
            var color = Hex(rgb);
            using var book = Box(left, foot - 29, width, 28, 5);
            paper.Lay(book, color, .9f, 1.6f);
            using var label = Box(left + width - 24, foot - 25, 15, 21, 1);
            paper.Lay(label, Hex("e9dccb"), .2f, 1);
            using var gold = new SKPaint { Color = Hex("e0b060").Fade(.9f), StrokeWidth = 3 };
            paper.Canvas.DrawLine(left + 14, foot - 28, left + 14, foot - 2, gold);
            foot -= 30;
        }
    }
}
