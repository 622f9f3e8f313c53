/*
 * Draws a picture of each formation: nine boards, a sign on a free one and a marker on each
 * occupied one. All numbers the table's rows from 1 to get the ids, so moving a row changes its
 * id. Draw asks Place for the middle of each board.
 */
namespace MirelQuorin.Artist;

/// <summary>陣形: the positions of the troupe on the nine boards. The enemy comes from the right.</summary>
static class Formations
{
    /// <summary>
    /// Cells holds the occupied boards as digits from 1 to 9, Leads those among them drawn in gold.
    /// Leads may be empty, but Cells must leave one board free for the sign.
    /// </summary>
    static readonly (string Name, string Cells, string Color, string Leads, string Sign)[] all =
    [
        ("旗あげの陣", "13579", "b5463f", "13", "M42 20 H46 V82 H42 Z M48 22 H78 L70 33 L78 44 H48 Z"),
        ("車座の陣", "24568", "4479bd", "2468", "M50 20 A30 30 0 1 1 49.9 20 Z M50 31 A19 19 0 1 0 50.1 31 Z"),
        ("紙ひこうきの陣", "24679", "8a6fb0", "2", "M14 44 L88 50 L14 80 L28 56 L60 51 L24 51 Z"),
        ("三日月の陣", "13468", "c99a3f", "", "M58 18 A34 34 0 1 0 84 64 A28 28 0 1 1 58 18 Z"),
        ("花道の陣", "12358", "c4618a", "2", "M50 50 Q34 34 50 18 Q66 34 50 50 Q66 34 82 50 Q66 66 50 50 Q66 66 50 82 Q34 66 50 50 Q34 66 18 50 Q34 34 50 50 Z"),
        ("楽屋口の陣", "25789", "5b8a63", "2", "M28 18 H72 V84 H28 Z M36 26 V84 H64 V26 Z M56 50 A4 4 0 1 1 55.9 50 Z"),
        ("なだれの陣", "14589", "5f93b8", "", "M12 80 L38 26 L50 46 L60 32 L90 80 Z"),
        ("千秋楽の陣", "12346", "c0573a", "", "M50 14 L61 39 L88 41 L67 59 L74 86 L50 71 L26 86 L33 59 L12 41 L39 39 Z"),
    ];

    public static IEnumerable<Thing> All() => all.Select((one, i) => new Thing((i + 1).ToString(), one.Name, "33273a", c => Draw(c, one), 4));

    static void Draw(Cutter c, (string Name, string Cells, string Color, string Leads, string Sign) one)
    {
        c.Box(2, 2, 96, 96, "8a5f4c", .8f, 3);
        for (var cell = 1; cell <= 9; cell++)
        {
            var (x, y) = Place(cell);
            c.Box(x - 14.4f, y - 14.4f, 28.8f, 28.8f, one.Cells.Contains((char)('0' + cell)) ? "c99a78" : "70493f", .1f, 1.4f);
        }
        // The sign of its name is drawn on a free board.
        var (left, top) = Place(Enumerable.Range(1, 9).Reverse().First(cell => !one.Cells.Contains((char)('0' + cell))));
        // The search runs down from 9: "13579" leaves 8, at 19,50. At .26 the sign's box of 100
        // becomes 26 wide, so moving it by 13 centres it.
        using (var sign = Shapes.Svg(one.Sign))
        using (var small = sign.Placed(left - 13, top - 13, .26f)) c.Print(small, "f3d3b0", .8f);
        foreach (var digit in one.Cells)
        {
            var (x, y) = Place(digit - '0');
            var leads = one.Leads.Contains(digit);
            c.Disc(x, y + 1.6f, 11.6f, leads ? "#gold_deep" : "4f2c32", .4f);
            c.Disc(x, y, 11.6f, leads ? "#gold_light" : one.Color, 0);
            // An arrow to the right, where the enemy is.
            c.Cut($"M{x - 5} {y - 6.4f} L{x + 7} {y} L{x - 5} {y + 6.4f} L{x - 2} {y} Z", leads ? "8a3f43" : "fdf4e4", .1f);
        }
    }

    /// <summary>
    /// Numbers run down a column, and the columns go from right to left. Cell 1 is at 81,19, cell 3
    /// at 81,81, cell 4 at 50,19 and cell 9 at 19,81.
    /// </summary>
    static (float X, float Y) Place(int cell) => (81 - (cell - 1) / 3 * 31, 19 + (cell - 1) % 3 * 31);
}
