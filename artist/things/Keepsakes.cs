/*
 * Lists the keepsakes and paints each one with a method of its own, which All hands over as a
 * delegate and does not call itself. The painters share only the colour constants and keep no
 * state, so they can run in any order. Within a painter the order of calls matters, since later
 * shapes lie over earlier ones and hide their ends and joints. Coordinates run from about 0 to 100
 * with y growing downward.
 */
namespace MirelQuorin.Artist;

/// <summary>Accessories that were made for one イデア.</summary>
static class Keepsakes
{
    /// <summary>
    /// Colours come in two forms, names with a leading # and bare hex digits; keep each in its own
    /// form.
    /// </summary>
    const string Ivory = "f6ecdc", Gold = "#gold", Light = "#gold_light", Deep = "#gold_deep", Ink = "3a2b35", Wine = "b23b40", Red = "4f2c32",
        Blue = "283a56", Green = "2c4434";

    public static IEnumerable<Thing> All()
    {
        yield return new("3101", "門番のドアノッカー", Blue, Knocker, 5);
        yield return new("3102", "さかさ手鏡", Green, Mirror, 5);
        yield return new("3103", "くもらないゴーグル", Red, Goggles, 5);
        yield return new("3104", "延滞者名簿", Red, Register, 5);
        yield return new("3105", "まっすぐな羽根", Green, Feather, 5);
        yield return new("3106", "もう一本の足", Green, Leg, 5);
        yield return new("3107", "四十二番の階段", Red, Stairs, 5);
        yield return new("3108", "はずれない耳あて", Green, Muffs, 5);
    }

    /// <summary>A door knocker: a lion with a ring.</summary>
    static void Knocker(Cutter c)
    {
        // Twelve leaves at .5236 radians, a twelfth of a turn, make the mane. For i = 3 the angle
        // is a quarter turn and the tip lands at (50, 78), straight below the centre.
        for (var i = 0; i < 12; i++) c.Leaf(50, 40, 50 + 40 * MathF.Cos(i * .5236f), 40 + 38 * MathF.Sin(i * .5236f), 20, i % 2 == 0 ? Deep : Gold, .4f);
        c.Disc(50, 40, 27, Light, .7f);
        foreach (var x in new[] { 30f, 70f }) c.Disc(x, 20, 8, Gold, .5f);
        c.Line("M32 31 Q39 25 45 31 M55 31 Q61 25 68 31", Ink, 3.4f);
        c.Disc(39, 37, 4, Ink, 0);
        c.Disc(61, 37, 4, Ink, 0);
        c.Cut("M43 44 H57 L50 53 Z", Deep, .3f);
        // An SVG arc that ends where it starts draws nothing, so both circles stop a tenth short.
        // The inner one runs the other way round, which leaves it as a hole: radii 23 and 14 about
        // (50, 73) give a band 9 wide.
        c.Cut("M50 50 A23 23 0 1 1 49.9 50 Z M50 59 A14 14 0 1 0 50.1 59 Z", Gold, .9f);
        // Painted after the ring, so the ring seems to hang from behind it.
        c.Oval(50, 56, 13, 5, Light, .5f);
    }

    /// <summary>A mirror that shows the room upside down.</summary>
    static void Mirror(Cutter c) => c.Turned(50, 50, 12, () =>
    {
        c.Tube("50,8,12 50,40,9", Deep, .6f);
        c.Disc(50, 8, 7, Gold, .5f);
        c.Oval(50, 64, 32, 33, Gold, .9f);
        c.Oval(50, 64, 25, 26, "bfe0dc", .2f, () =>
        {
            c.Print("M10 34 H90 V56 H10 Z", "8fc0b8");
            // The roof has its base at y 56 and its point at y 92, so it hangs downward below the
            // wall, which ends at the same y 56.
            c.Print("M50 92 L34 56 H66 Z", "c8443f");
            c.Print("M44 56 H56 V46 H44 Z", Ivory);
            c.Line("M32 84 L58 40", Ivory, 5, .5f);
        });
        foreach (var (x, y) in new[] { (50f, 98f), (17f, 64f), (83f, 64f) }) c.Spark(x, y, 7, Light);
    });

    static void Goggles(Cutter c)
    {
        // The strap starts at -2 and ends at 102, so no end of it shows inside the picture; the
        // lenses go on top.
        c.Tube("-2,46,15 22,40,17 78,40,17 102,46,15", "6d4238", .6f, false);
        foreach (var x in new[] { 29f, 71f })
        {
            c.Disc(x, 52, 24, Deep, .8f);
            c.Disc(x, 52, 20, Gold, .3f);
            c.Disc(x, 52, 15, "9fd0e0", 0, () =>
            {
                // This curve does not move with x, unlike the glint below, so both lenses show
                // parts of one continuous horizon.
                c.Print("M0 62 Q50 50 100 62 V90 H0 Z", "6aa6bf", .8f);
                c.Line($"M{x - 8} 58 L{x + 4} 42", Ivory, 4, .8f);
            });
        }
        c.Box(44, 47, 12, 9, Light, .5f, 3);
        c.Turned(86, 20, 16, () => c.Tube("78,24,9 94,16,9", Ivory, .5f));
        c.Spark(24, 22, 8, Ivory);
    }

