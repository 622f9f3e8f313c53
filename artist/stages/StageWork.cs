using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

static class StageWork
{
    public static IEnumerable<Work> All()
    {
        foreach (var (name, make) in new (string, Func<Stage>)[] { ("home", () => new Home()), ("title", () => new Title()) })
            yield return new($"stages/{name}", Drawn(make), folder =>
            {
                using var flat = make().Save($"{folder}/ui/stage_{name}.aba", name);
                if (name == "home") flat.SaveOpaque($"{folder}/files/40/home/home.png");
            }, 2);
    }

    /// <summary>Pages to look at, drawn with --book DIR.</summary>
    public static IEnumerable<Work> Book()
    {
        var stages = new (string Name, Func<bool, Stage> Make)[]
        {
            ("home", _ => new Home()), ("title", _ => new Title()), ("forest", b => new Forest { Battle = b }), ("harbour", b => new Harbour { Battle = b }),
            ("snow", b => new Snow { Battle = b }), ("library", b => new Library { Battle = b }), ("festival", b => new Festival { Battle = b }),
            ("cave", b => new Cave { Battle = b }), ("map", _ => new ChapterMap("forest"))
        };
        foreach (var (name, make) in stages)
            yield return new($"stages/{name}", Sources.Fingerprint("stages/"), folder =>
            {
                using var flat = make(false).Flat();
                flat.Save($"{folder}/stage_{name}.png");
                using var battle = make(true).Flat();
                battle.Save($"{folder}/stage_{name}_battle.png");
            });
    }

    static string Drawn(Func<Stage> make) => Sources.Fingerprint("stages/Stage", "stages/scenery/", $"stages/{make().GetType().Name}.cs");
}
