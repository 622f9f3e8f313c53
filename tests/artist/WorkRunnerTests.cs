/*
 * Runs WorkRunner on tiny works in a temporary folder and checks what it draws, keeps, deletes and
 * reports. Make builds works that note their name in the shared list and write small files into
 * the folder they are handed. The helper Run clears that list, runs the works and returns the
 * outcome as sorted text. xUnit makes a new instance for each test, so each has its own folder,
 * but the static list lives on and must be cleared before it is checked.
 */
using System.Collections.Concurrent;
using MirelQuorin.Artist;

namespace MirelQuorin.Tests.Artist;

public sealed class WorkRunnerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-artist-").FullName;
    // Static, because what a work captures belongs to its fingerprint and must not change.
    static readonly List<string> drawn = [];

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The text stands for a work's content: changing it from "1" to "2" changes what the work
    /// captures, and so makes it due again. Work b with text "1" writes "b1".
    /// </summary>
    static Work Make(string name, string text, params string[] files) => new(name, aside =>
    {
        // Works may be drawn at the same time, and a List can't take parallel additions.
        lock (drawn) drawn.Add(name);
        foreach (var file in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(aside, file))!);
            File.WriteAllText(Path.Combine(aside, file), name + text);
        }
    });

    (bool Good, string Drawn, string Files) Run(params Work[] works)
    {
        drawn.Clear();
        var good = new WorkRunner(folder, 3, _ => { }).Run(works, works);
        // Leaves out what lies under a name with a leading dot, such as the runner's own .bench
        // folder.
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file)).Where(file => file[0] != '.');
        // Sorted, because parallel works finish in no fixed order.
        return (good, string.Join(" ", drawn.Order()), string.Join(" ", files.Order(StringComparer.Ordinal)));
    }

    [Fact]
    public void Only_what_changed_is_drawn_again()
    {
        Assert.Equal((true, "a b", "files/a files/b"), Run(Make("a", "1", "files/a"), Make("b", "1", "files/b")));
        Assert.Equal((true, "", "files/a files/b"), Run(Make("a", "1", "files/a"), Make("b", "1", "files/b")));
        Assert.Equal((true, "b", "files/a files/b"), Run(Make("a", "1", "files/a"), Make("b", "2", "files/b")));

        // An unchanged work is also due again when one of its files is gone.
        File.Delete(Path.Combine(folder, "files/a"));
        Assert.Equal((true, "a", "files/a files/b"), Run(Make("a", "1", "files/a"), Make("b", "2", "files/b")));
    }

    [Fact]
    public void A_restarted_artist_also_counts_finished_works()
    {
        Run(Make("sheets/a", "1", "files/a"));
        var messages = new List<string>();
        new WorkRunner(folder, 1, messages.Add).Run([Make("sheets/a", "1", "files/a"), Make("b", "1", "files/b")]);
        // Only sheets/a counts for the title, while progress counts both works. The finished work
        // is reported before b is drawn.
        Assert.Equal(["title 1 1", "progress 1 2", "progress 2 2"], messages[..3]);
    }

    /// <summary>
    /// If the artist is killed while it draws a work, the same may happen at each start. Such works come last, so that all others are drawn. There may be
    /// several.
    /// </summary>
    [Fact]
    public void Works_that_were_interrupted_come_last()
    {
        // Folders left in .bench look like works that were interrupted, with + in place of the
        // slash. heavy+b is given the older time.
        foreach (var (name, minutes) in new[] { ("heavy+a", 1), ("heavy+b", 2) })
            Directory.SetLastWriteTimeUtc(Directory.CreateDirectory(Path.Combine(folder, ".bench", name)).FullName, DateTime.UtcNow.AddMinutes(-minutes));
        drawn.Clear();
        Work[] works =
        [
            Make("heavy/a", "1", "files/a") with { Seconds = 9 }, Make("heavy/b", "1", "files/b"),
            new("c", aside => drawn.AddRange(Directory.GetDirectories(Path.GetDirectoryName(aside)!).Select(begun => Path.GetFileName(begun)).Order())),
        ];
        Assert.True(new WorkRunner(folder, 1, _ => { }).Run(works));
        // Work c lists the folders that exist while it is drawn, which shows that it comes first
        // and that the marks of the interrupted works are still there. Then the one interrupted
        // longest ago goes first, although heavy/a has Seconds set.
        Assert.Equal(["c", "heavy+a", "heavy+b", "heavy/b", "heavy/a"], drawn);
    }

    /// <summary>Files that no work makes any more are deleted. A file that another work makes now stays, whichever of the two is done first.</summary>
    [Fact]
    public void Left_over_files_are_deleted()
    {
        Run(Make("a", "1", "files/a", "files/moved", "files/old"), Make("gone", "1", "files/gone", "files/heir"));
        // files/moved passes from a to b, and files/heir from a work that no longer exists.
        // files/old and files/gone have no maker left.
        Assert.Equal((true, "a b", "files/a files/heir files/moved"), Run(Make("b", "1", "files/moved", "files/heir"), Make("a", "2", "files/a")));
        Assert.Equal("b1", File.ReadAllText(Path.Combine(folder, "files/moved")));
    }

    /// <summary>
    /// Starts at zero, so each slow work blocks until a Release, and one Release lets just one of
    /// them finish.
    /// </summary>
    static readonly SemaphoreSlim finishSlow = new(0);

    static Work Slow(string name) => new(name, aside =>
    {
        finishSlow.Wait();
        File.WriteAllText(Path.Combine(aside, name.Replace('/', '-')), "");
    });

    /// <summary>Two games want pictures, as after a second start or a crash, but only one artist draws them.</summary>
    [Fact]
    public async Task An_artist_that_waits_for_another_reports_its_progress()
    {
        var (first, second) = (new ConcurrentQueue<string>(), new ConcurrentQueue<string>());
        Work[] both = [Slow("sheets/a"), Slow("b")];
        var busy = Task.Run(() => new WorkRunner(folder, 1, first.Enqueue).Run(both));
        // The first runner must be at work before the second starts, or either could become the
        // one that draws.
        await WaitForLine(first, "progress 0 2");
        var waits = Task.Run(() => new WorkRunner(folder, 1, second.Enqueue).Run([.. both, Make("c", "1", "files/c")]));
        await WaitForLine(second, "title 0 1");
        finishSlow.Release();
        await WaitForLine(second, "title 1 1");
        finishSlow.Release();
        // Two releases are enough only if each slow work is drawn once: a second drawing would
        // wait for a third.
        Assert.True(await busy && await waits);
        // Lines may be repeated, so only distinct ones count. The third work, c, is known to the
        // second runner alone.
        Assert.Equal(["0 3", "1 3", "2 3", "3 3"], second.Where(line => line.StartsWith("progress ")).Select(line => line[9..]).Distinct());
    }

    /// <summary>
    /// The queue is concurrent because the runner adds lines on another thread while this loop
    /// reads.
    /// </summary>
    static async Task WaitForLine(ConcurrentQueue<string> artist, string line)
    {
        while (!artist.Contains(line)) await Task.Delay(5);
    }

    /// <summary>Otherwise all other works would fail one after the other, for minutes.</summary>
    [Fact]
    public void A_full_disk_ends_the_work_at_once()
    {
        drawn.Clear();
        var messages = new List<string>();
        const int noSpaceLeft = 28;
        // The second argument of IOException becomes its HResult, by which a full disk can be told
        // from other errors. Work b follows to show that it isn't begun.
        Assert.False(new WorkRunner(folder, 1, messages.Add).Run([new("a", _ => throw new IOException("", noSpaceLeft)), Make("b", "1", "files/b")]));
        Assert.Empty(drawn);
        Assert.Contains("disk full", messages);
    }

    [Fact]
    public void A_failed_work_is_reported_and_tried_again_and_affects_no_other()
    {
        var broken = new Work("broken", aside =>
        {
            File.WriteAllText(Path.Combine(aside, "half"), "");
            throw new InvalidOperationException("no ink");
        });
        // The half-written file must not appear among the results, and a must be drawn despite the
        // failure. In the next run only the work that failed is drawn.
        Assert.Equal((false, "a", "files/a"), Run(broken, Make("a", "1", "files/a")));
        Assert.Equal((true, "broken", "files/a files/b"), Run(Make("broken", "1", "files/b"), Make("a", "1", "files/a")));
    }
}
