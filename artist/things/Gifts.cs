/*
 * Lists the presents and event items and draws each one in the 100 × 100 box of a Cutter. All ties
 * an id, a name and a ground colour to a drawing method; the three masks share Mask and differ by
 * its arguments, and the screw is borrowed from Materials. Nothing is kept between drawings. Later
 * calls cover earlier ones, so handles, cords and other parts that pass behind something come
 * first.
 */
namespace MirelQuorin.Artist;

/// <summary>Presents, each loved by one of the characters, and the items of events.</summary>
static class Gifts
{
    const string Ivory = "f6ecdc", Gold = "#gold", Light = "#gold_light", Deep = "#gold_deep", Ink = "3a2b35", Wine = "8a3f43";

    public static IEnumerable<Thing> All()
    {
        yield return new("500001", "つづきのある絵本", "4f2c32", PictureBook);
        yield return new("500002", "濃いめの紅茶", "274248", Tea);
        yield return new("500003", "小さなアイロン", "2f4434", Iron);
        yield return new("500004", "ふかふかの座ぶとん", "493a3a", Cushion);
        yield return new("500005", "はちみつ飴", "36405c", Candy);
        yield return new("500006", "はずれたくじ", "2f335c", Lot);
        yield return new("500007", "緑のペンキ", "43382c", Paint);
        yield return new("500008", "左巻きのネジ", "274a4c", c =>
        {
            // The screw's own drawing lives in Materials, so a change there shows up here as well.
            // The arrow is added on top of it.
            Materials.Screw(c, 47, 50, 28, "e08a5f", "8f4a33", true, 1.24f);
            // The arrow shows that its thread runs the wrong way.
            c.Line("M84 74 A24 24 0 0 1 58 88", Ivory, 4);
            c.Cut("M60 78 L46 86 L59 97 Z", Ivory, .2f);
        });
        yield return new("500009", "詰め将棋の本", "46282f", Shogi);
        yield return new("500010", "眠気ざましの豆", "2f4560", Beans);
        yield return new("500011", "知らない種", "3b4a2c", Seed);
        yield return new("500012", "名入りのハンカチ", "4a2f4c", Handkerchief);
        yield return new("500013", "やわらかい鉛筆", "2f3d52", Pencil);
        yield return new("500014", "月見だんご", "2b2f50", Dumplings);
        yield return new("500015", "あつあつのスープ", "4b2f28", Soup);

        yield return new("100010", "どれかひとつ", "3c3f46", OneOfThese);
        yield return new("110101", "屋台の木札", "4f2c32", Tag);
        yield return new("110102", "dezaの絵の具", "2c4434", Tube);
        yield return new("120001", "いかりの面", "2c2a3c", c => Mask(c, "c03a38", "8f272b", 0));
        yield return new("120002", "なきの面", "2c2a3c", c => Mask(c, "5d8fc9", "365f95", 1));
        yield return new("120003", "わらいの面", "2c2a3c", c => Mask(c, "#gold_light", "b57a35", 2));
        yield return new("120011", "はちみつ湯", "4b3a2c", HoneyWater);
        yield return new("120012", "大入り袋", "3c3f46", FullHouse);
    }

    /// <summary>Three tickets, face down.</summary>
    static void OneOfThese(Cutter c)
    {
        // The cards turn round 50,96, which lies below their lower edge at 78, so they spread like
        // a fan. The upright red one is last and therefore in front, where the question mark is
        // printed.
        foreach (var (angle, color) in new[] { (-24f, "5d8fc9"), (24, "8cc47a"), (0, "c03a38") })
            c.Turned(50, 96, angle, () => c.Box(28, 10, 44, 68, color, .8f, 4, () => c.Print("M33 15 H67 V73 H33 Z", Ivory, .16f)));
        c.Word("？", 50, 44, 40, Ivory);
    }