    /// <summary>A register of eight years and three days.</summary>
    static void Register(Cutter c)
    {
        c.Cut("M26 14 H78 V80 Q78 98 58 96 L52 90 H26 Z", Ivory, .9f, () =>
        {
            c.Line("M34 28 H70 M34 38 H70 M34 48 H70 M34 58 H70 M34 68 H70 M34 78 H62", "8d7b78", 2.4f, .7f);
            c.Print("M26 14 H31 V98 H26 Z", Wine, .5f);
        });
        c.Tube("20,14,13 84,14,13", Gold, .7f);
        c.Disc(17, 14, 7, Deep, .4f);
        c.Disc(87, 14, 7, Deep, .4f);
        c.Turned(62, 54, -14, () =>
        {
            c.Box(40, 42, 42, 24, Wine, .3f, 3);
            // The word sits on the middle of the label, 40 + 42 / 2 = 61 and 42 + 24 / 2 = 54;
            // move both together.
            c.Word("延滞", 61, 54, 15, Ivory);
        });
    }

    static void Feather(Cutter c)
    {
        c.Box(72, 4, 14, 92, Light, .7f, 1, () =>
        {
            // Marks run from y 8 to 88; multiples of 16 get the long one, so 16 reaches x 82 and
            // 24 stops at 78.
            for (var y = 8; y < 96; y += 8) c.Line($"M72 {y} H{(y % 16 == 0 ? 82 : 78)}", Ink, 1.4f, .8f);
        });
        for (var i = 0; i < 9; i++)
        {
            // Pairs go from the bottom up, from y 70 to 14, so each overlaps the pair below. The
            // first left leaf runs from (44, 80) to (22, 64).
            var y = 70 - i * 7f;
            c.Leaf(44, y + 10, 22, y - 6, 12, i % 2 == 0 ? "6fae64" : "8cc47a", .3f);
            c.Leaf(44, y + 10, 66, y - 6, 12, i % 2 == 0 ? "5b9b63" : "79b56c", .3f);
        }
        // The shaft goes last to cover the inner ends of the leaves at x 44.
        c.Tube("44,98,4 44,2,2", Ivory, .5f);
    }

    /// <summary>A leg with one shoe.</summary>
    static void Leg(Cutter c)
    {
        c.Tube("52,2,15 50,62,13", "a8774a", .7f, false, () => c.Line("M46 6 V60 M56 10 V54", "7d5434", 1.6f, .6f));
        c.Cut("M34 8 L70 4 L66 24 L58 20 L52 28 L44 20 L38 26 Z", "c8443f", .6f);
        // The shoe opens at y 54 and hides the end of the leg at y 62; the band after it covers
        // the opening.
        c.Cut("M36 54 H64 V72 Q86 74 90 90 V94 H36 Z", "5c6f95", .9f, () => c.Print("M36 88 H90 V94 H36 Z", "33406a"));
        c.Box(34, 50, 32, 9, Light, .4f, 3);
        c.Line("M52 66 L62 72 M52 74 L62 66", Ivory, 2.4f);
        foreach (var x in new[] { 22f, 30f }) c.Leaf(38, 60, x, 50, 7, Light, .3f);
    }

    static void Stairs(Cutter c)
    {
        // Steps are 20 wide and 16 high, and the inner shape repeats them 8 lower, which leaves a
        // lighter edge along the top.
        c.Cut("M6 94 V78 H26 V62 H46 V46 H66 V30 H94 V94 Z", "a85a4a", .9f, () =>
            c.Print("M6 86 H26 V70 H46 V54 H66 V38 H94 V94 H6 Z", "8a4238", .7f));
        // Each tread starts 3 left of its riser and 4 above its step: the riser at x 26 with its
        // step at y 62 gives (23, 58). The last is wider because the top step is 28 wide.
        foreach (var (x, y, w) in new[] { (3f, 74f, 25f), (23f, 58f, 25f), (43f, 42f, 25f), (63f, 26f, 33f) }) c.Box(x, y, w, 7, Light, .5f, 2);
        c.Line("M16 12 Q34 4 38 22 T56 30", Ivory, 2.6f, .8f);
        c.Disc(16, 12, 4, Ivory, .2f);
        c.Turned(76, 72, -6, () =>
        {
            c.Box(58, 60, 34, 24, Ivory, .6f, 3);
            c.Word("42", 75, 72, 18, Wine);
        });
    }

    static void Muffs(Cutter c)
    {
        c.Line("M20 56 Q18 8 50 8 Q82 8 80 56", Gold, 8);
        c.Line("M24 50 Q24 14 50 14 Q76 14 76 50", Light, 2.4f, .8f);
        foreach (var x in new[] { 20f, 80f })
        {
            // The same twelfths of a turn as in Knocker, here around each ear; the disc that
            // follows covers the inner ends.
            for (var i = 0; i < 12; i++)
                c.Leaf(x, 62, x + 24 * MathF.Cos(i * .5236f), 62 + 24 * MathF.Sin(i * .5236f), 14, i % 2 == 0 ? "e7dcc8" : Ivory, .3f);
            c.Disc(x, 62, 14, Wine, .5f);
            c.Spark(x, 62, 8, Light, .2f);
        }
        c.Turned(50, 88, -6, () =>
        {
            c.Box(36, 80, 28, 15, Ivory, .4f, 2);
            c.Word("大吉", 50, 87.5f, 11, Wine);
        });
    }
}
