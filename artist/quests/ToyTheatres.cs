/*
 * Draws small paper stages for quest groups and saves each as a skeleton in an archive. A row of
 * the table joins the looks of a stage to two drawing functions: a backdrop that gets half the
 * width to fill, and a figure that gets its height. All yields one deferred piece of work per
 * remaining group, which opens, fills and closes the archive itself. The public Save fills an
 * archive that its caller has opened.
 */
using MirelQuorin.Artist.Stages;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The figures in each of the little theatres.</summary>
static class ToyTheatres
{
    /// <summary>
    /// Each access builds the whole table anew. Looking up a group without a row throws.
    /// </summary>
    static Dictionary<string, ToyTheatre> Theatres => new()
    {
        ["100000"] = new("9a4048", "quest", true, Moonrise, Actor("01000010", "laugh")),
        ["200000"] = new("48687c", "eye", false, Beam, Actor("08000010")),
        ["300001"] = new("bc6338", "idea", false, (paper, half) => Lanterns(paper, half, "d27a4c"), Actor("0C000010", "laugh")),
        ["300002"] = new("a8763a", "pot", false, (paper, half) => Lanterns(paper, half, "d9a04e"), Actor("0D000020")),
        ["300003"] = new("b4525e", "sunrise", false, (paper, half) => Discs(paper, half, "f2b45e", "a04a60"),
            (paper, high) => paper.At(-high * .47f - 26, -150 - high * .87f, () => Monsters.Rooster.Draw(paper), 0, high * .9f / 1000)),
        ["300004"] = new("4a6c9c", "mail", false, (paper, half) => Discs(paper, half, "c8dcec", "34507c"),
            (paper, high) => paper.At(-high * .47f, -150 - high * .97f, () => Animals.Rabbit(paper), 0, high / 1000)),
        ["400000"] = new("64509c", "calendar", false, Doors, Actor("02000020", left: true)),
        ["500000"] = new("4c7c5c", "tree", false, Wood, Actor("07000030")),
    };

    /// <summary>Lists the theatres. Those of events are in the archives of the events, see events/.</summary>
    public static IEnumerable<Work> All()
    {
        // A row whose group is in EventWork.Groups is skipped here, but the public Save can still
        // draw it.
        foreach (var (group, theatre) in Theatres.ExceptBy(EventWork.Groups, pair => pair.Key))
            yield return new("quests/theatre_" + group, folder =>
            {
                // Disposed when the callback ends, so the stage and, for 500000, the forest must
                // go in before that.
                using var archive = new DrawnArchive($"{folder}/files/50/quest/{group}_quest.aba");
                Save(archive, group, theatre);
                if (group == "500000") Rewards.SaveForest(archive);
            }, 3);
    }

    public static void Save(DrawnArchive archive, string group) => Save(archive, group, Theatres[group]);

    static void Save(DrawnArchive archive, string group, ToyTheatre theatre) => theatre.Save(archive, group + "_bn_SkeletonData");

    /// <summary>
    /// Draws nothing yet: the returned function keeps id, mood and side until it is called with a
    /// paper and a height.
    /// </summary>
    static Action<Paper, float> Actor(string id, string? mood = null, bool left = false) =>
        (paper, high) => Actors.Stand(paper, id, 0, -150, high, mood, left);

    static void Discs(Paper paper, float half, string light, string night)
    {
        // Largest first, so that each disc lies on the one before: the radius falls from 1.5 to
        // .54 of half, while the tone moves from night to 88 percent of light.
        for (var i = 0; i < 5; i++)
        {
            using var disc = Wavy(0, -390, half * (1.5f - i * .24f), 6, 11, i * 13);
            var tone = Hex(night).Mix(Hex(light), i * .22f);
            paper.Lay(disc, tone.Lighter(.03f), tone.Darker(.05f), 1.2f, 1.5f, .2f);
        }
    }

    static void Moonrise(Paper paper, float half)
    {
        Discs(paper, half, "a07a94", "4a304c");
        Scenery.Moon(paper, 0, -470, half * .72f);
        foreach (var (x, high) in new[] { (-150f, 170f), (-186, 130), (178, 150) }) Theatre.Cypress(paper, x, -200, high, Hex("4a3050"));
        Theatre.House(paper, 120, -204, 1.1f, Hex("6a4668"));
        foreach (var (x, y) in new[] { (-150f, -600f), (140, -626) }) Scenery.HangingSpark(paper, x, y, 9, -690);
    }

    static void Beam(Paper paper, float half)
    {
        using (var wall = Box(-half - 10, -640, 2 * half + 20, 560)) paper.Fill(wall, Hex("303c46"), Hex("222a34"));
        paper.Glow(0, -420, half * 1.7f, Hex("fff0c8"), .4f);
        using var disc = Disc(0, -420, half * .92f);
        paper.Lay(disc, Hex("f2e4c4"), Hex("dccaa4"), 0, 1.6f);
    }

    static void Lanterns(Paper paper, float half, string light)
    {
        Discs(paper, half, light, "4a2838");
        foreach (var side in new[] { -1, 1 })
        {
            paper.Glow(side * half * .5f, -520, 80, Hex("ffca7a"), .5f);
            Scenery.Lantern(paper, side * half * .5f, -520, 19, Hex("f0c060"));
        }
    }

    static void Doors(Paper paper, float half)
    {
        Discs(paper, half, "9a86cc", "342a54");
        // Doors begin every .37 of half from -.92, so the fifth begins at .56. The sine forms an
        // arch: y is about -459 for the first and last door and -500 for the third.
        for (var day = 0; day < 5; day++)
            Rooms.Door(paper, day + 1, -half * .92f + day * half * .37f, half * .35f, -440 - 60 * MathF.Sin((day + .5f) / 5 * MathF.PI), -204);
    }

    static void Wood(Paper paper, float half)
    {
        Discs(paper, half, "a8cc9c", "24443c");
        // The tall outer firs come first, so that the short inner ones overlap them.
        foreach (var (x, high) in new[] { (-108f, 250f), (112, 270), (-62, 170), (66, 190) }) ChapterMap.Fir(paper, x, -202, high, Hex("3f6f58"), false);
    }
}
