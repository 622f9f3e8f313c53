using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Small answers to what a player does: a tap, a piece strengthened or awakened, a lock that opens, a lot that is drawn.</summary>
static class Touch
{
    static readonly SKColor ivory = Tint.Hex("fff4dc");

    public static void Save(Archive archive)
    {
        Tap(archive);
        Rosette(archive, "strengthen", "strength", Palette.Gold, "up", 1.1f);
        Awaken(archive);
        Lock(archive);
        Fall(archive);
        Lots(archive);
    }

    static void Tap(Archive archive)
    {
        using var rig = new EffectRig(220);
        for (var i = 0; i < 2; i++)
        {
            var r = i == 0 ? 44f : 28f;
            rig.Part("ring" + i, paper =>
            {
                using var ring = Shapes.Disc(0, 0, r);
                paper.Line(ring, i == 0 ? ivory : Palette.LightGold, 3.4f);
            }, rest: [0, 0, 0, 0, 0]);
        }
        for (var i = 0; i < 5; i++)
            rig.Part("star" + i, paper =>
            {
                using var spark = Shapes.Spark(0, 0, 9);
                paper.Cut(spark, new Sheet(i % 2 == 0 ? ivory : Palette.LightGold) { Height = .3f, Grain = .3f, EdgeWidth = .8f });
            }, rest: [0, 0, 0, 0, 0]);
        rig.Clip($"[ef_click .42]");
        for (var i = 0; i < 2; i++)
        {
            var late = .05f * i;
            rig.Clip($"ring{i}.size 0:0 {late}:.2h .42:1.1o");
            rig.Clip($"ring{i}.a 0:1 .2:.8 .42:0");
        }
        for (var i = 0; i < 5; i++) rig.Fly("star" + i, -90 + i * 72, 58, .02f, .42f, 60, 10);
        rig.Save(archive, "tap");
    }

    /// <summary>Pleated rosettes open behind a sign; its clip has one event in the middle.</summary>
    static void Rosette(Archive archive, string name, string clip, SKColor color, string sign, float length)
    {
        using var rig = new EffectRig(760);
        AddRosette(rig, "", color, sign);
        Strikes.Scraps(rig, color, 6);
        RosetteClip(rig, "", clip, length);
        rig.Save(archive, name);
    }

    /// <summary>"awake_cr" for an イデア; "awake_ok" and "awake_ng" for gear, where it may go wrong.</summary>
    static void Awaken(Archive archive)
    {
        using var rig = new EffectRig(760);
        AddRosette(rig, "c", Tint.Hex("8a6fc4"), "pattern");
        AddRosette(rig, "o", Palette.Gold, "star");
        rig.Part("puff", paper =>
        {
            using var cloud = Shapes.Svg("M-130 40 Q-176 0 -120 -34 Q-110 -92 -44 -74 Q0 -118 52 -76 Q116 -82 112 -26 Q164 0 122 42 " +
                "Q116 84 58 66 Q12 98 -32 66 Q-94 86 -130 40 Z");
            paper.Cut(cloud, new Sheet(Tint.Hex("8d8088")) { Height = 1.2f });
            Icons.Draw(paper, "close", -48, -56, 96, new(ivory, ivory), .5f);
        }, rest: [0, 0, 0, 0, 0], rim: true);
        Strikes.Scraps(rig, Palette.LightGold, 6);
        RosetteClip(rig, "c", "awake_cr", 1.4f);
        RosetteClip(rig, "o", "awake_ok", 1.2f);
        rig.Clip($"[awake_ng 1]");
        rig.Clip($"event .4:done");
        rig.Clip($"puff.sx 0:0 .24:1b .76:1 1:0i");
        rig.Clip($"puff.sy 0:0 .24:1b .76:1 1:.5i");
        rig.Clip($"puff.y 0:0 .76:0 1:-60i");
        rig.Clip($"puff.r 0:0 .3:-4 .4:4 .5:-3 .6:0 1:0");
        rig.Save(archive, "awaken");
    }

