using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// What plays when somebody is called: the bell rings towards the wings, steps come nearer, light falls through the curtain, and
/// it opens. The colour of the light tells how rare the best of the roles is.
/// </summary>
static class SummoningMovies
{
    static readonly string[] lights = ["c9bcae", "93a67c", "7f9fb4", "5480b4", "dba24c", "c8646c"];
    /// <summary>Somebody walks in the dark. The last three are heard.</summary>
    static readonly float[] steps = [1.5f, 1.95f, 2.4f, 2.8f, 3.1f, 3.38f];

    static readonly string[] allColors = ["b23b40", "#gold", "4f8f68", "4a6fa8"];

    public static IEnumerable<(string Name, Action<Archive, string> Save)> All()
    {
        yield return ("gacha_loop_bg", Stars);
        for (var i = 0; i < lights.Length; i++)
        {
            var rarity = i;
            yield return ("gacha_" + rarity, (archive, name) => Bell(archive, name, rarity));
        }
        yield return ("gacha_splash_add", Splash);
        yield return ("gacha_hit_add", Hit);
    }

    /// <summary>Paper stars turn against each other round the moon. Each has sixteen points, so that a sixteenth of a turn closes the
    /// round.</summary>
    static void Stars(Archive archive, string name)
    {
        using var rig = new EffectRig(2400, .42f);
        AddStars(rig, Tint.Hex("2c2148"), Tint.Hex("e0a35c"));
        rig.Part("moon", paper => Moon(paper, 200), 0, -40);
        (float X, float Y, float R)[] sparks = [(-620, -180, 19), (-540, 60, 13), (640, -220, 17), (560, 110, 12), (-760, -330, 12),
            (780, -40, 14), (-420, -360, 11), (410, -380, 13)];
        for (var i = 0; i < sparks.Length; i++)
        {
            var (x, y, r) = sparks[i];
            rig.Part("spark" + i, paper => Hanging(paper, x, y, r), x, -560);
        }
        rig.Clip($"[loop 12 loop]");
        for (var i = 0; i < 7; i++) rig.Clip($"star{i}.r 0:{i % 2 * 11.25f} 12:{i % 2 * 11.25f + (i % 2 == 0 ? 22.5f : -22.5f)}l");
        for (var i = 0; i < sparks.Length; i++)
            rig.Clip($"spark{i}.r 0:0 {1.5f + .2f * i}:1.8 {4.5f + .2f * i}:-1.8 {7.5f + .2f * i}:1.5 12:0");
        rig.Clip($"moon.size 0:1 6:1.03 12:1");
        rig.Save(archive, name);
    }

    static void AddStars(EffectRig rig, SKColor night, SKColor gold)
    {
        SKColor middle = Tint.Hex("8c4f70"), warm = Tint.Hex("c4785e");
        rig.Slot("back", "root", paper =>
        {
            using var back = Shapes.Box(-980, -560, 1960, 1120);
            paper.Fill(back, new Sheet(night.Lighter(.1f), night));
        });
        for (var i = 0; i < 7; i++)
        {
            var u = i / 6f;
            var color = u < .5f ? night.Lighter(.08f).Mix(middle, u * 2)
                : u < .8f ? middle.Mix(warm, (u - .5f) / .3f)
                : warm.Mix(gold, (u - .8f) / .2f);
            var outer = 1130 - i * 132f;
            rig.Part("star" + i, paper =>
            {
                using var star = Shapes.Star(0, -40, outer, outer * .86f, 16);
                paper.Cut(star, new Sheet(color.Lighter(.03f), color.Darker(.08f)) { Height = 2.2f });
            }, 0, -40, rim: true);
        }
    }

    static void Moon(Paper paper, float r)
    {
        using (var moon = Shapes.Disc(0, -40, r)) paper.Cut(moon, new Sheet(Tint.Hex("f4dfae"), Tint.Hex("ecc987")) { Height = 1.8f });
        foreach (var (x, y, size) in new[] { (-70f, -110f, 34f), (60, 10, 42), (-30, 40, 17), (80, -120, 20) })
        {
            using var crater = Shapes.Disc(x, y, size);
            paper.Flat(crater, Tint.Hex("dcbf88").Fade(.75f));
        }
    }

