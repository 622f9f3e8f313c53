/*
 * Builds the movie of a draw as one rig with a single six-second clip. Save first adds the parts,
 * from the sun at the back to the knob on the closed curtain, then writes the tracks that move
 * them, and stores the rig last. Spill and Sun draw what depends on the rarity, Bell draws the
 * bell, and Hurry writes the hops of one shadow. The tracks share one timeline, so moving a step
 * in time means checking the light, the shadows and the curtain together.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The movie of a draw: the bell rings, a lamp goes on behind the curtain, and the shadows of the troupe hurry to their places. Then
/// the light takes the colour of the rarest role, and the curtain opens.
/// </summary>
static class BehindCurtain
{
    /// <summary>
    /// Indexed by rarity, so only 0 to 5 are valid and the order matters.
    /// </summary>
    public static readonly string[] Lights = ["c9bcae", "93a67c", "7f9fb4", "5480b4", "dba24c", "c8646c"];
    /// <summary>
    /// Used in place of the single light at rarity 5. The rays take them by i % 4, so a change in
    /// their number has to reach Sun.
    /// </summary>
    static readonly string[] allColors = ["b23b40", "#gold", "4f8f68", "4a6fa8"];

    /// <summary>
    /// Length is the clip's duration in seconds and the time of the closing keys. Floor is the
    /// height at which the shadows' feet stand.
    /// </summary>
    const float Length = 6, Floor = 452;

    /// <summary>The shadows: who they are, where they stop, and how large they are. Figures nearer to the lamp have larger shadows.</summary>
    static readonly (string Id, float X, float High)[] cast =
        [("0C000010", -620, 560), ("09000010", -320, 640), ("05000030", -30, 490), ("0A000010", 260, 620), ("01000010", 590, 560)];

    /// <summary>The times of the steps. The last three are audible.</summary>
    static readonly float[] steps = [1.1f, 1.36f, 1.62f, 1.88f, 2.14f, 2.44f, 2.8f, 3.1f, 3.38f];

    // Shared by all movies.
    static readonly Lazy<SKImage[]> shadows = new(() => [.. cast.Select(one =>
    {
        // Runs once, at the first access, also when several threads ask at the same time. The
        // images stay in memory for later movies, so nobody may dispose them. The feet are at 360,
        // 740, which the drawing in Save relies on.
        using var picture = Bitmaps.Draw(720, 760,
            paper => paper.Silhouette(Tint.Hex("5a2426"), () => Actors.Stand(paper, one.Id, 360, 740, one.High, left: true)));
        return SKImage.FromBitmap(picture);
    })]);

    public static void Save(DrawnArchive archive, string name, int rarity)
    {
        // Throws for a rarity outside the table, before a rig exists.
        var light = Tint.Hex(Lights[rarity]);
        using var rig = new EffectRig(2120, .7f);
        // Drawn at half the resolution, since it is large and always moving.
        rig.Part("sun", paper => paper.At(0, -40, () => Sun(paper, rarity, light), 0, .5f), 0, -40, rest: [0, 0, 0, 2, 2]);
        Curtains.Hang(rig, Curtains.Wine);
        rig.Part("dusk", paper =>
        {
            // A plain colour can be stretched without loss: the small box times the rest scale of
            // 10 covers 1960 by 1120.
            using var small = Shapes.Box(-98, -56, 196, 112);
            paper.Flat(small, Tint.Hex("140a18"));
        }, rest: [0, 0, 0, 10, 10]);
        // The lamp behind the curtain: sheets of light, weaker towards the sides.
        rig.Part("lamp", paper => paper.At(0, 0, () =>
        {
            // The sheets overlap, so the middle gets the light of all four and the outermost ring
            // only that of the first. They are drawn at a quarter of their size, which the
            // lamp.size of 4 makes up for.
            foreach (var (r, color, strength) in new[] { (940f, "e8704a", .26f), (760, "f08a50", .26f), (560, "ffa860", .28f), (340, "ffd08a", .26f) })
            {
                using var sheet = Shapes.Oval(0, 0, r, r * .6f);
                paper.Flat(sheet, Tint.Hex(color).Fade(strength));
            }
        }, 0, .25f), rest: [0, 0, 40, 0, 0]);
        for (var i = 0; i < cast.Length; i++)
        {
            var shadow = shadows.Value[i];
            // The picture is drawn at half its size and doubled by the rest scale. Its feet, 740 /
            // 2 = 370 below the top edge, land exactly on Floor.
            rig.Part("shadow" + i, paper =>
                paper.Canvas.DrawImage(shadow, SKRect.Create(-180, Floor - 370, 360, 380), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)),
                0, Floor, rest: [0, 0, 0, 2, 2]);
        }
        Spill(rig, rarity, light);
        rig.Part("floor", paper => paper.At(-960, -540, () => Theatre.Boards(paper, 996, Tint.Hex("7a4a46"))), 0, 460, rest: [0, 0, 160, 1, 1]);
        rig.Part("border", paper => paper.At(-960, -540, () => Theatre.Swags(paper, 130)));
        rig.Part("rope", paper =>
        {
            // Stretched 6.4 times downwards from its top at -560, the rope reaches -176, just past
            // the bell's loop.
            using var rope = Shapes.Box(-6, -560, 12, 60);
            paper.Cut(rope, new Sheet(Palette.LightGold, Palette.Gold) { Height = 0, EdgeWidth = 1.4f });
        }, 0, -560, rest: [0, 0, -700, 1, 6.4f]);
        rig.Part("bell", Bell, 0, -560, rest: [0, 0, -700, 1, 1], rim: true);
        // The knob on the closed curtain. The movie starts when the player taps.
        rig.Part("knob", paper =>
        {
            using (var rosette = Shapes.Star(0, -20, 128, 112, 24)) paper.Cut(rosette, new Sheet(Palette.Gold, Palette.DeepGold) { Height = 1.8f });
            using (var disc = Shapes.Disc(0, -20, 92)) paper.Cut(disc, new Sheet(Tint.Hex("7a2c3a"), Tint.Hex("5c2030")) { Height = .8f });
            using var spark = Shapes.Spark(0, -20, 76);
            paper.Cut(spark, new Sheet(Tint.Hex("f8e6bc"), Tint.Hex("e9c27a")) { Height = 1 });
        }, 0, -20, rest: [0, 0, 0, 0, 0]);
        Strikes.Scraps(rig, light, 6);

        // Without "loop", since the movie plays once.
        rig.Clip($"[play {Length}]");
        // The knob rests at scale 0, so only this track makes it visible, until it spins away at
        // .24.
        rig.Clip($"knob.size 0:1 .08:1.12o .24:0i {Length}:0");
        rig.Clip($"knob.r 0:0 .24:70i {Length}:70");
        // Rope and bell have the same anchor and get the same keys, so they drop, swing and leave
        // as one. The swing dies down from 15 to 3 degrees.
        foreach (var part in new[] { "rope", "bell" })
        {
            rig.Clip($"{part}.y 0:-660 .3:0b 2:0 2.5:-700i {Length}:-700");
            rig.Clip($"{part}.r 0:0 .2:0 .42:15 .78:-14 1.14:11 1.5:-8 1.86:5 2.2:-3 2.6:0 {Length}:0");
        }
        rig.Clip($"dusk.a 0:0 .4:0 1:.5 3.5:.5 3.8:0 {Length}:0");
        rig.Clip($"lamp.size 0:0 .6:0 1:4b 3.5:4 {Length}:4");
        // Dips briefly at 1.7 like a flicker, and goes out by 3.7, while the curtain is starting
        // to open.
        rig.Clip($"lamp.a 0:1 1.6:1 1.7:.9 1.9:1 3.4:1 3.7:0 {Length}:0");
        // Up by .6, before the first shadow sets foot on it, and down again once the shadows are
        // gone.
        rig.Clip($"floor.y 0:160 .1:160 .6:0o 3.6:0 4.1:160i {Length}:160");
        for (var i = 0; i < cast.Length; i++) Hurry(rig, i);
        // The gap widens with the last three steps: the keys at 3.1 and 3.38 are exact step times,
        // and the one at 2.85 comes just after the step at 2.8.
        rig.Clip($"spill.sx 0:0 2.4:0 2.85:.45o 3.1:.6 3.38:.95 3.85:2.8i 4.05:2.8 {Length}:2.8");
        rig.Clip($"spill.a 0:0 2.4:0 2.85:.7 3.7:1 4.05:0 {Length}:0");
        // The seam's opacity is 1 from the start, so its width of 0 is what hides it until 2.8.
        rig.Clip($"seam.sx 0:0 2.8:0 2.95:.5o 3.5:1.2 3.85:9i 4:0 {Length}:0");
        rig.Clip($"seam.a 0:1 3.7:1 4:0 {Length}:0");
        Curtains.Open(rig, 3.55f, Length, .75f);
        rig.Clip($"border.y 0:0 3.6:0 4.2:-220i {Length}:-220");
        rig.Clip($"sun.r 0:0 {Length}:{(rarity > 3 ? 80 : 36)}l");
        // The sun is drawn at half its size, so 2 is its normal size and 3.8 at the end is nearly
        // double.
        rig.Clip($"sun.size 0:2 4.3:2 4.6:2.5o 5.6:2.2 {Length}:3.8i");
        rig.Clip($"sun.a 0:1 5.4:1 {Length}:0");
        Strikes.Throw(rig, 6, 4.4f, 5.8f, 760);
        rig.Save(archive, name);
    }

    /// <summary>Moves a shadow from the right to its place in small hops, each slightly out of step.</summary>
    static void Hurry(EffectRig rig, int i)
    {
        // The delays are 0, .1, .2, .05 and .15, so no two of the five shadows step together.
        var (x, late) = (cast[i].X, .05f * (i * 2 % 5));
        // Every shadow starts 1720 to the right of its place. The last step keeps only .4 of the
        // delay, so that they all arrive within .08 seconds.
        float far = x + 1720, last = steps[^1] + late * .4f;
        string along = $"0:{far}", up = "0:0", lean = "0:0";
        for (var s = 0; s < steps.Length; s++)
        {
            // A hop takes .16 seconds and the last two steps are .28 apart, so the shortened delay
            // allows at most .2. The third shadow uses it up: it lands at 3.3 and starts its last
            // hop at 3.3. A longer delay would put the keys out of order.
            var at = steps[s] + late * (s == steps.Length - 1 ? .4f : 1);
            // One ninth of the way per step, about 191. The third shadow goes from 1690 to about
            // 1499 first, and the last step leaves exactly x.
            var to = x + (far - x) * (1 - (s + 1f) / steps.Length);
            // The first key repeats the previous position, so the shadow stands still between hops
            // instead of gliding.
            along += $" {at - .16f:0.###}:{to + (far - x) / steps.Length:0.#} {at:0.###}:{to:0.#}";
            up += $" {at - .16f:0.###}:0 {at - .08f:0.###}:-30 {at:0.###}:0";
            // Leans one way and then the other, with the key in mid-hop. The track gets back to 0
            // at the last landing.
            lean += $" {at - .08f:0.###}:{(s % 2 == 0 ? -6 : 3)}";
        }
        rig.Clip($"shadow{i}.x {along} {Length}:{x}");
        rig.Clip($"shadow{i}.y {up} {Length}:0");
        rig.Clip($"shadow{i}.r {lean} {last}:0 {Length}:0");
        // The shadows are opaque, so that they don't get darker where they overlap.
        rig.Clip($"shadow{i}.a 0:0 .7:0 1:1 3.45:1 3.68:0 {Length}:0");
    }

    static void Sun(Paper paper, int rarity, SKColor light)
    {
        for (var i = 0; i < 24; i++)
        {
            // The rarest light has all colours.
            var color = rarity == 5 ? Tint.Hex(allColors[i % 4]).Lighter(.06f) : i % 2 == 0 ? light : light.Lighter(.3f);
            // 24 rays of 15 degrees close the circle.
            using var ray = Shapes.Fan(0, 0, 0, 1000, i * 15, i * 15 + 15, 1, 0);
            paper.Cut(ray, new Sheet(color) { Height = i % 2 * .9f, EdgeWidth = 1 });
        }
        var pleat = rarity switch { 5 => Tint.Hex("e9b963"), 4 => Tint.Hex("c4524c"), _ => light.Lighter(.45f) };
        paper.Pleats(0, 0, 170, 330, 0, 360, 48, pleat.Lighter(.3f), pleat.Darker(.08f), 2);
        // Turned by 4 degrees against the larger ring, so that the folds don't line up.
        paper.Pleats(0, 0, 150, 256, 4, 364, 40, Tint.Hex("f6e3bd"), pleat.Lighter(.12f), 1.4f);
        paper.At(0, 40, () => SummoningMovies.Moon(paper, 190));
    }

    /// <summary>Adds the light that comes through the gap in the curtain.</summary>
    static void Spill(EffectRig rig, int rarity, SKColor light)
    {
        // This and the seam rest at a width of 0, so they stay unseen until their sx tracks open
        // them.
        rig.Part("spill", paper =>
        {
            SKColor[] colours = rarity == 5 ? [.. allColors.Select(Tint.Hex)] : [light];
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 34);
            for (var i = 0; i < colours.Length; i++)
            {
                // Spreads the beams evenly around the middle: four lie at -126, -42, 42 and 126, a
                // single one at 0.
                var x = (i - (colours.Length - 1) / 2f) * 84;
                // Widens from 52 at the top to 148 at the bottom, and moves outwards by 1.9, so
                // the beams fan out.
                using var beam = Shapes.Svg($"M{x - 26} -560 H{x + 26} L{x * 1.9f + 74} 560 H{x * 1.9f - 74} Z");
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
    }

    /// <summary>Draws a brass bell in five sheets, with a pleated band above its rim.</summary>
    static void Bell(Paper paper)
    {
        SKColor bright = Tint.Hex("f6d48e"), brass = Tint.Hex("e3ac5c"), deep = Tint.Hex("b57c38");
        // Comes first, so that the body and the lip cover its upper part and only the lower end
        // shows.
        using (var clapper = Shapes.Disc(0, 74, 31)) paper.Cut(clapper, new Sheet(deep, deep.Darker(.3f)) { Height = .8f });
        using (var loop = Shapes.Disc(0, -206, 27).Without(Shapes.Disc(0, -206, 12))) paper.Cut(loop, new Sheet(brass) { Height = .8f });
        using (var back = Shapes.Svg("M0 -186 Q106 -182 116 -58 Q120 10 158 52 H-158 Q-120 10 -116 -58 Q-106 -182 0 -186 Z"))
            paper.Cut(back, new Sheet(brass, deep) { Height = 1.6f, EdgeWidth = 2 }, () =>
            {
                // The light comes from the upper left: one lighter and one darker sheet.
                using var lit = Shapes.Svg("M-10 -190 Q-84 -170 -88 -52 Q-90 4 -118 60 H-20 Q-34 -20 -34 -76 Q-34 -150 -10 -190 Z");
                paper.Cut(lit, new Sheet(bright, brass) { Height = .4f, EdgeWidth = 1.4f });
                using var shade = Shapes.Svg("M58 -190 Q84 -110 84 -40 Q88 20 112 60 H180 V-190 Z");
                paper.Cut(shade, new Sheet(deep.Lighter(.06f), deep.Darker(.16f)) { Height = .4f, EdgeWidth = 1.2f });
            });
        // Lies over the body's lower edge at 52 and hides it.
        using (var lip = Shapes.Svg("M-166 44 Q0 62 166 44 L174 70 Q0 92 -174 70 Z"))
            paper.Cut(lip, new Sheet(bright, brass) { Height = .9f, EdgeWidth = 1.8f });
        using (var band = Shapes.Svg("M-121 -18 Q0 2 121 -18 L128 6 Q0 28 -128 6 Z"))
            paper.Cut(band, new Sheet(Palette.Wine.Lighter(.06f), Palette.Wine.Darker(.1f)) { Height = .5f, EdgeWidth = 1.4f });
        Icons.Draw(paper, "summon", -44, -128, 88, new(Tint.Hex("fff4dc"), Palette.Wine), .5f);
    }
}
