/*
 * Draws the cloth-and-paper pictures through which the player enters the forest. Draw paints the
 * easel and frame, then a forest scene inside it, whose technique Scene and Trace both choose from
 * the last character of the group's id. Around yields the pictures that don't depend on a group:
 * the path in two states, the cover and the studio. Painting, path and cover have the same size
 * and use the same coordinates, so a change to the frame, canvas or Floor must be matched in the
 * others. The bitmaps returned belong to the caller, who disposes them.
 */
using MirelQuorin.Artist.Monsters;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The entrances to dezaの深い森: three paintings on easels, each with a path that runs out of it.</summary>
static class Paintings
{
    /// <summary>
    /// Path and Cover are drawn on paper of this size too, so that their coordinates agree with the
    /// painting's. Studio alone uses the size of the stage.
    /// </summary>
    const int Width = 594, Height = 940;
    /// <summary>
    /// Floor is the height at which the path folds from the hanging part to the boards. The strips
    /// within and without meet there.
    /// </summary>
    const float Middle = Width / 2f, FrameTop = 88, Floor = 752;
    static readonly SKColor wood = Hex("b57a45"), gold = Palette.Gold, dark = Hex("33262f");
    static readonly string[] colours = ["c8474a", "4479bd", "5b9b63", "e2a44c"];