    static void Hanging(Paper paper, float x, float y, float r)
    {
        using (var thread = Shapes.Box(x - .8f, -560, 1.6f, y + 560)) paper.Flat(thread, Tint.Hex("f6e3bd").Fade(.3f));
        using var spark = Shapes.Spark(x, y, r);
        paper.Cut(spark, new Sheet(Tint.Hex("f6e3bd")) { Height = .5f, Grain = .3f });
    }

    static void Bell(Archive archive, string name, int rarity)
    {
        const float length = 6;
        var light = Tint.Hex(lights[rarity]);
        using var rig = new EffectRig(2120, .42f);
        rig.Part("sun", paper =>
        {
            for (var i = 0; i < 24; i++)
            {
                // The rarest light has all colours.
                var color = rarity == 5
                    ? Tint.Hex(allColors[i % 4]).Lighter(.06f)
                    : i % 2 == 0 ? light : light.Lighter(.3f);
                using var ray = Shapes.Fan(0, -40, 0, 1000, i * 15, i * 15 + 15, 1, 0);
                paper.Cut(ray, new Sheet(color) { Height = i % 2 * .9f, EdgeWidth = 1 });
            }
            var pleat = rarity switch { 5 => Tint.Hex("e9b963"), 4 => Tint.Hex("c4524c"), _ => light.Lighter(.45f) };
            paper.Pleats(0, -40, 170, 330, 0, 360, 48, pleat.Lighter(.3f), pleat.Darker(.08f), 2);
            paper.Pleats(0, -40, 150, 256, 4, 364, 40, Tint.Hex("f6e3bd"), pleat.Lighter(.12f), 1.4f);
            Moon(paper, 190);
        }, 0, -40);
        Curtains.Hang(rig, Tint.Hex("8a343c"), Tint.Hex("642730"));
        // The house grows dark, so that the light behind the curtain can tell something.
        rig.Part("dusk", paper =>
        {
            using var small = Shapes.Box(-98, -56, 196, 112);
            paper.Flat(small, Tint.Hex("140a18"));
        }, rest: [0, 0, 0, 10, 10]);
        rig.Part("spill", paper =>
        {
            SKColor[] colours = rarity == 5 ? [.. allColors.Select(Tint.Hex)] : [light];
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 34);
            for (var i = 0; i < colours.Length; i++)
            {
                var x = (i - (colours.Length - 1) / 2f) * 84;
                using var beam = Shapes.Svg(FormattableString.Invariant($"M{x - 26} -560 H{x + 26} L{x * 1.9f + 74} 560 H{x * 1.9f - 74} Z"));
                using var paint = new SKPaint { Color = colours[i].Lighter(.25f).Fade(.8f), MaskFilter = soft };
                paper.Canvas.DrawPath(beam, paint);
            }
        }, rest: [0, 0, 0, 0, 1]);
        rig.Part("seam", paper =>
        {
            using var beam = Shapes.Svg("M-3 -560 H3 L34 560 H-34 Z");
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
            using var glow = new SKPaint { Color = Tint.Hex("fffaf0"), MaskFilter = soft };
            paper.Canvas.DrawPath(beam, glow);
        }, rest: [0, 0, 0, 0, 1]);
        rig.Part("floor", paper => paper.At(-960, -540, () => Theatre.Boards(paper, 996, Tint.Hex("7a4a46"))), 0, 460, rest: [0, 0, 160, 1, 1]);
        for (var i = 0; i < steps.Length; i++)
        {
            // Soles of light on the boards, nearer and nearer.
            float x = 560 - i * 108, y = 488 + i % 2 * 28;
            rig.Part("step" + i, paper =>
            {
                using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 11))
                using (var glow = new SKPaint { Color = Tint.Hex("ffc46a").Fade(.62f), MaskFilter = soft })
                    paper.Canvas.DrawOval(x + 18, y, 82, 19, glow);
                paper.Canvas.Save();
                paper.Canvas.Translate(x, y);
                paper.Canvas.Scale(-.78f, .4f);
                using var sole = Shapes.Svg("M-44 -20 Q-10 -34 20 -22 Q46 -10 40 6 Q30 22 0 18 Q-30 16 -44 12 Z M-88 -14 Q-62 -24 -54 " +
                    "-16 V10 Q-66 18 -84 12 Q-96 0 -88 -14 Z");
                paper.Flat(sole, Tint.Hex("fff2d2"));
                paper.Canvas.Restore();
            }, x, y);
        }
        rig.Part("border", paper => paper.At(-960, -540, () => Theatre.Swags(paper, 130)));
        rig.Part("bell", paper =>
        {
            using (var rope = Shapes.Box(-5, -900, 10, 700)) paper.Cut(rope, new Sheet(Palette.Gold) { Height = .6f });
            using (var clapper = Shapes.Disc(0, 66, 30)) paper.Cut(clapper, new Sheet(Palette.DeepGold) { Height = .8f });
            using (var bell = Shapes.Svg("M0 -210 Q26 -210 26 -184 Q108 -160 114 -50 Q116 6 150 44 H-150 Q-116 6 -114 -50 Q-108 -160 " +
                "-26 -184 Q-26 -210 0 -210 Z"))
                paper.Cut(bell, new Sheet(Palette.LightGold, Palette.Gold) { Height = 1.8f }, () =>
                {
                    using var band = Shapes.Box(-160, 8, 320, 14);
                    paper.Flat(band, Palette.DeepGold.Fade(.6f));
                    using var shine = Shapes.Svg("M-70 -130 Q-96 -70 -92 0 L-68 0 Q-72 -70 -48 -138 Z");
                    paper.Flat(shine, Tint.Hex("fff4dc").Fade(.5f));
                });
            Icons.Draw(paper, "summon", -42, -118, 84, new(Tint.Hex("fff4dc"), Palette.Wine), .5f);
        }, 0, -560, rest: [0, 0, -700, 1, 1], rim: true);
        // The knob of the curtain, under the player's finger.
        rig.Part("knob", paper =>
        {
            using (var rosette = Shapes.Star(0, -20, 128, 112, 24)) paper.Cut(rosette, new Sheet(Palette.Gold, Palette.DeepGold) { Height = 1.8f });
            using (var disc = Shapes.Disc(0, -20, 92)) paper.Cut(disc, new Sheet(Tint.Hex("7a2c3a"), Tint.Hex("5c2030")) { Height = .8f });
            using var spark = Shapes.Spark(0, -20, 76);
            paper.Cut(spark, new Sheet(Tint.Hex("f8e6bc"), Tint.Hex("e9c27a")) { Height = 1 });
        }, 0, -20, rest: [0, 0, 0, 0, 0]);
        Strikes.Scraps(rig, light, 6);

        rig.Clip($"[play {length}]");
        rig.Clip($"knob.size 0:1 .08:1.12o .24:0i {length}:0");
        rig.Clip($"knob.r 0:0 .24:70i {length}:70");
        rig.Clip($"bell.y 0:-660 .3:0b 3:0 3.5:-700i {length}:-700");
        rig.Clip($"bell.r 0:0 .2:0 .42:15 .78:-14 1.14:11 1.5:-8 1.86:5 2.2:-3 2.6:0 {length}:0");
        rig.Clip($"dusk.a 0:0 .5:0 1.4:.5 3.5:.5 3.8:0 {length}:0");
        rig.Clip($"floor.y 0:160 .1:160 .6:0o 3.6:0 4.1:160i {length}:160");
        for (var i = 0; i < steps.Length; i++)
        {
            var (at, near) = (steps[i], .6f + .08f * i);
            rig.Clip($"step{i}.a 0:0 {at}:0 {at + .05f}:{near} {at + .3f}:{near * .8f} {at + .9f}:0 {length}:0");
        }
        rig.Clip($"spill.sx 0:0 2.4:0 2.85:.45o 3.1:.6 3.38:.95 3.85:2.8i 4.05:2.8 {length}:2.8");
        rig.Clip($"spill.a 0:0 2.4:0 2.85:.8 3.7:1 4.05:0 {length}:0");
        rig.Clip($"seam.sx 0:0 2.8:0 2.95:.5o 3.5:1.2 3.85:9i 4:0 {length}:0");
        rig.Clip($"seam.a 0:1 3.7:1 4:0 {length}:0");
        Curtains.Open(rig, 3.55f, length, .75f);
        rig.Clip($"border.y 0:0 3.6:0 4.2:-220i {length}:-220");
        rig.Clip($"sun.r 0:0 {length}:{(rarity > 3 ? 80 : 36)}l");
        rig.Clip($"sun.size 0:1 4.3:1 4.6:1.25o 5.6:1.1 {length}:1.9i");
        rig.Clip($"sun.a 0:1 5.4:1 {length}:0");
        Strikes.Throw(rig, 6, 4.4f, 5.8f, 760);
        rig.Save(archive, name);
    }

    /// <summary>Light that is added: rays and sparks burst out of the middle and are gone.</summary>
    static void Splash(Archive archive, string name)
    {
        using var rig = new EffectRig(2000, .4f);
        Light(rig, "core", 620);
        rig.Part("rays", paper =>
        {
            for (var i = 0; i < 18; i++)
            {
                using var ray = Shapes.Fan(0, 0, 60, i % 3 == 0 ? 950 : 640, i * 20 - 2.6f, i * 20 + 2.6f, 1, 0);
                using var fading = SKShader.CreateRadialGradient(new(0, 0), 950, [Tint.Hex("fff4dc").Fade(.9f), Tint.Hex("ffd98a").Fade(0)],
                    SKShaderTileMode.Clamp);
                using var paint = new SKPaint { IsAntialias = true, Shader = fading };
                paper.Canvas.DrawPath(ray, paint);
            }
        }, rest: [0, 0, 0, 0, 0]);
        Strikes.Scraps(rig, Tint.Hex("ffe9b8"), 6);
        rig.Clip($"[play 1.5]");
        rig.Clip($"core.size 0:.1 .22:1.9o 1.5:2.4");
        rig.Clip($"rays.size 0:0 .04:.2 .4:1.15o 1.5:1.5");
        // A flash, and then the paper is seen again.
        rig.Clip($"core.a 0:.9 .1:.7 .34:.22 1:0 1.5:0");
        rig.Clip($"rays.a 0:.7 .3:.34 1.2:0 1.5:0");
        rig.Clip($"rays.r 0:0 1.5:24l");
        Strikes.Throw(rig, 6, .08f, 1.4f, 820);
        rig.Save(archive, name);
    }

    static void Hit(Archive archive, string name)
    {
        using var rig = new EffectRig(1300, .4f);
        Light(rig, "core", 420);
        rig.Part("ring", paper =>
        {
            using var ring = Shapes.Disc(0, 0, 360);
            paper.Line(ring, Tint.Hex("ffe9b8"), 18);
        }, rest: [0, 0, 0, 0, 0]);
        Strikes.Scraps(rig, Tint.Hex("ffe9b8"), 6);
        rig.Clip($"[play .8]");
        rig.Clip($"core.size 0:.2 .16:1.25o .8:1");
        rig.Clip($"ring.size 0:0 .5:1.38o .8:1.46");
        rig.Clip($"core.a 0:1 .2:.9 .6:0 .8:0");
        rig.Clip($"ring.a 0:1 .2:.9 .6:0 .8:0");
        Strikes.Throw(rig, 6, .05f, .78f, 560);
        rig.Save(archive, name);
    }

    static void Light(EffectRig rig, string name, float r) => rig.Part(name, paper =>
    {
        using var light = SKShader.CreateRadialGradient(new(0, 0), r,
            [Tint.Hex("fffaf0"), Tint.Hex("ffe0a0").Fade(.45f), Tint.Hex("ffc46a").Fade(0)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        paper.Canvas.DrawCircle(0, 0, r, paint);
    });
}