    static void HoneyWater(Cutter c)
    {
        c.Line("M34 26 Q28 18 35 11 T34 -2 M48 24 Q43 17 48 10", Ivory, 3, .7f);
        // The handle is cut before the cup, which then hides the ends where the two meet.
        c.Cut("M74 48 Q98 46 94 62 Q90 76 68 74 L70 66 Q84 66 86 60 Q87 54 73 56 Z", "b5653a", .4f);
        c.Cut("M14 38 H76 L70 90 Q45 97 20 90 Z", "c8784a", .8f, () => c.Print("M10 62 Q45 74 80 62 V70 Q45 82 10 70 Z", Ivory, .5f));
        c.Oval(45, 38, 31, 9, "e0a070", 0);
        c.Oval(45, 39, 26, 6.6f, "f2bf4e", 0);
        c.Turned(64, 24, 24, () =>
        {
            c.Tube("64,-8,5 64,22,5", "8a5a3c", .5f);
            // Four ovals 6 apart form the head of the honey dipper. The distance from 1.5 shapes
            // it: half widths of 7.5, 8.5, 8.5 and 7.5, so it bulges in the middle.
            for (var i = 0; i < 4; i++) c.Oval(64, 20 + i * 6, 9 - MathF.Abs(i - 1.5f), 3.4f, Gold, .3f);
        });
        c.Spark(30, 56, 7, Light, .2f);
    }

    /// <summary>A 大入 envelope, given to everybody when the house is full.</summary>
    static void FullHouse(Cutter c) => c.Turned(50, 50, 8, () =>
    {
        c.Box(24, 4, 52, 92, "fbf5ea", .9f, 2, () =>
        {
            // The red bands belong to the envelope's callback, while the two characters are
            // printed afterwards. Everything is inside one turn, so envelope, print and spark lean
            // together.
            c.Print("M24 4 H76 V14 H24 Z M24 86 H76 V96 H24 Z", "c8363c");
            c.Line("M28 18 H72 V82 H28 Z", "c8363c", 1.6f, .6f);
        });
        c.Word("大", 50, 34, 27, "c8363c");
        c.Word("入", 50, 64, 27, "c8363c");
        c.Spark(78, 12, 10, Light);
    });

    /// <summary>A picture book whose path continues beyond the page.</summary>
    static void PictureBook(Cutter c)
    {
        // The cover is larger than the pages and lies lower, so its rim shows below them.
        c.Cut("M4 26 Q28 16 50 26 Q72 16 96 26 V86 Q72 77 50 88 Q28 77 4 86 Z", Wine, .9f);
        c.Cut("M8 21 Q30 12 50 22 V82 Q30 72 8 80 Z", "9fc3c9", .3f, () =>
        {
            c.Print("M0 62 Q24 48 52 60 V100 H0 Z", "6fa27a");
            c.Print("M34 29 A7 7 0 1 1 33.9 29 Z", "fff0c4");
            c.Print("M14 54 L20 40 L26 54 Z M22 57 L29 38 L36 57 Z", "3f7053");
        });
        c.Cut("M92 21 Q70 12 50 22 V82 Q70 72 92 80 Z", Ivory, .3f, () => c.Print("M50 60 Q66 50 92 60 V100 H50 Z", "dce5cf"));
        // Drawn after both pages, because the path crosses the fold at x = 50. It ends at 66,
        // where the gold dots take over; the last of them, at 97, lies beyond the page's edge at
        // 92.
        c.Line("M10 73 Q26 62 40 68 T66 62", "e9d6a5", 4.4f);
        foreach (var (x, y) in new[] { (73f, 60f), (81f, 56f), (89f, 51f), (97f, 45f) }) c.Disc(x, y, 2.2f, Gold, 0);
        c.Star(97, 30, 9, 4, 5, Light, .4f, 12);
    }

    static void Tea(Cutter c)
    {
        c.Oval(48, 84, 43, 9, "cfc3d4", .7f);
        c.Oval(48, 82, 36, 6, "f0e8ee", 0);
        // The handle starts at 76, inside the cup's side at 80, so the cup must be cut later to
        // cover the joint.
        c.Cut("M76 46 Q98 44 94 58 Q90 70 70 70 L72 62 Q84 62 86 56 Q87 51 75 53 Z", "e9dfe8", .4f);
        c.Cut("M14 42 H80 Q80 82 47 82 Q14 82 14 42 Z", "f3ecf1", .6f, () => c.Print("M10 56 Q47 72 86 56 V61 Q47 77 10 61 Z", "3f8a92"));
        c.Oval(47, 42, 33, 8.5f, "e2d6e0", 0);
        // Very strong tea.
        c.Oval(47, 43, 28.5f, 6.4f, "6b2c1d", 0);
        // The spoon is drawn after the tea, so its handle rises out of the surface at 50,42.
        c.Tube("50,42,4 58,14,3.4", "cfc9cc", .4f);
        c.Oval(59, 11, 4, 5.6f, "dcd7da", .3f);
        c.Line("M26 32 Q20 24 27 17 T26 4 M38 30 Q33 24 38 17", Ivory, 3, .7f);
    }

