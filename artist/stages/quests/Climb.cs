/*
 * Paints the pictures of a forest climb: the tall wood, the wet paint edge that moves over it, the
 * round floors, the brush and the path between floors. Of chooses one set of colours by the last
 * character of the group's id, and the pictures of a group take their colours from it. Random
 * details come from dice with fixed seeds, so they depend on the order of the draws: an extra draw
 * shifts all that follow in that picture. The methods returning a bitmap hand it to the caller.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Stages.Scenery;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>The way up through the deep forest: one tall picture of a wood, and the round clearings for its floors.</summary>
static class Climb
{
    public const int Height = 2360;
    /// <summary>
    /// Floor derives its middle and the radius of its shadow from this width, but the disc's own
    /// radii are fixed numbers, so a smaller width would cut it off.
    /// </summary>
    const int FloorWidth = 660, FloorHeight = 280;

    /// <summary>The colours, from the moss at the foot to the light at the top.</summary>
    sealed record Colours(SKColor Foot, SKColor Top, SKColor Sky, SKColor Light, SKColor Disc, string[] Paints);

    /// <summary>
    /// Ids ending in 1 or 2 have their own sets and any other ending takes the last one. The id
    /// must not be empty. Each set needs four paints: the first two are the main colours, the third
    /// and fourth the accents.
    /// </summary>
    static Colours Of(QuestList.Group group) => group.Id[^1] switch
    {
        '1' => new(Hex("2e4a5e"), Hex("6d9c9c"), Hex("c3cfb4"), Hex("fbeecf"), Hex("cdb48c"), ["4f8a8e", "7fb0a0", "d9b36a", "4a6f9a"]),
        '2' => new(Hex("24473f"), Hex("5f9a7c"), Hex("a9cfa0"), Hex("f2edc0"), Hex("8fa86a"), ["3f8a62", "77b27c", "dcb45c", "4f8f8a"]),
        _ => new(Hex("55343a"), Hex("b5793f"), Hex("e2b06a"), Hex("ffe6b0"), Hex("cf9f62"), ["b8683c", "e0a04e", "a84a48", "d8c072"]),
    };

    public static SKBitmap Wood(QuestList.Group group) => Bitmaps.Draw(PaintedStage.Width, Height, paper =>
    {
        var colours = Of(group);
        var sheet = new SKRect(-20, -20, PaintedStage.Width + 20, Height + 20);
        using (var back = Box(sheet.Left, sheet.Top, sheet.Width, sheet.Height)) paper.Fill(back, colours.Sky, colours.Top.Darker(.2f));
        paper.Glow(900, 330, 620, colours.Light, .6f);
        // The holes grow from 330 by 280 to 670 by 580, so each later layer leaves a ring of the
        // earlier one in sight. The mix with Top rises from .35 to .85, which darkens the way
        // outwards and leads the eye to the moon.
        for (var i = 0; i < 3; i++)
        {
            using var opening = Opening(sheet, 900, 340, 330 + i * 170, 280 + i * 150, .07f, 31 + i);
            paper.Lay(opening, colours.Sky.Mix(colours.Top, .35f + i * .25f), 1.2f, 1.8f);
        }
        Moon(paper, 900, 300, 118);
        Rays(paper, new(900, 300), 150, 1000, [(-40, 9), (-22, 7), (-6, 8), (12, 7), (28, 9), (44, 8)], colours.Light, .2f);

        // The seed is the code of the id's last character, so it changes with the same character
        // that picks the colours.
        var dice = new Dice((uint)group.Id[^1]);
        for (var row = 0; row < 9; row++)
        {
            // The rows run from far to near, and each covers the feet of the one behind. Their
            // share of Foot goes 0, .24, .2, .44, .4 and so on to .8: the .14 for odd rows keeps
            // neighbours apart while the whole still darkens. The last row starts at 2304, just
            // above the lower edge.
            float deep = row / 8f, y = 640 + row * 208;
            // Distant hills are bright and pale, so that each contrasts with the next.
            var tone = colours.Top.Mix(colours.Foot, deep * .8f + row % 2 * .14f);
            using (var hill = Hill(sheet, y, 22 + deep * 14, dice.Next() * 6, 1 + deep * .5f)) paper.Lay(hill, tone.Lighter(.08f), tone.Darker(.2f), 1.4f, 2);
            // Trees grow from a base of 70 in the far row to 120 in the near one, then vary by .8
            // to 1.5. Their feet lie 14 or more below the row's y, so they stand on the hill and
            // not on its edge.
            for (var i = 0; i < 10; i++)
                Tree(paper, dice, dice.Between(0, 1920), y + 14 + dice.Next() * 70, (70 + deep * 50) * dice.Between(.8f, 1.5f), tone, colours.Paints);
            for (var i = 0; i < 14; i++)
            {
                float x = dice.Between(0, 1920), at = y + 60 + dice.Next() * 120, w = dice.Between(14, 40);
                using var moss = Oval(x, at, w, w * .16f);
                paper.Flat(moss, colours.Light.Fade(.12f));
            }
        }
        // The bushes come after the rows to frame the lower corners. Their centres lie below the
        // edge of the picture, and x serves as the seed of each shape.
        foreach (var (x, r) in new[] { (70f, 150f), (300, 110), (1530, 120), (1790, 170) })
        {
            using var bush = Clump(x, Height + 10, r * 1.3f, r, 8, (int)x, 180, 360);
            paper.Lay(bush, colours.Foot.Darker(.1f), colours.Foot.Darker(.3f), 1.6f, 2);
        }
        for (var i = 0; i < 44; i++) Firefly(paper, dice.Between(0, 1920), dice.Between(500, Height), colours.Light);
    });

    static void Tree(Paper paper, Dice dice, float x, float foot, float size, SKColor tone, string[] paints)
    {
        // About a fifth of the trees take the accent paint. Mixing in the row's tone by .34 to .64
        // keeps a tree at the depth of its hill.
        var color = (dice.Next() < .22f ? Hex(paints[2]) : Hex(paints[dice.Below(2)])).Mix(tone, .34f + dice.Next() * .3f);
        if (dice.Next() < .5f)
        {
            for (var i = 0; i < 3; i++)
            {
                // The cones are stacked from the bottom up. With size 100 and foot 1000 their tips
                // are at 886, 844 and 802 and their lower corners at 958, 916 and 874, so each
                // overlaps the one below. They also get narrower and lighter towards the top.
                float top = foot - size * (.72f + i * .42f), w = size * (.44f - i * .1f);
                using var cone = Svg($"M{x} {top - size * .42f} L{x + w} {top + size * .3f} Q{x} {top + size * .42f} {x - w} {top + size * .3f} Z");
                paper.Lay(cone, color.Lighter(.03f * i), color.Darker(.1f), .7f, 1.5f, .24f);
            }
            return;
        }
        // The stem reaches .7 of the size, while the crown's underside is near .49, so the crown
        // laid after it hides the stem's upper end.
        using (var stem = Box(x - size * .05f, foot - size * .7f, size * .1f, size * .7f)) paper.Lay(stem, tone.Darker(.4f), .5f, 1.2f);
        using var crown = Clump(x, foot - size * .95f, size * .42f, size * .46f, 7, (int)(x * 3 + foot));
        paper.Lay(crown, color.Lighter(.05f), color.Darker(.12f), .9f, 1.6f);
        using var ring = Disc(x + size * .06f, foot - size * 1.02f, size * .2f);
        paper.Line(ring, color.Lighter(.3f).Fade(.5f), 2);
    }

    /// <summary>Draws the upper end of the wet paint: strokes of a wide brush, each ending in the marks of its bristles, with a shadow on the chalk.</summary>
    public static SKBitmap WetEdge(QuestList.Group group)
    {
        var colours = Of(group);
        var picture = Bitmaps.Draw(PaintedStage.Width, 300, paper =>
        {
            var dice = new Dice(77);
            // The second layer starts about 78 lower and covers the lower part of the first, whose
            // ends stay visible above it. It has fewer accents and more of Foot, which brings it
            // closer to the painting below.
            for (var layer = 0; layer < 2; layer++)
                for (var x = -190f; x < 1980; x += dice.Between(112, 176))
                {
                    float top = (layer == 0 ? 34 : 112) + dice.Next() * 56, wide = dice.Between(150, 220), lean = dice.Between(70, 120);
                    var tone = Hex(dice.Next() < (layer == 0 ? .34f : .12f) ? colours.Paints[2 + dice.Below(2)] : colours.Paints[dice.Below(2)])
                        .Mix(colours.Foot, .12f + layer * .3f);
                    // The foot at 380 is below the picture's height of 300, so the flat lower end
                    // of a stroke is never seen.
                    using var stroke = Stroke(dice, x, 380, x + lean, top, wide);
                    paper.Lay(stroke, tone.Lighter(.1f), tone.Darker(.04f), 1.8f, 2.6f, .6f);
                    for (var i = 1; i < 4; i++)
                    {
                        var at = wide * i / 4;
                        using var bristle = Open((x + at, 340), (x + lean * .5f + at, 220), (x + lean * .94f + at, top + 30 + dice.Next() * 30));
                        paper.Line(bristle, (i % 2 == 0 ? tone.Lighter(.5f) : tone.Darker(.4f)).Fade(.24f), 3);
                    }
                }
        });
        // The lower ends of the strokes merge into the painting.
        using var canvas = new SKCanvas(picture);
        // DstIn keeps the picture's colours and multiplies them by the shader's alpha. Above 210
        // the clamp leaves the paint whole, at 255 half is left, and at 300 nothing. It must run
        // after the strokes are drawn.
        using var fade = new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateLinearGradient(new(0, 210), new(0, 300), [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, PaintedStage.Width, 300, fade);
        return picture;
    }

    /// <summary>Returns one brush stroke, from its foot to an end with seven teeth.</summary>
    static SKPath Stroke(Dice dice, float x, float foot, float toX, float top, float wide)
    {
        const int teeth = 7;
        using var path = new SKPathBuilder();
        path.MoveTo(x, foot);
        path.QuadTo(x + (toX - x) * .2f, top + (foot - top) * .4f, toX, top + 26);
        for (var i = 0; i < teeth; i++)
        {
            // The end is split into seven equal teeth. The last term lowers a tooth by 7 for each
            // step from the middle one, so the outer teeth end up to 21 lower and the end looks
            // rounded. The random part lifts a tooth by up to 34, which with the smallest top in
            // WetEdge, 34, just stays inside the picture.
            float from = toX + wide * i / teeth, next = toX + wide * (i + 1) / teeth, high = top - dice.Next() * 34 + MathF.Abs(i - 3) * 7;
            path.QuadTo(from + wide * .02f, high, (from + next) / 2, high);
            path.QuadTo(next - wide * .02f, high, next, top + 20 + dice.Next() * 14);
        }
        // The last curve returns along the right side to x + wide, so the stroke is equally wide
        // at its foot and at its end.
        path.QuadTo(x + wide + (toX - x) * .3f, top + (foot - top) * .5f, x + wide, foot);
        path.Close();
        return path.Detach();
    }

    /// <summary>Draws a clearing, seen a little from above, with the thing that it is named after.</summary>
    public static SKBitmap Floor(QuestList.Group group, int number) => Bitmaps.Draw(FloorWidth, FloorHeight, paper =>
    {
        var colours = Of(group);
        const float x = FloorWidth / 2f, y = 124, rx = 300, ry = 94;
        // The floor number modulo 3 gives one of three shades, and the same remainder decides
        // further down which floors have a pond.
        var ground = colours.Disc.Mix(colours.Foot, .1f + number % 3 * .09f);
        // Flattened like the disc, so that it stays within the picture.
        paper.Canvas.Save();
        // The scale works around the glow's own centre at y 164, so its radius of 330 becomes 99
        // in height and spans 65 to 263 of the 280. Restore must follow before the disc, or that
        // would be flattened too.
        paper.Canvas.Scale(1, .3f, x, y + 40);
        paper.Glow(x, y + 40, FloorWidth / 2f, Hex("120a12"), .62f);
        paper.Canvas.Restore();
        using (var side = Svg($"M{x - rx} {y} A{rx} {ry} 0 0 0 {x + rx} {y} L{x + rx} {y + 26} A{rx} {ry} 0 0 1 {x - rx} {y + 26} Z"))
            paper.Lay(side, ground.Darker(.42f), ground.Darker(.6f), 1.6f, 1.6f);
        using (var top = Oval(x, y, rx, ry)) paper.Lay(top, ground.Lighter(.14f), ground, 0, 2.2f);
        using (var rim = Oval(x, y, rx - 16, ry - 9)) paper.Line(rim, ground.Lighter(.4f).Fade(.4f), 2);
        var dice = new Dice((uint)(number * 13 + group.Id[^1]));
        if (number % 3 == 2)
        {
            // Behind the fighters, so that nobody stands in it.
            using var pond = Oval(x, y - 40, 150, 31);
            paper.Lay(pond, Hex("5b93cf").Mix(ground, .15f), Hex("3f6fae").Mix(ground, .2f), .3f, 2.2f);
            foreach (var (dx, dy) in new[] { (-70f, -48f), (10, -34), (78, -52) })
            {
                using var wave = Open((x + dx - 20, y + dy + 6), (x + dx - 6, y + dy), (x + dx + 8, y + dy + 6), (x + dx + 22, y + dy));
                paper.Line(wave, Hex("d8ecff").Fade(.7f), 2.6f);
            }
        }
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(dice.Next() * MathF.Tau);
            // Points lie on an ellipse inside the rim line, 240 by about 71 against 284 by 85.
            // Flowers and tufts so form a loose ring and leave the middle free.
            float fx = x + cos * rx * .8f, fy = y + sin * ry * .76f;
            if (i < 6) Flower(paper, fx, fy, dice.Between(7, 11), Hex(i % 2 == 0 ? "e8d8a0" : "d88a78").Mix(ground, .2f));
            else
            {
                using var tuft = Clump(fx, fy + 6, 22, 18, 5, i * 7 + number, 180, 360);
                paper.Lay(tuft, ground.Darker(.16f), .6f, 1.3f);
            }
        }
    });

    static void Flower(Paper paper, float x, float y, float size, SKColor color)
    {
        // The x position is passed as the last value, so flowers at different places don't look
        // stamped.
        using var petals = Wavy(x, y, size, size * .3f, 5, x);
        paper.Lay(petals, color, .4f, 1.1f);
        using var heart = Disc(x, y, size * .3f);
        paper.Flat(heart, color.Darker(.4f));
    }

    /// <summary>Draws the painter's brush with the main colour of the wood.</summary>
    public static SKBitmap Brush(QuestList.Group group) => Bitmaps.Draw(330, 330, paper =>
    {
        var paint = Hex(Of(group).Paints[0]);
        // The brush is drawn upright and tilted as a whole, with the hair at the lower right and
        // the handle at the upper left. The handle starts above the picture and the hair ends
        // below it, yet the turn brings both ends inside.
        paper.Canvas.RotateDegrees(-44, 165, 165);
        using (var handle = Tube([(165, -40, 8), (165, 60, 20), (165, 190, 26)], true)) paper.Lay(handle, Hex("cf8a4a"), Hex("9a5f34"), 2, 2);
        using (var metal = Box(146, 184, 38, 50, 4)) paper.Lay(metal, Hex("cfc6d2"), Hex("94889c"), 1.4f, 1.8f);
        using (var hair = Svg("M144 232 H186 Q204 272 190 300 Q176 326 160 342 Q136 316 134 286 Q134 256 144 232 Z"))
            paper.Cut(hair, new Sheet(Hex("7a5236"), Hex("5c3c2c")) { Height = 1.4f }, () =>
            {
                // The wet paint is drawn wider than the hair, and Cut trims it to the hair's
                // outline.
                using var wet = Svg("M120 290 Q148 272 166 292 Q184 276 210 288 V360 H120 Z");
                paper.Lay(wet, paint.Lighter(.14f), paint.Darker(.1f), .4f, 1.6f);
            });
    });

    /// <summary>Lists the pictures that all forests share: the path from one floor to the next.</summary>
    public static IEnumerable<(string Name, SKBitmap Picture)> Around()
    {
        yield return ("dungeon_step", Bitmaps.Draw(520, 330, paper =>
        {
            (float, float, float)[] trail = [(36, 322, 74), (196, 292, 64), (322, 226, 52), (268, 156, 44), (324, 92, 38), (440, 36, 32)];
            using (var path = Tube(trail)) paper.Lay(path, Hex("efdcc2"), Hex("e2c9a8"), 1.2f, 2);
            var steps = Sample(trail);
            Paintings.Ruts(paper, steps);
            // A stitch covers five samples and the next starts 13 on, which leaves a gap of eight.
            // The bound keeps i + 5 inside the list and stops short of the path's end; with 12
            // samples or fewer no stitch is drawn. Stitches thin out with the path, from their
            // width at the first sample.
            for (var i = 6; i + 6 < steps.Count; i += 13)
            {
                using var stitch = Open((steps[i].At.X, steps[i].At.Y), (steps[i + 5].At.X, steps[i + 5].At.Y));
                paper.Line(stitch, Hex("c88a3e"), steps[i].Width * .14f);
            }
        }));
    }
}