    static void AddRosette(EffectRig rig, string name, SKColor color, string sign)
    {
        for (var i = 0; i < 2; i++)
        {
            float outer = i == 0 ? 190 : 138, inner = outer * .34f;
            var one = i == 0 ? color.Darker(.2f) : color.Lighter(.24f);
            rig.Part($"{name}rose{i}", paper => paper.Pleats(0, 0, inner, outer, 0, 360, 36, one, one.Darker(.14f), 1),
                rest: [0, 0, 0, 0, 0]);
        }
        rig.Part(name + "sign", paper =>
        {
            using var disc = Shapes.Wavy(0, 0, 78, 4, 16);
            paper.Cut(disc, new Sheet(Tint.Hex("8a2f35")) { Height = 1 });
            Icons.Draw(paper, sign, -46, -46, 92, new(ivory, Palette.LightGold, Tint.Hex("8a2f35")), .7f);
        }, rest: [0, 0, 0, 0, 0], rim: true);
    }

    static void RosetteClip(EffectRig rig, string name, string clip, float length)
    {
        rig.Clip($"[{clip} {length}]");
        rig.Clip($"event .4:done");
        for (var i = 0; i < 2; i++)
        {
            var late = .07f * i;
            rig.Clip($"{name}rose{i}.size 0:0 {late}:0 {late + .28f}:1b {length - .24f}:1 {length - .04f}:0i {length}:0");
            rig.Clip($"{name}rose{i}.r 0:{(i == 0 ? -120 : 120)} .5:0o {length}:{(i == 0 ? 30 : -30)}");
        }
        rig.Clip($"{name}sign.y 0:70 .16:70 .4:0b {length}:0");
        rig.Clip($"{name}sign.size 0:0 .16:0 .4:1b {length - .28f}:1 {length - .08f}:0i {length}:0");
        Strikes.Throw(rig, 6, .3f, length, 290);
    }

    /// <summary>"lock" hangs there shut; "open" springs open and drops.</summary>
    static void Lock(Archive archive)
    {
        using var rig = new EffectRig(320);
        rig.Part("bow", paper =>
        {
            using var bow = Shapes.Svg("M-42 4 V-36 Q-42 -84 0 -84 Q42 -84 42 -36 V4 H24 V-34 Q24 -64 0 -64 Q-24 -64 -24 -34 V4 Z");
            paper.Cut(bow, new Sheet(Tint.Hex("b9b3b6")) { Height = .7f });
        }, 33, 0, rim: true);
        rig.Part("body", paper =>
        {
            using var body = Shapes.Ticket(-60, -8, 120, 92, 12);
            paper.Cut(body, new Sheet(Palette.Gold) { Height = 1, Edge = Palette.Gold.Lighter(.4f) });
            using var hole = Shapes.Svg("M0 18 A13 13 0 0 1 8 41 V58 H-8 V41 A13 13 0 0 1 0 18 Z");
            paper.Flat(hole, Palette.Ink);
        }, rim: true);
        Strikes.Scraps(rig, Palette.Gold, 5);
        rig.Clip($"[lock .5]");
        rig.Clip($"body.r 0:0 .12:-5 .24:4 .36:-2 .5:0");
        rig.Clip($"bow.r 0:0 .12:-5 .24:4 .36:-2 .5:0");
        rig.Clip($"[open .9]");
        rig.Clip($"event .2:open");
        rig.Clip($"bow.y 0:0 .12:6 .22:-20o .5:-20 .85:150i .9:150");
        rig.Clip($"bow.r 0:0 .2:0 .34:38b .9:60");
        rig.Clip($"body.y 0:0 .12:6 .2:0 .5:0 .85:180i .9:180");
        rig.Clip($"body.r 0:0 .5:0 .9:-30");
        rig.Clip($"bow.a 0:1 .66:1 .86:0 .9:0");
        rig.Clip($"body.a 0:1 .66:1 .86:0 .9:0");
        Strikes.Throw(rig, 5, .2f, .85f, 130);
        rig.Save(archive, "lock");
    }

