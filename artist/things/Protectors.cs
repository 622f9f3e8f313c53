/*
 * Yields the protective gear as Things, each tied to the method that draws it in a box of 100 ×
 * 100. All paints nothing itself; a drawing method runs when its Thing makes a bitmap. Shapes are
 * stacked like paper, so back parts come first, and knobs and discs that hide joints come late.
 * Actions passed to Cut or Turned draw within that shape or that turn.
 */
namespace MirelQuorin.Artist;

/// <summary>Props that protect a ミレル.</summary>
static class Protectors
{
    const string Ivory = "f6ecdc", Gold = "#gold", Light = "#gold_light", Deep = "#gold_deep", Ink = "3a2b35", Wine = "8a3f43", Red = "4f2c32",
        Blue = "283a56", Green = "2c4434";

    public static IEnumerable<Thing> All()
    {
        yield return new("2001", "段ボールの胸当て", Red, Cardboard, 3);
        yield return new("2002", "客席のひざかけ", Blue, Blanket, 3);
        yield return new("2003", "書き割りの盾", Green, Flat, 4);
        // The hook of the hanger rises to y -5, outside the box. The .94 shrinks the bare picture
        // and leaves 3% of room on each side; Square and Large don't use it.
        yield return new("2004", "裏地の赤いコート", Red, Coat, 4, .94f);
        yield return new("2005", "幕のきれはし", Blue, Curtain, 5);
        yield return new("2006", "老騎士の丸盾", Blue, Shield, 6);
    }

    static void Cardboard(Cutter c)
    {
        c.Tube("28,20,9 20,4,9", "8a6a4a", .3f);
        c.Tube("72,20,9 80,4,9", "8a6a4a", .3f);
        c.Cut("M22 10 L36 8 Q50 30 64 8 L78 10 L92 34 L84 92 Q50 100 16 92 L8 34 Z", "c99a63", .9f, () =>
        {
            c.Print("M0 0 H50 V100 H0 Z", "d9ae78", .7f);
            // Thirteen lines, from x 12 to 88.8, run the full height of the box and count on Cut
            // to trim them to the outline.
            for (var x = 12f; x < 92; x += 6.4f) c.Line($"M{x} 0 V100", "a87c49", .9f, .35f);
        });
        c.Turned(50, 60, -3, () => c.Cut("M4 56 H96 V65 H4 Z", "efe0c2", .2f));
        c.Cut("M42 38 H58 L52 46 Z", "a87c49", 0);
        c.Word("天地", 34, 80, 12, "8a3f43");
        c.Line("M62 88 V72 M57 77 L62 71 L67 77 M74 88 V72 M69 77 L74 71 L79 77", "8a3f43", 2.4f);
        c.Star(68, 46, 10, 4.6f, 5, Light, .3f, 8);
    }

    static void Blanket(Cutter c)
    {
        c.Cut("M14 22 L86 12 L96 82 L20 94 Z", "4f74b5", .9f, () =>
        {
            // The bands climb 14 units over a width of 100, the slope of the cloth's upper edge
            // (10 over 72), so that the pattern lies along the cloth.
            c.Print("M0 30 L100 16 V26 L0 40 Z M0 54 L100 40 V50 L0 64 Z M0 78 L100 64 V74 L0 88 Z", Ivory, .42f);
            c.Print("M28 0 H38 L46 100 H36 Z M54 0 H64 L72 100 H62 Z M80 0 H90 L98 100 H88 Z", "c8443f", .5f);
        });
        // The foot of the cloth rises 12 units from x 20 to 96, about 1 for each step of 6.2,
        // hence the - i at both ends of a thread.
        for (var i = 0; i < 13; i++)
            c.Tube($"{20.5f + i * 6.2f},{93 - i:0.0},2.6 {20 + i * 6.2f},{101 - i:0.0},3", Ivory, .2f);
        c.Cut("M14 22 L52 17 L58 48 L4 56 Z", "6f92cc", .6f, () => c.Print("M0 34 L60 26 V33 L0 42 Z", Ivory, .5f));
        c.Turned(34, 38, -8, () =>
        {
            c.Box(24, 30, 22, 13, Ivory, .3f, 2);
            c.Word("三列", 35, 36.5f, 8.4f, Ink);
        });
    }

    /// <summary>A painted flat. One corner shows the frame behind it.</summary>
    static void Flat(Cutter c)
    {
        c.Cut("M82 30 L98 94 H88 L74 44 Z", "a8774a", .6f);
        c.Cut("M70 78 H96 V85 H70 Z", "8a5a38", .4f);
        c.Cut("M46 2 L86 15 V48 Q86 80 46 98 Q6 80 6 48 V15 Z", Gold, .9f);
        c.Cut("M46 10 L79 21 V48 Q79 74 46 89 Q13 74 13 48 V21 Z", "7fb0c4", .1f, () =>
        {
            c.Print("M0 56 L20 34 L32 48 L48 26 L66 48 L76 38 L92 58 V100 H0 Z", "5d8f8a");
            // The pale tips start at 48,26 and 20,34, which are peaks of the ridge printed before;
            // move them together.
            c.Print("M48 26 L56 36 L50 39 L46 35 L41 38 Z M20 34 L25 40 L18 42 L15 40 Z", Ivory);
            c.Print("M0 66 Q46 54 100 68 V100 H0 Z", "6fa05c");
        });
        c.Cut("M38 72 V54 H35 V46 H40 V50 H43.5 V46 H48.5 V50 H52 V46 H57 V54 H54 V72 Z", Ivory, .3f, () =>
            c.Print("M43 72 V64 Q46 60 49 64 V72 Z", Wine));
        c.Disc(64, 30, 6, "ffe9a8", .2f);
        c.Cut("M6 74 L6 86 L24 88 Q12 82 6 74 Z", "efe0c2", 0);
    }

