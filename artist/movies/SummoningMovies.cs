/*
 * Supplies the summoning movies as pairs of a name and a save action, so that nothing is drawn
 * until the caller runs an action. The curtain movies, one for each entry of BehindCurtain.Lights,
 * are passed on to BehindCurtain; the background loop, the splash and the hit are built here. Each
 * of these three adds its parts to its own EffectRig, writes tracks that address them by id, and
 * saves the rig last.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The movies of a summoning: the bell rings, steps come nearer, light shines through the curtain, and
/// it opens. The colour of the light shows the rarity of the best role.
/// </summary>
static class SummoningMovies
{
    public static IEnumerable<(string Name, Action<DrawnArchive, string> Save)> All()
    {
        yield return ("gacha_loop_bg", Stars);
        for (var i = 0; i < BehindCurtain.Lights.Length; i++)
        {
            // The copy is needed because the action runs later: a captured i would by then have
            // moved on, in the end to Lights.Length, one past the last rarity.
            var rarity = i;
            yield return ("gacha_" + rarity, (archive, name) => BehindCurtain.Save(archive, name, rarity));
        }
        yield return ("gacha_splash_add", Splash);
        yield return ("gacha_hit_add", Hit);
    }

    /// <summary>
    /// Paper stars that rotate in opposite directions round the moon. Each has sixteen points, so a sixteenth of a turn makes a seamless loop.
    /// </summary>
    static void Stars(DrawnArchive archive, string name)
    {
        using var rig = new EffectRig(2400, .42f);
        AddStars(rig, Tint.Hex("2c2148"), Tint.Hex("e0a35c"));
        rig.Part("moon", paper => Moon(paper, 200), 0, -40);
        (float X, float Y, float R)[] sparks = [(-620, -180, 19), (-540, 60, 13), (640, -220, 17), (560, 110, 12), (-760, -330, 12),
            (780, -40, 14), (-420, -360, 11), (410, -380, 13)];
        for (var i = 0; i < sparks.Length; i++)
        {
            // The pivot is the top of the thread at -560 and not the spark, so the r track swings
            // it like a pendulum.
            var (x, y, r) = sparks[i];
            rig.Part("spark" + i, paper => Hanging(paper, x, y, r), x, -560);
        }
        rig.Clip($"[loop 12 loop]");
        // A star looks the same after 360 / 16 = 22.5 degrees. Even stars go from 0 to 22.5, odd
        // ones from 11.25 to -11.25, so both ends match. The count of 7 must agree with AddStars.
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
            // Three blends run from night at the rim to gold at the centre. Star 3 has u = .5 and
            // starts the second blend at share 0; star 5 has u = .83 and takes a share of .17
            // gold.
            var color = u < .5f ? night.Lighter(.08f).Mix(middle, u * 2)
                : u < .8f ? middle.Mix(warm, (u - .5f) / .3f)
                : warm.Mix(gold, (u - .8f) / .2f);
            // Radii shrink from 1130 to 338, and each smaller star is laid on the one before,
            // leaving a ring of it visible.
            var outer = 1130 - i * 132f;
            rig.Part("star" + i, paper =>
            {
                using var star = Shapes.Star(0, -40, outer, outer * .86f, 16);
                paper.Cut(star, new Sheet(color.Lighter(.03f), color.Darker(.08f)) { Height = 2.2f });
            }, 0, -40, rim: true);
        }
    }

    /// <summary>
    /// Only the disc follows r; the craters keep their places and sizes. The outermost reach about
    /// 133 from the centre, so a smaller r lets them stick out over the edge.
    /// </summary>
    public static void Moon(Paper paper, float r)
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
        // The thread runs from -560 down to the spark's centre, so y must lie below -560 for a
        // positive height: y = -180 gives 380. The spark comes second and covers the end.
        using (var thread = Shapes.Box(x - .8f, -560, 1.6f, y + 560)) paper.Flat(thread, Tint.Hex("f6e3bd").Fade(.3f));
        using var spark = Shapes.Spark(x, y, r);
        paper.Cut(spark, new Sheet(Tint.Hex("f6e3bd")) { Height = .5f, Grain = .3f });
    }

    /// <summary>Additive light: rays and sparks that burst out of the middle and disappear.</summary>
    static void Splash(DrawnArchive archive, string name)
    {
        using var rig = new EffectRig(2000, .4f);
        Light(rig, "core", 620);
        rig.Part("rays", paper =>
        {
            for (var i = 0; i < 18; i++)
            {
                // Eighteen rays at 20 degrees close the circle, and each third one is long. The
                // gradient spans 950 for both lengths, so the short rays stop at 640 with about a
                // third of their light left.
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
        // A flash that fades quickly, so that the paper becomes visible again.
        rig.Clip($"core.a 0:.9 .1:.7 .34:.22 1:0 1.5:0");
        rig.Clip($"rays.a 0:.7 .3:.34 1.2:0 1.5:0");
        rig.Clip($"rays.r 0:0 1.5:24l");
        // The count of 6 matches the Scraps call above, and the throw ends at 1.4, inside the 1.5
        // s of the clip.
        Strikes.Throw(rig, 6, .08f, 1.4f, 820);
        rig.Save(archive, name);
    }

    static void Hit(DrawnArchive archive, string name)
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
        // The ring keeps growing until .8, but its light is gone at .6, so the last growth is not
        // seen.
        rig.Clip($"ring.size 0:0 .5:1.38o .8:1.46");
        rig.Clip($"core.a 0:1 .2:.9 .6:0 .8:0");
        rig.Clip($"ring.a 0:1 .2:.9 .6:0 .8:0");
        Strikes.Throw(rig, 6, .05f, .78f, 560);
        rig.Save(archive, name);
    }

    static void Light(EffectRig rig, string name, float r) => rig.Part(name, paper =>
    {
        // The gradient reaches zero alpha exactly at the circle's radius r, which keeps the light
        // from showing a hard edge.
        using var light = SKShader.CreateRadialGradient(new(0, 0), r,
            [Tint.Hex("fffaf0"), Tint.Hex("ffe0a0").Fade(.45f), Tint.Hex("ffc46a").Fade(0)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        paper.Canvas.DrawCircle(0, 0, r, paint);
    });
}
