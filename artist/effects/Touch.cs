/*
 * Builds the small effects of the interface, from the tap to the lot box, each in an EffectRig
 * saved under its own name. Some rigs hold several clips that share the same parts: awaken has
 * success and failure, lock has shaking and opening, lots has rest and three results. Each
 * bracketed header starts a new clip and the tracks after it belong to that clip, so the order of
 * the Clip calls matters. Rosettes take three steps, AddRosette for the parts, Scraps for the bits
 * and RosetteClip for the movement, tied together by a name prefix.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Small effects for what a player does: a tap, equipment that is strengthened or awakened, a lock that opens, a lot that is drawn.</summary>
static class Touch
{
    static readonly SKColor ivory = Tint.Hex("fff4dc");

    public static void Save(DrawnArchive archive)
    {
        Tap(archive);
        Rosette(archive, "strengthen", "strength", Palette.Gold, "up", 1.1f);
        Awaken(archive);
        Lock(archive);
        Fall(archive);
        Lots(archive);
    }

    static void Tap(DrawnArchive archive)
    {
        using var rig = new EffectRig(220);
        for (var i = 0; i < 2; i++)
        {
            // A copy for each pass, so the callback keeps its own radius. The ring colour, in
            // contrast, is read through the shared i and relies on the callback running within the
            // pass.
            var r = i == 0 ? 44f : 28f;
            rig.Part("ring" + i, paper =>
            {
                using var ring = Shapes.Disc(0, 0, r);
                paper.Line(ring, i == 0 ? ivory : Palette.LightGold, 3.4f);
            }, rest: [0, 0, 0, 0, 0]);
        }
        // Tap makes its own small stars and does not call Scraps, which would add parts with the
        // same names.
        for (var i = 0; i < 5; i++)
            rig.Part("star" + i, paper =>
            {
                using var spark = Shapes.Spark(0, 0, 9);
                paper.Cut(spark, new Sheet(i % 2 == 0 ? ivory : Palette.LightGold) { Height = .3f, Grain = .3f, EdgeWidth = .8f });
            }, rest: [0, 0, 0, 0, 0]);
        rig.Clip($"[ef_click .42]");
        for (var i = 0; i < 2; i++)
        {
            // The inner ring starts .05 later; both reach their full size at .42, the end of the
            // clip.
            var late = .05f * i;
            rig.Clip($"ring{i}.size 0:0 {late}:.2h .42:1.1o");
            rig.Clip($"ring{i}.a 0:1 .2:.8 .42:0");
        }
        // The first star goes straight up at -90 and the others follow every 72 degrees, so five
        // fill the circle evenly.
        for (var i = 0; i < 5; i++) rig.Fly("star" + i, -90 + i * 72, 58, .02f, .42f, 60, 10);
        rig.Save(archive, "tap");
    }

    /// <summary>Pleated rosettes open behind a sign. The clip has one event in the middle.</summary>
    static void Rosette(DrawnArchive archive, string name, string clip, SKColor color, string sign, float length)
    {
        using var rig = new EffectRig(760);
        // The empty prefix gives the plain names rose0, rose1 and sign. RosetteClip has to receive
        // the same prefix, or its tracks would name parts that do not exist.
        AddRosette(rig, "", color, sign);
        Strikes.Scraps(rig, color, 6);
        RosetteClip(rig, "", clip, length);
        rig.Save(archive, name);
    }

    /// <summary>Equipment is awakened, or this fails.</summary>
    static void Awaken(DrawnArchive archive)
    {
        using var rig = new EffectRig(760);
        AddRosette(rig, "o", Palette.Gold, "star");
        // The puff rests at zero and has tracks only in awake_ng, just as the rosettes have theirs
        // only in awake_ok. That is how one rig can hold both outcomes without showing the wrong
        // one.
        rig.Part("puff", paper =>
        {
            using var cloud = Shapes.Svg("M-130 40 Q-176 0 -120 -34 Q-110 -92 -44 -74 Q0 -118 52 -76 Q116 -82 112 -26 Q164 0 122 42 " +
                "Q116 84 58 66 Q12 98 -32 66 Q-94 86 -130 40 Z");
            paper.Cut(cloud, new Sheet(Tint.Hex("8d8088")) { Height = 1.2f });
            Icons.Draw(paper, "close", -48, -56, 96, new(ivory, ivory), .5f);
        }, rest: [0, 0, 0, 0, 0], rim: true);
        Strikes.Scraps(rig, Palette.LightGold, 6);
        // This opens awake_ok and throws the scraps into it, so it must be finished before the
        // next header starts awake_ng.
        RosetteClip(rig, "o", "awake_ok", 1.2f);
        rig.Clip($"[awake_ng 1]");
        rig.Clip($"event .4:done");
        rig.Clip($"puff.sx 0:0 .24:1b .76:1 1:0i");
        rig.Clip($"puff.sy 0:0 .24:1b .76:1 1:.5i");
        rig.Clip($"puff.y 0:0 .76:0 1:-60i");
        rig.Clip($"puff.r 0:0 .3:-4 .4:4 .5:-3 .6:0 1:0");
        rig.Save(archive, "awaken");
    }

    /// <summary>
    /// The pleats come first so that the sign lies on top of them. The disc of 78 also covers the
    /// hole in the upper rosette, whose inner radius is about 47 for an outer radius of 190.
    /// </summary>
    static void AddRosette(EffectRig rig, string name, SKColor color, string sign)
    {
        Pleats(rig, name, color, 190);
        rig.Part(name + "sign", paper =>
        {
            using var disc = Shapes.Wavy(0, 0, 78, 4, 16);
            paper.Cut(disc, new Sheet(Tint.Hex("8a2f35")) { Height = 1 });
            Icons.Draw(paper, sign, -46, -46, 92, new(ivory, Palette.LightGold, Tint.Hex("8a2f35")), .7f);
        }, rest: [0, 0, 0, 0, 0], rim: true);
    }

    /// <summary>Adds two rosettes, one on top of the other.</summary>
    public static void Pleats(EffectRig rig, string name, SKColor color, float radius)
    {
        for (var i = 0; i < 2; i++)
        {
            // For radius 190 the rings span about 65 to 190 and 47 to 139. The upper one thus
            // covers the hole of the lower one and leaves only a small hole of its own, which the
            // caller has to cover.
            float outer = i == 0 ? radius : radius * .73f, inner = outer * .34f;
            var one = i == 0 ? color.Darker(.2f) : color.Lighter(.24f);
            rig.Part($"{name}rose{i}", paper => paper.Pleats(0, 0, inner, outer, 0, 360, 36, one, one.Darker(.14f), 1), rest: [0, 0, 0, 0, 0]);
        }
    }

    /// <summary>Opens the rosettes, rotates them in opposite directions, and closes them at the end.</summary>
    public static void TurnPleats(EffectRig rig, string name, float length)
    {
        for (var i = 0; i < 2; i++)
        {
            // The upper rosette opens .07 after the lower one, but both close together. The keys
            // stay in order only while length is above .59, since .07 + .28 must come before
            // length - .24; the callers here use 1.1 and 1.2.
            var late = .07f * i;
            rig.Clip($"{name}rose{i}.size 0:0 {late}:0 {late + .28f}:1b {length - .24f}:1 {length - .04f}:0i {length}:0");
            rig.Clip($"{name}rose{i}.r 0:{(i == 0 ? -120 : 120)} .5:0o {length}:{(i == 0 ? 30 : -30)}");
        }
    }

    static void RosetteClip(EffectRig rig, string name, string clip, float length)
    {
        rig.Clip($"[{clip} {length}]");
        // The event falls at .4, the moment at which the sign reaches its full size and place.
        rig.Clip($"event .4:done");
        TurnPleats(rig, name, length);
        rig.Clip($"{name}sign.y 0:70 .16:70 .4:0b {length}:0");
        // The sign closes .04 ahead of the rosettes, so it is gone before the paper behind it: for
        // length 1.1 it vanishes at 1.02 and they vanish at 1.06.
        rig.Clip($"{name}sign.size 0:0 .16:0 .4:1b {length - .28f}:1 {length - .08f}:0i {length}:0");
        Strikes.Throw(rig, 6, .3f, length, 290);
    }

    /// <summary>Saves "lock", a closed padlock, and "open", in which it springs open and drops.</summary>
    static void Lock(DrawnArchive archive)
    {
        using var rig = new EffectRig(320);
        // The pivot at x 33 is the middle of the right leg, which lies between 24 and 42, so the
        // bow swings open round that leg. Its feet reach down to 4 and the body begins at -8, so
        // 12 units of the legs are tucked behind the body.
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
        // Body and bow get identical turns at identical times; different values would pull the
        // closed padlock apart.
        rig.Clip($"body.r 0:0 .12:-5 .24:4 .36:-2 .5:0");
        rig.Clip($"bow.r 0:0 .12:-5 .24:4 .36:-2 .5:0");
        rig.Clip($"[open .9]");
        rig.Clip($"event .2:open");
        // Raising the bow by 20 brings its feet from 4 to -16, clear of the body's top edge at -8,
        // and only then does the next track swing it out. The event at .2 comes just before the
        // bow is fully up.
        rig.Clip($"bow.y 0:0 .12:6 .22:-20o .5:-20 .85:150i .9:150");
        rig.Clip($"bow.r 0:0 .2:0 .34:38b .9:60");
        rig.Clip($"body.y 0:0 .12:6 .2:0 .5:0 .85:180i .9:180");
        rig.Clip($"body.r 0:0 .5:0 .9:-30");
        rig.Clip($"bow.a 0:1 .66:1 .86:0 .9:0");
        rig.Clip($"body.a 0:1 .66:1 .86:0 .9:0");
        Strikes.Throw(rig, 5, .2f, .85f, 130);
        rig.Save(archive, "lock");
    }

    /// <summary>A figure leaves the fight: scraps of light rise.</summary>
    static void Fall(DrawnArchive archive)
    {
        using var rig = new EffectRig(500);
        for (var i = 0; i < 9; i++)
            rig.Part("light" + i, paper =>
            {
                // Colours repeat every three lights and shapes alternate every two. Both read the
                // shared loop variable, so the drawing has to run within its own pass.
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
            // The lights start in a row from -104 to 104, each .04 after the one before. The last
            // one has its sx key at .86 + .32 = 1.18, just inside the clip of 1.2, so a tenth
            // light would need a longer clip or a shorter delay.
            float at = .04f * i, x = (i - 4) * 26;
            rig.Clip($"light{i}.x 0:{x} {.5f + at}:{x + (i % 2 == 0 ? 24 : -24)} 1.2:{x * 1.3f}");
            // The final heights repeat as -230, -254, -278 and -302, so neighbours do not arrive
            // in one line.
            rig.Clip($"light{i}.y 0:-30 {at}:-30 1.2:{-230 - i % 4 * 24}o");
            rig.Clip($"light{i}.r 0:0 1.2:{(i % 2 == 0 ? 200 : -160)}");
            rig.Clip($"light{i}.sx 0:0 {at}:0 {at + .14f}:1b {.74f + at}:1 {.86f + at}:.2 1.2:0");
            rig.Clip($"light{i}.sy 0:0 {at}:0 {at + .14f}:1b 1.2:.7");
        }
        rig.Save(archive, "fall");
    }

    /// <summary>
    /// Saves おみくじ: the box is shaken until a stick jumps out. "1" to "3": its tip is white, gold or red; for the best one scraps fly up and fall on the
    /// counter. "rest": no lot has been drawn yet. 0,0 is the middle of the box's foot.
    /// </summary>
    static void Lots(DrawnArchive archive)
    {
        const int scraps = 22;
        using var rig = new EffectRig(1100);
        SKColor wood = Tint.Hex("e6c48e"), red = Tint.Hex("a83a40");
        // The index is the picture number that the stick.pic track selects, so the order must
        // follow the lots: 0 is bare wood for no lot, then white, gold and red.
        SKColor[] tips = [wood, Tint.Hex("fdf8ec"), Tint.Hex("f0b43c"), Tint.Hex("c8323a")];
        rig.Bone("box");
        // Slots added later lie in front. Lid, stick and box body have to be added in this order,
        // so that the stick comes out of the hole and its lower part is hidden by the body.
        rig.Slot("lid", "box", paper =>
        {
            using var lid = Shapes.Polygon(new(-73, -205), new(-37, -224), new(37, -224), new(73, -205), new(37, -186), new(-37, -186));
            paper.Cut(lid, new Sheet(Tint.Hex("c4605c")) { Height = 1 });
            using var hole = Shapes.Oval(0, -206, 19, 7);
            paper.Flat(hole, Tint.Hex("2a1418"));
        });
        rig.Bone("stick", 0, -206, "box");
        rig.Choice("stick", "stick", tips.Select((color, i) => (i.ToString(), (Action<Paper>)(paper =>
        {
            // The stick runs from -290 to -140 when its y offset is 0. The hole is at -206, so 84
            // units stick out and the rest stays inside the box.
            using var stick = Shapes.Box(-7, -290, 14, 150, 2);
            paper.Cut(stick, new Sheet(wood, wood.Darker(.08f)) { Height = .5f });
            using var tip = Shapes.Box(-7, -290, 14, 34, 2);
            paper.Cut(tip, new Sheet(color) { Height = 0 });
        }))));
        rig.Slot("box", "box", paper =>
        {
            // The part of the lid in front of the hole covers the stick, too.
            using var body = Shapes.Polygon(new(-73, -205), new(73, -205), new(73, -16), new(37, 0), new(-37, 0), new(-73, -16));
            using var hole = Shapes.Oval(0, -206, 19, 7);
            using var shown = body.Without(hole);
            paper.Cut(shown, new Sheet(Tint.Hex("c4605c")) { Height = 1.4f });
            foreach (var side in new[] { -1, 1 })
            {
                using var face = Shapes.Polygon(new(side * 37, -186), new(side * 73, -205), new(side * 73, -16), new(side * 37, 0));
                paper.Cut(face, new Sheet(side < 0 ? red.Darker(.1f) : red.Darker(.18f)) { Height = 0 });
            }
            using var front = Shapes.Polygon(new(-37, -186), new(37, -186), new(37, 0), new(-37, 0));
            paper.Cut(front, new Sheet(red.Lighter(.04f), red) { Height = 0 });
            // Each of the three kana is a single char, so indexing the string gives whole letters.
            // They stand 46 apart at a size of 42, from -116 to -24.
            for (var i = 0; i < 3; i++) Letters.Write(paper.Canvas, "みくじ"[i].ToString(), 0, -116 + i * 46, 42, Tint.Hex("fff0cf"), "Black", .5f);
        }, rim: true);
        SKColor[] colors = [ivory, Tint.Hex("c8434a"), Tint.Hex("3f6fb4"), Tint.Hex("e0a23c"), Tint.Hex("3f8a5c")];
        // The scraps rest at zero and have tracks only in clip 3, so they do not show in the other
        // clips.
        for (var i = 0; i < scraps; i++)
            rig.Part("scrap" + i, paper =>
            {
                using var scrap = Shapes.Box(-16, -6, 32, 12, 1);
                paper.Cut(scrap, new Sheet(colors[i % colors.Length]) { Height = .5f, Grain = .3f });
            }, rest: [0, 0, 0, 0, 0]);

        rig.Clip($"[rest .1]");
        rig.Clip($"stick.pic 0:0");
        // An offset of 58 puts the top of the stick at -232, so 26 units of the bare tip peep out
        // of the hole.
        rig.Clip($"stick.y 0:58 .1:58");
        for (var lot = 1; lot <= 3; lot++)
        {
            // The best lot runs one second longer, which gives the scraps time to come down after
            // the stick has settled at 1.14.
            var end = lot == 3 ? 2.5f : 1.5f;
            rig.Clip($"[{lot} {end}]");
            rig.Clip($"box.r 0:0 .1:-11 .2:11 .3:-12 .4:12 .5:-13 .6:13 .7:-9 .8:0 {end}:0");
            rig.Clip($"box.y 0:0 .1:-16 .2:0 .3:-18 .4:0 .5:-22 .6:0 .7:-16 .8:0 {end}:0");
            // The picture changes at .4 while the stick is sunk by 100 from .2 to .8. Its top is
            // then at -190, below the hole and behind the body, so the change of tip is not seen.
            // Moving either track has to keep this overlap.
            rig.Clip($"stick.pic 0:0 .4:{lot}");
            rig.Clip($"stick.y 0:58 .2:100 .8:100 1:-26o 1.14:0 {end}:0");
            if (lot < 3) continue;
            var dice = new Dice(5);
            for (var i = 0; i < scraps; i++)
            {
                // Scraps leave between .90 and .98, in five groups, as the stick is shooting up.
                // They land between 2 and 2.5, always after the peak key at 1.36. The x range
                // leans far to the right, from -190 to 780.
                float x = dice.Between(-190, 780), high = dice.Between(-760, -380), at = .9f + i % 5 * .02f, lands = dice.Between(2, end);
                rig.Clip($"scrap{i}.x 0:0 {at}:0 1.4:{x * .8f}o {lands}:{x} {end}:{x}");
                // The start at -230 is just above the hole, so the scraps seem to come out of the
                // box. They land a little above or below 0, the foot of the box.
                rig.Clip($"scrap{i}.y 0:-230 {at}:-230 1.36:{high}o {lands}:{dice.Between(-6, 14)} {end}:0");
                rig.Clip($"scrap{i}.r 0:0 {at}:0 {lands}:{dice.Between(-400, 400)} {end}:0");
                rig.Clip($"scrap{i}.sx 0:0 {at}:1h {end}:1");
                // In the last tenth before landing the height halves, so that a scrap looks flat
                // on the counter.
                rig.Clip($"scrap{i}.sy 0:0 {at}:1h {lands - .1f}:1 {lands}:.5 {end}:.5");
            }
        }
        rig.Save(archive, "lots");
    }
}
