/*
 * Lists the things that are counted or spent and draws them in the 100 × 100 box of a Cutter.
 * Kinds that come in several versions share one method that takes the differences as arguments:
 * Token, Gem, Oil and Ticket. The single ones have a method or a lambda of their own. Yen is made
 * beside the list and is not part of All.
 */
namespace MirelQuorin.Artist;

/// <summary>Things that are counted and spent: gems, gold, lamp oil, keys and tickets.</summary>
static class Currencies
{
    const string Gold = "#gold", Light = "#gold_light", Deep = "#gold_deep", Ivory = "f6ecdc", Wine = "8a3f43", Night = "3a2b35";

    public static IEnumerable<Thing> All()
    {
        yield return new("100000", "スタミナ", "4b3a2c", c =>
        {
            // The second path is printed on the bolt and shares its outer points, but bends inward
            // at 44,46 and 50,50, which leaves a light facet along one side.
            c.Cut("M60 2 L18 55 H44 L35 98 L83 38 H55 Z", Light, .7f, () =>
                c.Print("M60 2 L44 46 L18 55 L44 55 L35 98 L50 50 Z", Gold, .75f));
        });
        yield return new("100001", "有償ジェム", "4a3a26", c => Gem(c, "fbe3b0", "f0c56e", "#gold", "fff6df", true));
        yield return new("100002", "ジェム", "46355a", c => Gem(c, "dcc6de", "bf9fc6", "9d7fae", "f6eaf2", false));
        yield return new("100003", "GOLD", "4f3d2f", c =>
        {
            Coin(c, 62, 66, 27);
            Coin(c, 40, 43, 34);
        });
        yield return Token("ポイント", "P", "3f5f78");
        yield return Oil("100005", "灯り油・小", .72f, 1);
        yield return Oil("100006", "灯り油・中", .88f, 2);
        yield return Oil("100007", "灯り油・大", 1, 3);
        yield return new("100008", "大扉の合鍵", "3b3450", Key);
        // The tilt wraps the whole drawing, so the spark outside the sheet's callback leans with
        // the stub.
        yield return new("100009", "召喚の半券", "44303c", c => c.Turned(50, 50, -14, () =>
        {
            // The right side is torn off, only the left one still has its notches.
            c.Cut("M12 26 A8 8 0 0 0 20 18 H74 L69 25 L76 32 L68 39 L75 46 L67 53 L74 60 L68 67 L75 74 L70 82 H20 A8 8 0 0 0 12 74 Z", Ivory, .7f, () =>
            {
                c.Print("M12 14 H30 V86 H12 Z", Wine);
                c.Line("M34 22 V80", Deep, 1.6f, .6f);
                c.Line("M41 64 H62 M41 72 H56", Deep, 2.6f, .45f);
            });
            c.Spark(53, 42, 15, Gold);
        }));
        yield return new("110003", "迷兎の懐中時計", "38404f", Watch);
        yield return Ticket("200001", "召喚チケット", "5a3136", "b23b40", "e7b7a0", c => Bell(c, 50, 50));
        yield return Ticket("200002", "月夜の召喚チケット", "2d3556", "40589c", "b9cdf0", c =>
            c.Cut("M57 30 A21 21 0 1 0 70 60 A17 17 0 1 1 57 30 Z", "fbe7b4", .4f));
        yield return Ticket("200003", "満月の召喚チケット", "46325a", "6f4a86", "e0c4e6", c => c.Disc(50, 50, 20, "fbe7b4", .4f, () =>
        {
            c.Print("M44 42 A5 5 0 1 1 43.9 42 Z M58 52 A6.5 6.5 0 1 1 57.9 52 Z M46 58 A3 3 0 1 1 45.9 58 Z", "e0b877", .6f);
        }));
    }

    /// <summary>For prices in real money.</summary>
    public static readonly Thing Yen = Token("円", "円", "4a3a40");

