using System.Collections.Concurrent;

namespace MirelQuorin.Artist;

/// <summary>
/// Runs works on all cores, leaves out what is unchanged and removes what is no longer made.
/// Each finished work has a note below DIR/.made: its fingerprint, then the files it wrote.
/// </summary>
sealed class Workshop(string content, int threads, Action<string> told)
{
    /// <summary>Milliseconds between two looks at what another artist has done.</summary>
    const int Glance = 200;

    readonly string notes = Path.Combine(content, ".made"), bench = Path.Combine(content, ".bench");
    readonly ConcurrentQueue<string> failures = new(), leftOver = new();
    readonly List<(Work Work, double Seconds)> times = [];

    /// <summary>Whatever failed has a mistake in a text or a table. Else it may have wanted for room or memory.</summary>
    public bool OnlyMistakes { get; private set; } = true;

    /// <summary>
    /// Draws what has changed among the works and says how far it is, with all and with what the title needs. With <paramref name="all"/>,
    /// which lists every work there is,
    /// it first removes what others have made. Returns false if something failed; that is tried again next time.
    /// </summary>
    public bool Run(IReadOnlyCollection<Work> works, IEnumerable<Work>? all = null)
    {
        Directory.CreateDirectory(notes);
        using var alone = Alone(works);
        if (all != null) Clear(all);
        // What artists were ended at may end this one, too: it comes last, and what was begun last comes after that.
        var due = works.Where(IsDue).OrderBy(work => Directory.GetLastWriteTimeUtc(Aside(work)))
            .ThenBy(work => work.Turn).ThenByDescending(work => work.Seconds).ToList();
        var (done, shown) = Report(works, due);
        var (ofTitle, spoilt) = (works.Count(work => work.First), false);
        // All else would take the cores from the title's last works, which the player waits for.
        Share(due.Where(work => work.First));
        Share(due.Where(work => !work.First));
        if (Directory.Exists(bench)) Directory.Delete(bench, true);
        foreach (var (work, seconds) in times.OrderByDescending(time => time.Seconds)) told($"{seconds,6:0.0} s  {work.Name} (said {work.Seconds:0.#})");
        RemoveLeftOver();
        foreach (var failure in failures) Console.Error.WriteLine(failure);
        return failures.IsEmpty;

        // One at a time from a queue: parts handed out beforehand would leave cores idle at the end.
        void Share(IEnumerable<Work> some) => Parallel.ForEach(
            Partitioner.Create(some, EnumerablePartitionerOptions.NoBuffering), new() { MaxDegreeOfParallelism = threads }, Do);

        void Do(Work work)
        {
            var before = Environment.CpuUsage.TotalTime;
            try
            {
                Finish(work);
            }
            catch (Exception e)
            {
                // What is made in parts fails in parts.
                IEnumerable<Exception> faults = e is AggregateException parts ? parts.Flatten().InnerExceptions : [e];
                foreach (var fault in faults)
                {
                    // Where the artist itself found the mistake, its own words tell all.
                    var tellsAll = fault is FormatException && fault.Source == typeof(Workshop).Assembly.GetName().Name;
                    failures.Enqueue($"{work.Name}: {(tellsAll ? fault.Message : fault)}");
                    if (!IsMistake(fault)) OnlyMistakes = false;
                }
                spoilt |= work.First;
            }
            if (threads == 1)
            {
                times.Add((work, (Environment.CpuUsage.TotalTime - before).TotalSeconds));
                // The next one would else need its memory beside that of the last ones.
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
            }
            lock (failures)
            {
                if (work.First && !spoilt) told($"title {++shown} {ofTitle}");
                told($"progress {++done} {works.Count}");
            }
        }
    }

    /// <summary>A text or a table says what nobody can read, or names what isn't there.</summary>
    static bool IsMistake(Exception fault) =>
        fault is FormatException or InvalidDataException or OverflowException or KeyNotFoundException or IndexOutOfRangeException;

    /// <summary>
    /// Two artists would take each other's paper away: the second one waits, tells what the first has done, and finds little left to do.
    /// </summary>
    FileStream Alone(IReadOnlyCollection<Work> works)
    {
        for (List<Work>? due = null; ;)
            try
            {
                return new FileStream(Path.Combine(notes, ".busy"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (Directory.Exists(notes))
            {
                var before = due?.Count;
                due = [.. (due ?? (IEnumerable<Work>)works).Where(IsDue)];
                if (due.Count != before) Report(works, due);
                Thread.Sleep(Glance);
            }
    }

    /// <summary>
    /// Says how much is done, of all and of what the title needs. What was done before counts: whoever comes back finds the count where it
    /// was.
    /// </summary>
    (int All, int Title) Report(IReadOnlyCollection<Work> works, List<Work> due)
    {
        var (all, title) = (works.Count, works.Count(work => work.First));
        var done = (all - due.Count, title - due.Count(work => work.First));
        told($"title {done.Item2} {title}");
        told($"progress {done.Item1} {all}");
        return done;
    }

    void Clear(IEnumerable<Work> all)
    {
        var known = all.Select(work => Note(work.Name)).ToHashSet();
        foreach (var note in Notes().Where(note => !known.Contains(note)))
        {
            foreach (var file in File.ReadAllLines(note).Skip(1)) leftOver.Enqueue(file);
            File.Delete(note);
        }
    }

    // At the end, since another work may make the same file from now on.
    void RemoveLeftOver()
    {
        if (leftOver.IsEmpty) return;
        var made = Notes().SelectMany(note => File.ReadAllLines(note).Skip(1)).ToHashSet();
        foreach (var file in leftOver.Where(file => !made.Contains(file))) File.Delete(Path.Combine(content, file));
    }

    IEnumerable<string> Notes() => Directory.GetFiles(notes).Where(note => Path.GetFileName(note) is not ".busy" && !note.EndsWith('~'));

    string Note(string name) => Path.Combine(notes, name.Replace('/', '+'));
    string Aside(Work work) => Path.Combine(bench, work.Name.Replace('/', '+'));

    bool IsDue(Work work)
    {
        if (!File.Exists(Note(work.Name))) return true;
        var lines = File.ReadAllLines(Note(work.Name));
        return lines.Length == 0 || lines[0] != Fingerprint(work) || !lines.Skip(1).All(file => File.Exists(Path.Combine(content, file)));
    }

    /// <summary>What has none is tried, and says why.</summary>
    static string? Fingerprint(Work work)
    {
        try
        {
            return work.Fingerprint;
        }
        catch (NotSupportedException)
        {
            return null;
        }
    }

    // Drawn aside and then moved, so that the game never reads half a file.
    void Finish(Work work)
    {
        var aside = Aside(work);
        if (Directory.Exists(aside)) Directory.Delete(aside, true);
        Directory.CreateDirectory(aside);
        // Before it is drawn: drawing may change what the work has brought along.
        var fingerprint = work.Fingerprint;
        work.Draw(aside);
        List<string> files = [.. Directory.GetFiles(aside, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(aside, file)).Order()];
        var note = Note(work.Name);
        if (File.Exists(note))
            foreach (var old in File.ReadAllLines(note).Skip(1).Except(files)) leftOver.Enqueue(old);
        foreach (var file in files)
        {
            var target = Path.Combine(content, file);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(Path.Combine(aside, file), target, true);
        }
        File.WriteAllLines(note + "~", files.Prepend(fingerprint));
        File.Move(note + "~", note, true);
    }
}
