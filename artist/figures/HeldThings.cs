/*
 * Maps a name to a method that draws a prop, so that a caller can look the thing up first and run
 * the returned action on a Paper later. Find is the only way in, so a new thing needs both a
 * method and a line there. Each method works from back to front: whatever is to be partly hidden
 * must come first. Heights grow downwards, so what stands above the hand has a negative y.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Things that figures hold only during a great skill. Drawn like all things in hands: upright, with the grip at the origin.</summary>
static class HeldThings
{
    static readonly SKColor cream = Tint.Hex("f7efdf");

    /// <summary>Returns a thing by its name in cut-ins.txt, or null for "".</summary>
    public static Action<Paper>? Find(string name) => name switch
    {
        "" => null,
        "cup" => Cup,
        "tea" => Tea,
        "lid" => Lid,
        "snowball" => Snowball,
        "turnip" => Turnip,
        "confetti" => Confetti,
        "tissues" => Tissues,
        "book" => Book,
        "rose" => Rose,
        _ => throw new InvalidDataException($"cut-ins.txt: HeldThings.cs has no thing \"{name}\""),
    };

    static void Cup(Paper paper)
    {
        var cup = Shapes.Closed("^-25,-42 ^25,-42 23,-4 ^16,20 ^-16,20 -23,-4");
        // The band is 60 wide, more than the cup, because a sheet clips what is drawn on it to its
        // own outline; the sides of the cup trim the ends.
        paper.Sheet(cup, cream, () => paper.Flat(Shapes.Box(-30, -20, 60, 9), Tint.Hex("5a9a72")), .6f, .1f);
        paper.Sheet(Shapes.Oval(0, -42, 25, 7.5f), cream.Lighter(.3f), null, .4f);
        paper.Flat(Shapes.Oval(0, -41, 20, 5), Tint.Hex("a9b04e"));
    }

    // Tea that is just being poured.
    static void Tea(Paper paper)
    {
        // The stream must precede the cup: it ends at -40, behind the rim, whose upper edge lies
        // at -49.5.
        paper.Sheet(Shapes.Tube([(-6, -92, 5), (1, -70, 7), (2, -40, 7)], true), Tint.Hex("b9bd58"), null, .3f);
        Cup(paper);
    }

    static void Lid(Paper paper)
    {
        var steel = Tint.Hex("a9b2bf");
        paper.Sheet(Shapes.Disc(0, 0, 74), steel.Darker(.14f), null, .9f);
        paper.Sheet(Shapes.Disc(0, 0, 65), steel, () =>
        {
            paper.Line(Shapes.Disc(0, 0, 44), steel.Darker(.16f), 3);
            paper.Flat(Shapes.Closed("-52,-22 -34,-48 -8,-56 -14,-48 -34,-36 -44,-16"), cream.Fade(.6f));
        }, .5f, .14f);
        paper.Sheet(Shapes.Disc(0, 0, 20), Tint.Hex("3a2a30"), null, .6f);
    }

    static void Snowball(Paper paper) => paper.Sheet(Shapes.Wavy(0, -42, 38, 1.6f, 9), Tint.Hex("fbfcfd"), () =>
        paper.Flat(Shapes.Closed("-50,-28 -14,-12 24,-24 50,-50 50,18 -50,18"), Tint.Hex("bcd3e6").Fade(.7f)), .9f, .08f);

    static void Turnip(Paper paper)
    {
        var green = Tint.Hex("5c9a4a");
        // The remainder of the width divided by 2 varies the green: 27 gives 1 and darkens by .07,
        // while 30 gives 0 and keeps the colour.
        foreach (var (x, y, width) in new[] { (-40f, -64f, 27f), (42f, -58f, 27f), (2f, -86f, 30f) })
            paper.Leaf(0, 6, x, y, width, green.Darker(width % 2 * .07f), .6f);
        for (var i = -1; i <= 1; i++) paper.Sheet(Shapes.Tube([(i * 4, -10, 6), (i * 7, 40, 6)]), green.Lighter(.16f), null, .3f);
        // The root begins at about 32 and covers the ends of the stalks at 40, which leaves the
        // stalks free at the grip.
        paper.Sheet(Shapes.Closed("0,34 30,32 46,56 36,86 10,104 ^2,132 -8,104 -36,86 -46,56 -30,32"), cream, () =>
            paper.Flat(Shapes.Closed("-50,26 0,22 50,26 48,52 20,60 -16,54 -48,60"), Tint.Hex("b65a86").Fade(.8f)), .9f, .1f);
    }

    static void Confetti(Paper paper)
    {
        SKColor[] colors = [Tint.Hex("e2574c"), Tint.Hex("f2c03e"), Tint.Hex("5fa86a"), Tint.Hex("f7efdf"), Tint.Hex("a06fb0"), Tint.Hex("f08a4a")];
        // The fixed seed repeats the same scatter on each drawing. Every scrap reads the dice in
        // the order x, y, angle, so another throw in between would move all scraps after it.
        var dice = new Dice(11);
        for (var i = 0; i < 22; i++)
        {
            float x = dice.Between(-10, 54), y = dice.Between(-104, -22);
            paper.At(x, y, () => paper.Sheet(Shapes.Box(-6, -4, 12, 8, 1), colors[i % colors.Length], null, .5f), dice.Between(0, 180));
        }
    }

    static void Tissues(Paper paper)
    {
        // Drawn before the box, whose upper edge at -42 hides the lowest 8 of the tissue, so that
        // it seems to rise from inside.
        paper.Sheet(Shapes.Closed("^-16,-34 -20,-66 -6,-58 4,-74 14,-58 24,-62 ^16,-34"), Tint.Hex("fdfdfb"), null, .5f, .08f);
        paper.Sheet(Shapes.Box(-42, -42, 84, 62, 5), Tint.Hex("e9d9f0"), () =>
        {
            paper.Line(Shapes.Open("^-30,-30 0,-26 ^30,-30"), Tint.Hex("b79ac6"), 3);
            paper.Flower(-24, -4, 10, Tint.Hex("f08a9a"), Tint.Hex("f2c75a"));
            paper.Flower(26, 2, 8, Tint.Hex("f08a9a"), Tint.Hex("f2c75a"));
        }, .8f, .08f);
    }

    static void Book(Paper paper)
    {
        SKColor cover = Tint.Hex("a8434a"), gold = Tint.Hex("e2bb5c");
        paper.Sheet(Shapes.Closed("^2,-96 ^16,-96 18,-118 ^20,-138 ^10,-128 ^0,-138 2,-116"), Tint.Hex("4f86bd"), null, .6f);
        // The pages end at x 44 and the cover at 36, so a strip of 8 shows at the right; the cover
        // reaches up to -108 and hides their upper edge at -104.
        paper.Sheet(Shapes.Box(-34, -104, 78, 116, 3), cream, null, .6f);
        paper.Sheet(Shapes.Box(-42, -108, 78, 120, 5), cover, () =>
        {
            paper.Flat(Shapes.Box(-42, -108, 11, 120), cover.Darker(.22f));
            paper.Line(Shapes.Box(-22, -98, 50, 100, 3), gold, 2.6f);
            paper.Leaf(3, -32, 3, -74, 22, gold, .2f);
        }, .8f, .08f);
    }

    // A rose that loses its petals.
    static void Rose(Paper paper)
    {
        SKColor red = Tint.Hex("b3202e"), green = Tint.Hex("3f7a45");
        // Serves both the petals on the stem, given in the rose's coordinates, and the loose ones,
        // whose points are relative to their own middle because At moves and turns them.
        void Petal(string points, float dark) => paper.Sheet(Shapes.Closed(points), red.Darker(dark), null, .6f, .1f);
        paper.Sheet(Shapes.Tube([(0, 44, 5), (-2, -20, 6), (0, -62, 6)], true), green, null, .4f);
        paper.Leaf(0, -26, 32, -48, 17, green.Lighter(.08f), .5f);
        Petal("-2,-62 -34,-70 -40,-96 -24,-112 0,-100", .12f);
        Petal("2,-62 34,-70 40,-96 24,-112 0,-100", .06f);
        Petal("0,-60 -26,-78 -20,-112 0,-122 20,-112 26,-78", 0);
        paper.Line(Shapes.Open("-12,-100 -2,-110 10,-102 6,-90 -6,-92"), red.Darker(.4f), 3.4f);
        foreach (var (x, y, turn) in new[] { (46f, -14f, 20f), (-44, -30, 150), (36, 40, 80) })
            paper.At(x, y, () => Petal("^0,-20 14,-8 12,10 0,16 -12,10 -14,-8", -.1f), turn);
    }
}