    /// <summary>
    /// The id is fixed, so the points and Yen carry the same one. As Yen stays out of All, a search
    /// there for 100004 can only find the points.
    /// </summary>
    static Thing Token(string name, string word, string ink) => new("100004", name, "3c3340", c =>
    {
        c.Disc(50, 50, 40, "cfc9cc", .7f, () => c.Line("M50 16 A34 34 0 1 1 49.9 16", "8d8088", 2.4f));
        c.Word(word, 50, 50, 46, ink);
    });

    /// <summary>
    /// The side colour fills the whole outline first and the other facets are printed over it. The
    /// top facet is a sheet of its own, cut last so that it stands above the folds. The flag
    /// crowned only chooses the spark: large at the right or small at the left.
    /// </summary>
    static void Gem(Cutter c, string main, string side, string dark, string light, bool crowned)
    {
        // A gem: facets folded from one sheet.
        c.Cut("M26 14 H74 L97 42 L50 95 L3 42 Z", side, .8f, () =>
        {
            c.Print("M3 42 L32 42 L50 95 Z", main);
            c.Print("M32 42 H68 L50 95 Z", side);
            c.Print("M68 42 H97 L50 95 Z", dark);
            c.Print("M26 14 L32 42 H3 Z", side);
            c.Print("M74 14 L68 42 H97 Z", side);
            c.Print("M50 95 L68 42 H76 Z", main, .35f);
        });
        c.Cut("M26 14 H74 L68 42 H32 Z", light, .3f);
        if (crowned) c.Spark(76, 20, 17, Ivory, .5f);
        else c.Spark(25, 26, 10, "ffffff", .2f);
    }

    static void Coin(Cutter c, float x, float y, float r)
    {
        // The dark disc lies lower by .12 of the radius, about 4 for r = 34, and shows below the
        // light one as the coin's edge.
        c.Disc(x, y + r * .12f, r, Deep, .6f);
        c.Disc(x, y, r, Light, .2f);
        c.Disc(x, y, r * .76f, Gold, 0);
        c.Spark(x, y, r * .56f, "6b452a", 0);
    }

    static Thing Oil(string id, string name, float size, int flames) => new(id, name, "33404a", c =>
    {
        // The bottle grows upward from a fixed foot at 95. Size 1 gives a half width of 32, top 20
        // and shoulder 44; size .72 gives about 23, 40.7 and 58. The cork is drawn first, so that
        // the neck covers its lower part.
        float w = 32 * size, top = 94 - 74 * size, shoulder = top + 24 * size;
        // A bottle with a cork. Its label shows how long the oil burns.
        c.Box(50 - 8 * size, top - 8 * size, 16 * size, 16 * size, "a8774a", .4f, 2);
        c.Cut($"M{50 - 9 * size} {top + 4} H{50 + 9 * size} V{top + 13 * size} Q{50 + w} {top + 16 * size} {50 + w} {shoulder + 10} V86 Q{50 + w} 95 {50 + w - 9} 95 H{50 - w + 9} Q{50 - w} 95 {50 - w} 86 V{shoulder + 10} Q{50 - w} {top + 16 * size} {50 - 9 * size} {top + 13 * size} Z",
            "a9cdd0", .8f, () => c.Print($"M0 {shoulder + 6} Q25 {shoulder + 1} 50 {shoulder + 6} T100 {shoulder + 6} V100 H0 Z", "e8a23f", .92f));
        // Here y is the middle of the label and h half its height, so size 1 gives a label from 55
        // to 85.
        float y = 74 - 4 * size, h = 15 * size;
        c.Box(50 - w * .78f, y - h, w * 1.56f, 2 * h, Ivory, .3f, 2);
        // Spreads the flames evenly round x = 50. Three at size 1 stand at 35, 50 and 65; two at
        // size .88 at 43.4 and 56.6. Dividing by 2f keeps the half step: whole numbers would put
        // the first of two at 50.
        for (var i = 0; i < flames; i++)
        {
            var x = 50 + (i - (flames - 1) / 2f) * 15 * size;
            c.Cut($"M{x} {y - h * .8} Q{x + 7 * size} {y} {x + 5 * size} {y + h * .45} Q{x} {y + h} {x - 5 * size} {y + h * .45} Q{x - 7 * size} {y} {x} {y - h * .8} Z", "c4542f", 0);
        }
    });

