using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace MirelQuorin.Artist;

/// <summary>
/// artist [--only PATTERN] [--out DIR] [--threads N] [--list]   draws all content, or the works whose names hold PATTERN
/// artist --attended …                                          ends with its input: nobody waits for it any more, however that came
/// artist --measure DIR [--only PATTERN]                        spectra of all sounds, what is measured of them, and the scores as they sound; nothing else
/// </summary>
static class Program
{
    /// <summary>Every class with an <c>IEnumerable&lt;Work&gt; All()</c> has something to draw; nothing else has to know it.</summary>
    static IEnumerable<Func<IEnumerable<Work>>> Kinds =>
        from type in typeof(Work).Assembly.GetTypes()
        let all = type.GetMethod("All", BindingFlags.Static | BindingFlags.Public, [])
        where all?.ReturnType == typeof(IEnumerable<Work>)
        select all.CreateDelegate<Func<IEnumerable<Work>>>();

    static int Main(string[] args)
    {
        string? Option(string name) => Array.IndexOf(args, name) is var i and >= 0 && i + 1 < args.Length ? args[i + 1] : null;

        if (args.Contains("--attended")) new Thread(Attend) { IsBackground = true }.Start();
        // With less than a gigabyte for each the system may end the artist, or the game beside it.
        var threads = int.TryParse(Option("--threads"), out var number) ? Math.Max(1, number)
            : (int)Math.Clamp(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 30, 1, Environment.ProcessorCount);
        var measures = Option("--measure");
        var whole = true;
        var all = measures == null ? Gather(out whole) : [.. SoundWork.Measured()];
        var only = Option("--only");
        var works = only == null ? all : all.FindAll(work => work.Name.Contains(only, StringComparison.OrdinalIgnoreCase));

        if (args.Contains("--list"))
        {
            foreach (var work in works) Console.WriteLine(work.Name);
            return 0;
        }
        // Works that share their labour out would else wait for those that have begun after them.
        ThreadPool.SetMinThreads(threads * 4, threads);
        var watch = Stopwatch.StartNew();
        var shop = new Workshop(measures ?? Option("--out") ?? Path.Combine(GameFolder.Root, "out", "content"), threads, Console.WriteLine);
        var good = shop.Run(works, measures == null && only == null && whole ? all : null) && whole;
        Console.WriteLine($"done in {watch.Elapsed.TotalSeconds:0.0} s");
        return good ? 0 : shop.OnlyMistakes ? 1 : 2;
    }

    static void Attend()
    {
        // The terminal may be closed before: a game with a window goes on.
        using var closed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static signal => signal.Cancel = true);
        using var input = Console.OpenStandardInput();
        while (input.ReadByte() >= 0) { }
        Environment.Exit(1);
    }

    /// <summary>All works. A mistake in a table costs those that need it, not the others.</summary>
    internal static List<Work> Gather(out bool whole)
    {
        var works = new List<Work>();
        whole = true;
        foreach (var kind in Kinds)
            try
            {
                // Some pass on what others have as well.
                works = [.. works.Concat(kind()).DistinctBy(work => work.Name)];
            }
            catch (Exception fault)
            {
                Console.Error.WriteLine(fault);
                whole = false;
            }
        return works;
    }
}
