/*
 * Draws the pictures of things for story scenes and saves each as a PNG named after the word that
 * scripts use. One table maps a name to the id of an item from collections such as weapons or
 * gifts, the other maps a name to a function that draws the picture. Save writes both to the same
 * folder, so a name used twice would overwrite the earlier picture. StoryText accepts the words in
 * Names as pictures, and calculates the height at which animals stand from AnimalHeight and
 * AnimalFeet.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist.Stories;

/// <summary>Things that lie, hang or stand in scenes. Scripts name them like places.</summary>
static partial class Props
{
    const int Size = 420;

    /// <summary>The height of an animal's picture, and the position of its feet below the upper edge.</summary>
    public const int AnimalHeight = 800, AnimalFeet = 751;

    static readonly (string Name, string Thing)[] things =
    [
        ("letter", "3003"), ("button", "3001"), ("keys", "3005"), ("watch", "110003"), ("book", "500001"), ("tea", "500002"),
        ("candy", "500005"),
        ("screw", "500008"), ("seed", "500011"), ("pencil", "500013"), ("dumplings", "500014"), ("soup", "500015"), ("pattern", "400000"),
        ("scissors", "1006"), ("shield", "2006"), ("patch", "2005"),
        ("anger", "120001"), ("tears", "120002"), ("laughter", "120003"),
    ];

    /// <summary>
    /// These are functions, so reading Names draws nothing; the drawing happens in Save.
    /// </summary>
    static readonly (string Name, Func<SKBitmap> Draw)[] own =
    [
        ("rabbit", () => Animal(paper => Animals.Rabbit(paper))), ("rooster", () => Animal(Monsters.Rooster.Draw)), ("lantern", Lantern), ("hat", Hat),
        ("barrel", Barrel), ("carrot", Carrot), ("tray", Tray), ("bag", Bag), ("register", Register),
        ("last-page", LastPage),
        ("coat-button", CoatButton), ("pot-button", () => Pot(0)), ("pot-petal", () => Pot(1)), ("peony", () => Pot(7)), ("peony-head", PeonyHead),
        ("plate", Plate), ("spoon", Spoon), ("notebook", Notebook),
    ];

    public static IEnumerable<string> Names => [.. things.Select(thing => thing.Name), .. own.Select(thing => thing.Name)];

    public static void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        // An id must be unique across these six collections, because ToDictionary throws on a
        // duplicate.
        var known = Accessories.All().Concat(Weapons.All()).Concat(Protectors.All()).Concat(Currencies.All())
            .Concat(Gifts.All()).Concat(Materials.All()).ToDictionary(thing => thing.Id);
        // An id that is in none of the collections throws here, before the pictures of the other
        // table are drawn.
        foreach (var (name, thing) in things) Write(name, known[thing].Bare(Size));
        foreach (var (name, draw) in own) Write(name, draw());

        void Write(string name, SKBitmap picture)
        {
            // The bitmap is disposed after saving, so a draw function must return one that nothing
            // else keeps using.
            using (picture) picture.Save($"{folder}/{name}.png");
        }
    }

    static SKBitmap Lantern() => Bitmaps.Draw(260, 560, paper =>
    {
        // The thread comes first, so that the glow and the lantern lie over its lower end.
        using var thread = new SKPaint { IsAntialias = true, Color = Tint.Hex("c8b8a0").Fade(.7f), StrokeWidth = 2.5f };
        paper.Canvas.DrawLine(130, 0, 130, 350, thread);
        paper.Glow(130, 430, 128, Tint.Hex("ffca7a"), .5f);
        Scenery.Lantern(paper, 130, 430, 84, Tint.Hex("eeb35f"));
    });

    /// <summary>A straw hat with a new ribbon and a mended brim.</summary>
    static SKBitmap Hat() => Bitmaps.Draw(Size, 300, paper =>
    {
        using (var brim = Shapes.Oval(210, 214, 196, 56))
            paper.Cut(brim, new Sheet(Tint.Hex("e9c67a"), Tint.Hex("cf9f52")) { Height = 1.4f, EdgeWidth = 1.8f }, () =>
        {
            // Four rings, each 26 narrower and 8 flatter than the one before, from 170 by 48 down
            // to 92 by 24. The patch follows them and so covers the straw.
            for (var i = 1; i < 5; i++)
            {
                using var straw = Shapes.Oval(210, 212, 196 - i * 26, 56 - i * 8);
                paper.Line(straw, Tint.Hex("b58642").Fade(.6f), 3);
            }
            using var patch = Shapes.Box(318, 214, 44, 30, 4);
            paper.Flat(patch, Tint.Hex("7fa3c8"));
        });
        // Cut after the brim, so that the crown stands in front of it.
        using (var crown = Shapes.Closed("^96,204 ^112,96 160,44 260,44 308,96 ^324,204 210,236"))
            paper.Cut(crown, new Sheet(Tint.Hex("f0d28c"), Tint.Hex("dcb060")) { Height = 1.2f, EdgeWidth = 1.8f }, () =>
        {
            using var ribbon = Shapes.Closed("^80,158 210,192 ^340,158 ^340,206 210,240 ^80,206");
            paper.Flat(ribbon, Tint.Hex("b8434c"));
        });
        // The two loops of the bow mirror each other at x = 300: the outer edge is at 250 for -1
        // and at 350 for 1.
        foreach (var dx in new[] { -1, 1 })
        {
            using var bow = Shapes.Closed(PathPoint.Corner(300, 190), (300 + dx * 24, 164), (300 + dx * 50, 170), (300 + dx * 48, 208), (300 + dx * 22, 212));
            paper.Cut(bow, Tint.Hex("d0565c"), .8f);
        }
    });

    /// <summary>Larger than the usual frame, since a rabbit's ears need the space.</summary>
    static SKBitmap Animal(Action<Paper> draw) => Bitmaps.Draw(AnimalHeight, AnimalHeight, paper =>
    {
        // The drawing counts as 1000 wide with its feet at 950, and 34 are added above for the
        // ears. The scale is 751 / 984, about 0.763, so the feet land at (950 + 34) * 0.763 = 751,
        // which is AnimalFeet. About 18 stay free at each side.
        const float ears = 34, scale = AnimalFeet / (950 + ears);
        paper.At((AnimalHeight - 1000 * scale) / 2, ears * scale, () => draw(paper), 0, scale);
    });
}