    /// <summary>
    /// Works from back to front: easel, frame, groove, inner edge, canvas, and finally the traces.
    /// The scene must stay alive until Trace has run, because the third technique draws it again in
    /// small.
    /// </summary>
    public static SKBitmap Draw(QuestList.Group group) => Bitmaps.Draw(Width, Height, paper =>
    {
        Easel(paper);
        using (var frame = Ticket(69, FrameTop, 456, 596, 22)) paper.Lay(frame, Hex("d39a58"), Hex("a56c3c"), 2.4f, 2.2f);
        using (var groove = Ticket(80, FrameTop + 11, 434, 574, 18)) paper.Line(groove, Hex("f3d9a8").Fade(.4f), 2);
        using (var inner = Ticket(95, FrameTop + 24, 404, 454, 12)) paper.Lay(inner, Hex("5a3528"), 0, 2);
        using var canvas = Ticket(102, FrameTop + 31, 390, 440, 8);
        using var scene = Scene(group);
        // The source is 958 × 1080 and the canvas 390 × 440, both about .887 wide for a height of
        // 1, so the middle of the scene is shrunk without visible distortion. Cut confines it to
        // the rounded canvas, and the mipmaps keep the reduction from flickering with fine detail.
        paper.Cut(canvas, new Sheet(dark) { Height = 0, EdgeWidth = 3, Edge = Hex("2a1820") }, () =>
            paper.Canvas.DrawBitmap(scene, new SKRect(481, 0, 1439, 1080), new SKRect(102, FrameTop + 31, 492, FrameTop + 471),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
        // Runs outside Cut, so that drops may run over the lower edge of the canvas onto the
        // frame.
        Trace(paper, group, scene);
    });

    /// <summary>Lists the pictures round a painting: the path, sewn once the forest has been climbed, and the sheet over locked paintings.</summary>
    public static IEnumerable<(string Name, SKBitmap Picture)> Around()
    {
        // The pictures are drawn one by one as the caller asks for them, so a caller that disposes
        // each before the next keeps few large bitmaps in memory.
        yield return ("dungeon_path", Bitmaps.Draw(Width, Height, paper => Path(paper, false)));
        yield return ("dungeon_path_sewn", Bitmaps.Draw(Width, Height, paper => Path(paper, true)));
        yield return ("dungeon_cover", Bitmaps.Draw(Width, Height, Cover));
        yield return ("dungeon_studio", Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, Studio));
    }

    /// <summary>Draws the forest in another technique: as a pencil drawing, in wet colours, or in old varnish.</summary>
    static SKBitmap Scene(QuestList.Group group)
    {
        // The canvas paints straight into this bitmap, which is then returned. Only the canvas is
        // disposed here.
        var flat = new Forest().Flatten();
        using var canvas = new SKCanvas(flat);
        // The last character decides: 1 is pencil, 2 is wet colour, and any other is varnish.
        // Trace repeats this choice, so a new technique needs a branch in both. An empty id would
        // throw here.
        switch (group.Id[^1])
        {
            case '1': Pencil(flat); break;
            case '2':
                canvas.DrawColor(Hex("2f8f6a").Fade(.25f), SKBlendMode.Overlay);
                using (var stag = new Stag(false).Whole(.5f))
                {
                    // Mirrors around x = 1000, so that x becomes 2000 - x. The stag's left edge at
                    // 750 lands at 1250, and its body extends to the left from there.
                    canvas.Scale(-1, 1, 1000, 0);
                    canvas.DrawBitmap(stag, 750, 430, new SKSamplingOptions(SKFilterMode.Linear));
                }
                break;
            default:
                // The Color mode replaces hue and saturation but keeps the lightness of the
                // forest, so its forms stay readable. Multiply then darkens the result with a warm
                // tone.
                canvas.DrawColor(Hex("b0703a").Fade(.62f), SKBlendMode.Color);
                canvas.DrawColor(Hex("d8a468").Fade(.4f), SKBlendMode.Multiply);
                break;
        }
        return flat;
    }

    /// <summary>Reduces the painting to pencil outlines on canvas, drawn where one sheet borders on another.</summary>
    static void Pencil(SKBitmap painting)
    {
        const int step = 3;
        SKColor canvas = Hex("efe3d0"), lead = Hex("3a2c38");
        // Reading Pixels gives an array of its own. The outlines are computed from it into a
        // second array, so a pixel that is already drawn never affects its neighbours.
        var (seen, width) = (painting.Pixels, painting.Width);
        // Weighs the channels 3, 6 and 1, roughly as the eye does. The sum runs from 0 to 2550,
        // ten times the usual grey value.
        int Light(int at) => seen[at].Red * 3 + seen[at].Green * 6 + seen[at].Blue;
        var drawn = new SKColor[seen.Length];
        // Rows can run in parallel because they only read seen, and each writes its own part of
        // drawn.
        Parallel.For(0, painting.Height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var at = y * width + x;
                // At the borders the offset becomes 0, so the pixel is compared with itself on
                // that side. This keeps the index inside the row and the array.
                int left = x < step ? 0 : step, right = x >= width - step ? 0 : step;
                int up = y < step ? 0 : step * width, down = y >= painting.Height - step ? 0 : step * width;
                float across = Light(at + right) - Light(at - left), along = Light(at + down) - Light(at - up);
                // The length of the gradient becomes the strength of the pencil. Differences up to
                // 70, or 7 grey levels, leave bare canvas. A jump of 20 levels gives 200, thus
                // (200 - 70) / 190 = .68 lead. The limit of .92 lets some canvas show through the
                // darkest line.
                drawn[at] = canvas.Mix(lead, Math.Clamp((MathF.Sqrt(across * across + along * along) - 70) / 190, 0, .92f));
            }
        });
        painting.Pixels = drawn;
    }

    /// <summary>Draws the painter's traces: trial dabs and ruled lines, drops, or the painting within the painting.</summary>
    static void Trace(Paper paper, QuestList.Group group, SKBitmap scene)
    {
        if (group.Id[^1] == '1')
        {
            // Construction lines: the upright in the middle, the horizon at 262, and two slanted
            // lines that meet at (297, 262), the vanishing point.
            foreach (var (x1, y1, x2, y2) in new[] { (297f, 119f, 297f, 559f), (102, 262, 492, 262), (110, 552, 297, 262), (484, 552, 297, 262) })
            {
                using var ruled = Open((x1, y1), (x2, y2));
                paper.Line(ruled, Hex("b8604a").Fade(.55f), 2);
            }
            for (var i = 0; i < 4; i++)
            {
                using var dab = Wavy(136 + i * 40, 528, 13, 2.4f, 5, i * 17);
                paper.Lay(dab, Hex(colours[i]), .3f, 1);
            }
        }
        else if (group.Id[^1] == '2')
            foreach (var (x, length, i) in new[] { (108f, 84f, 1), (138, 46, 2), (430, 60, 0), (462, 38, 3) })
            {
                using var drop = Tube([(x, 548, 15), (x, 560 + length * .6f, 11), (x, 548 + length, 19)], true);
                paper.Lay(drop, Hex(colours[i]), .5f, 1.2f);
            }
        else
        {
            // Each size is .4 of the one before, and the largest comes first, so that the next
            // lies inside its opening. The common centre is (Middle, 310).
            foreach (var size in new[] { 1, .4f, .16f })
            {
                using var second = Ticket(Middle - 101 * size, 310 - 120 * size, 202 * size, 240 * size, 8 * size);
                using var hole = Ticket(Middle - 85 * size, 310 - 104 * size, 170 * size, 208 * size, 6 * size);
                paper.Cut(hole, new Sheet(dark) { Height = 0, EdgeWidth = 0 }, () => paper.Canvas.DrawBitmap(scene, new SKRect(520, 0, 1400, 1080),
                    SKRect.Create(Middle - 85 * size, 310 - 104 * size, 170 * size, 208 * size),
                        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
                // Cutting the hole out of the ticket leaves only the ring, so the frame doesn't
                // cover the picture just drawn.
                using var frame = second.Without(hole);
                // The edge shrinks with the root of the size: at .16 it is still .4 as wide, so
                // that the smallest frame keeps a visible outline.
                paper.Lay(frame, Hex("dba558"), Hex("9c6a38"), 1.2f * size, 1.8f * MathF.Sqrt(size));
            }
        }
    }

    static void Easel(Paper paper)
    {
        // The dark glows serve as shadows of the feet. They are pushed outwards by .16 of their
        // distance from the middle: 120 moves to about 92.
        foreach (var x in new[] { 120f, Middle, 474 }) paper.Glow(x + (x - Middle) * .16f, 804, 46, Hex("150b14"), .5f);
        // The middle leg comes first and ends higher, at 776 instead of 808, so it appears to
        // stand behind the other two. The last number moves the foot sideways.
        foreach (var (x, foot, to) in new[] { (Middle, 776f, 0f), (170, 808, -52), (424, 808, 52) })
        {
            using var leg = Polygon(new(x - 12, 42), new(x + 12, 42), new(x + to + 13, foot), new(x + to - 13, foot));
            paper.Lay(leg, wood.Lighter(.06f), wood.Darker(.3f), 1, 1.6f);
        }
        using var ledge = Box(90, 676, 414, 26, 6);
        paper.Lay(ledge, wood, wood.Darker(.2f), 1.2f, 1.6f);
    }

    /// <summary>
    /// Centre points and widths of the path, from far to near. Both strips share the point at
    /// Floor. The second ends at 1060, below the picture's height of 940, so that its end is not
    /// seen.
    /// </summary>
    static readonly (float X, float Y, float Width)[] within = [(304, 448, 9), (288, 500, 27), (299, 556, 42), (296, 640, 52), (296, Floor, 58)];
    static readonly (float X, float Y, float Width)[] without = [(296, Floor, 62), (298, 800, 74), (318, 872, 106), (352, 950, 170), (420, 1060, 300)];

    static void Path(Paper paper, bool sewn)
    {
        using (var far = Tube(within)) paper.Lay(far, Hex("f4e6d0"), Hex("e8d3b4"), 1.1f, 1.8f);
        paper.Glow(296, Floor + 4, 60, Hex("24131c"), .45f);
        using (var near = Tube(without)) paper.Lay(near, Hex("ecd9bb"), Hex("f2e3ca"), 1.6f, 2);
        // The fold where the path reaches the boards.
        using (var fold = Open((266, Floor), (327, Floor))) paper.Line(fold, Hex("9c7f64").Fade(.6f), 2.4f);
        // Joins the samples of both strips into one sequence, so that ruts and stitches continue
        // across the fold.
        var steps = Sample(within).Concat(Sample(without)).ToList();
        Ruts(paper, steps);
        // Counts the way since the last stitch in units of the local spacing. At width 100 a
        // stitch comes about every 62, and where the path is narrow at least 12 apart, so the
        // stitches grow towards the viewer.
        var gone = 0f;
        for (var i = 1; i < steps.Count; i++)
        {
            var (at, _, width) = steps[i];
            gone += SKPoint.Distance(at, steps[i - 1].At) / MathF.Max(12, width * .62f);
            if (gone < 1) continue;
            gone = 0;
            // The part that isn't sewn yet has only chalk marks.
            var (from, to) = (steps[Math.Max(0, i - (int)(width * (sewn ? .055f : .03f)) - 1)].At, at);
            using var stitch = Open((from.X, from.Y), (to.X, to.Y));
            paper.Line(stitch, sewn ? gold : Hex("9a8a84"), MathF.Max(sewn ? 3 : 2, width * (sewn ? .13f : .05f)));
        }
    }

    /// <summary>Draws cart ruts, by which the strip can be recognised as a path.</summary>
    public static void Ruts(Paper paper, List<(SKPoint At, SKPoint Side, float Width)> path)
    {
        // The ruts lie .32 of the width to either side of the centre, .07 wide: at width 100 that
        // is 32 out and 7 wide. Side serves as the direction across the path, so the ruts follow
        // its bends and widen with it.
        foreach (var off in new[] { -.32f, .32f })
        {
            using var rut = Strip([.. path.Select(step => (new SKPoint(step.At.X + step.Side.X * step.Width * off, step.At.Y + step.Side.Y * step.Width * off),
                step.Side, step.Width * .07f))]);
            paper.Flat(rut, Hex("b3946f").Fade(.7f));
        }
    }

    /// <summary>Draws a dust sheet over the painting, with one corner slightly raised.</summary>
    static void Cover(Paper paper)
    {
        // At the lower right the hem rises to about 486, while the canvas reaches to 559, so a
        // corner of the painting shows there.
        using var sheet = Svg("M60 82 Q180 64 300 74 T534 80 L552 470 Q530 500 498 486 Q440 444 400 470 Q372 506 330 546 Q268 584 210 548 " +
            "Q150 520 104 566 Q70 580 46 590 Q70 330 60 82 Z");
        paper.Cut(sheet, new Sheet(Hex("8f7f98"), Hex("67586f")) { Height = 2.6f }, () =>
        {
            // Each dark fold has a narrow light one at its right, w further on. They run down to
            // 600, past the hem, and Cut trims them.
            foreach (var (x, lean, w) in new[] { (112f, 14f, 22f), (188, -10, 30), (270, 12, 18), (356, -14, 34), (440, 10, 24), (506, 8, 16) })
            {
                using var fold = Tube((x, 70, w * .4f), (x + lean, 300, w), (x - lean, 600, w * 1.4f));
                paper.Flat(fold, Hex("4c3f56").Fade(.36f));
                using var light = Tube((x + w, 70, 3), (x + lean + w, 300, 7), (x - lean + w, 600, 8));
                paper.Flat(light, Hex("c4b6c8").Fade(.22f));
            }
        });
        using (var disc = Disc(Middle, 262, 56)) paper.Lay(disc, dark, 1.6f, 2);
        using (var ring = Disc(Middle, 262, 48)) paper.Line(ring, Palette.Wheat.Fade(.5f), 2);
        Icons.Flat(paper, "lock", Middle - 32, 230, 64, Hex("eadfce"));
    }

    /// <summary>Draws the stage with the easels and leftover paint.</summary>
    static void Studio(Paper paper)
    {
        using (var light = Polygon(new(890, -20), new(1030, -20), new(1250, 850), new(670, 850)))
        using (var soft = new SKPaint { IsAntialias = true, Color = Hex("ffe6b8").Fade(.13f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9) })
            paper.Canvas.DrawPath(light, soft);
        using (var rail = Box(-20, 776, 1960, 20)) paper.Lay(rail, wood.Darker(.2f), wood.Darker(.42f), 1.4f, 1.8f);
        Theatre.Boards(paper, 838, Hex("6a4544"));
        Pot(paper, 1254, 934, Hex(colours[1]));
        Pot(paper, 1182, 962, Hex(colours[0]));
        // The brushes come before the green pot. Their feet at 890 lie below its top edge at 950 -
        // 68 = 882, so the pot hides them and they seem to stand in it.
        foreach (var (x, lean, colour) in new[] { (650f, -22f, colours[0]), (676, 20, colours[3]) }) Brush(paper, x, 890, lean, Hex(colour));
        Pot(paper, 663, 950, Hex(colours[2]));
        paper.OnBothSides(() => Theatre.Curtain(paper, 88, 76, 84, 620, 3, false));
        // Comes last to darken the finished picture towards the corners. A veil of 0 leaves the
        // colours elsewhere as they are.
        Scenery.Vignette(paper, .3f, 0);
    }

    /// <summary>
    /// Lean is how far the tip is moved sideways at 112 above the foot. The parts take growing
    /// shares of it and overlap by a few units, so no gap opens between handle, metal and hair.
    /// </summary>
    static void Brush(Paper paper, float x, float foot, float lean, SKColor paint)
    {
        var tip = x + lean;
        using (var handle = Tube([(x, foot, 9), (x + lean * .6f, foot - 62, 8)], true)) paper.Lay(handle, Hex("cf8a4a"), Hex("9a5f34"), .6f, 1.2f);
        using (var metal = Tube([(x + lean * .58f, foot - 58, 12), (x + lean * .74f, foot - 76, 13)], true)) paper.Lay(metal, Hex("cfc6d2"), .4f, 1.2f);
        using var hair = Tube([(x + lean * .74f, foot - 74, 15), (x + lean * .86f, foot - 92, 16), (tip, foot - 112, 3)], true);
        paper.Lay(hair, paint.Lighter(.1f), paint.Darker(.1f), .5f, 1.3f);
    }

    /// <summary>
    /// Foot is the height of the base, and the top edge is 68 above it. The wet oval is smaller
    /// than the rim, which leaves a ring of metal. The spilt paint goes on last, since it hangs
    /// over the side.
    /// </summary>
    static void Pot(Paper paper, float x, float foot, SKColor paint)
    {
        paper.FloorShadow(x, foot - 2, 96);
        using (var side = Svg($"M{x - 36} {foot - 68} L{x + 36} {foot - 68} L{x + 29} {foot} L{x - 29} {foot} Z"))
            paper.Lay(side, Hex("a79fae"), Hex("756a7e"), 1.2f, 1.8f);
        using (var rim = Oval(x, foot - 68, 37, 9)) paper.Lay(rim, Hex("c9c1cf"), .3f, 1.4f);
        using (var wet = Oval(x, foot - 67, 31, 6)) paper.Flat(wet, paint);
        using var drop = Svg($"M{x - 26} {foot - 64} L{x + 12} {foot - 61} Q{x + 12} {foot - 46} {x + 5} {foot - 46} Q{x - 1} {foot - 46} {x - 2} {foot - 56} " +
            $"Q{x - 4} {foot - 28} {x - 12} {foot - 28} Q{x - 20} {foot - 28} {x - 19} {foot - 52} Q{x - 26} {foot - 52} {x - 26} {foot - 64} Z");
        paper.Lay(drop, paint.Lighter(.06f), paint.Darker(.06f), .4f, 1.3f);
    }
}
