/*
 * Builds one animated scene of thirty seconds on an EffectRig and saves it in an archive under the
 * given name. Save first adds the parts, with Night, Chair and Actor supplying drawings, and then
 * writes keyframe tracks that reach those parts through ids such as town0 or foe2, so an id and
 * its tracks must change together. The acts follow each other only by absolute seconds, so moving
 * one means checking its neighbours. Coordinates have their origin in the middle of a 1920 by 1080
 * picture.
 */
using MirelQuorin.Artist.Monsters;
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Half a minute that says what all this is about, before anybody plays.</summary>
static class Overture
{
    const float Length = 30, Floor = 360;

    /// <summary>
    /// A line fades in for .4 s after From and fades out for .4 s after To. The next From must
    /// therefore come at least .4 s after To, or two lines overlap in the same place: the first is
    /// gone at 5.6 and the second starts at 6.
    /// </summary>
    static readonly (float From, float To, string Text)[] words =
    [
        (.8f, 5.2f, "宵の国は、百年のあいだ、夜のまま。"), (6, 10.8f, "紙の人は、だれかに見られているあいだだけ動く。"),
        (11.6f, 16.2f, "十三人の一座と、空いた椅子がひとつ。"), (17, 21.2f, "待ちくたびれた役が、ひとりで歩きだす。"), (22, 25.8f, "座長。となりの席、あいてます。"),
    ];