    static void Iron(Cutter c)
    {
        // The handle reaches down to 46 and the body begins at 42. With the body cut afterwards
        // the two overlap, and no gap shows between them.
        c.Cut("M30 46 Q30 20 54 18 H70 Q80 18 80 28 V46 H70 V30 Q70 27 66 27 H54 Q41 28 41 46 Z", Wine, .6f);
        c.Cut("M4 76 Q14 44 52 42 H90 V76 Z", "b9c4c6", .8f, () => c.Print("M4 76 Q14 44 52 42 H90 V50 H52 Q24 52 14 76 Z", "e3eaea", .8f));
        // The sole is a sheet of its own that starts exactly at the body's lower edge, 76, and
        // sticks out by 2 on both sides.
        c.Cut("M2 76 H92 V85 H2 Z", "7d898e", .5f);
        c.Leaf(44, 70, 64, 52, 12, "6fae64", .2f);
        c.Line("M14 94 H34 M42 94 H80", Ivory, 2.6f, .6f);
    }

    static void Cushion(Cutter c)
    {
        // The side is -1 or 1 and mirrors the tassel. At x = 10 with side -1 its points run from
        // 14 out to 3, at x = 90 with side 1 from 86 out to 97. The cushion comes next and hides
        // the inner ends.
        foreach (var (x, y, side) in new[] { (10f, 30f, -1f), (90f, 30f, 1f), (8f, 80f, -1f), (92f, 80f, 1f) })
            c.Cut($"M{x - side * 4} {y} L{x + side * 7} {y + 2} L{x + side * 6} {y + 15} L{x + side} {y + 13} L{x - side * 4} {y + 15} Z", Gold, .3f);
        c.Cut("M10 30 Q50 12 90 30 Q100 56 92 80 Q50 94 8 80 Q0 56 10 30 Z", "c0453f", .9f, () =>
        {
            c.Print("M10 30 Q50 12 90 30 Q92 36 93 42 Q50 24 7 42 Q8 36 10 30 Z", "e2786a", .7f);
            c.Line("M50 54 Q34 44 16 40 M50 54 Q66 44 84 40 M50 54 Q34 66 16 74 M50 54 Q66 66 84 74", "8f2f33", 1.8f, .7f);
        });
        // The star and the disc cover the point 50,54, where the four seams of the cushion meet.
        c.Star(50, 54, 12, 9, 8, Light, .5f);
        c.Disc(50, 54, 4, Wine, .2f);
    }

    static void Candy(Cutter c)
    {
        c.Turned(50, 50, -20, () =>
        {
            c.Cut("M30 50 L6 28 L12 44 L2 50 L12 58 L6 74 Z M70 50 L94 28 L88 44 L98 50 L88 58 L94 74 Z", "fbe3b0", .6f);
            c.Line("M28 50 L10 40 M28 50 L10 60 M72 50 L90 40 M72 50 L90 60", Gold, 1.4f, .7f);
            // The sweet spans 23 to 77, while the wrapper's ends begin at 30 and 70. It has to be
            // cut after them so that they seem to come out from beneath it.
            c.Oval(50, 50, 27, 22, "e59a2f", .8f, () =>
            {
                c.Print("M40 28 Q50 50 38 74 L48 74 Q60 50 50 28 Z M60 28 Q70 50 60 74 L70 70 Q80 50 70 30 Z", "f7c860", .85f);
                c.Print("M28 44 Q34 32 46 32 Q36 38 33 48 Z", "fff4d8", .9f);
            });
        });
        // A bee.
        c.Oval(78, 16, 8, 5.6f, "f0c23c", .4f, () => c.Print("M75 9 H78 V24 H75 Z M81 9 H84 V24 H81 Z", Ink));
        // The wings follow the bee's body, so they lie on its back. Both are outside the turn and
        // stay level while the sweet is tilted.
        c.Cut("M76 11 Q70 0 79 2 Q83 5 79 11 Z M80 11 Q84 0 90 4 Q90 9 82 11 Z", "e9f2f6", .3f);
    }

