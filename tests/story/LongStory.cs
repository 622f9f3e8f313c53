/*
 * Times how long ScriptFile.Read takes for a script of 10,000 commands, in milliseconds. Prepare
 * must come first: it builds the script in memory, so that writing it isn't timed.
 */
using System.Diagnostics;
using MirelQuorin.Artist;
using MirelQuorin.Artist.Stories;
using MirelQuorin.Stories;

namespace MirelQuorin.Tests;

/// <summary>A script longer than any real one.</summary>
sealed class LongStory : Benchmark
{
    const int Commands = 10_000;
    byte[] script = [];

    public override string Name => "reading a story of 10,000 commands";
    public override string Reference => "";
    public override double Limit => 100;

    public override void Prepare()
    {
        var kinds = StoryText.Read("test", Sources.Text("stories/demonstration.txt")).Commands;
        // The demonstration's commands are repeated in turn until there are enough.
        script = ScriptFile.Write(Enumerable.Range(0, Commands).Select(i => kinds[i % kinds.Count]));
    }

    public override double MeasureOurs()
    {
        var start = Stopwatch.GetTimestamp();
        var read = ScriptFile.Read(script, out _);
        // A reader that gave up early would seem fast, hence the count.
        if (read.Count != Commands) throw new InvalidOperationException($"only {read.Count} commands were read");
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