    static void Key(Cutter c) => c.Turned(50, 50, 42, () =>
    {
        // The star has seven points, for the seven doors.
        c.Cut("M45 42 H55 V92 H45 Z M55 64 H72 V72 H66 V78 H72 V90 H55 V84 H61 V78 H55 Z", Gold, .7f);
        c.Star(50, 24, 27, 21, 7, Light, .6f);
        c.Disc(50, 24, 13, "3b3450", 0);
        c.Spark(50, 24, 10, Ivory, .2f);
        // This collar covers the place where the star's lowest point meets the shaft. The dark
        // disc before it has the ground colour of this thing, so it looks like an opening in the
        // star.
        c.Box(40, 45, 20, 7, Light, .4f, 2);
    });

    static void Watch(Cutter c)
    {
        // The ring of the key has a rabbit's ears.
        c.Cut("M44 26 Q28 22 33 2 Q48 4 49 24 Z", Gold, .5f);
        // Both ears come before the case, whose disc reaches up to 22 and hides their roots.
        c.Cut("M56 26 Q72 22 67 2 Q52 4 51 24 Z", Gold, .5f);
        c.Cut("M43 22 Q36 17 37 8 Q45 12 46 22 Z M57 22 Q64 17 63 8 Q55 12 54 22 Z", "f3c9b4", .1f);
        c.Disc(50, 58, 36, Gold, .8f);
        c.Disc(50, 58, 28, Ivory, .1f, () =>
        {
            // Twelve marks at steps of 30 degrees. Each third one is larger, which makes the
            // quarters stand out.
            for (var i = 0; i < 12; i++)
            {
                var at = Shapes.Polar(50, 58, 23, i * 30);
                using var dot = Shapes.Disc(at.X, at.Y, i % 3 == 0 ? 2.4f : 1.3f);
                c.Print(dot, Night);
            }
        });
        c.Tube("50,58,5 50,41,2", Night, .2f);
        c.Tube("50,58,5 62,64,2", Wine, .2f);
        // The pin goes on last and hides the thick ends of both hands.
        c.Disc(50, 58, 3.4f, Gold, .2f);
    }

    static Thing Ticket(string id, string name, string ground, string color, string line, Action<Cutter> sign) =>
        new(id, name, ground, c => c.Turned(50, 50, -12, () =>
    {
        c.Cut("M2 30 A8 8 0 0 0 10 22 H90 A8 8 0 0 0 98 30 V43 A7 7 0 0 0 98 57 V70 A8 8 0 0 0 90 78 H10 A8 8 0 0 0 2 70 V57 A7 7 0 0 0 " +
            "2 43 Z", color, .9f, () =>
        {
            c.Line("M20 20 V80 M80 20 V80", line, 1.6f, .7f);
            c.Line("M25 28 H75 M25 72 H75", line, 1.6f, .7f);
        });
        // The sign is drawn within the turn but after the sheet is finished, so it tilts with the
        // ticket and lies above its printed lines. It has to fit between the lines at 28 and 72.
        sign(c);
        c.Spark(11, 50, 5, line, .1f);
        c.Spark(89, 50, 5, line, .1f);
    }));

    static void Bell(Cutter c, float x, float y)
    {
        // The clapper spans 60 to 70 when y is 50. It is cut before the bell, whose rim at 64 then
        // hides its upper half.
        c.Disc(x, y + 15, 5, Deep, .3f);
        c.Cut("M50 30 Q53 30 53 34 Q64 38 64 52 Q64 59 69 64 H31 Q36 59 36 52 Q36 38 47 34 Q47 30 50 30 Z", Light, .5f, () =>
            c.Line("M34 59 H66", Deep, 1.6f, .6f));
    }
}
