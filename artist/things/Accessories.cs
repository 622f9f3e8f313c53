/*
 * Lists the small wearable things and draws each in the 100 × 100 box of a Cutter. All pairs an
 * id, a name and a ground colour with one drawing method, then passes on the things from
 * Keepsakes. The methods share nothing but the colour constants. Within each of them later calls
 * lie on top of earlier ones, so the order of the lines is part of the picture.
 */
namespace MirelQuorin.Artist;

/// <summary>Small things to wear.</summary>
static class Accessories
{
    /// <summary>
    /// A colour is either six hex digits or a name after '#'; Cutter hands both forms to Tint.Hex.
    /// </summary>
    const string Ivory = "f6ecdc", Gold = "#gold", Light = "#gold_light", Ink = "3a2b35", Red = "4f2c32", Blue = "283a56", Green = "2c4434";

    public static IEnumerable<Thing> All()
    {
        yield return new("3001", "予備のボタン", Green, Button, 3);
        yield return new("3002", "半券の首かざり", Red, Necklace, 3);
        yield return new("3003", "遅れてきた手紙", Blue, Letter, 4);
        yield return new("3004", "はずれくじのお守り", Green, Charm, 4, .94f);
        yield return new("3005", "楽屋の鍵束", Red, Keys, 5);
        yield return new("3006", "月のまつげ", Blue, Eyelash, 6, .92f);
        foreach (var keepsake in Keepsakes.All()) yield return keepsake;
    }

    static void Button(Cutter c)
    {
        // The thread is drawn first so that the button hides its lower end.
        c.Line("M94 6 Q70 10 74 28 T52 46", "c8443f", 2.6f);
        c.Disc(48, 54, 42, "b57a45", .9f);
        c.Disc(48, 54, 34, Gold, .1f);
        // A ring 4 wide. Each circle stops a tenth short of its start, because SVG drops an arc
        // whose ends coincide. The inner one runs the other way round, which leaves the middle
        // open.
        c.Cut("M48 26 A28 28 0 1 1 47.9 26 Z M48 30 A24 24 0 1 0 48.1 30 Z", Light, .1f);
        // Green is also the ground that All gives this thing, so the four discs look like holes.
        // The crossed thread comes afterwards and runs over them.
        foreach (var (x, y) in new[] { (39f, 45f), (57f, 45f), (39f, 63f), (57f, 63f) }) c.Disc(x, y, 5, Green, 0);
        c.Line("M39 45 L57 63 M57 45 L39 63", "c8443f", 3.4f);
        c.Turned(94, 10, 28, () => c.Tube("94,-6,2.6 92,40,.6", "dcd7da", .5f, false));
    }

    static void Necklace(Cutter c)
    {
        c.Line("M20 -2 Q14 38 50 48 Q86 38 80 -2", Gold, 2.6f);
        foreach (var (x, y, color) in new[] { (18f, 14f, "c8443f"), (23f, 30f, "f6ecdc"), (35f, 42f, "4f93c9"), (65f, 42f, "4f93c9"),
            (77f, 30f, "f6ecdc"), (82f, 14f, "c8443f") })
            c.Disc(x, y, 4.6f, color, .4f);
        c.Turned(50, 70, -5, () =>
        {
            c.Cut("M22 52 A6 6 0 0 0 28 46 H72 A6 6 0 0 0 78 52 V76 L72 80 L67 75 L61 82 L55 76 L49 83 L43 76 L37 82 L31 75 L26 80 L22 76 Z", Ivory, .8f, () =>
            {
                c.Print("M20 44 H80 V56 H20 Z", "c8443f");
                c.Line("M30 72 H50", "8d7b78", 2.4f, .6f);
            });
            // The number is printed outside the sheet's own callback but still inside Turned, so
            // it tilts with the stub.
            c.Word("No.13", 50, 64, 9, Ink);
        });
        c.Cut("M50 40 A6 6 0 1 1 49.9 40 Z M50 43 A3 3 0 1 0 50.1 43 Z", Light, .4f);
    }

    static void Letter(Cutter c)
    {
        c.Turned(50, 54, -8, () =>
        {
            c.Cut("M4 24 H96 V88 H4 Z", "f0e6d6", .9f, () => c.Line("M10 40 V30 M14 52 V30", "c9b8a4", 1, .5f));
            c.Cut("M4 24 H96 L54 60 Q50 63 46 60 Z", "fbf5ea", .5f);
            // The seal sits where the flap's point ends, near 50,60, and must follow the flap to
            // cover it.
            c.Disc(50, 60, 10, "b23b40", .4f);
            c.Spark(50, 60, 7, "e7958a", 0);
            c.Box(72, 68, 18, 15, "9dc2d8", .1f, 0, () => c.Print("M77 83 Q76 74 79 68 Q81 72 82 73 Q84 72 86 68 Q88 76 85 83 Z", Ivory));
            // Eight postmarks, one for each year.
            c.Line("M64 66 Q67 63 70 66 T76 66 T82 66 T88 66 M64 71 Q67 68 70 71 T76 71 T82 71", "5d6fb5", 1.2f, .8f);
        });
        c.Cut("M78 2 A17 17 0 1 1 77.9 2 Z", Gold, .6f);
        c.Disc(78, 19, 13, Ivory, 0);
        c.Line("M78 19 V10 M78 19 L85 22", Ink, 2.4f);
    }