    public static void Save(Archive archive, string name)
    {
        using var rig = new EffectRig(2200, .7f);
        rig.Slot("night", "root", Night);
        rig.Part("gaze", paper =>
        {
            using var light = SKShader.CreateRadialGradient(new(0, 0), 300, [Tint.Hex("fff0c8").Fade(.55f), Tint.Hex("ffdca8").Fade(0)],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            paper.Canvas.DrawCircle(0, 0, 300, paint);
        }, rest: [0, -1300, 130, 1, 1.4f]);
        // The second to fifth numbers of rest match the x, y, sx and sy tracks: 1400 here is the
        // first key of wagon.x, as -240 is for swags.y.
        rig.Part("wagon", paper => Wagon.Draw(paper, 0, Floor + 10, 420), 0, Floor, rest: [0, 1400, 0, 1, 1]);
        rig.Part("chair", Chair, 0, Floor, rest: [0, 0, 0, 0, 0], rim: true);

        (string Id, float X)[] town = [("0B000030", -420), ("0D000020", 20), ("0A000020", 430)];
        for (var i = 0; i < town.Length; i++) Actor(rig, "town" + i, town[i].Id, town[i].X, 430, i == 2);
        (string Id, float X)[] troupe = [("04000010", -640), ("06000020", -420), ("01000010", -190), ("05000030", 200), ("02000020", 420),
            ("08000010", 650)];
        // The first three stand left of the middle and the last three right of it. The test i > 2
        // relies on that order here, and again below for the side they enter from.
        for (var i = 0; i < troupe.Length; i++) Actor(rig, "troupe" + i, troupe[i].Id, troupe[i].X, 470, i > 2);
        (int Number, float X, float Size)[] foes = [(2, -560, 440), (6, 40, 760), (1, 620, 420)];
        for (var i = 0; i < foes.Length; i++)
        {
            // These locals are new in each round, so each drawing callback keeps its own foe; the
            // loop variable i is shared by all rounds.
            var (number, x, size) = foes[i];
            rig.Part("foe" + i, paper =>
            {
                using var whole = MonsterWork.Enemies[number - 1].Make(false).Whole(size / 1000);
                using var image = SKImage.FromBitmap(whole);
                paper.Canvas.Save();
                // Mirrors about the foe's own x, so it turns round without leaving its place. For
                // size 440 the picture's top lies at 360 - 418 = -58.
                paper.Canvas.Scale(-1, 1, x, 0);
                paper.Canvas.DrawImage(image, x - size / 2, Floor - size * .95f, new SKSamplingOptions(SKFilterMode.Linear));
                paper.Canvas.Restore();
            }, x, Floor, rest: [0, 0, 0, 0, 1], rim: true);
        }
        for (var i = 0; i < words.Length; i++)
        {
            var text = words[i].Text;
            // Measuring and drawing must use the same size and weight, or the line is no longer
            // centred.
            rig.Part("words" + i, paper => Poster.Rimmed(paper, text, -Letters.Width(text, 46, "Bold", 1) / 2, 468, 46, 6, "Bold", 1500));
        }
        rig.Part("swags", paper => paper.At(-960, -540, () => Theatre.Swags(paper, 130)), 0, -540, rest: [0, 0, -240, 1, 1]);
        rig.Part("name", paper => Lettering.Lay(paper, -669, 60, 122), 0, 120, rest: [0, 0, 0, 0, 0]);
        Strikes.Scraps(rig, Palette.LightGold, 6);

        rig.Clip($"[play {Length}]");
        // The wagon has crossed from right to left by 5.6, just before the town unfolds at 5.7.
        rig.Clip($"wagon.x 0:1400 5.6:-1500l {Length}:-1500");
        rig.Clip($"wagon.y 0:0 .5:-6 1:0 1.5:-6 2:0 2.5:-6 3:0 3.5:-6 4:0 4.5:-6 5:0 {Length}:0");
        // The gaze wanders over the town, and whom it meets wakes up.
        rig.Clip($"gaze.x 0:-1300 6:-1300 10.4:1300l {Length}:1300");
        for (var i = 0; i < town.Length; i++)
        {
            // Wake times are fitted to the gaze, which covers 2600 units in 4.4 s, about 591 a
            // second. At 7.4, 8.15 and 8.9 it is near -473, -30 and 414, close to the town's -420,
            // 20 and 430. Changing the gaze, the places or this step breaks the match.
            var wake = 7.4f + i * .75f;
            Stay(rig, "town" + i, 5.7f, 11f);
            foreach (var tone in new[] { "cr", "cg", "cb" }) rig.Clip($"town{i}.{tone} 0:.36 {wake}:.36 {wake + .4f}:1 {Length}:1");
            rig.Clip($"town{i}.y 0:0 {wake + .2f}:0 {wake + .4f}:-34o {wake + .62f}:0i {wake + .8f}:-14o {wake + .95f}:0i {Length}:0");
            rig.Clip($"town{i}.r 0:0 {wake + .3f}:0 {wake + .7f}:{(i % 2 == 0 ? 3 : -3)} {wake + 1.3f}:0 {Length}:0");
        }
        rig.Clip($"chair.sx 0:0 11.3:0 11.7:1b 25.9:1 26.1:0i {Length}:0");
        rig.Clip($"chair.sy 0:0 11.3:0 11.7:1b 25.9:1 26.1:1 {Length}:1");
        for (var i = 0; i < troupe.Length; i++)
        {
            // An offset of 900 puts even the innermost actors outside the picture: -190 - 900 =
            // -1090, beyond -960. They are away from 16.9 to 21.6, which encloses the foes' stay
            // from 17 to 21.54.
            float at = 12 + i * .28f, from = i > 2 ? 900 : -900, second = 22 + i * .1f;
            // They hop in, make room for the foes, and come back to ask you in.
            rig.Clip($"troupe{i}.x 0:{from} {at}:{from} {at + .5f}:0o 16.4:0 16.9:{from}i 21.6:{from} {second + .5f}:0o 26:0 {Length}:0");
            rig.Clip(
                $"troupe{i}.y 0:0 {at}:0 {at + .16f}:-70o {at + .32f}:0i {at + .42f}:-34o {at + .52f}:0i 21.7:0 {second + .2f}:-60o {second + .4f}:0i 26.2:0 {Length}:0");
            // The last actor starts at 13.4 and ends this sway at 15.2. With this spacing a ninth
            // would reach 16.04 and pass the fixed key at 16.
            rig.Clip($"troupe{i}.r 0:0 {at + .5f}:0 {at + .9f}:2 {at + 1.8f}:-2 16:0 23.4:0 24:{(i % 2 == 0 ? 3 : -3)} 25:0 {Length}:0");
            rig.Clip($"troupe{i}.a 0:1 26.1:1 26.6:0 {Length}:0");
        }
        for (var i = 0; i < foes.Length; i++)
        {
            var at = 17 + i * .45f;
            Stay(rig, "foe" + i, at, 21.3f);
            rig.Clip($"foe{i}.sy 0:1 {at}:.9 {at + .3f}:1.05o {at + .5f}:1 {at + 1.6f}:1.015 {at + 2.6f}:1 {Length}:1");
            rig.Clip($"foe{i}.r 0:0 {at + .5f}:0 {at + 1.4f}:2 {at + 2.4f}:-2 21.4:0 {Length}:0");
        }
        for (var i = 0; i < words.Length; i++)
        {
            var (from, to, _) = words[i];
            rig.Clip($"words{i}.a 0:0 {from}:0 {from + .4f}:1 {to}:1 {to + .4f}:0 {Length}:0");
            rig.Clip($"words{i}.y 0:14 {from}:14 {from + .4f}:0o {Length}:0");
        }
        // The swags drop as the actors fade and the chair has folded, so the stage is clear when
        // the name reaches full size at 27.
        rig.Clip($"swags.y 0:-240 26:-240 26.5:0b {Length}:0");
        rig.Clip($"name.size 0:0 26.5:0 27:1b {Length}:1.04");
        Strikes.Throw(rig, 6, 26.8f, 28.6f, 700);
        rig.Save(archive, name);
    }

    /// <summary>
    /// The figure is drawn at its final x, so its x track is an offset from there and 0 means home.
    /// </summary>
    static void Actor(EffectRig rig, string name, string id, float x, float size, bool left) =>
        rig.Part(name, paper => Actors.Stand(paper, id, x, Floor, size, "smile", left), x, Floor);

    /// <summary>Turns its face to us like a card, and its edge when it goes.</summary>
    static void Stay(EffectRig rig, string name, float from, float to) =>
        rig.Clip($"{name}.sx 0:0 {from}:0 {from + .3f}:1b {to}:1 {to + .24f}:0i {Length}:0");

    static void Night(Paper paper)
    {
        paper.Canvas.Translate(-960, -540);
        // Reaches 60 beyond the picture at the sides and 20 above and below, so that no bare edge
        // shows.
        var whole = new SKRect(-60, -20, 1980, 1100);
        Theatre.Sky(paper, whole, 960, 380, 230, Tint.Hex("7c5a70"), Tint.Hex("1d1622"));
        // The scenery is laid from back to front: the near hill has to come after the houses and
        // cypresses to cover their feet.
        using (var far = Scenery.Hill(whole, 720, 22, 2.1f))
            paper.Cut(far, new Sheet(Tint.Hex("664860"), Tint.Hex("543b51")) { Height = 1.2f });
        foreach (var (x, scale) in new[] { (250f, .9f), (420, .7f), (1490, .8f), (1680, 1f) })
            Theatre.House(paper, x, 742, scale, Tint.Hex("5a4058"));
        foreach (var (x, high) in new[] { (120f, 190f), (560, 130), (1360, 140), (1810, 210) })
            Theatre.Cypress(paper, x, 760, high, Tint.Hex("42304a"));
        using (var near = Scenery.Hill(whole, 800, 16, .7f))
            paper.Cut(near, new Sheet(Tint.Hex("48344c"), Tint.Hex("2d1f34")) { Height = 1.6f });
        foreach (var (x, y, r) in new[] { (300f, 260f, 15f), (460, 170, 10), (1500, 190, 12), (1660, 300, 16), (1240, 130, 9) })
            Scenery.HangingSpark(paper, x, y, r);
        Scenery.Vignette(paper, .4f, 0);
    }

    /// <summary>座長の席.</summary>
    static void Chair(Paper paper)
    {
        foreach (var x in new[] { -62f, 50 })
        {
            using var leg = Shapes.Box(x, Floor - 96, 14, 98, 3);
            paper.Cut(leg, new Sheet(Palette.Gold.Darker(.2f)) { Height = .6f });
        }
        // Invariant formatting keeps the path readable whatever the culture of the machine. The
        // lower edges of back and cloth, and the tops of the legs, end behind the seat, which is
        // cut later and covers Floor - 122 to Floor - 86.
        using (var back = Shapes.Svg(FormattableString.Invariant(
            $"M-62 {Floor - 100} V{Floor - 270} Q-56 {Floor - 330} 0 {Floor - 336} Q56 {Floor - 330} 62 {Floor - 270} V{Floor - 100} Z")))
            paper.Cut(back, new Sheet(Palette.Gold) { Height = 1.2f });
        using (var cloth = Shapes.Svg(FormattableString.Invariant(
            $"M-46 {Floor - 110} V{Floor - 264} Q-42 {Floor - 312} 0 {Floor - 316} Q42 {Floor - 312} 46 {Floor - 264} V{Floor - 110} Z")))
            paper.Cut(cloth, new Sheet(Tint.Hex("98383f")) { Height = .3f });
        using (var seat = Shapes.Ticket(-76, Floor - 122, 152, 36, 9)) paper.Cut(seat, new Sheet(Tint.Hex("b2474c")) { Height = 1 });
        using var spark = Shapes.Spark(0, Floor - 234, 24);
        paper.Cut(spark, new Sheet(Palette.LightGold) { Height = .4f, Grain = .3f });
    }
}
