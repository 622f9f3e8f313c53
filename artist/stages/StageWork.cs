/*
 * Lists the painted stages, chapter maps and menu backdrops as separate pieces of work.
 * StageWork.All yields each Work lazily, with a name and a delegate; nothing is drawn until that
 * delegate is called with an output folder. The table of places gives three works per row, while
 * the menu pictures come from Backdrops.All.
 */
using MirelQuorin.Artist.Stages;

namespace MirelQuorin.Artist;

static class StageWork
{
    /// <summary>
    /// A new row adds a stage, a battle background and a chapter map. The name goes into work
    /// names, file names and the ChapterMap constructor, so all three must suit it. Each delegate
    /// makes a fresh stage, with Battle set for that run.
    /// </summary>
    static readonly (string Name, Func<bool, PaintedStage> Make)[] places =
    [
        ("harbour", battle => new Harbour { Battle = battle }), ("festival", battle => new Festival { Battle = battle }),
        ("forest", battle => new Forest { Battle = battle }), ("cave", battle => new Cave { Battle = battle }),
        ("snow", battle => new Snow { Battle = battle }), ("library", battle => new Library { Battle = battle }),
    ];

    public static IEnumerable<string> Places => places.Select(place => place.Name);

    public static IEnumerable<Work> All()
    {
        yield return new("stages/title", folder =>
            new Title().Save($"{folder}/ui/stage_title.aba", "title").Dispose(), 2);
        yield return new("stages/journey", folder =>
        {
            new Journey().Save($"{folder}/ui/stage_journey.aba", "journey").Dispose();
            Journey.SaveWagon($"{folder}/ui/wagon.aba");
        }, 2);
        yield return new("stages/home", folder =>
        {
            using var flat = new Home().Save($"{folder}/ui/stage_home.aba", "home");
            flat.SaveJpeg($"{folder}/files/40/home/home.png");
        }, 2);
        foreach (var (name, make) in places)
        {
            yield return new($"stages/{name}", folder =>
            {
                using var flat = make(false).Save($"{folder}/stages/{name}.aba", name);
                flat.SaveJpeg($"{folder}/files/40/story/{name}.png");
            }, 4);
            yield return new($"battles/{name}", folder =>
            {
                using var flat = make(true).Flatten();
                flat.SaveJpeg($"{folder}/files/21/1/{name}_battle_bg.png");
            }, 2);
            yield return new($"maps/{name}", folder =>
            {
                using var flat = new ChapterMap(name).Draw();
                flat.SaveJpeg($"{folder}/files/21/1/{name}_quest_bg.png");
            }, 2);
        }
        // For chapters without a map of their own.
        yield return new("maps/any", folder =>
        {
            using var flat = new ChapterMap("forest").Draw();
            flat.SaveJpeg($"{folder}/files/21/0/quest_bg.png");
        }, 2);
        foreach (var (name, draw) in Backdrops.All)
            yield return new($"backdrops/{name}", folder =>
            {
                using var picture = Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, draw);
                var file = $"{folder}/files/40/{name}.png";
                // JPEG has no alpha channel, so a picture with transparent parts has to go through
                // Save instead. The path ends in .png in both cases.
                if (picture.IsOpaque()) picture.SaveJpeg(file); else picture.Save(file);
            });
    }
}
