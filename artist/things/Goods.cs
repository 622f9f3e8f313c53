/*
 * Builds the shop's gem packs and two passes as Thing objects, each with an id, a name, a ground
 * colour and a delegate that paints its picture on a Cutter. All is an iterator, so nothing is
 * looked up until a caller enumerates it, and painting waits until the delegate is called. The
 * packs reuse the gem picture from Currencies, while Pass paints a ticket of its own.
 */
namespace MirelQuorin.Artist;

/// <summary>Things that only the shop has: packs of gems and passes, under the names of their products.</summary>
static class Goods
{
    public static IEnumerable<Thing> All()
    {
        // First throws if no currency has this id, and then the passes below are not reached
        // either.
        var gem = Currencies.All().First(thing => thing.Id == "100001");
        (string Id, string Name, (float X, float Y, float Size)[] Gems)[] packs =
        [
            ("gem_100", "ジェム100個", [(50, 52, 74)]),
            ("gem_500", "ジェム500個", [(28, 40, 52), (70, 44, 56), (48, 66, 60)]),
            ("gem_1000", "ジェム1000個", [(24, 26, 44), (72, 26, 46), (50, 42, 50), (22, 64, 50), (76, 66, 50), (50, 74, 52)]),
            ("gem_2500", "ジェム2500個", [(30, 16, 36), (66, 14, 38), (48, 26, 42), (20, 36, 40), (78, 36, 42)]),
        ];
        foreach (var (id, name, gems) in packs)
            yield return new(id, name, "46355a", c =>
            {
                // x and y give the middle of a gem, but Inside takes a corner: (50, 52, 74)
                // becomes 13, 15 with size 74.
                foreach (var (x, y, size) in gems) c.Inside(x - size / 2, y - size / 2, size, gem.Draw);
                // Comes after the gems, so the chest covers those that reach below y 48.
                if (id == "gem_2500") Chest(c);
            });
        yield return Pass("pass_15", "十五夜の通し券", "十五夜", "40589c", 15);
        yield return Pass("pass_30", "三十夜の通し券", "三十夜", "6f4a86", 30);
    }

    static void Chest(Cutter c)
    {
        c.Cut("M6 52 H94 V94 H6 Z", "8a5134", .8f, () => c.Line("M6 66 H94 M6 80 H94", "6b3d28", 1.6f, .7f));
        c.Box(2, 48, 96, 10, "#gold", .5f, 2);
        c.Box(14, 50, 8, 44, "#gold", .3f);
        c.Box(78, 50, 8, 44, "#gold", .3f);
        c.Box(41, 46, 18, 24, "#gold_light", .6f, 3);
        c.Disc(50, 56, 3.4f, "4a2c24", 0);
        c.Cut("M48.500 56 H51.500 V64 H48.500 Z", "4a2c24", 0);
    }

    static Thing Pass(string id, string name, string words, string color, int days) =>
        new(id, name, days < 20 ? "2d3a70" : "4a3068", c => c.Turned(50, 50, -8, () =>
    {
        c.Cut("M8 14 A8 8 0 0 0 16 6 H84 A8 8 0 0 0 92 14 V86 A8 8 0 0 0 84 94 H16 A8 8 0 0 0 8 86 Z", color, .9f, () =>
        {
            c.Line("M17 17 H83 V83 H17 Z", "f0d8a0", 1.6f, .7f);
            c.Print("M8 66 H92 V94 H8 Z", "f6ecdc");
        });
        c.Disc(50, 38, 20, "fbe7b4", .5f, () =>
        {
            c.Print("M44 30 A5 5 0 1 1 43.9 30 Z M58 40 A6.5 6.5 0 1 1 57.9 40 Z", "e0b877", .6f);
            // The half circle shares the disc's centre, (50, 38), and its radius of 24 exceeds the
            // disc's 20, so the shade reaches the rim.
            if (days < 20) c.Print("M50 14 A24 24 0 0 1 50 62 Z", "d9bd80", .35f);
        });
        c.Word(words, 50, 76, 17, "4a2f52");
    }));
}
