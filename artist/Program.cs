using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace MirelQuorin.Artist;

/// <summary>
/// artist [--only PATTERN] [--out DIR] [--threads N] [--list]   draws all content, or the works whose names contain PATTERN
/// artist --attended …                                          exits when its standard input closes, since the game has then ended
/// </summary>
static class Program
{
    /// <summary>Every class with an <c>IEnumerable&lt;Work&gt; All()</c> is found by reflection and needs no registration.</summary>
    static IEnumerable<Func<IEnumerable<Work>>> Kinds =>
        from type in typeof(Work).Assembly.GetTypes()
        let all = type.GetMethod("All", BindingFlags.Static | BindingFlags.Public, [])
        where all?.ReturnType == typeof(IEnumerable<Work>)
        select all.CreateDelegate<Func<IEnumerable<Work>>>();

    static int Main(string[] args)
    {
        string? Option(string name) => Array.IndexOf(args, name) is var i and >= 0 && i + 1 < args.Length ? args[i + 1] : null;

        if (args.Contains("--attended")) new Thread(ExitWhenInputCloses) { IsBackground = true }.Start();
        // One gigabyte per thread: with less, the system may kill this process or the game.
        var threads = int.TryParse(Option("--threads"), out var number) ? Math.Max(1, number)
            : (int)Math.Clamp(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 30, 1, Environment.ProcessorCount);
        var all = ListWorks(out var complete);
        var only = Option("--only");
        var works = only == null ? all : all.FindAll(work => work.Name.Contains(only, StringComparison.OrdinalIgnoreCase));

        if (args.Contains("--list"))
        {
            foreach (var work in works) Console.WriteLine(work.Name);
            return 0;
        }
        // Some works run parts of themselves in parallel. Without spare threads they would wait for works that started later.
        ThreadPool.SetMinThreads(threads * 4, threads);
        var watch = Stopwatch.StartNew();
        var runner = new WorkRunner(Option("--out") ?? Path.Combine(GameFolder.Root, "out", "content"), threads, Console.WriteLine);
        var good = runner.Run(works, only == null && complete ? all : null) && complete;
        Console.WriteLine($"done in {watch.Elapsed.TotalSeconds:0.0} s");
        return good ? 0 : runner.OnlyMistakes ? 1 : 2;
    }

    static void ExitWhenInputCloses()
    {
        // Keeps running when the terminal closes: the game's window stays open.
        using var closed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static signal => signal.Cancel = true);
        using var input = Console.OpenStandardInput();
        while (input.ReadByte() >= 0) { }
        Environment.Exit(1);
    }

    /// <summary>
    /// Lists all works. If one kind of work can't be listed, because of a mistake in a table, the others are still returned and <paramref name="complete"/> is
    /// false.
    /// </summary>
    internal static List<Work> ListWorks(out bool complete)
    {
        var works = new List<Work>();
        complete = true;
        foreach (var kind in Kinds)
            try
            {
                works = [.. works, .. kind()];
            }
            catch (Exception fault)
            {
                Console.Error.WriteLine(fault);
                complete = false;
            }
        return works;
    }
}
