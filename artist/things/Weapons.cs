/*
 * Yields the weapons as Things with their ground colour, rarity and drawing method. ThingWork
 * exports them as gear, and Skills looks one up by id when a sign starts with 1, so an id removed
 * or renamed here can break a skill ticket. The methods draw in a box of 100 × 100 from back to
 * front. Some coordinates lie outside it, where a turn brings parts back in or Fit shrinks the
 * bare picture.
 */
namespace MirelQuorin.Artist;

/// <summary>Props used as weapons.</summary>
static class Weapons
{
    const string Ivory = "f6ecdc", Gold = "#gold", Light = "#gold_light", Deep = "#gold_deep", Wine = "8a3f43", Red = "4f2c32",
        Blue = "283a56", Green = "2c4434";

    public static IEnumerable<Thing> All()
    {
        yield return new("1001", "星飾りの杖", Green, Staff, 3);
        yield return new("1002", "竹光「ほんもの」", Red, Bamboo, 3);
        // Turned by 38 degrees, a corner of the mallet's gold cap, 63 units from the centre, ends
        // about 13 units above the box. The .86 gives it room in the bare view; Square and Large
        // ignore it.
        yield return new("1003", "大道具のかなづち", Red, Mallet, 4, .86f);
        yield return new("1004", "金のタクト", Blue, Baton, 4);
        yield return new("1005", "紙でっぽう", Green, Popper, 4);
        yield return new("1006", "芯切りばさみ", Red, Scissors, 5, .82f);
        yield return new("1007", "三日月の弓", Green, Bow, 5);
        yield return new("1008", "句点の羽ペン", Blue, Quill, 6);
    }

    static void Staff(Cutter c)
    {
        c.Tube("18,98,6 50,44,5", "7d4a33", .7f);
        c.Cut("M43 50 Q22 46 20 66 L29 63 L28 74 Q42 68 47 54 Z M50 52 Q64 56 60 78 L53 71 L47 80 Q42 66 47 54 Z", "c8443f", .4f);
        // The three stars share their centre, their turn and an inner radius of about .46 of the
        // outer one, which keeps the borders parallel.
        c.Star(61, 30, 35, 16, 5, Gold, .8f, 12);
        c.Star(61, 30, 27, 12.4f, 5, Light, .2f, 12);
        c.Star(61, 30, 15, 7, 5, Ivory, .3f, 12);
        c.Disc(47, 53, 4.4f, Gold, .3f);
        c.Spark(14, 22, 9, Light, .3f);
        c.Spark(88, 74, 7, Light, .3f);
    }

    static void Bamboo(Cutter c)
    {
        // Drawn upright from y -18 to 114. That length of 132 fits the box on its diagonal of 141:
        // the tip, 68 from the centre, ends about 48 away along each axis.
        c.Turned(50, 50, 45, () =>
        {
            c.Cut("M44 -18 L55 -8 V70 H44 Z", "a9b867", .8f, () =>
            {
                c.Print("M44 -18 H48.5 V70 H44 Z", "d0dc92", .9f);
                c.Line("M43 6 H57 M43 28 H57 M43 50 H57", "6d7c3a", 1.8f);
            });
            c.Cut("M34 68 H66 V75 H34 Z", Gold, .5f);
            c.Cut("M43.5 75 H56.5 V114 H43.5 Z", "5a3a4c", .5f, () =>
                c.Line("M43 80 L57 88 M43 88 L57 80 M43 92 L57 100 M43 100 L57 92 M43 104 L57 112 M43 112 L57 104", Ivory, 1.7f, .8f));
        });
        // The string of its label, which says that it is genuine.
        c.Line("M62 62 L72 70", "c8443f", 1.8f);
        // Stands outside the turned block, so the label tilts by its own 10 degrees and stays
        // readable.
        c.Turned(76, 78, 10, () =>
        {
            c.Cut("M58 68 L64 64 H96 V92 H58 Z", Ivory, .6f);
            c.Word("ほん", 78, 73, 10.5f, "b23b40");
            c.Word("もの", 78, 84, 10.5f, "b23b40");
        });
    }

    static void Mallet(Cutter c) => c.Turned(50, 50, 38, () =>
    {
        c.Tube("50,20,9 50,108,8", "c08a55", .7f);
        c.Box(45.5f, 84, 9, 24, "8a3f43", .2f, 2, () => c.Line("M44 90 L56 94 M44 97 L56 101", Light, 1.4f, .7f));
        c.Cut("M14 4 H86 V42 H14 Z", "a8673f", .9f, () => c.Line("M20 12 Q50 8 80 13 M20 24 Q46 20 80 26 M20 34 Q50 31 80 35", "7a4529", 1.6f, .6f));
        c.Box(10, 1, 14, 44, Gold, .5f, 2);
        c.Box(76, 1, 14, 44, Gold, .5f, 2);
        // The -38 undoes the turn of the mallet, so the star stands upright.
        c.Star(50, 23, 12, 5.6f, 5, Light, .3f, -38);
    });

    static void Baton(Cutter c)
    {
        c.Line("M4 70 Q28 44 46 66 T92 54", "a9d4f0", 1.6f, .55f);
        c.Line("M4 78 Q28 52 46 74 T92 62", "a9d4f0", 1.6f, .55f);
        c.Line("M4 86 Q28 60 46 82 T92 70", "a9d4f0", 1.6f, .55f);
        c.Tube("34,68,6.4 88,8,2.2", Light, .9f);
        c.Tube("12,94,13 22,82,15 36,66,7", Gold, .6f, true, () => c.Line("M14 84 L28 94 M20 77 L33 86", Deep, 1.5f, .7f));
        c.Spark(89, 8, 15, Ivory, .4f);
        c.Cut("M66 66 A6 4.6 -20 1 1 65.9 66 Z M70.6 68 V46 L82 50 V54 L73 51 V68 Z", Ivory, .4f);
    }

