/*
 * Lists the upgrade materials and paints their pictures. All yields the coloured kinds by looping
 * over the colors table, whose digit goes into the id and whose three colours go to the shared
 * painters Lines, Script and Pattern; the other materials have a painter each. Painters run only
 * when a delegate is called, and each needs nothing but its Cutter and arguments. Hand and Screw
 * are public building blocks that take a position, so other classes can draw them too.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Materials for イデア and equipment: parts of plays, paper patterns, polish, left-over screws.</summary>
static class Materials
{
    const string Ivory = "f6ecdc", Gold = "#gold", Light = "#gold_light", Deep = "#gold_deep";

    /// <summary>
    /// Digit is the part of the id that tells the colours apart. Main may be a name with # or bare
    /// hex, so pass it on as it is and do not parse it as hex.
    /// </summary>
    static readonly (int Digit, string Name, string Main, string Dark, string Ground)[] colors =
        [(1, "赤", "c8443f", "8f2f33", "4f2c32"), (2, "青", "#blue", "2f568c", "283a56"), (3, "緑", "#green", "3f7048", "2c4434")];

    public static IEnumerable<Thing> All()
    {
        foreach (var color in colors)
        {
            // Digit 2 gives 300021 here and 300022 for the script. The loop variable is new in
            // each round, so a delegate that runs later still has its own colour.
            yield return new($"3000{color.Digit}1", color.Name + "の書き抜き", color.Ground, c => Lines(c, color.Main, color.Dark));
            yield return new($"3000{color.Digit}2", color.Name + "の台本", color.Ground, c => Script(c, color.Main, color.Dark));
        }
        // White stands outside the table because it has its own line colour and a darker sheet;
        // the default sheet is nearly as pale as this coat. Its 400000 takes the place that digit
        // 0 would have.
        yield return new("400000", "白の型紙", "4a4048", c => Pattern(c, "f8f2e8", "a8949a", "8f86a4"));
        foreach (var color in colors)
            yield return new($"40000{color.Digit}", color.Name + "の型紙", color.Ground, c => Pattern(c, color.Main, Ivory));
        yield return new("410001", "芸の写し", "4b3a2c", Copy);
        yield return new("600001", "とぎ砂", "3c3f46", Sand);
        yield return new("600002", "つや出しロウ", "4a3426", Wax);
        yield return new("600003", "みがき布", "2f4440", Cloth);
        yield return new("700001", "消えない火花", "2e2a48", SparkGlass);
        yield return new("700002", "あまったネジ", "44382e", Screws);
    }

    /// <summary>One actor's lines on a folded sheet.</summary>
    static void Lines(Cutter c, string main, string dark) => c.Turned(50, 50, -9, () =>
    {
        c.Cut("M22 8 H64 L80 24 V94 H22 Z", Ivory, .8f, () =>
        {
            c.Print("M22 8 H32 V94 H22 Z", main);
            c.Line("M40 36 H72 M40 46 H66 M40 56 H72 M40 66 H58", "8d7b78", 3, .75f);
            c.Line("M40 77 H72", main, 5);
        });
        // Fills the corner that the sheet leaves out between (64, 8) and (80, 24), so it reads as
        // folded over.
        c.Cut("M64 8 L80 24 H64 Z", "dccdb8", .4f);
        c.Disc(47, 23, 6, dark, .2f);
    });

    /// <summary>The whole play: a sewn book with a ribbon and the mask of the stage.</summary>
    static void Script(Cutter c, string main, string dark) => c.Turned(50, 50, 7, () =>
    {
        // The ribbon goes first, so the book hides its upper part and only the ends below y 90
        // show.
        c.Cut("M62 80 H72 V100 L67 94 L62 100 Z", Light, .4f);
        c.Box(19, 10, 66, 80, dark, .8f, 3);
        c.Box(23, 13, 60, 74, Ivory, 0, 2);
        c.Line("M80 16 V84 M76.5 16 V84", "c9b8a4", 1, .8f);
        // The front cover ends at x 75 and the pages at x 83, which leaves a strip where the two
        // page lines at 76.5 and 80 can be seen.
        c.Box(15, 7, 60, 80, main, .5f, 3, () =>
        {
            c.Print("M15 7 H25 V87 H15 Z", dark);
            c.Line("M20 14 V80", Light, 1.4f, .8f);
        });
        c.Cut("M34 30 Q51 21 68 30 Q70 56 51 67 Q32 56 34 30 Z", Ivory, .4f);
        c.Print("M39 39 Q43 35 48 40 Q43 43 39 39 Z M54 40 Q59 35 63 39 Q59 43 54 40 Z M42 50 Q51 56 60 50 Q58 60 51 60 Q44 60 42 50 Z", dark);
    });

    /// <summary>A paper pattern for a coat.</summary>
    static void Pattern(Cutter c, string main, string line, string sheet = "e5d8c4")
    {
        c.Cut("M2 8 H98 V96 H2 Z", sheet, .7f, () => c.Line("M2 30 H98 M2 52 H98 M2 74 H98 M26 8 V96 M50 8 V96 M74 8 V96", "b9a68c", .9f, .5f));
        c.Cut("M36 16 L50 30 L64 16 L80 24 L94 56 L80 62 L71 45 L69 58 L84 90 L50 82 L16 90 L31 58 L29 45 L20 62 L6 56 L20 24 Z", main, .5f);
        // Dashes are 4 long with gaps of 3, starting with a full dash. The intervals come in pairs
        // of on and off, so their count has to stay even.
        using var dashes = SKPathEffect.CreateDash([4, 3], 0);
        // Follows the coat's outline a few units further in; if the coat changes shape, this path
        // has to follow by hand.
        using var seam = Shapes.Svg("M36 21 L50 36 L64 21 L77 27 L89 54 L82 57 L71 36 L65 59 L78 84 L50 77 L22 84 L35 59 L29 36 L18 57 " +
            "L11 54 L23 27 Z");
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 1, PathEffect = dashes };
        using var cut = new SKPathBuilder();
        // Turns the dashed stroke into an outline that can be filled, because Print is given a
        // shape and a colour and knows nothing of this paint. The paint's own colour plays no
        // part.
        paint.GetFillPath(seam, cut);
        // Detach takes the finished path out of the builder, so it needs its own using. It is
        // disposed when Pattern returns, and Print has to be done with it by then.
        using var stitches = cut.Detach();
        c.Print(stitches, line, .9f);
        foreach (var y in new[] { 42f, 50f }) c.Disc(50, y, 1.7f, line, 0);
    }

    /// <summary>A copied craft: two hands on a scroll.</summary>
    static void Copy(Cutter c)
    {
        c.Cut("M20 20 H80 V80 H20 Z", Ivory, .8f, () => c.Print("M20 20 H80 V28 H20 Z", Deep, .3f));
        Hand(c, 39, -1);
        Hand(c, 61, 1);
        foreach (var y in new[] { 14f, 86f })
        {
            c.Tube($"14,{y},13 86,{y},13", "e3d3ba", .6f);
            c.Disc(11, y, 7, Gold, .4f);
            c.Disc(89, y, 7, Gold, .4f);
        }
    }

    /// <summary>
    /// Paints one hand around x, its palm at y 60. side is -1 for the left hand and 1 for the
    /// right; it only mirrors the thumb, since the fingers are laid out about x.
    /// </summary>
    public static void Hand(Cutter c, float x, int side)
    {
        // Tips spread wider than their roots: for x 39 the first finger goes from 34.2 at its root
        // to 31 at its tip.
        foreach (var (dx, top, tilt) in new[] { (-6f, 37f, -2f), (-2f, 33f, -.6f), (2f, 34f, .6f), (6f, 38f, 2f) })
            c.Tube($"{x + dx + tilt},{top},4 {x + dx * .8f},52,4.4", "b5533a", 0);
        // The thumb points inward. Copy's hands at 39 and 61 both put its tip at x 50, so the
        // thumbs meet in the middle.
        c.Tube($"{x - side * 11},50,4 {x - side * 4},60,5", "b5533a", 0);
        c.Oval(x, 60, 8.4f, 9, "b5533a", 0);
    }

    static void Sand(Cutter c)
    {
        c.Cut("M6 92 Q24 70 48 72 Q78 74 94 92 Z", "dcc08d", .5f, () =>
        {
            var dice = new Dice(5);
            for (var i = 0; i < 34; i++)
            {
                // Each grain is a path of its own, freed at the end of its round, so it must be
                // printed before then.
                using var grain = Shapes.Disc(dice.Between(12, 88), dice.Between(76, 92), dice.Between(.6f, 1.3f));
                c.Print(grain, i % 2 == 0 ? "a8854f" : "f6e6bf", .8f);
            }
        });
        // The sack comes after the heap and hides its middle, so sand shows only at the sides and
        // below.
        c.Cut("M30 30 Q10 56 20 80 Q48 88 76 80 Q88 56 68 30 Z", "a8774a", .8f, () =>
            c.Line("M38 36 Q30 58 34 84 M60 36 Q68 58 64 84", "7d5434", 1.6f, .5f));
        c.Cut("M30 30 Q26 16 34 10 L42 16 L50 8 L58 16 L66 10 Q74 16 68 30 Z", "bb8a5a", .5f);
        c.Tube("28,31,5 49,35,6 70,31,5", "c8443f", .4f);
        c.Disc(49, 58, 12, Ivory, .3f);
        c.Line("M42 62 L56 54 M43 55 L49 51", "8d7b78", 2.2f);
    }

    static void Wax(Cutter c)
    {
        // The tin is a stack: this oval is the bottom, the wall spans x 9 to 91, and an equal oval
        // at y 52 is the rim. A new radius has to go into all three, as 50 ± 41 gives the wall's
        // edges.
        c.Oval(50, 70, 41, 18, Deep, .8f);
        c.Cut("M9 52 H91 V70 Q91 88 50 88 Q9 88 9 70 Z", Gold, 0, () => c.Print("M9 62 Q50 84 91 62 V70 Q50 92 9 70 Z", "c4542f", .85f));
        c.Oval(50, 52, 41, 18, Light, 0);
        c.Oval(50, 52, 34, 13.5f, "f4dd9c", 0, () => c.Line("M26 50 Q40 42 52 50 T78 50", "d9b766", 3, .8f));
        c.Turned(70, 26, 16, () =>
        {
            c.Oval(66, 28, 26, 11, Gold, .7f);
            // The same oval 2.5 higher leaves a darker edge below, which gives the lid its
            // thickness.
            c.Oval(66, 25.5f, 26, 11, Light, 0);
            c.Spark(66, 25, 8, Ivory, .1f);
        });
    }

    static void Cloth(Cutter c)
    {
        // Half of the plate is polished.
        c.Disc(44, 46, 42, Gold, .9f, () =>
        {
            c.Print("M44 -4 Q60 46 30 100 H-10 V-10 Z", "a87a45", .85f);
            c.Line("M62 12 Q80 28 78 52", "fff0c4", 4, .8f);
        });
        // A rim 8 wide, built from two opposite arcs of radius 42 and 34 about the plate's centre,
        // (44, 46).
        c.Cut("M44 4 A42 42 0 1 1 43.9 4 Z M44 12 A34 34 0 1 0 44.1 12 Z", Light, .2f);
        c.Turned(62, 68, -14, () =>
        {
            c.Cut("M32 42 H92 V98 H32 Z", "4fa0a2", .9f, () =>
            {
                c.Print("M44 42 H50 V98 H44 Z M74 42 H80 V98 H74 Z M32 52 H92 V58 H32 Z M32 82 H92 V88 H32 Z", "8fd0c8", .8f);
                c.Line("M36 46 H88 V94 H36 Z", Ivory, 1.6f, .8f);
            });
            // The corner is painted over, not cut away, in the ground colour that All gives this
            // item; change both together. The next triangle is the flap folded along the same
            // diagonal.
            c.Cut("M32 42 H62 L32 72 Z", "2f4440", 0);
            c.Cut("M62 42 L32 72 L62 70 Z", "bfe6dd", .6f);
        });
        c.Spark(70, 20, 15, Ivory, .4f);
        c.Spark(86, 34, 6, Light, .3f);
    }

    /// <summary>A spark under a glass.</summary>
    static void SparkGlass(Cutter c)
    {
        c.Box(18, 82, 64, 12, Deep, .8f, 3);
        c.Box(24, 76, 52, 9, Gold, .4f, 3);
        c.Cut("M26 78 V44 Q26 16 50 16 Q74 16 74 44 V78 Z", "5d6a94", .3f, () =>
            c.Print("M31 74 V46 Q32 26 44 22 Q37 30 37 48 V74 Z", Ivory, .35f));
        c.Disc(50, 12, 6, Gold, .4f);
        // The light is painted after the glass, so the dome and its reflection do not dim it.
        c.Glow(50, 50, 32, "ffc46a", .85f);
        c.Star(50, 51, 21, 8, 8, "f0953f", .3f);
        c.Spark(50, 51, 19, "fff0c4", .2f);
    }

    static void Screws(Cutter c)
    {
        // Screws that fell out of the jar.
        Screw(c, 33, 50, -24, "cfc9cc", "8d8088", false);
        Screw(c, 68, 46, 18, Light, Deep, false);
        // Nearly level at 84 degrees and painted last, so it lies across the other two.
        Screw(c, 50, 62, 84, "d98d5c", "8f5233", false);
    }

    /// <summary>Draws a screw that points down. The thread of a <paramref name="strange"/> one runs the other way.</summary>
    public static void Screw(Cutter c, float x, float y, float turn, string main, string dark, bool strange, float size = 1) =>
        c.Turned(x, y, turn, () =>
    {
        float At(float value) => value * size;
        c.Cut($"M{x - At(6)} {y - At(20)} H{x + At(6)} V{y + At(22)} L{x} {y + At(33)} L{x - At(6)} {y + At(22)} Z", dark, .7f);
        for (var i = 0; i < 6; i++)
        {
            // Six ridges, 7 apart, from 14 above y to 21 below.
            var at = y + At(-14 + i * 7);
            // Left ends sit half a slope lower and right ends half a slope higher. With y 50 and
            // size 1 the first ridge climbs from 38 to 34; a strange one drops from 34 to 38.
            var slope = At(strange ? -4 : 4);
            c.Tube($"{x - At(8)},{at + slope / 2},{At(3)} {x + At(8)},{at - slope / 2},{At(3)}", main, .15f);
        }
        c.Cut($"M{x - At(15)} {y - At(22)} Q{x - At(13)} {y - At(36)} {x} {y - At(36)} Q{x + At(13)} {y - At(36)} {x + At(15)} {y - At(22)} Z", main, .4f);
        // The slot starts 1 above the top of the head, so it cuts through the edge.
        c.Print($"M{x - At(2.4f)} {y - At(37)} H{x + At(2.4f)} V{y - At(29)} H{x - At(2.4f)} Z", dark);
    });
}