    static void Lot(Cutter c)
    {
        c.Turned(50, 50, 8, () =>
        {
            // The lines at 40 and 66 divide the paper into three fields, and the three characters
            // below are placed one to a field, at 27, 50 and 74.
            c.Cut("M28 6 H72 V94 H28 Z", Ivory, .8f, () =>
            {
                c.Print("M28 6 H72 V14 H28 Z M28 86 H72 V94 H28 Z", "5d6fb5");
                c.Line("M28 40 H72 M28 66 H72", "cdbfae", 1.4f);
            });
            c.Word("は", 50, 27, 17, "5d6fb5");
            c.Word("ず", 50, 50, 17, "5d6fb5");
            c.Word("れ", 50, 74, 17, "5d6fb5");
        });
    }

    static void Paint(Cutter c)
    {
        // The wire goes first, so that the tin hides its lower ends at 38.
        c.Line("M18 38 Q50 -14 82 38", "8d8088", 3);
        c.Cut("M16 36 H84 L80 92 H20 Z", "c9bfb2", .9f, () => c.Print("M16 52 H84 V80 H16 Z", Ivory));
        c.Oval(50, 36, 34, 9, "a79c90", 0);
        c.Oval(50, 36.5f, 29, 6.8f, "4f9a4f", 0);
        // The spill starts at the rim and runs down the front in drips of different lengths. It
        // must come after the label and the paint's surface, since it covers parts of both.
        c.Cut("M22 38 Q36 46 50 44 Q66 46 78 38 Q80 50 74 51 Q69 52 69 60 Q69 70 64 70 Q59 70 59 58 Q58 50 50 51 Q43 52 43 62 Q42 82 36 " +
            "82 Q30 82 31 62 Q30 52 25 50 Q20 48 22 38 Z", "5cab59", .35f, () => c.Print("M33 54 Q35 54 35 66 Q34 76 33 74 Z", "b9e3a5", .7f));
        // The brush turns as a whole round 76,30. Its bristles have the colour of the spill, so
        // the two must be changed together.
        c.Turned(76, 30, 24, () =>
        {
            c.Box(72, -2, 8, 30, "a8673f", .5f, 3);
            c.Box(69, 24, 14, 8, "cfc9cc", .3f);
            c.Cut("M69 32 H83 L81 46 L76 42 L71 46 Z", "5cab59", .3f);
        });
    }

    static void Shogi(Cutter c)
    {
        // The book is a stack: back cover, pages, front cover. Each is shifted a little against
        // the next, so the pages show as a strip 2 wide at the right, between 68 and 70, and the
        // back cover beyond them.
        c.Turned(44, 52, -6, () =>
        {
            c.Box(10, 14, 62, 76, "5a2f2f", .8f, 2);
            c.Box(14, 17, 56, 70, Ivory, 0, 1);
            c.Box(8, 11, 60, 76, "a2534a", .4f, 2, () => c.Line("M16 11 V87", "6d3330", 2));
            c.Box(26, 20, 32, 32, "e7c38a", .2f, 0, () => c.Line("M26 28 H58 M26 36 H58 M26 44 H58 M34 20 V52 M42 20 V52 M50 20 V52", Deep, 1.2f));
            c.Line("M28 64 H56 M28 72 H48", Light, 2.6f, .8f);
        });
        // The piece is outside the turn, so it stands upright, and it comes last to stand in front
        // of the book.
        c.Cut("M72 36 L92 46 L97 92 H49 L54 46 Z", "f0d19a", .9f, () => c.Print("M49 92 L54 46 L58 44 L55 92 Z", "fbe9c2", .8f));
        c.Word("王", 73, 69, 27, Ink);
    }

    static void Beans(Cutter c)
    {
        // A bean turns round its own centre, so its place and its angle can be chosen apart. In
        // the seam the T command mirrors the first curve, which gives an S.
        void Bean(float x, float y, float turn) => c.Turned(x, y, turn, () =>
        {
            c.Oval(x, y, 10, 7, "7a4529", .5f);
            c.Line($"M{x - 9} {y} Q{x - 3} {y - 4} {x} {y} T{x + 9} {y}", "3f2116", 1.8f);
        });
        c.Cut("M24 26 H76 L84 88 Q50 96 16 88 Z", "c19a6b", .9f, () => c.Print("M24 26 H36 L30 92 L16 90 Z", "dbb98c", .7f));
        // The zigzag strip reaches from 12 to 32 and covers the bag's straight upper edge at 26.
        c.Cut("M22 12 L30 18 L38 12 L46 18 L54 12 L62 18 L70 12 L78 18 V32 H22 Z", "d3ae7e", .4f);
        // An eye, wide open.
        c.Cut("M28 56 Q50 34 72 56 Q50 78 28 56 Z", Ivory, .3f);
        c.Disc(50, 56, 9, "4f88b3", 0);
        c.Disc(50, 56, 4.6f, Ink, 0);
        c.Disc(53, 52.6f, 2, "ffffff", 0);
        // The beans are called last, so they lie in front of the bag's foot.
        Bean(22, 88, 20);
        Bean(42, 92, -30);
        Bean(80, 90, 60);
    }

