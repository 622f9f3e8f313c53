/*
 * Builds one rig of waving lights before a row of heads, and stores it in the caller's archive as
 * "front_row". Save adds a part for each light, then one slot that holds the whole row, then two
 * looping clips that move the lights while the heads stay still. Row places the guests and calls
 * Draw for each, which lays the shapes of one head from back to front.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The first row of the audience seen from behind, with the lights that they wave. 0,0 is the middle of the screen's lower edge.</summary>
static class FrontRow
{
    /// <summary>
    /// The index of each x becomes the number in a part's name, so the clip loops in Save must run
    /// over this same array.
    /// </summary>
    static readonly float[] lights = [-800, -542, -236, 57, 310, 630, 874];
    static readonly SKColor dark = Tint.Hex("3c2d47"), wine = Tint.Hex("5a3644");

    enum Guest { Plain, Bear, Cat, Hat, Hare, Rooster, Cap, Buns }

    static readonly Guest[] guests =
    [
        Guest.Bear, Guest.Cat, Guest.Hat, Guest.Plain, Guest.Bear, Guest.Buns, Guest.Rooster, Guest.Plain, Guest.Cap, Guest.Hare, Guest.Bear,
        Guest.Cat, Guest.Hat, Guest.Plain,
    ];

    public static void Save(DrawnArchive archive)
    {
        using var rig = new EffectRig(2000, .8f);
        for (var i = 0; i < lights.Length; i++)
        {
            // A fresh variable in each round, so each drawing callback keeps its own x whenever it
            // runs.
            var x = lights[i];
            rig.Part("light" + i, paper =>
            {
                paper.Glow(x, -100, 76, Tint.Hex("ffcf86"), .5f);
                using (var stick = Shapes.Box(x - 4.5f, -96, 9, 120, 3)) paper.Lay(stick, Tint.Hex("a9744a"), .5f, 1.3f);
                using var star = Shapes.Star(x, -100, 27, 13.5f, 5);
                paper.Lay(star, Tint.Hex("ffe29a"), Tint.Hex("f0b85c"), .6f, 1.6f);
            }, x, 30);
        }
        rig.Slot("row", "root", Row);
        rig.Clip($"[wave 4 loop]");
        for (var i = 0; i < lights.Length; i++)
        {
            // Neighbours swing against each other: light 0 goes -6, 6, -6 while light 1 goes 6,
            // -6, 6. The first and last keys are equal, so the loop closes without a jump.
            var angle = i % 2 == 0 ? 6 : -6;
            rig.Clip($"light{i}.r 0:{-angle} 2:{angle} 4:{-angle}");
        }
        // The audience cheers.
        rig.Clip($"[cheer 1 loop]");
        for (var i = 0; i < lights.Length; i++)
        {
            var angle = i % 2 == 0 ? 11 : -11;
            rig.Clip($"light{i}.r 0:{-angle} .5:{angle} 1:{-angle}");
            rig.Clip($"light{i}.y 0:0 .25:{-8 - i % 3 * 5} .5:0 .75:{-8 - i % 3 * 5} 1:0");
        }
        rig.Save(archive, "front_row");
    }

    static void Row(Paper paper)
    {
        var wide = 1980f / guests.Length;
        for (var i = 0; i < guests.Length; i++)
        {
            // The product is taken before the remainder, so guests 0 to 3 stand at -12, -17, -22
            // and -14, and none is higher than -24.
            float x = -990 + (i + .5f) * wide, r = 58 + i % 3 * 4, y = -12 - i * 5 % 13;
            Draw(paper, guests[i], x, y, r, (guests[i] == Guest.Rooster ? wine : dark).Lighter(i % 4 * .03f));
        }
    }

    static void Draw(Paper paper, Guest guest, float x, float y, float r, SKColor color)
    {
        void Lay(SKPath shape, float lighter = 0)
        {
            // Disposes the shape after cutting it, so a caller must pass a new path and not use it
            // again.
            using (shape) paper.Cut(shape,
                new Sheet(color.Lighter(lighter), color.Darker(.22f)) { Height = 1, Edge = Tint.Hex("b58a86").Fade(.7f), EdgeWidth = 1.4f });
        }

        // Ears, comb and buns come before the head's disc, which covers their inner ends. A hat or
        // cap comes after it, in the second switch.
        switch (guest)
        {
            case Guest.Bear:
                Lay(Shapes.Disc(x - r * .74f, y - r * .72f, r * .32f));
                Lay(Shapes.Disc(x + r * .74f, y - r * .72f, r * .32f));
                break;
            case Guest.Cat:
                foreach (var side in new[] { -1, 1 })
                    Lay(Shapes.Polygon(new(x + side * r * .98f, y - r * .1f), new(x + side * r * .9f, y - r * 1.22f), new(x + side * r * .16f, y - r * .78f)));
                break;
            case Guest.Hare:
                foreach (var side in new[] { -1, 1 }) Lay(Shapes.Oval(0, 0, r * .24f, r * .74f).Placed(x + side * r * .46f, y - r * 1.3f, 1, side * 9));
                break;
            case Guest.Rooster:
                for (var i = -1; i <= 1; i++) Lay(Shapes.Oval(0, 0, r * .18f, r * .4f).Placed(x + i * r * .3f, y - r * 1.1f, 1, i * 16), .1f);
                break;
            case Guest.Buns:
                Lay(Shapes.Disc(x - r * 1.04f, y, r * .3f));
                Lay(Shapes.Disc(x + r * 1.04f, y, r * .3f));
                break;
        }
        Lay(Shapes.Disc(x, y, r));
        switch (guest)
        {
            case Guest.Hat:
                Lay(Shapes.Box(x - r * .62f, y - r * 1.62f, r * 1.24f, r * 1.14f, 5), .04f);
                Lay(Shapes.Oval(x, y - r * .52f, r * 1.16f, r * .16f), .07f);
                break;
            // The arc runs clockwise from the left side to the right, which gives the upper half
            // of the head's disc.
            case Guest.Cap: Lay(Shapes.Svg($"M{x - r} {y} A{r} {r} 0 0 1 {x + r} {y} Z"), .07f); break;
        }
    }
}
