using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>deza's store of backdrops: rolled up they hang over a stage that ネジカ turns by its cogs.</summary>
static class TurningStage
{
    const float Rx = 868, Ry = 178, Thick = 34;
    static readonly SKColor wood = Hex("7a4f48"), brass = Hex("c98f4a");

    public static void Hall(Paper paper)
    {
        for (var x = -30f; x < 1960; x += 137)
        {
            using var panel = Box(x, -20, 137, 720);
            var tone = Hex("3b2a4c").Darker((int)((x + 30) / 137) % 2 * .06f);
            paper.Lay(panel, tone.Lighter(.02f), tone.Darker(.1f), .5f, 1.3f, .14f);
        }
        paper.Glow(960, 480, 760, Hex("b08ab0"), .3f);
        using (var floor = Box(-20, 680, 1960, 420)) paper.Lay(floor, Hex("4a2f3f"), Hex("2c1a28"), 1.4f, 1.6f);
        using (var rail = Box(-20, 676, 1960, 16)) paper.Lay(rail, Hex("6a4858"), Hex("54374a"), 1, 1.5f);
        Roll(paper, 84, 176, 532, Hex("5c8a78"));
        Roll(paper, 464, 236, 262, Hex("c07f4c"));
        Roll(paper, 1194, 236, 260, Hex("4f78ac"));
        Roll(paper, 1304, 176, 532, Hex("8a4664"));
        Scenery.Vignette(paper, .42f, 0);
    }

    static void Roll(Paper paper, float x, float y, float wide, SKColor color)
    {
        foreach (var at in new[] { x + 50, x + wide - 60 })
        {
            using var rope = Box(at, -10, 4, y + 10);
            paper.Flat(rope, brass.Fade(.8f));
        }
        using (var hem = Box(x + 20, y + 26, wide - 40, 28)) paper.Lay(hem, color.Darker(.1f), color.Darker(.2f), 1, 1.4f);
        using (var roll = Box(x, y, wide, 40, 8)) paper.Lay(roll, color.Lighter(.08f), color.Darker(.14f), 1.6f, 1.7f);
        foreach (var at in new[] { x - 16, x + wide - 2 })
        {
            using var knob = Box(at, y + 9, 18, 22, 4);
            paper.Lay(knob, brass, brass.Darker(.2f), .8f, 1.3f);
        }
        foreach (var at in new[] { x + 44, x + wide - 66 })
        {
            using var band = Box(at, y - 3, 16, 46, 3);
            paper.Lay(band, brass.Lighter(.1f), brass.Darker(.1f), .8f, 1.3f);
        }
    }

    public static IEnumerable<ThemePicture> Pictures()
    {
        yield return ThemePicture.Fixed("turntable", 2 * Rx + 40, 2 * Ry + 90, 1.6f, Disc);
        yield return ThemePicture.Fixed("cog_large", 340, 340, 1.4f, paper => Cog(paper, 170, 170, 150, 20));
        yield return ThemePicture.Fixed("icon_key_flat", 96, 96, 0, paper => paper.At(48, 48, () =>
        {
            using var bow = Star(-24, 0, 25, 20, 8).Without(Oval(-24, 0, 10, 10));
            using var shaft = bow.With(Box(-4, -5.5f, 48, 11, 2)).With(Box(22, 0, 9, 20, 2)).With(Box(36, 0, 9, 16, 2));
            paper.Flat(shaft, SKColors.White);
        }, 135));
        yield return ThemePicture.Fixed("doorlight", 420, 110, 0, paper =>
        {
            using var light = Polygon(new(90, 0), new(330, 0), new(420, 110), new(0, 110));
            using var paint = new SKPaint { IsAntialias = true, IsDither = true };
            paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 110), [Hex("fff0c0").Fade(.5f), Hex("fff0c0").Fade(0)], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(light, paint);
        });
    }

    static void Disc(Paper paper)
    {
        const float x = Rx + 20, y = Ry + 6;
        // Teeth stand out below the rim, closer together towards the sides.
        for (var i = 1; i < 46; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 46);
            float at = x - (Rx + 4) * cos, foot = y + Thick + Ry * sin + 16, w = 6 + 18 * sin;
            using var tooth = Box(at - w, foot - 34, w * 1.5f, 38, 4);
            paper.Lay(tooth, brass.Darker(.12f), brass.Darker(.34f), .8f, 1.4f);
        }
        using (var rim = Svg(FormattableString.Invariant($"M{x - Rx} {y} A{Rx} {Ry} 0 0 0 {x + Rx} {y} L{x + Rx} {y + Thick} A{Rx} {Ry} 0 0 1 {x - Rx} {y + Thick} Z")))
            paper.Lay(rim, Hex("8f3446"), Hex("5c2434"), 1.4f, 1.8f);
        using var top = Oval(x, y, Rx, Ry);
        paper.Cut(top, new Sheet(wood.Lighter(.04f), wood.Darker(.12f)) { Height = 0, EdgeWidth = 2.4f }, () =>
        {
            for (var i = 0; i < 72; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 36);
                using var seam = Open((x + Rx * .18f * cos, y + Ry * .18f * sin), (x + Rx * cos, y + Ry * sin));
                paper.Line(seam, Hex("2c1420").Fade(.3f), 2);
            }
            foreach (var r in new[] { .93f, .5f })
            {
                using var ring = Oval(x, y, Rx * r, Ry * r);
                paper.Line(ring, brass.Fade(.55f), 3);
            }
        });
    }

    static void Cog(Paper paper, float x, float y, float r, int teeth)
    {
        using var wheel = new SKPathBuilder();
        for (var i = 0; i < teeth * 4; i++)
        {
            var at = Round(x, y, i % 4 < 2 ? r : r * .87f, (i + .5f) * 90f / teeth);
            if (i == 0) wheel.MoveTo(at);
            else wheel.LineTo(at);
        }
        wheel.Close();
        using var cog = wheel.Detach();
        paper.Lay(cog, brass.Darker(.06f), brass.Darker(.3f), 1.4f, 2);
        using (var inner = Oval(x, y, r * .66f, r * .66f)) paper.Lay(inner, Hex("8a5a48"), Hex("6d4440"), 0, 2);
        for (var i = 0; i < 5; i++)
        {
            var at = Round(x, y, r * .42f, i * 72);
            using var hole = Oval(at.X, at.Y, r * .1f, r * .1f);
            paper.Lay(hole, Hex("4a2c34"), 0, 1.6f);
        }
        using var hub = Oval(x, y, r * .17f, r * .17f);
        paper.Lay(hub, brass.Lighter(.24f), .8f, 1.6f);
    }
}
