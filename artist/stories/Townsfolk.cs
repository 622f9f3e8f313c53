/*
 * Lists the people of the town and saves them as animated figures. Each entry of the table joins
 * the name used in the stories, the name of the image and a function that makes the doll: it
 * starts with Man, Woman or Child and chains clothes, hats and accessories onto the result.
 * StoryWork goes through the table and creates one work per person, which calls the function and
 * passes the doll to Save. Save gives the doll its own tempo, turns it into a rig with a texture
 * and writes both to one archive per person.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Wardrobe;

namespace MirelQuorin.Artist.Stories;

/// <summary>People in stories who aren't in the troupe. They wear clothes from its wardrobe.</summary>
static partial class Townsfolk
{
    /// <summary>
    /// The folder below the unit files in which Save puts the archives. Changing it moves all of
    /// these people at once.
    /// </summary>
    public const string Folder = "town";

    /// <summary>
    /// Colours shared by clothes and bodies: Body uses ink and wood for the legs of adults, Child
    /// uses white and wood, and braids are tied with gold. A change here therefore reaches people
    /// whose entries don't mention the colour. The table only stores functions, so these fields are
    /// read when a doll is made and not while the table is being filled.
    /// </summary>
    static readonly SKColor white = Tint.Hex("f5efe4"), gold = Tint.Hex("e6b450"), wood = Tint.Hex("8a5a3a"), ink = Tint.Hex("33405e");

    /// <summary>The people by the name under which they speak.</summary>
    public static readonly (string Name, string Image, Func<Doll> Make)[] All =
    [
        ("魚屋", "fishmonger", () => Man("f0c29c", "2e2a34", "3f73a8", white)
            .Happi(Tint.Hex("3f73a8"), white, Tint.Hex("c8413c")).Add(Layer.Hat, paper => paper.Headband(white, Tint.Hex("c8413c")))),
        ("パン屋", "baker", () => Man("f6d2b0", "a8713f", "f1e6d2", Tint.Hex("c98a4a"))
            .Torso(white, paper => paper.Buttons(gold, 5, (474, 470), (474, 500), (508, 470), (508, 500))).Breeches(wood, gold)
            .Apron(Tint.Hex("f1e6d2"), Tint.Hex("c98a4a")).Kerchief(Tint.Hex("c98a4a")).Add(Layer.Hat, paper => paper.Toque(white, Tint.Hex("ead9bd")))),
        ("花火師", "fireworker", () => Man("eebd95", "5a3028", "5b3f78", gold)
            .Happi(Tint.Hex("5b3f78"), gold, Tint.Hex("e2703a"), 664, paper => Pokoto.Burst(paper, 452, 520, 20, gold))
            .Add(Layer.Hat, paper => paper.Headband(Tint.Hex("e2703a")))),
        ("飴屋", "confectioner", () => Woman("f8d6bd", "a4482f", "d9607a", white, Cut.Bun, AppleOnAStick)
            .Torso(Tint.Hex("d9607a")).Skirt(Tint.Hex("d9607a"), white).Apron(white, Tint.Hex("f0a8b4")).Kerchief(Tint.Hex("f0a8b4"))),
        ("くつ屋", "cobbler", () => Man("e9b78e", "6d4a38", "6f7f4a", wood)
            .Torso(Tint.Hex("6f7f4a")).Breeches(Tint.Hex("4c4436"), wood).Apron(wood, wood.Darker(.2f)).ShirtCollar(white)
            .Add(Layer.Hat, paper => paper.Beret(Tint.Hex("4c5a3a"), wood))),
        ("仕立屋", "tailor", () => Woman("f4d0b4", "8f86a0", "7a4f86", white, Cut.Bob)
            .Torso(Tint.Hex("7a4f86")).Skirt(Tint.Hex("7a4f86"), gold, 800).ShoulderCape(Tint.Hex("a77fae"), gold, 520).ShirtCollar(white)),
        ("船乗り", "sailor", () => Man("d99e72", "3a2c2a", "f5efe4", ink)
            .Torso(white, paper =>
            {
                // Paints the stripes of the shirt: y takes the values 460, 486, 512, 538 and 564,
                // and stops before 590. Each of the five lines sags by 8 in the middle, at x 490,
                // so that it seems to follow a round chest.
                for (var y = 460; y < 590; y += 26) paper.Line(Shapes.Open($"^430,{y} 490,{y + 8} ^550,{y}"), Tint.Hex("4a6fa5"), 9, false);
            }).Breeches(ink, ink).Kerchief(Tint.Hex("c8413c")).Add(Layer.Hat, paper => paper.Beret(white, ink))),
        ("見習い剣士", "apprentice", () => Man("f8d8be", "dcb25e", "7fa3c8", white)
            .BackCape(Tint.Hex("4f78a8"), white).Torso(Tint.Hex("7fa3c8"), paper => paper.Buttons(gold, 5, (490, 470), (490, 496), (490, 522)))
            .Breeches(Tint.Hex("54657e"), white).Belt(wood, gold).Scarf(Tint.Hex("e9e2d2"))),
        ("床屋", "barber", () => Man("f2c8a4", "2c2430", "f5efe4", Tint.Hex("c8413c"), Moustache("3a2e34"))
            .Torso(white, paper => paper.JacketFront(white.Darker(.04f), Tint.Hex("7fb0c8"), Tint.Hex("c8413c")))
            .Breeches(ink, ink).Panels(white, Tint.Hex("c8413c"), 690).Add(Layer.Collar, paper => paper.Bow(490, 446, Tint.Hex("c8413c"), .6f))),
        ("花屋", "florist", () => Woman("f6d2b4", "6a3f34", "5f9a6a", white, Cut.Bob)
            .Torso(white).Skirt(Tint.Hex("5f9a6a"), white, 800).Apron(Tint.Hex("f2d98c"), Tint.Hex("d99a3c")).ShirtCollar(Tint.Hex("f2d98c"))
            .Add(Layer.Hat, paper =>
            {
                // The florist has flowers in place of a hat, so they go into the hat layer. Both
                // sit on the same side of the head, and the small white one is painted second.
                paper.Flower(74, -134, 26, Tint.Hex("e8848c"), gold);
                paper.Flower(104, -104, 18, white, gold);
            })),
        ("新米の料理番", "cook", () => Woman("f8dac2", "7a4a30", "f5efe4", Tint.Hex("4f8fa8"), Cut.Bob, Ladle)
            .Torso(white, paper => paper.Buttons(Tint.Hex("4f8fa8"), 5, (474, 470), (474, 500), (508, 470), (508, 500)))
            .Skirt(Tint.Hex("4f8fa8"), white).Apron(white, Tint.Hex("4f8fa8")).Kerchief(Tint.Hex("e2703a"))
            .Add(Layer.Hat, paper => paper.Toque(white, Tint.Hex("d5e4ea")))),
        ("時計屋", "clockmaker", () => Man("eec8a8", "d9d4d0", "6a4a52", gold, Moustache("cfc8c2"))
            .Torso(white, paper => paper.JacketFront(Tint.Hex("6a4a52"), white, gold)).Breeches(Tint.Hex("4a3a44"), gold)
            .Panels(Tint.Hex("6a4a52"), gold, 700).Add(Layer.Collar, paper => paper.Bow(490, 446, gold.Darker(.1f), .6f))
            .Add(Layer.Hat, paper => paper.TopHat(Tint.Hex("4a3a44"), gold))),
        ("おばあさん", "grandmother", () => Woman("f2cfb4", "e4dfdc", "8a6f9a", white, Cut.Bun)
            .Torso(Tint.Hex("8a6f9a")).Skirt(Tint.Hex("8a6f9a"), white, 812).ShoulderCape(Tint.Hex("d98f7a"), white, 548, edge: Edge.Waves)),
        ("粉屋の子", "millersChild", () => Child("fadcc4", "c89a58", "efe6d4", Tint.Hex("b98a5a"), Cut.Short)
            .Torso(white).Breeches(Tint.Hex("b98a5a"), white).Kerchief(Tint.Hex("7fa3c8"))
            .Add(Layer.Hat, paper => paper.Beret(white, Tint.Hex("d9cdb8")))),
        ("ミミ", "mimi", () => Child("fadcc6", "5a3a4a", "e8848c", white, Cut.Braids)
            .Torso(Tint.Hex("e8848c")).Skirt(Tint.Hex("e8848c"), white, 790).ShirtCollar(white)
            .Add(Layer.Hat, paper => paper.Bow(70, -158, Tint.Hex("f2d98c"), 1.1f))),
        ("凧の子", "kiteChild", () => Child("f2c8a2", "2c2a34", "e8b040", Tint.Hex("3f8a8a"), Cut.Short)
            .Torso(Tint.Hex("e8b040")).Breeches(Tint.Hex("3f8a8a"), gold).Scarf(Tint.Hex("d9553c"))),
        ("小さな客", "smallGuest", () => Child("fbe0ca", "8a5a3a", "7a9ac0", white, Cut.Bob)
            .Torso(Tint.Hex("7a9ac0")).Skirt(Tint.Hex("7a9ac0"), white, 800).Kerchief(white)),
        ("長ぐつの子", "bootsChild", () => Child("f6d2b2", "4a342c", "f2c43c", Tint.Hex("f2c43c"), Cut.Short)
            .Torso(Tint.Hex("f2c43c"), paper => paper.Buttons(white, 6, (490, 470), (490, 500), (490, 530)))
            .Skirt(Tint.Hex("f2c43c"), white, 760, 84, folds: 2).Scarf(Tint.Hex("5f8fc0"), null, false)),
        // She lives behind the moon and hasn't slept for a hundred years, so her eyes are red.
        ("クオリン", "quorin", () => Child("fbe3d4", "9aa4cc", "e8e2f4", Tint.Hex("b9b0dc"), Cut.Bob, RedEyes)
            .Torso(Tint.Hex("e8e2f4"), paper => paper.Buttons(gold, 6, (490, 470), (490, 500), (490, 530)))
            .Skirt(Tint.Hex("e8e2f4"), Tint.Hex("b9b0dc"), 820, 92).ShirtCollar(white).Add(Layer.Hat, Nightcap)),
    ];

    /// <summary>Smaller than for the troupe, since these figures are rarely seen closely.</summary>
    const float Scale = .7f;

    /// <summary>
    /// Writes the archive of one person. The image name must be unique even without regard to case,
    /// since it becomes the file name in lower case: "millersChild" and "millerschild" would write
    /// to the same archive. The doll is changed on the way, as it receives its tempo here;
    /// StoryWork passes a newly made one.
    /// </summary>
    public static void Save(string folder, string image, Doll doll)
    {
        // The name of the entries in the archive keeps the capitals of the image, unlike the name
        // of the file. The texture is stored under it, and the rig under the same name with
        // ".rig.json" added, so the two have to be changed together.
        var rigName = image + FileConstants.FILE_OPTION_STYLE + FileConstants.FILE_RIG_DATA;
        // The tempo, between .8 and 1.3, keeps the people from moving in step. The dice are made
        // from the image name and not from the place in the table, so adding or reordering people
        // leaves the others' tempo alone, while renaming an image can change it. It has to be set
        // before the rig is made from the doll.
        doll.Tempo = new Dice(image).Between(.8f, 1.3f);
        var (rig, texture) = DollRig.Make(doll, Scale);
        // The archive stays open until the method ends, after both entries have been added.
        using var archive = new DrawnArchive($"{folder}/files/{(int)FileType.Unit}/{Folder}/{image.ToLowerInvariant()}{FileConstants.FILE_OPTION_STYLE}.aba");
        // The texture is released as soon as it has been added, so it can't be used below this
        // line.
        using (texture) archive.Add(rigName, texture);
        // The writer returns UTF-8 bytes, which are turned into a string because this entry is
        // added as text.
        archive.Add(rigName + ".rig.json", System.Text.Encoding.UTF8.GetString(Engine.RigWriter.Write(rig)));
    }
}
