/*
 * Runs the chosen benchmark rows one after another, prints a table and turns the outcome into an
 * exit code: 0 for success, 1 if a row failed or missed its limit, 2 if the name matches none.
 * Measure alternates between the engine and its reference, sorts the times of each side on their
 * own and takes the same quantile of both, whose ratio Run holds against the limit of the row.
 */
namespace MirelQuorin.Tests;

/// <summary>Measures how fast the engine is. Each row is compared with a reference on the same machine at the same time.</summary>
public static class Bench
{
    public const string Once = "--once";

    static readonly Func<Benchmark>[] benchmarks =
    [
        () => new MovingPictures(), () => new StillScreen(), () => new Scrolling(), () => new ManyRigs(), () => new FirstPicture(),
        () => new ServerCalls(), () => new BusyStory(), () => new LongStory(), () => new ScrollingAScript(),
        () => new SavingAScript(),
        () => new BusyFight(), () => new HeadlessFight(), () => new ManyPieces(),
        () => new ScrollingMembers(), () => new ChoosingAMember(),
    ];

    /// <summary>
    /// Runs the rows whose names contain <paramref name="name"/>, or all. Returns 0 if none missed its limit; with <paramref name="once"/> they only have to
    /// run.
    /// </summary>
    public static int Run(string? name, bool once)
    {
        // This must come first: FirstPicture starts this program again with the same arguments,
        // and the child would otherwise run the table itself.
        if (FirstPicture.RunAsChild())
            return 0;
        var missed = 0;
        var others = new List<string>();
        Console.WriteLine($"{"",-62}{"ours",12}{"reference",14}{"ratio",9}{"limit",8}");
        foreach (var make in benchmarks)
        {
            var row = make();
            if (name != null && !row.Name.Contains(name, StringComparison.OrdinalIgnoreCase))
            {
                others.Add(row.Name);
                continue;
            }
            double ours, reference, ratio;
            try
            {
                (ours, reference, ratio) = Measure(row, once ? 1 : row.Samples);
                (row as IDisposable)?.Dispose();
            }
            catch (Exception e)
            {
                // A row that throws counts as missed, even with once, and the remaining rows still
                // run.
                missed++;
                Console.WriteLine($"{row.Name,-62}   FAILED");
                Console.Error.WriteLine($"{row.Name}: {e}");
                continue;
            }
            var good = once || ratio <= row.Limit;
            missed += good ? 0 : 1;
            var compared = row.Reference != "";
            var beside = compared ? $"{Number(reference, row.Unit),14}{Number(ratio, ""),9}" : $"{"",23}";
            Console.WriteLine($"{row.Name,-62}{Number(ours, row.Unit),12}{beside}{Number(row.Limit, ""),8}{(good ? "" : "   MISSED")}");
            if (compared)
                Console.WriteLine($"    reference: {row.Reference}");
        }
        // Only a name that matched no row puts all of them into others.
        if (others.Count == benchmarks.Length)
        {
            Console.Error.WriteLine($"No row is called {name}. There are, beside ./bench fights:\n{string.Join('\n', others)}");
            return 2;
        }
        return missed > 0 ? 1 : 0;
    }

    static string Number(double value, string unit) => $"{value:0.##} {unit}";

    /// <summary>Measures both sides in turn, so that a slow phase of the machine affects both.</summary>
    static (double Ours, double Reference, double Ratio) Measure(Benchmark row, int turns)
    {
        // One uncounted turn of each side comes first, so that one-time costs such as compiling
        // stay out of the samples.
        row.Prepare();
        row.MeasureOurs();
        row.MeasureReference();
        var (ours, reference) = (new double[turns], new double[turns]);
        for (var i = 0; i < turns; i++)
        {
            ours[i] = Shortest(row.RunsPerSample, row.MeasureOurs);
            reference[i] = Shortest(row.RunsPerSample, row.MeasureReference);
        }
        Array.Sort(ours);
        Array.Sort(reference);
        // With 101 turns and a quantile of .1 this is index 10, the eleventh shortest; with a
        // single turn it is 0. A quantile of 1 would lie past the end.
        var place = (int)(turns * row.Quantile);
        return row.Reference == "" ? (ours[place], 1, ours[place]) : (ours[place], reference[place], ours[place] / reference[place]);
    }

    static double Shortest(int rounds, Func<double> measure) => Enumerable.Range(0, rounds).Min(_ => measure());
}