    static void Seed(Cutter c)
    {
        c.Cut("M4 88 Q50 70 96 88 V94 H4 Z", "6b4a34", .5f);
        // The stripes are printed in the callback and start at 18, above the seed's tip at 22, so
        // that they leave no bare gap there.
        c.Cut("M50 22 Q82 50 72 74 Q62 88 50 88 Q38 88 28 74 Q18 50 50 22 Z", "d8b27a", .8f, () =>
            c.Print("M50 18 Q36 52 42 92 L34 90 Q24 60 50 18 Z M50 18 Q64 52 58 92 L66 90 Q76 60 50 18 Z", "6f4f35", .85f));
        // The stem narrows from 4 to 2.6 and is cut after the seed, so it grows out of the tip at
        // 50,22. The first leaf sits at its upper end, the second halfway.
        c.Tube("50,26,4 52,16,3.4 60,8,2.6", "7fb865", .3f);
        c.Leaf(58, 9, 82, 3, 15, "8fca70", .4f);
        c.Leaf(54, 13, 34, 2, 13, "6fae64", .4f);
        // The glow comes after the seed, to lie on it, but before the question mark, which stays
        // clear.
        c.Glow(50, 54, 26, "fff0a8", .45f);
        c.Word("?", 50, 62, 24, Ivory);
    }

    static void Handkerchief(Cutter c)
    {
        c.Cut("M50 4 L96 50 L50 96 L4 50 Z", "f5eef2", .8f, () =>
        {
            c.Line("M50 13 L87 50 L50 87 L13 50 Z", "e08a4c", 3);
            c.Print("M50 4 L96 50 H74 L50 26 L26 50 H4 Z", "e6d5e2", .6f);
        });
        // The folded half is a second sheet over the lower part of the cloth. It hides the border
        // printed there, so the border is drawn once more on it, slightly lower at the sides.
        c.Cut("M4 50 L50 96 L96 50 L50 58 Z", "fbf6f8", .5f, () => c.Line("M14 52.5 L50 87 L86 52.5", "e08a4c", 3));
        c.Word("コルン", 50, 68, 11.5f, "6f4a9c");
        c.Cut("M40 33 L44 22 L50 29 L56 22 L60 33 Q59 44 50 47 Q41 44 40 33 Z", "e08a4c", .3f, () =>
            c.Print("M41 37 Q50 40 50 47 Q42 45 41 37 Z M59 37 Q50 40 50 47 Q58 45 59 37 Z", Ivory));
        // The eyes use Print, not Cut, so they are flat colour without an edge. They must follow
        // the head, which would cover them.
        c.Print("M44 35 L48 37 L44 38 Z M56 35 L52 37 L56 38 Z", Ink);
    }

    /// <summary>A soft pencil that bends.</summary>
    static void Pencil(Cutter c)
    {
        c.Line("M10 92 Q26 84 40 91 T74 90", "8d8088", 2.4f, .9f);
        // Four points with the same width of 13 bend the strip without thinning it. The highlight
        // after it follows the same x values, 0 to 4 lower, so a change to the bend has to be made
        // in both.
        c.Tube("24,74,13 36,44,13 60,28,13 86,34,13", "6f9ac4", .9f, false);
        c.Tube("26,74,4 38,46,4 60,32,4 86,38,4", "a5c7e6", 0, false);
        c.Tube("79,31,14 86,34,14", "cfc9cc", .2f, false);
        c.Tube("86,34,13 93,38,12", "e0888a", .3f);
        // The wood and the lead share their point at 14,93, and the lead's other corners lie close
        // to the wood's sides. Moving the tip means changing both paths.
        c.Cut("M17.5 71.5 L30.5 77 L14 93 Z", "f0d8b4", .3f);
        c.Cut("M15.2 84.6 L20.8 87 L14 93 Z", Ink, 0);
    }

