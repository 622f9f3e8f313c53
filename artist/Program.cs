using System.Diagnostics;

namespace MirelQuorin.Artist;

/// <summary>
/// artist [--only PATTERN] [--out DIR] [--threads N] [--list]   draws all content, or the works whose names hold PATTERN
/// artist --measure DIR [--only PATTERN]                        spectrograms of all sounds, and what is measured of them; nothing else
/// </summary>
static class Program
{
    static int Main(string[] args)
    {
        string? Option(string name) => Array.IndexOf(args, name) is var i and >= 0 && i + 1 < args.Length ? args[i + 1] : null;

        var threads = int.TryParse(Option("--threads"), out var number) ? Math.Max(1, number) : Environment.ProcessorCount;
        var measures = Option("--measure");
        List<Work> all = measures == null
            ? [.. FigureWork.All(), .. StageWork.All(), .. SheetWork.All(), .. TroupeWork.All(), .. QuestSheets.All(), .. ToyTheatres.All(), .. ThingWork.All(), .. EffectWork.All(), .. BattleWork.All(), .. PosterWork.All(), .. EventWork.All(), .. HomeWork.All(),
                .. CalendarWork.All(), .. StoryWork.All(), .. MovieWork.All(), .. SoundWork.All()]
            : [.. SoundWork.Measured()];
        var only = Option("--only");
        var works = only == null ? all : all.FindAll(work => work.Name.Contains(only, StringComparison.OrdinalIgnoreCase));

        if (args.Contains("--list"))
        {
            foreach (var work in works) Console.WriteLine(work.Name);
            return 0;
        }
        var watch = Stopwatch.StartNew();
        var shop = new Workshop(measures ?? Option("--out") ?? Path.Combine(House(), "out", "content"), threads);
        var good = shop.Run(works, measures == null && only == null ? all : null);
        Console.WriteLine($"done in {watch.Elapsed.TotalSeconds:0.0} s");
        return good ? 0 : 1;
    }

    /// <summary>The folder of the whole game, seen from the program or from where it was called.</summary>
    static string House()
    {
        foreach (var start in new[] { AppContext.BaseDirectory, Environment.CurrentDirectory })
            for (var folder = start; folder != null; folder = Path.GetDirectoryName(folder))
                if (File.Exists(Path.Combine(folder, "MirelQuorin.slnx")))
                    return folder;
        return Environment.CurrentDirectory;
    }
}
