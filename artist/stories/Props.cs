using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist.Stories;

/// <summary>What lies, hangs and stands about in scenes. Scripts name it like the places.</summary>
static class Props
{
    const int Size = 420;

    /// <summary>Feet of an animal below the upper edge of its picture.</summary>
    public const int AnimalHeight = 800, AnimalFeet = 751;

    static readonly (string Name, string Thing)[] things =
    [
        ("letter", "3003"), ("button", "3001"), ("keys", "3005"), ("watch", "110003"), ("book", "500001"), ("tea", "500002"),
        ("candy", "500005"),
        ("screw", "500008"), ("seed", "500011"), ("pencil", "500013"), ("dumplings", "500014"), ("soup", "500015"), ("pattern", "400000"),
    ];

    static readonly (string Name, Func<SKBitmap> Draw)[] own =
        [("rabbit", () => Animal(Animals.Rabbit)), ("rooster", () => Animal(Monsters.Rooster.Draw)), ("lantern", Lantern)];

    public static IEnumerable<string> Names => [.. things.Select(thing => thing.Name), .. own.Select(thing => thing.Name)];

    public static void Save(string folder)
    {
        Directory.CreateDirectory(folder);
        var known = Accessories.All().Concat(Purse.All()).Concat(Gifts.All()).Concat(Materials.All()).ToDictionary(thing => thing.Id);
        foreach (var (name, thing) in things) Write(name, known[thing].Bare(Size));
        foreach (var (name, draw) in own) Write(name, draw());

        void Write(string name, SKBitmap picture)
        {
            using (picture) picture.Save($"{folder}/{name}.png");
        }
    }

    static SKBitmap Lantern() => Picture.Draw(260, 560, paper =>
    {
        using var thread = new SKPaint { IsAntialias = true, Color = Tint.Hex("c8b8a0").Fade(.7f), StrokeWidth = 2.5f };
        paper.Canvas.DrawLine(130, 0, 130, 350, thread);
        paper.Glow(130, 430, 128, Tint.Hex("ffca7a"), .5f);
        Scenery.Lantern(paper, 130, 430, 84, Tint.Hex("eeb35f"));
    });

    static SKBitmap Animal(Action<Paper> draw) => Picture.Draw(AnimalHeight, AnimalHeight, paper =>
        paper.At(0, 0, () => draw(paper), 0, AnimalFeet / 950f));
}