    static void Coat(Cutter c)
    {
        c.Line("M50 4 Q50 -5 57 -4 Q62 -1 56 4 L50 9", "cfc9cc", 2.4f);
        c.Cut("M34 14 Q50 6 66 14 L90 30 L98 70 L84 74 L78 48 L84 98 H16 L22 48 L16 74 L2 70 L10 30 Z", "3d4560", .9f, () =>
            c.Line("M22 48 L26 30 M78 48 L74 30", "2a3048", 2, .8f));
        c.Cut("M38 16 L50 30 L62 16 L70 98 H30 Z", "c8343a", .1f, () =>
        {
            c.Print("M50 20 L58 100 H42 Z", "9c2228", .7f);
            for (var i = 0; i < 4; i++)
                c.Print($"M{43 - i * 1.2} {40 + i * 15} l2 -4 l2 4 l-2 4 Z M{55 + i * 1.2} {40 + i * 15} l2 -4 l2 4 l-2 4 Z", Light, .8f);
        });
        c.Cut("M34 14 L46 34 L32 98 H16 L22 48 Z", "4a5474", .5f);
        c.Cut("M66 14 L54 34 L68 98 H84 L78 48 Z", "4a5474", .5f);
        c.Cut("M34 14 L46 34 L38 50 L28 30 Z M66 14 L54 34 L62 50 L72 30 Z", "5d6a8f", .4f);
        foreach (var y in new[] { 58f, 70f, 82f }) c.Disc(35 - (y - 58) * .12f, y, 2.6f, Light, .2f);
    }

    static void Curtain(Cutter c)
    {
        c.Tube("4,12,7 96,12,7", Gold, .6f);
        c.Disc(3, 12, 6, Light, .4f);
        c.Disc(97, 12, 6, Light, .4f);
        string[] torn = ["M12 14 H34 V78 L28 90 L22 80 L16 92 L10 76 Z", "M66 14 H88 L90 62 L84 72 L78 64 L72 76 L66 66 Z",
            "M30 14 H52 L54 84 L47 96 L42 84 L35 92 L30 80 Z", "M49 14 H70 L72 74 L65 86 L60 76 L54 88 L48 78 Z"];
        string[] folds = ["8a2f38", "97353f", "b23b44", "a5373f"];
        // torn and folds are read with the same index, so each needs four entries. The two outer
        // strips come first, and the inner ones overlap them.
        for (var i = 0; i < 4; i++) c.Cut(torn[i], folds[i], .7f);
        c.Line("M14 26 H86", Light, 2.6f, .8f);
        // Each ring is two nearly full circles around y 12, the height of the rod. An arc that
        // ends where it starts draws nothing, so the ends lie .1 apart; the inner circle turns the
        // other way and leaves a hole.
        foreach (var x in new[] { 16f, 33f, 50f, 67f, 84f })
            c.Cut($"M{x} 5 A7 7 0 1 1 {x - .1f} 5 Z M{x} 8.4 A3.6 3.6 0 1 0 {x + .1f} 8.4 Z", Gold, .3f);
        c.Spark(60, 48, 9, Light, .2f);
        c.Spark(24, 56, 6, Light, .2f);
    }

    /// <summary>A shield with a hidden layer behind its lining and glue at its rim.</summary>
    static void Shield(Cutter c)
    {
        c.Disc(50, 50, 48, Gold, 1);
        c.Disc(50, 50, 42, "6d7a8c", .1f);
        // Radius 45 is the middle of the rim between 42 and 48. The extra 22.5 degrees keep the
        // rivets between the petals and leaves, which sit at multiples of 45.
        for (var i = 0; i < 8; i++)
        {
            var at = Shapes.Polar(50, 50, 45, i * 45 + 22.5f);
            c.Disc(at.X, at.Y, 2.4f, Deep, 0);
        }
        foreach (var turn in new[] { 45f, 135f, 225f, 315f })
            c.Turned(50, 50, turn, () => c.Cut("M50 46 Q30 32 50 10 Q70 32 50 46 Z", Wine, .5f, () =>
                c.Print("M50 46 Q40 32 50 10 Z", "b25a58", .8f)));
        foreach (var turn in new[] { 0f, 90f, 180f, 270f }) c.Turned(50, 50, turn, () => c.Leaf(50, 40, 50, 14, 9, "cfc9cc", .3f));
        // Covers the inner ends of the petals and leaves, which start 4 and 10 units from the
        // centre, within this radius of 13.
        c.Disc(50, 50, 13, Light, .6f);
        c.Disc(50, 50, 7, Gold, 0);
        c.Line("M24 36 L33 29 M66 78 L76 70", "4f5a6a", 2.4f, .8f);
        c.Cut("M84 76 Q92 78 90 86 Q84 90 80 84 Q79 79 84 76 Z", "f3efe4", .3f);
    }
}