    static void Charm(Cutter c)
    {
        c.Line("M50 22 Q34 -6 50 -6 Q66 -6 50 22", Ivory, 3);
        c.Cut("M30 16 L50 22 L70 16 L82 28 V96 H18 V28 Z", "5b9b63", .9f, () =>
        {
            // Whole-number division makes the checks: y = 30 gives 30 / 14 = 2, even, so the row
            // starts at x = 20; y = 44 gives 3, odd, so it starts at 27, half a step further.
            for (var y = 30; y < 100; y += 14)
                for (var x = 20 + y / 14 % 2 * 7; x < 86; x += 14) c.Print($"M{x} {y - 4} l4 4 l-4 4 l-4 -4 Z", "b7dba0", .45f);
            c.Print("M18 88 H82 V96 H18 Z", Gold);
        });
        c.Box(36, 34, 28, 50, Ivory, .4f, 2);
        c.Word("大", 50, 45, 13, "b23b40");
        c.Word("は", 50, 59, 13, "b23b40");
        c.Word("ずれ", 50, 73.5f, 10, "b23b40");
        c.Cut("M50 22 Q34 12 34 22 Q36 30 50 22 Q64 12 66 22 Q64 30 50 22 Z", Light, .5f);
        c.Disc(50, 22, 4, Gold, .3f);
    }

    static void Keys(Cutter c)
    {
        // All keys share shaft and bit and differ in head, colour and angle. They turn round
        // 50,26, close to the centre of the ring, and so hang from it like a fan.
        void Key(float turn, string color, string head) => c.Turned(50, 26, turn, () =>
        {
            c.Cut("M46.5 44 H53.5 V98 H46.5 Z M53 78 H64 V85 H60 V89 H64 V96 H53 Z", color, .6f);
            c.Cut(head, color, .5f);
        });
        Key(40, "b9b3b6", "M50 30 A12 12 0 1 1 49.9 30 Z M50 36 A6 6 0 1 0 50.1 36 Z");
        Key(-38, "c07a4a", "M50 28 L63 42 L50 56 L37 42 Z M50 36 L44 42 L50 48 L56 42 Z");
        Key(2, Light, "M50 54 Q34 44 38 34 Q44 28 50 35 Q56 28 62 34 Q66 44 50 54 Z M50 47 Q57 42 55 38 Q52 37 50 41 Q48 37 45 38 Q43 " +
            "42 50 47 Z");
        // Cut after the keys, so that the ring passes over their heads and seems to hold them.
        c.Cut("M50 2 A22 22 0 1 1 49.9 2 Z M50 8 A16 16 0 1 0 50.1 8 Z", Gold, .8f);
        c.Turned(76, 22, -20, () =>
        {
            c.Cut("M66 10 H94 V34 H66 L60 22 Z", "b23b40", .5f);
            c.Word("楽屋", 80, 22, 10, Ivory);
        });
    }

    /// <summary>An eyelash as long as an arm.</summary>
    static void Eyelash(Cutter c)
    {
        c.Disc(38, 64, 40, "efdcae", .5f, () =>
        {
            c.Print("M20 50 A9 9 0 1 1 19.9 50 Z M52 78 A6 6 0 1 1 51.9 78 Z", "d9be86", .7f);
            c.Print("M-10 64 Q38 96 86 64 V110 H-10 Z", "d9be86", .5f);
        });
        c.Tube("4,62,3 20,75,6 38,79,7 56,75,6 72,62,3", "5d4a78", .3f);
        foreach (var line in new[] { "14,71,5 8,82,3 6,92,1", "28,78,5 25,90,3 26,99,1", "46,78,5 50,90,3 52,98,1" })
            c.Tube(line, "5d4a78", .3f, false);
        // The glow goes before the long lash, to shine from behind it.
        c.Glow(78, 34, 30, "c9d6ff", .5f);
        c.Tube("62,70,8 84,52,7 94,26,4.5 90,-4,1", "dfe6ff", .9f, false);
        c.Tube("64,68,2.4 83,51,2.4 91,28,1.6 89,6,.4", "8f9fd0", 0, false);
        c.Spark(72, 16, 9, Ivory, .3f);
        c.Spark(58, 32, 5, Ivory, .3f);
    }
}
