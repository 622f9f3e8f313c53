namespace MirelQuorin.Artist;

/// <summary>Those who belong to the troupe without being one of the thirteen.</summary>
static class Animals
{
    const string Ivory = "f7efe2", Ink = "33242a";

    /// <summary>アケボノ, a rooster with one line, and that in a hundred years.</summary>
    public static void Akebono(Cutter c)
    {
        foreach (var (x, y, turn, color) in new[] { (84f, 34f, 30f, "2f5d6a"), (90f, 48f, 52f, "3f7f7a"), (80f, 22f, 8f, "c8443f"),
            (88f, 60f, 74f, "8a3f43") })
            c.Turned(70, 66, turn - 30, () => c.Cut("M68 70 Q72 34 98 22 Q104 44 84 72 Z", color, .5f));
        c.Tube("44,84,3.6 43,97,3.6", "e0a040", .3f);
        c.Tube("58,84,3.6 59,97,3.6", "e0a040", .3f);
        c.Cut("M34 97 H50 L48 93 H38 Z M52 97 H68 L65 93 H55 Z", "e0a040", .3f);
        c.Cut("M30 40 Q20 76 46 88 Q74 92 80 62 Q66 60 58 40 Z", "f0e3cd", .8f);
        c.Cut("M48 56 Q76 52 80 66 Q70 82 52 76 Q44 68 48 56 Z", "d9853f", .5f, () =>
            c.Line("M54 62 Q66 60 76 66 M54 69 Q64 68 72 73", "a8552f", 1.4f, .7f));
        for (var i = 0; i < 6; i++) c.Leaf(31 + i * 5, 40, 27 + i * 6.4f, 60 + i % 2 * 4, 8, i % 2 == 0 ? "eec27f" : "d99f54", .3f);
        c.Cut("M30 14 Q26 0 35 6 Q38 -5 44 4 Q53 -3 52 9 Q60 8 54 18 Z", "c8343a", .5f);
        c.Disc(42, 27, 17, Ivory, .6f);
        c.Cut("M28 26 L11 31 L28 37 Z", "eeb04a", .4f, () => c.Line("M12 31 L28 31.5", "a8702f", 1.2f));
        c.Cut("M27 36 Q20 50 29 51 Q36 50 34 38 Z", "c8343a", .4f);
        c.Disc(37, 24, 5.4f, "ffffff", .1f);
        c.Disc(35.4f, 24.4f, 3.4f, Ink, 0);
        c.Disc(34.4f, 22.8f, 1.2f, "ffffff", 0);
        c.Line("M33 16 Q38 13 43 17", Ink, 1.8f);
        // He speaks in whispers.
        c.Cut("M30 46 Q42 44 52 47 L53 53 Q42 50 31 53 Z", "5d6fb5", .4f);
    }

    /// <summary>迷兎, the post rabbit, always late, so that his watch runs ahead.</summary>
    public static void Rabbit(Cutter c)
    {
        c.Turned(40, 30, -10, () => Ear(c, 34));
        c.Turned(56, 30, 16, () => Ear(c, 54));
        c.Cut("M34 92 Q34 99 46 98 L48 90 Z M54 90 L56 98 Q68 99 68 92 Z", "d8c8b8", .3f);
        c.Cut("M32 56 Q28 92 36 94 H66 Q74 92 68 56 Z", "5d4f7c", .8f, () =>
        {
            c.Print("M50 54 V96 H47 V54 Z", "43385e");
            foreach (var y in new[] { 66f, 75f, 84f })
            {
                using var button = Shapes.Disc(54, y, 1.8f);
                c.Print(button, "eec27f");
            }
        });
        c.Cut("M62 62 Q84 66 86 50 L92 54 Q92 76 64 76 Z", "6f5f92", .5f);
        c.Disc(89, 50, 5, Ivory, .4f);
        c.Cut("M74 26 H100 V46 H74 Z", "f6ecdc", .5f, () => c.Line("M74 26 L87 38 L100 26", "c9b8a4", 1.6f));
        c.Disc(87, 37, 3, "b23b40", .2f);
        c.Cut("M26 68 Q12 74 14 88 L22 88 Q22 78 34 78 Z", "6f5f92", .4f);
        c.Disc(18, 90, 8, "eec27f", .4f);
        c.Disc(18, 90, 5.6f, Ivory, 0);
        c.Line("M18 90 V86 M18 90 L21 91", Ink, 1.2f);
        c.Oval(47, 40, 23, 20, Ivory, .7f);
        c.Oval(37, 38, 3.4f, 4.6f, Ink, 0);
        c.Oval(55, 38, 3.4f, 4.6f, Ink, 0);
        c.Disc(36, 36, 1.2f, "ffffff", 0);
        c.Disc(54, 36, 1.2f, "ffffff", 0);
        c.Cut("M43 45 H49 L46 49 Z", "e08a8f", 0);
        c.Line("M46 49 V52 M41 53 Q44 56 46 52 Q49 56 52 53", Ink, 1.2f);
        c.Print("M31 47 A4 3 0 1 1 30.9 47 Z M61 47 A4 3 0 1 1 60.9 47 Z", "f0a59a", .6f);
        c.Cut("M38 57 L47 61 L56 57 L54 66 L47 62 L40 66 Z", "c8443f", .4f);
    }

    static void Ear(Cutter c, float x)
    {
        c.Cut(FormattableString.Invariant($"M{x} 28 Q{x - 8} -4 {x + 5} -14 Q{x + 18} -4 {x + 11} 28 Z"), Ivory, .5f);
        c.Cut(FormattableString.Invariant($"M{x + 3} 22 Q{x - 2} 0 {x + 5.5} -7 Q{x + 12} 0 {x + 8} 22 Z"), "efb5ac", .1f);
    }
}