    /// <summary>Whoever leaves the fight bows, and content remains: scraps of light that rise.</summary>
    static void Fall(Archive archive)
    {
        using var rig = new EffectRig(500);
        for (var i = 0; i < 9; i++)
            rig.Part("light" + i, paper =>
            {
                var color = i % 3 == 0 ? Palette.LightGold : i % 3 == 1 ? ivory : Tint.Hex("f0b45c");
                if (i % 2 == 0)
                {
                    using var spark = Shapes.Spark(0, 0, 15);
                    paper.Cut(spark, new Sheet(color) { Height = .3f, Grain = .3f });
                }
                else paper.Leaf(-14, 4, 14, -4, 12, color, .3f);
            }, rest: [0, 0, 0, 0, 0]);
        rig.Clip($"[dead 1.2]");
        for (var i = 0; i < 9; i++)
        {
            float at = .04f * i, x = (i - 4) * 26;
            rig.Clip($"light{i}.x 0:{x} {.5f + at}:{x + (i % 2 == 0 ? 24 : -24)} 1.2:{x * 1.3f}");
            rig.Clip($"light{i}.y 0:-30 {at}:-30 1.2:{-230 - i % 4 * 24}o");
            rig.Clip($"light{i}.r 0:0 1.2:{(i % 2 == 0 ? 200 : -160)}");
            rig.Clip($"light{i}.sx 0:0 {at}:0 {at + .14f}:1b {.74f + at}:1 {.86f + at}:.2 1.2:0");
            rig.Clip($"light{i}.sy 0:0 {at}:0 {at + .14f}:1b 1.2:.7");
        }
        rig.Save(archive, "fall");
    }

    /// <summary>おみくじ: the box is shaken until a lot slips out. "1" to "3": the better, the more gold.</summary>
    static void Lots(Archive archive)
    {
        using var rig = new EffectRig(820);
        SKColor[] papers = [Tint.Hex("f6ecdc"), Tint.Hex("cfe0f2"), Tint.Hex("f3c26b")];
        rig.Bone("lot", 0, -30);
        rig.Choice("lot", "lot", papers.Select((color, i) => ((i + 1).ToString(), (Action<Paper>)(paper =>
        {
            using var sheet = Shapes.Ticket(-64, -300, 128, 280, 12);
            paper.Cut(sheet, new Sheet(color) { Height = 1.2f });
            using var line = Shapes.Ticket(-55, -291, 110, 262, 12);
            paper.Line(line, Tint.Hex("b23b40").Fade(.7f), 2.4f);
            Icons.Draw(paper, i == 0 ? "green" : i == 1 ? "moon" : "star", -40, -236, 80, new(Tint.Hex("b23b40"), Tint.Hex("d97a5c")), .4f);
        }))));
        rig.Part("box", paper =>
        {
            using var box = Shapes.Svg("M-82 -60 L0 -86 L82 -60 V150 L0 180 L-82 150 Z");
            paper.Cut(box, new Sheet(Tint.Hex("98383f")) { Height = 1.6f });
            using var front = Shapes.Svg("M-82 -60 L0 -34 V180 L-82 150 Z");
            paper.Cut(front, new Sheet(Tint.Hex("b2474c")) { Height = 0 });
            using var top = Shapes.Svg("M-82 -60 L0 -86 L82 -60 L0 -34 Z");
            paper.Cut(top, new Sheet(Palette.Gold) { Height = .3f });
            using var hole = Shapes.Oval(0, -60, 22, 7);
            paper.Flat(hole, Palette.Ink);
            Icons.Draw(paper, "summon", -68, 14, 58, new(ivory, Palette.LightGold), .4f);
            Icons.Draw(paper, "summon", 12, 14, 58, new(Tint.Hex("e3c9a8"), Palette.Gold), .4f);
        }, 0, 150, rest: [0, 0, 0, 1, 1], rim: true);
        Strikes.Scraps(rig, Palette.Gold, 6);
        for (var i = 1; i <= 3; i++)
        {
            rig.Clip($"[{i} 2.1]");
            rig.Clip($"event 1.4:shown");
            rig.Clip($"box.r 0:0 .14:-13 .28:13 .42:-13 .56:13 .7:-15 .84:15 .98:0 2.1:0");
            rig.Clip($"box.y 0:0 .14:-14 .28:0 .42:-14 .56:0 .7:-18 .84:0 .98:-10 1.08:0 2.1:0");
            rig.Clip($"lot.pic 0:{i}");
            rig.Clip($"lot.y 0:260 1:260 1.36:-20b 2.1:-20");
            rig.Clip($"lot.sx 0:0 1:1h 2.1:1");
            if (i > 1) Strikes.Throw(rig, 6, 1.2f, 2f, 180 + 80 * i);
        }
        rig.Save(archive, "lots");
    }
}
