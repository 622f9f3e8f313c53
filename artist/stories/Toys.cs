/*
 * Keeps a table of animated paper toys and writes each one to its own archive. Save walks the
 * table, hands a new rig to the toy's build method and stores the rig once it is filled. A build
 * method first adds parts with drawing callbacks, then passes clip lines: a bracketed header with
 * a name and seconds starts a clip, and the lines after it give time:value keys for one channel of
 * a part. Clip names stand both in the table and in these headers, so change them together. Find
 * and RequireClip turn an unknown name into an error that lists the valid ones.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stories;

/// <summary>An animated thing in a scene, with its clips. The first one plays when it appears.</summary>
sealed record Toy(string Name, string[] Clips, Action<EffectRig> Build)
{
    /// <summary>
    /// Returns the clip name unchanged, so the check can stand inside an expression. It looks only
    /// at the Clips list, not at what the build method put into the rig.
    /// </summary>
    public string RequireClip(string clip) => Clips.Contains(clip) ? clip : throw new FormatException($"{Name} can't {clip}: it can {string.Join(", ", Clips)}");
}

/// <summary>All clips on the stage loop. A movement that happens only once is therefore the start of a clip that lasts a quarter of an hour.</summary>
static partial class Toys
{
    /// <summary>
    /// In seconds. One-time movements repeat their last value at this time, as in "1.6:1500
    /// 900:1500", so that the end pose holds until the loop starts over.
    /// </summary>
    const int Long = 900;
    /// <summary>
    /// Declared above the table because static fields are set in the order of the text, and Halted
    /// already runs while the table is being filled.
    /// </summary>
    static readonly SKColor ivory = Hex("f6ecdc"), gold = Palette.Gold, light = Palette.LightGold, ink = Hex("3a2b35"), wine = Hex("b23b40");

    /// <summary>
    /// The name is both the lookup key and the archive's file name, so it has to be unique: Find
    /// returns the first match, and Save would write the same path twice. Most entries hold a build
    /// method that runs only in Save, while Halted is called right here and returns one.
    /// </summary>
    public static readonly Toy[] All =
    [
        new("steam", ["still", "stir", "rise"], Steam), new("clock", ["four", "three", "two", "on"], Clock), new("folds", ["back", "open", "fold"], Folds),
        new("star", ["lie", "hang"], Star), new("names", ["stand"], Names), new("lighthouse", ["pass", "turn"], Beam),
        new("confetti", ["fall", "draught"], Confetti), new("hem", ["flap", "pull"], Hem), new("house", ["dark", "lit"], House), new("back", ["stand"], Back),
        new("threads", ["lie"], Threads), new("page", ["fall"], Page), new("shield", ["split"], Shield),
        new("teller", ["stand"], Halted("01000010", "gasp")), new("drummer", ["stand"], Halted("05000030", "laugh")),
        new("snow", ["fall"], Snow), new("print", ["lie"], Print), new("ring", ["stand"], Ring),
        new("fog", ["drift"], Fog), new("bird", ["fly"], Bird),
    ];

    /// <summary>
    /// Compares names exactly, including case.
    /// </summary>
    public static Toy Find(string name) =>
        Array.Find(All, toy => toy.Name == name)
            ?? throw new FormatException($"there is no toy {name}: there are {string.Join(", ", All.Select(toy => toy.Name))}");

    public static void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var toy in All)
        {
            // Archive and rig live for one round of the loop. They are disposed in reverse order,
            // the rig first, so the archive is still open when the rig goes.
            using var archive = new DrawnArchive($"{folder}/{toy.Name}.aba");
            using var rig = new EffectRig(1400);
            toy.Build(rig);
            rig.Save(archive, toy.Name + FileConstants.FILE_RIG_DATA);
        }
    }

    /// <summary>A cup with steam that stands still until somebody looks at it.</summary>
    static void Steam(EffectRig rig)
    {
        (float X, float High, float Wide)[] wisps = [(-34, 150, 15), (6, 190, 18), (44, 140, 14)];
        for (var i = 0; i < wisps.Length; i++)
        {
            // Declared inside the loop, so each drawing callback captures the values of its own
            // wisp.
            var (x, high, wide) = wisps[i];
            rig.Part($"wisp{i}", paper =>
            {
                // Each point is x, y and width. The wisp starts inside the rim, bends right, left
                // and right again, and thins out to 3. For the first one the heights are -64,
                // -109, -163 and -214.
                using var wisp = Tube([(x, -64, wide), (x + 20, -64 - high * .3f, wide * 1.2f),
                    (x - 14, -64 - high * .66f, wide), (x + 12, -64 - high, 3)], true);
                paper.Lay(wisp, ivory.Fade(.8f), .5f, 1.2f);
            }, x, -64);
        }
        rig.Part("cup", paper =>
        {
            using (var saucer = Oval(0, 74, 140, 26)) paper.Lay(saucer, Hex("cfc3d4"), .9f, 1.6f);
            using (var handle = Closed("^92,-38 ^156,-34 158,20 ^100,34 ^104,14 132,6 130,-14 ^96,-18")) paper.Lay(handle, Hex("e9dfe8"), .5f, 1.5f);
            using (var cup = Closed("^-112,-58 ^112,-58 104,10 60,66 0,76 -60,66 -104,10"))
                paper.Cut(cup, new Sheet(Hex("f3ecf1"), Hex("dcd0dc")) { Height = .9f }, () =>
                {
                    // Reaches 120 to each side, more than the cup's 112, so that no gap shows at
                    // the outline.
                    using var band = Closed("^-120,-20 0,6 ^120,-20 ^120,0 0,26 ^-120,0");
                    paper.Flat(band, Hex("3f8a92"));
                });
            using (var rim = Oval(0, -58, 112, 26)) paper.Lay(rim, Hex("e2d6e0"), 0, 1.4f);
            using var tea = Oval(0, -56, 97, 20);
            paper.Lay(tea, Hex("8a4426"), .2f, 1);
        });
        // No tracks follow this header, so nothing moves in this clip.
        rig.Clip($"[still {Long} loop]");
        rig.Clip($"[stir {Long} loop]");
        // Higher wisps react later and less: the first leans to 17 at .5, the third to 11 at .74.
        // The last shifted key is at 2.0, which has to stay before the shared rest at 2.5.
        for (var i = 0; i < 3; i++) rig.Clip($"wisp{i}.r 0:0 {.5f + i * .12f}:{17 - i * 3} {1.15f + i * .12f}:{-11 + i * 2} {1.8f + i * .1f}:4 2.5:0 {Long}:0");
        rig.Clip($"[rise 3.2 loop]");
        for (var i = 0; i < 3; i++)
        {
            // First and last value are equal, so the loop closes without a jump. The shifts by i
            // keep the wisps out of step.
            rig.Clip($"wisp{i}.r 0:{-5 + i} {.8f + i * .1f}:{6 - i} 1.6:{-4} {2.4f - i * .1f}:5 3.2:{-5 + i}");
            rig.Clip($"wisp{i}.sy 0:1 {.9f + i * .3f}:1.12 {2 + i * .2f}:.94 3.2:1");
        }
    }

    /// <summary>The town's large clock. It runs backwards, except in the clip "on".</summary>
    static void Clock(EffectRig rig)
    {
        rig.Slot("face", "root", paper =>
        {
            using (var case_ = Disc(0, 0, 232)) paper.Lay(case_, Hex("8a5a3c"), Hex("5f3c2c"), 1.6f, 2);
            using (var ring = Disc(0, 0, 214)) paper.Lay(ring, light, gold.Darker(.1f), .8f, 2);
            using (var face = Disc(0, 0, 188)) paper.Lay(face, Hex("fbf4e6"), Hex("eadcc6"), 0, 2);
            for (var hour = 1; hour <= 12; hour++)
            {
                // Angle 0 points to the right, hence the -90: 3 lands at 0 degrees and 12 at 270,
                // the top.
                var at = Polar(0, 0, 148, hour * 30 - 90);
                using var number = Letters.Outline($"{hour}", 44, "ExtraBold");
                // Centres the numeral by its outline, so one and two digits sit equally well on
                // the circle.
                using var placed = number.Placed(at.X - number.Bounds.MidX, at.Y - number.Bounds.MidY);
                paper.Flat(placed, ink);
            }
            for (var minute = 0; minute < 60; minute++)
            {
                // Needs no -90 as the numerals do: a quarter turn is 15 dots, a multiple of 5, so
                // the large dots fall on the hours anyway.
                var at = Polar(0, 0, 178, minute * 6);
                using var dot = Disc(at.X, at.Y, minute % 5 == 0 ? 4 : 2);
                paper.Flat(dot, wine);
            }
        });
        rig.Part("hour", paper =>
        {
            // Both hands are drawn pointing at 12, so a rotation of 30 degrees is one hour.
            using var hand = Closed("^-9,22 ^-12,-60 ^0,-106 ^12,-60 ^9,22");
            paper.Lay(hand, ink, .7f, 1.3f);
        });
        rig.Part("minute", paper =>
        {
            using (var hand = Closed("^-6,30 ^-8,-120 ^0,-166 ^8,-120 ^6,30")) paper.Lay(hand, wine, .9f, 1.3f);
            using var pin = Disc(0, 0, 14);
            paper.Lay(pin, gold, .6f, 1.3f);
        });
        // Each clip starts at the angle where the one before it ends, so they join when played in
        // this order. The first goes from 126 to 120 degrees, which is from 4:12 back to 4:00.
        foreach (var (name, from, to) in new[] { ("four", 126, 120), ("three", 120, 90), ("two", 90, 60) })
        {
            rig.Clip($"[{name} {Long} loop]");
            rig.Clip($"hour.r 0:{from} 2.4:{to} {Long}:{to}");
            // -54000 degrees are 150 whole turns backwards, one every 6 seconds. Whole turns keep
            // the loop seamless.
            rig.Clip($"minute.r 0:0 {Long}:{-Long * 60}");
        }
        rig.Clip($"[on {Long} loop]");
        // From 6:00 to 6:30, while the minute hand makes 15 whole turns forwards, one a minute.
        rig.Clip($"hour.r 0:180 {Long}:195");
        rig.Clip($"minute.r 0:0 {Long}:{Long * 6}");
    }

    /// <summary>A letter of one line, which says something else when it is folded.</summary>
    static void Folds(EffectRig rig)
    {
        // Read flat, the pieces say かえってこなくていい, "you needn't come back". With the two middle
        // pieces folded away, かえってこい remains, "come back". Each Left is the sum of the letter
        // widths before it: なく takes 2 * 104, so てい starts at 208.
        const float letter = 104, high = 190;
        (string Name, string Text, float Left)[] parts = [("left", "かえってこ", -520), ("mountain", "なく", 0), ("valley", "てい", 208), ("right", "い", 416)];
        foreach (var (name, text, left) in parts)
        {
            // Only the outer pieces get a margin of 40. On the left piece it lies before the text,
            // so the sheet starts at -560 while the letters start at -520.
            var wide = text.Length * letter + (name is "left" or "right" ? 40 : 0);
            var start = name == "left" ? left - 40 : left;
            rig.Part(name, paper =>
            {
                using (var sheet = Box(start, -high / 2, wide, high))
                    paper.Cut(sheet, new Sheet(Hex("f7eedf"), Hex("e6d7c0")) { Height = .9f, EdgeWidth = 1.2f }, () =>
                {
                    // Folds from frequent reading.
                    for (var x = start + 26; x < start + wide; x += 52)
                    {
                        // A dark line with a light one 3 to its right makes the crease look
                        // raised.
                        using var crease = Open((x, -high / 2), (x + 3, 0), (x - 2, high / 2));
                        paper.Line(crease, Hex("b9a386").Fade(.7f), 2.4f);
                        using var edge = Open((x + 3, -high / 2), (x + 6, 0), (x + 1, high / 2));
                        paper.Line(edge, Hex("fffaf0").Fade(.8f), 1.6f);
                    }
                    foreach (var y in new[] { -34f, 30 })
                    {
                        using var across = Open((start, y), (start + wide, y + 4));
                        paper.Line(across, Hex("b9a386").Fade(.5f), 2);
                    }
                });
                Letters.Write(paper.Canvas, text, left, 34, letter * .94f, ink, "Bold", 0, letter * .06f);
            }, name == "left" ? 0 : start);
        }
        rig.Part("back", paper =>
        {
            using var sheet = Box(-560, -high / 2, 1080, high);
            paper.Cut(sheet, new Sheet(Hex("ecdfca"), Hex("d8c8ae")) { Height = 1, EdgeWidth = 1.2f }, () =>
            {
                for (var x = -534; x < 520; x += 52)
                {
                    // The paper is no longer flat.
                    using (var hollow = Box(x, -high / 2, 24, high)) paper.Flat(hollow, Hex("a38c70").Fade(x / 52 % 2 == 0 ? .34f : .14f));
                    using var crease = Open((x, -high / 2), (x + 3, 0), (x - 2, high / 2));
                    paper.Line(crease, Hex("a38c70").Fade(.8f), 3);
                }
                foreach (var y in new[] { -34f, 30 })
                {
                    using var across = Open((-560, y), (520, y + 4));
                    paper.Line(across, Hex("a38c70").Fade(.6f), 2.4f);
                }
            });
        });
        rig.Clip($"[back {Long} loop]");
        rig.Clip($"root.x 0:0 {Long}:0");
        rig.Clip($"[open {Long} loop]");
        // Flattens the back to a strip, then the next track shrinks the strip's width within a
        // hundredth of a second, so that no line stays across the letter.
        rig.Clip($"back.sy 0:1 .35:.02i {Long}:.02");
        rig.Clip($"back.sx 0:1 .35:1 .36:.02 {Long}:.02");
        rig.Clip($"[fold {Long} loop]");
        // Keeps the back tiny from the first key, since this clip begins with the letter already
        // open.
        rig.Clip($"back.size 0:.01 {Long}:.01");
        // The middle pieces narrow towards their left edges, and what lies to the right follows by
        // the width that is lost: 208 for the first fold, 416 after both.
        rig.Clip($"mountain.sx 0:1 .7:.02i {Long}:.02");
        rig.Clip($"valley.sx 0:1 .5:1 1.2:.02i {Long}:.02");
        rig.Clip($"valley.x 0:0 .7:-208i {Long}:-208");
        rig.Clip($"right.x 0:0 .7:-208i 1.2:-416i {Long}:-416");
        // Moves the letter by half the lost width to keep it centred: afterwards it spans -560 to
        // 144, whose middle is -208.
        rig.Clip($"root.x 0:0 .7:104i 1.2:208i {Long}:208");
    }

    /// <summary>A fallen star: first beside its cut thread, later hung up again with a bow.</summary>
    static void Star(EffectRig rig)
    {
        rig.Part("thread", paper =>
        {
            using var thread = Open((0, -620), (3, -300), (0, -96));
            paper.Line(thread, Hex("e8dcc8"), 5);
            foreach (var side in new[] { -1, 1 })
            {
                // The sign of side mirrors one half of the bow to the other.
                using var loop = Closed((0, -96), (side * 34, -126), (side * 52, -100), (side * 30, -82));
                paper.Line(loop, Hex("e8dcc8"), 6);
                using var end = Open((0, -94), (side * 18, -66), (side * 26, -46));
                paper.Line(end, Hex("e8dcc8"), 5);
            }
        }, 0, -620);
        rig.Part("star", paper =>
        {
            paper.Glow(0, 0, 190, Hex("ffe2a0"), .6f);
            // Needs the class name, since the method Star of this class hides the imported one.
            using (var back = Shapes.Star(0, 0, 112, 56, 5)) paper.Lay(back, gold, gold.Darker(.14f), 1.2f, 2);
            using var front = Shapes.Star(0, -3, 88, 44, 5);
            paper.Lay(front, Hex("fbe7ac"), light, .8f, 1.6f);
        }, 0, -620);
        rig.Part("end", paper =>
        {
            // The cut thread.
            using var thread = Open((0, -98), (46, -130), (112, -96), (150, -20), (120, 66), (196, 92), (250, 60));
            paper.Line(thread, Hex("e8dcc8"), 6);
            using var cut = Polygon(new(244, 50), new(254, 46), new(262, 68), new(252, 72));
            paper.Flat(cut, Hex("fffaf0"));
        });
        rig.Clip($"[lie 4 loop]");
        // Size 0 hides the part that belongs to the other clip: here the whole thread with its
        // bow, in "hang" the cut end.
        rig.Clip($"thread.size 0:0 4:0");
        rig.Clip($"root.r 0:-3 2:3 4:-3");
        rig.Clip($"[hang 4 loop]");
        rig.Clip($"end.size 0:0 4:0");
        rig.Clip($"thread.r 0:-2.4 2:2.4 4:-2.4");
        // Same keys and same anchor as the thread, so star and thread swing as one.
        rig.Clip($"star.r 0:-2.4 2:2.4 4:-2.4");
    }

    /// <summary>The back of a soldier made of cards, with all names but his own.</summary>
    static void Names(EffectRig rig)
    {
        string[] names = ["一", "二", "三", "", "五", "六"];
        for (var i = 0; i < names.Length; i++)
        {
            // Spreads the cards like a fan around the middle index 2.5, which fits six cards: x
            // runs from -440 to 440 and the tilt from -7.5 to 7.5 degrees. Another count needs
            // another middle.
            float x = (i - 2.5f) * 176, turn = (i - 2.5f) * 3;
            var name = names[i];
            rig.Part($"card{i}", paper => paper.At(x, MathF.Abs(i - 2.5f) * 10, () =>
            {
                using (var card = Box(-80, -118, 160, 236, 14)) paper.Lay(card, Hex("f7eedf"), Hex("e4d6c2"), 1.4f, 2);
                using (var line = Box(-68, -106, 136, 212, 8)) paper.Line(line, (name == "" ? Hex("b9a386") : wine).Fade(.7f), 3);
                if (name == "") return;
                Letters.Write(paper.Canvas, "その", 0, -30, 44, ink, "Bold", .5f);
                Letters.Write(paper.Canvas, name, 0, 66, 92, wine, "ExtraBold", .5f);
            }, turn), x, 130);
        }
        rig.Clip($"[stand 3.6 loop]");
        // Each card starts .2 later than its left neighbour, so a wave runs through the row. The
        // last one has its second key at 2.4, before the end at 3.6.
        for (var i = 0; i < names.Length; i++) rig.Clip($"card{i}.r 0:0 {.5f + i * .2f}:2.2 {1.4f + i * .2f}:-1.6 3.6:0");
    }

    /// <summary>A lighthouse beam that sweeps over the stage again and again.</summary>
    static void Beam(EffectRig rig)
    {
        rig.Part("beam", paper =>
        {
            using var paint = new SKPaint { IsAntialias = true, IsDither = true };
            // The edges are the same colour at zero opacity, so the beam fades without a change of
            // hue. Without positions the three colours are spread evenly, with the peak in the
            // middle.
            paint.Shader = SKShader.CreateLinearGradient(new(-240, 0), new(240, 0),
                [Hex("fff2cc").Fade(0), Hex("fff2cc").Fade(.62f), Hex("fff2cc").Fade(0)], null, SKShaderTileMode.Clamp);
            paper.Canvas.DrawRect(-240, -560, 480, 1120, paint);
        });
        rig.Clip($"[pass {Long} loop]");
        // Crosses once in 1.6 seconds and then waits at the far side.
        rig.Clip($"beam.x 0:-1500 1.6:1500 {Long}:1500");
        rig.Clip($"beam.r 0:9 1.6:-9 {Long}:-9");
        rig.Clip($"[turn 5 loop]");
        // The same sweep, followed by 3.4 seconds of waiting. The jump back to the start falls on
        // the loop's seam.
        rig.Clip($"beam.x 0:-1500 1.6:1500 5:1500");
        rig.Clip($"beam.r 0:9 1.6:-9 5:-9");
    }
}