    static void Dumplings(Cutter c)
    {
        c.Glow(50, 34, 50, "fff0c0", .35f);
        c.Cut("M18 74 H82 L76 96 H24 Z", "c59a63", .7f, () =>
        {
            // Cut and Print do not dispose of a path given to them, so the shape made here is
            // released by its own using.
            using var hole = Shapes.Disc(50, 85, 6);
            c.Print(hole, "7d5434");
        });
        c.Box(8, 68, 84, 8, "d9b27c", .5f, 1);
        void Ball(float x, float y) => c.Disc(x, y, 12.5f, "fbf5ea", .55f, () =>
        {
            using var light = Shapes.Disc(x - 4, y - 5, 4);
            c.Print(light, "ffffff", .9f);
        });
        // Rows of four, three and two make nine. Each row starts 10 further right, half the
        // spacing of 20, so its balls sit over the gaps. The balls are 25 wide and overlap, and
        // since the upper rows are drawn later they lie in front.
        foreach (var x in new[] { 20f, 40f, 60f, 80f }) Ball(x, 57);
        foreach (var x in new[] { 30f, 50f, 70f }) Ball(x, 39);
        foreach (var x in new[] { 40f, 60f }) Ball(x, 21);
    }

    static void Soup(Cutter c)
    {
        c.Line("M34 26 Q27 18 34 10 T33 -2 M52 24 Q44 14 52 5 M68 26 Q61 18 68 10 T67 -2", Ivory, 3.4f, .75f);
        // The foot starts at 84, above the bowl's lowest point at 88, and is cut first so that the
        // bowl rests on it without a gap.
        c.Cut("M32 84 H68 V94 H32 Z", "8f4a33", .7f);
        c.Cut("M6 42 H94 Q94 88 50 88 Q6 88 6 42 Z", "c4643f", .6f, () =>
        {
            c.Print("M6 52 Q50 74 94 52 V58 Q50 80 6 58 Z", "f0d19a");
        });
        // Two ovals make the opening: the outer one is the rim, the inner one, 5 narrower on each
        // side and 1 lower, the soup. What floats in it has to come later.
        c.Oval(50, 42, 44, 12, "a8502f", 0);
        c.Oval(50, 43, 39, 9.4f, "efc078", 0);
        c.Cut("M28 40 A6 4 0 1 1 27.9 40 Z M60 37 A5 3.4 0 1 1 59.9 37 Z", "e0773f", .2f);
        c.Leaf(44, 48, 58, 43, 7, "6fae64", .2f);
        c.Disc(74, 45, 4, "fbf5ea", .2f);
        c.Turned(80, 30, 32, () => c.Tube("80,2,5 80,40,5", "a8774a", .5f));
    }

    static void Tag(Cutter c)
    {
        // The cord is drawn before the board, which hides its lower end near the hole.
        c.Line("M50 20 Q30 -4 44 -3 Q62 -4 50 20", "c8443f", 3.4f);
        c.Cut("M28 12 H72 L80 24 V94 H20 V24 Z", "d9ab70", .9f, () =>
        {
            c.Line("M26 30 Q30 60 27 94 M74 30 Q70 50 73 94 M36 84 Q50 78 64 84", "a8774a", 1.6f, .6f);
            c.Line("M25 26 V89 H75 V26 L69.5 17 H30.5 Z", "8f5a34", 2, .7f);
        });
        // This disc has the ground colour that All gives the tag, which makes it look like a hole
        // through the wood. Change both together.
        c.Disc(50, 22, 4.6f, "4f2c32", 0);
        c.Word("屋", 50, 46, 23, "5a2f24");
        c.Word("台", 50, 72, 23, "5a2f24");
    }