    /// <summary>A paper popper, folded from one sheet.</summary>
    static void Popper(Cutter c)
    {
        c.Star(26, 28, 27, 14, 11, "f0c23c", .5f, 8);
        // Eleven points lie 32.7 degrees apart. A turn of 24 against 8 is about half of that,
        // which puts these points into the gaps of the star behind.
        c.Star(26, 28, 18, 9, 11, "e0564f", .3f, 24);
        c.Word("パン", 26, 28, 13, Ivory, -12);
        c.Cut("M34 40 L96 62 L60 96 Z", "e9e1d6", .9f, () => c.Print("M34 40 L78 79 L60 96 Z", "cbbfb3"));
        // 84,73 and 72,85 divide the edge from 96,62 to 60,96 into thirds, so the two flaps leave
        // the middle third of the sheet visible.
        c.Cut("M34 40 L96 62 L84 73 Z", "f8f2e8", .4f, () => c.Line("M46 47 L86 62", "7fa8c9", 2, .6f));
        c.Cut("M34 40 L60 96 L72 85 Z", "ddd2c5", .4f, () => c.Line("M42 54 L62 86", "7fa8c9", 2, .6f));
    }

    static void Scissors(Cutter c) => c.Turned(50, 50, 24, () =>
    {
        // The box below catches the burnt end of the wick.
        c.Cut("M53 46 L70 -8 Q76 10 62 52 Z", "cfc9cc", .7f, () => c.Print("M53 46 L70 -8 L64 20 L57 48 Z", "f4f0f2", .9f));
        c.Cut("M47 46 L30 -8 Q24 10 38 52 Z", "b9b3b6", .7f, () => c.Print("M47 46 L30 -8 L36 20 L43 48 Z", "e9e4e7", .9f));
        c.Cut("M30 12 H48 V30 H36 Z", Gold, .5f, () => c.Line("M34 18 H46", Deep, 1.6f, .6f));
        // The handles cross: the tube that starts at the left ends at the right ring. The disc at
        // 50,51 comes later and hides the joint.
        c.Tube("44,54,8 60,74,7", Gold, .5f);
        c.Tube("56,54,8 40,74,7", Light, .5f);
        // Two nearly closed arcs make a ring. Their ends lie .1 apart, since an arc back to its
        // own start draws nothing, and the inner one turns the other way to leave the hole.
        c.Cut("M68 70 A16 16 0 1 1 67.9 70 Z M68 78 A8.4 8.4 0 1 0 68.1 78 Z", Gold, .6f);
        c.Cut("M32 70 A16 16 0 1 1 31.9 70 Z M32 78 A8.4 8.4 0 1 0 32.1 78 Z", Light, .6f);
        c.Disc(50, 51, 5.4f, Wine, .4f);
        c.Cut("M50 -16 Q58 -4 54 4 Q50 8 46 4 Q42 -4 50 -16 Z", "f0953f", .4f, () => c.Print("M50 -6 Q54 0 50 5 Q46 0 50 -6 Z", "fff0c4"));
    });

    static void Bow(Cutter c)
    {
        c.Glow(46, 50, 46, "fff0c0", .3f);
        c.Line("M76 6 L76 94", Ivory, 1.4f, .9f);
        c.Cut("M78 2 Q22 6 18 50 Q22 94 78 98 Q44 82 42 50 Q44 18 78 2 Z", "f3dda0", .9f, () =>
            c.Print("M78 2 Q22 6 18 50 L28 50 Q30 14 78 2 Z", "fff6dc", .8f));
        c.Box(16, 42, 26, 16, "8a3f43", .4f, 3, () => c.Line("M16 46 L42 50 M16 52 L42 56", Light, 1.4f, .7f));
        c.Tube("6,50,3.2 92,50,3.2", "a8774a", .7f);
        c.Cut("M12 41 L-4 50 L12 59 L8 50 Z", "cfe6f5", .4f);
        c.Leaf(80, 50, 98, 41, 8, "6fae64", .3f);
        c.Leaf(80, 50, 98, 59, 8, "6fae64", .3f);
        c.Spark(40, 22, 6, Ivory, .2f);
        c.Spark(34, 76, 5, Ivory, .2f);
    }

    /// <summary>A quill that ends whatever it writes.</summary>
    static void Quill(Cutter c)
    {
        c.Cut("M2 88 H66 V92 H2 Z", Ivory, 0);
        c.Cut("M92 -2 Q100 34 70 60 L58 68 L46 72 L36 86 L40 66 Q34 40 62 16 Q76 4 92 -2 Z", "f4eef6", .9f, () =>
        {
            c.Print("M92 -2 Q100 34 70 60 L58 68 L46 72 L40 80 Q62 42 92 -2 Z", "8f9fd0");
            c.Line("M52 30 L60 34 M44 46 L54 46 M84 28 L72 34 M76 46 L64 46 M70 14 L74 22", "5d6fb5", 1.6f, .7f);
        });
        // The shaft comes after the feather and runs along the line where its two colours meet.
        c.Tube("90,2,1.6 58,46,2.6 34,86,3.6", Gold, .3f);
        c.Cut("M38 78 L42 84 L30 96 L32 84 Z", Light, .3f);
        // A full stop, written as 。
        c.Disc(76, 83, 13, "2b2648", .6f);
        // Blue is also the ground of this thing in All, so the dark disc reads as an open ring.
        // Change both together.
        c.Disc(76, 83, 6.4f, Blue, 0);
        c.Disc(80, 78, 2, "a9b6ea", 0);
    }
}
