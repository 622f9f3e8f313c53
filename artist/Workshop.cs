using System.Collections.Concurrent;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>
/// Runs works on several threads, skips those that are unchanged, and deletes files that no work makes any more.
/// Each finished work has a note in DIR/.made: its fingerprint, then the files that it wrote.
/// </summary>
sealed class Workshop(string content, int threads, Action<string> told)
{
    /// <summary>Milliseconds between two checks of what another artist process has done.</summary>
    const int Glance = 200;

    readonly string notes = Path.Combine(content, ".made"), tempFolders = Path.Combine(content, ".bench");
    readonly ConcurrentQueue<string> failures = new(), leftOver = new();
    readonly List<(Work Work, double Seconds)> times = [];

    /// <summary>Whether all failures were mistakes in a text or a table. Otherwise disk space or memory may have run out.</summary>
    public bool OnlyMistakes { get; private set; } = true;

    /// <summary>
    /// Draws the works that have changed and reports the progress, in total and for the title screen. If <paramref name="all"/> is given, which lists every
    /// existing work, the files of works that no longer exist are deleted. Returns false if a work failed; the next run tries it again.
    /// </summary>
    public bool Run(IReadOnlyCollection<Work> works, IEnumerable<Work>? all = null)
    {
        Directory.CreateDirectory(notes);
        using var alone = Alone(works);
        if (all != null) Clear(all);
        // A work with a folder in .bench was interrupted. It may have crashed the process and do so
        // again, so it comes last, the most recent one at the very end.
        var due = works.Where(IsDue).OrderBy(work => Directory.GetLastWriteTimeUtc(TempFolder(work)))
            .ThenBy(work => work.Turn).ThenByDescending(work => work.Seconds).ToList();
        var (done, shown) = Report(works, due);
        var (ofTitle, spoilt) = (works.Count(work => work.First), false);
        // Works for the title screen run first and alone, since the player is waiting for them.
        Share(due.Where(work => work.First));
        Share(due.Where(work => !work.First));
        if (Directory.Exists(tempFolders)) Directory.Delete(tempFolders, true);
        foreach (var (work, seconds) in times.OrderByDescending(time => time.Seconds)) told($"{seconds,6:0.0} s  {work.Name} (estimated {work.Seconds:0.#})");
        RemoveLeftOver();
        foreach (var failure in failures) Console.Error.WriteLine(failure);
        return failures.IsEmpty;

        // Each thread takes the next work from a queue: fixed shares would leave cores idle at the end.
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
                // Works that draw in parallel throw an AggregateException.
                IEnumerable<Exception> faults = e is AggregateException parts ? parts.Flatten().InnerExceptions : [e];
                foreach (var fault in faults)
                {
                    // Messages that the artist itself wrote for a mistake need no stack trace.
                    var tellsAll = fault is FormatException && fault.Source == typeof(Workshop).Assembly.GetName().Name;
                    failures.Enqueue($"{work.Name}: {(tellsAll ? fault.Message : fault)}");
                    if (!IsMistake(fault)) OnlyMistakes = false;
                }
                spoilt |= work.First;
            }
            if (threads == 1)
            {
                times.Add((work, (Environment.CpuUsage.TotalTime - before).TotalSeconds));
                // Frees the memory of this work before the next one needs its own.
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
            }
            lock (failures)
            {
                if (work.First && !spoilt) told($"title {++shown} {ofTitle}");
                told($"progress {++done} {works.Count}");
            }
        }
    }

    /// <summary>Whether the cause is a text or a table that can't be read, or that names something that doesn't exist.</summary>
    static bool IsMistake(Exception fault) =>
        fault is FormatException or InvalidDataException or OverflowException or KeyNotFoundException or IndexOutOfRangeException;

    /// <summary>
    /// Locks the folder. Two artist processes would overwrite each other's files: the second one waits, reports what the first has done, and then draws the
    /// rest.
    /// </summary>
    FileStream Alone(IReadOnlyCollection<Work> works)
    {
        for (List<Work>? due = null; ;)
            try
            {
                return new FileStream(Path.Combine(notes, ".busy"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException fault) when (FolderLock.IsTaken(fault))
            {
                var before = due?.Count;
                due = [.. (due ?? (IEnumerable<Work>)works).Where(IsDue)];
                if (due.Count != before) Report(works, due);
                Thread.Sleep(Glance);
            }
    }

    /// <summary>
    /// Reports how many works are done, in total and for the title screen. Works from earlier runs count, so the progress continues after a restart.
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

    // Called at the end, since another work may now make the same file.
    void RemoveLeftOver()
    {
        if (leftOver.IsEmpty) return;
        var made = Notes().SelectMany(note => File.ReadAllLines(note).Skip(1)).ToHashSet();
        foreach (var file in leftOver.Where(file => !made.Contains(file))) File.Delete(Path.Combine(content, file));
    }

    IEnumerable<string> Notes() => Directory.GetFiles(notes).Where(note => Path.GetFileName(note) is not ".busy" && !note.EndsWith('~'));

    string Note(string name) => Path.Combine(notes, name.Replace('/', '+'));
    string TempFolder(Work work) => Path.Combine(tempFolders, work.Name.Replace('/', '+'));

    bool IsDue(Work work)
    {
        if (!File.Exists(Note(work.Name))) return true;
        var lines = File.ReadAllLines(Note(work.Name));
        return lines.Length == 0 || lines[0] != Fingerprint(work) || !lines.Skip(1).All(file => File.Exists(Path.Combine(content, file)));
    }

    /// <summary>Returns null if the work can't have a fingerprint. It is then due, and fails with the reason.</summary>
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

    // Draws into a separate folder and then moves the files, so that the game never reads half a file.
    void Finish(Work work)
    {
        var aside = TempFolder(work);
        if (Directory.Exists(aside)) Directory.Delete(aside, true);
        Directory.CreateDirectory(aside);
        // Computed before drawing, which may change the values that the work has captured.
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