    /// <summary>A tube of paint in the green of a deep forest.</summary>
    static void Tube(Cutter c)
    {
        // The blob of paint goes first, so the tube lies on it. Its green is repeated on the
        // label, which ties the two together. The method shares its name with Cutter's Tube, which
        // draws strips and is not used here.
        c.Cut("M6 86 Q2 70 18 70 Q24 58 38 66 Q52 62 54 74 Q66 82 52 90 Q30 98 6 86 Z", "3f8a5c", .4f, () =>
            c.Print("M14 80 Q18 73 30 74 Q20 78 18 84 Z", "a5dcae", .7f));
        c.Turned(58, 42, 38, () =>
        {
            c.Cut("M38 6 H78 L72 66 H44 Z", "e9e4da", .9f, () =>
            {
                // The label runs from 30 to 90, wider than the tube at any height, so it needs no
                // fitting to the slanted sides.
                c.Print("M30 24 H90 V50 H30 Z", "3f8a5c");
                c.Print("M38 6 H46 L50 66 H44 Z", "ffffff", .6f);
            });
            c.Box(36, 0, 44, 8, "b9b3b6", .4f, 1);
            c.Box(50, 65, 16, 9, "8d8088", .3f, 1);
            c.Word("deza", 58, 37, 13, Ivory);
        });
    }

    /// <summary>
    /// The mood is 0 for anger, 1 for tears and 2 for laughter. Face and cord are common to all;
    /// the mood adds horns, eyes, mouth and nose.
    /// </summary>
    static void Mask(Cutter c, string main, string dark, int mood)
    {
        c.Line("M14 40 Q0 44 2 62 M86 40 Q100 44 98 62", Wine, 3.4f);
        // The horns come before the face, whose upper edge covers their roots.
        if (mood == 0) c.Cut("M24 24 Q14 14 20 0 Q30 8 38 16 Z M76 24 Q86 14 80 0 Q70 8 62 16 Z", Light, .5f);
        c.Cut("M12 26 Q50 -2 88 26 Q96 66 50 98 Q4 66 12 26 Z", main, .9f, () =>
            c.Print("M12 26 Q50 -2 88 26 Q90 34 88 42 Q50 18 12 42 Q10 34 12 26 Z", Ivory, .16f));
        switch (mood)
        {
            case 0:
                // The brows fall from 32 at the outside to 44 near the nose, which makes the look
                // angry.
                c.Cut("M20 32 L46 44 L44 50 L18 40 Z M80 32 L54 44 L56 50 L82 40 Z", dark, .3f);
                c.Print("M24 45 Q34 43 43 52 Q32 57 24 45 Z M76 45 Q66 43 57 52 Q68 57 76 45 Z", "2c1a24");
                c.Cut("M28 66 Q50 56 72 66 L68 80 Q50 72 32 80 Z", "2c1a24", 0);
                c.Print("M33 65 L37 76 L42 63 Z M67 65 L63 76 L58 63 Z", Ivory);
                break;
            case 1:
                // Here the brows go the other way, low outside and high at the nose. The tears are
                // cut as sheets, so they stand out, while eyes and mouth stay flat.
                c.Cut("M18 42 Q30 30 42 34 L43 39 Q30 37 20 47 Z M82 42 Q70 30 58 34 L57 39 Q70 37 80 47 Z", dark, .3f);
                c.Print("M22 52 Q32 44 43 52 Q33 60 22 52 Z M78 52 Q68 44 57 52 Q67 60 78 52 Z", "1f2640");
                c.Print("M36 78 Q50 62 64 78 Q50 74 36 78 Z", "1f2640");
                c.Cut("M30 58 Q38 70 30 76 Q22 70 30 58 Z M70 60 Q79 74 70 81 Q61 74 70 60 Z", "d6ecfb", .3f);
                break;
            // The laughing face is the default branch, so any number but 0 and 1 gets it.
            default:
                c.Cut("M20 34 Q31 24 43 32 L42 37 Q31 31 22 39 Z M80 34 Q69 24 57 32 L58 37 Q69 31 78 39 Z", dark, .3f);
                c.Print("M22 52 Q32 38 43 52 Q32 46 22 52 Z M78 52 Q68 38 57 52 Q68 46 78 52 Z", "4a2a20");
                // The teeth are printed in the mouth's callback and begin 2 above its edge, so
                // they follow its upper curve without a dark line between.
                c.Cut("M28 62 Q50 72 72 62 Q70 86 50 87 Q30 86 28 62 Z", "6b2430", 0, () =>
                    c.Print("M28 60 Q50 70 72 60 L70 69 Q50 76 30 69 Z", Ivory));
                c.Print("M22 62 A5 4 0 1 1 21.9 62 Z M80 62 A5 4 0 1 1 79.9 62 Z", "e0773f", .6f);
                break;
        }
        // The laughing mask gets no nose. The others need it cut here, after the switch, to lie
        // above the features.
        if (mood != 2) c.Cut("M50 50 L55 62 H45 Z", dark, .2f);
    }
}
