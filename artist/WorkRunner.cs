using System.Collections.Concurrent;
using Engine;

namespace MirelQuorin.Artist;

/// <summary>
/// Runs works on several threads, skips those that are unchanged, and deletes files that no work makes any more.
/// Each finished work has a manifest in DIR/.made: its fingerprint, then the files that it wrote.
/// </summary>
sealed class WorkRunner(string content, int threads, Action<string> writeLine)
{
    /// <summary>Milliseconds between two checks of what another artist process has done.</summary>
    const int PollInterval = 200;

    readonly string manifestFolder = Path.Combine(content, ".made"), tempFolders = Path.Combine(content, ".bench");
    readonly ConcurrentQueue<string> failures = new(), obsoleteFiles = new();
    readonly List<(Work Work, double Seconds)> times = [];

    /// <summary>Whether all failures were mistakes in a text or a table. Otherwise disk space or memory may have run out.</summary>
    public bool OnlyMistakes { get; private set; } = true;

    /// <summary>Set when the disk is full. No further work is begun then, because it would fail, too.</summary>
    volatile bool isDiskFull;

    /// <summary>
    /// Draws the works that have changed and reports the progress, in total and for the title screen. If <paramref name="all"/> is given, which lists every
    /// existing work, the files of works that no longer exist are deleted. Returns false if a work failed; the next run tries it again.
    /// </summary>
    public bool Run(IReadOnlyCollection<Work> works, IEnumerable<Work>? all = null)
    {
        Directory.CreateDirectory(manifestFolder);
        using var folderLock = LockFolder(works);
        if (all != null) ForgetObsoleteWorks(all);
        // A work with a folder in .bench was interrupted. It may have crashed the process and do so
        // again, so it comes last, the most recent one at the very end.
        var due = works.Where(IsDue).OrderBy(work => Directory.GetLastWriteTimeUtc(TempFolder(work)))
            .ThenBy(work => work.Priority).ThenByDescending(work => work.Seconds).ToList();
        var (done, titleDone) = Report(works, due);
        var (titleCount, titleFailed) = (works.Count(work => work.ForTitle), false);
        // Works for the title screen run first and alone, since the player is waiting for them.
        DrawAll(due.Where(work => work.ForTitle));
        DrawAll(due.Where(work => !work.ForTitle));
        if (isDiskFull) writeLine("disk full");
        if (Directory.Exists(tempFolders)) Directory.Delete(tempFolders, true);
        foreach (var (work, seconds) in times.OrderByDescending(time => time.Seconds)) writeLine($"{seconds,6:0.0} s  {work.Name} (estimated {work.Seconds:0.#})");
        DeleteObsoleteFiles();
        foreach (var failure in failures) Console.Error.WriteLine(failure);
        return failures.IsEmpty;

        // Each thread takes the next work from a queue: fixed shares would leave cores idle at the end.
        void DrawAll(IEnumerable<Work> some) => Parallel.ForEach(
            Partitioner.Create(some, EnumerablePartitionerOptions.NoBuffering), new() { MaxDegreeOfParallelism = threads }, TryDraw);

        void TryDraw(Work work)
        {
            if (isDiskFull) return;
            var before = Environment.CpuUsage.TotalTime;
            try
            {
                Generate(work);
            }
            catch (Exception e)
            {
                // Works that draw in parallel throw an AggregateException.
                IEnumerable<Exception> faults = e is AggregateException parts ? parts.Flatten().InnerExceptions : [e];
                foreach (var fault in faults)
                {
                    // Messages that the artist itself wrote for a mistake need no stack trace.
                    var isOwnMessage = fault is FormatException && fault.Source == typeof(WorkRunner).Assembly.GetName().Name;
                    failures.Enqueue($"{work.Name}: {(isOwnMessage ? fault.Message : fault)}");
                    if (!IsMistake(fault)) OnlyMistakes = false;
                    if (AtomicFile.IsDiskFull(fault)) isDiskFull = true;
                }
                titleFailed |= work.ForTitle;
            }
            if (threads == 1)
            {
                times.Add((work, (Environment.CpuUsage.TotalTime - before).TotalSeconds));
                // Frees the memory of this work before the next one needs its own.
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
            }
            lock (failures)
            {
                if (work.ForTitle && !titleFailed) writeLine($"title {++titleDone} {titleCount}");
                writeLine($"progress {++done} {works.Count}");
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
    FileStream LockFolder(IReadOnlyCollection<Work> works)
    {
        for (List<Work>? due = null; ;)
            try
            {
                return new FileStream(Path.Combine(manifestFolder, ".busy"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException fault) when (FolderLock.IsTaken(fault))
            {
                var before = due?.Count;
                due = [.. (due ?? (IEnumerable<Work>)works).Where(IsDue)];
                if (due.Count != before) Report(works, due);
                Thread.Sleep(PollInterval);
            }
    }

    /// <summary>
    /// Reports how many works are done, in total and for the title screen. Works from earlier runs count, so the progress continues after a restart.
    /// </summary>
    (int All, int Title) Report(IReadOnlyCollection<Work> works, List<Work> due)
    {
        var (all, title) = (works.Count, works.Count(work => work.ForTitle));
        var done = (all - due.Count, title - due.Count(work => work.ForTitle));
        writeLine($"title {done.Item2} {title}");
        writeLine($"progress {done.Item1} {all}");
        return done;
    }

    void ForgetObsoleteWorks(IEnumerable<Work> all)
    {
        var known = all.Select(work => ManifestPath(work.Name)).ToHashSet();
        foreach (var manifest in Manifests().Where(manifest => !known.Contains(manifest)))
        {
            foreach (var file in File.ReadAllLines(manifest).Skip(1)) obsoleteFiles.Enqueue(file);
            File.Delete(manifest);
        }
    }

    // Called at the end, since another work may now make the same file.
    void DeleteObsoleteFiles()
    {
        if (obsoleteFiles.IsEmpty) return;
        var made = Manifests().SelectMany(manifest => File.ReadAllLines(manifest).Skip(1)).ToHashSet();
        foreach (var file in obsoleteFiles.Where(file => !made.Contains(file))) File.Delete(Path.Combine(content, file));
    }

    IEnumerable<string> Manifests() => Directory.GetFiles(manifestFolder).Where(manifest => Path.GetFileName(manifest) is not ".busy" && !manifest.EndsWith('~'));

    string ManifestPath(string name) => Path.Combine(manifestFolder, name.Replace('/', '+'));
    string TempFolder(Work work) => Path.Combine(tempFolders, work.Name.Replace('/', '+'));

    bool IsDue(Work work)
    {
        if (!File.Exists(ManifestPath(work.Name))) return true;
        var lines = File.ReadAllLines(ManifestPath(work.Name));
        return lines.Length == 0 || lines[0] != work.Fingerprint || !lines.Skip(1).All(file => File.Exists(Path.Combine(content, file)));
    }

    // Draws into a separate folder and then moves the files, so that the game never reads half a file.
    void Generate(Work work)
    {
        var tempFolder = TempFolder(work);
        if (Directory.Exists(tempFolder)) Directory.Delete(tempFolder, true);
        Directory.CreateDirectory(tempFolder);
        // Computed before drawing, which may change the values that the work has captured.
        var fingerprint = work.Fingerprint;
        work.Draw(tempFolder);
        List<string> files = [.. Directory.GetFiles(tempFolder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(tempFolder, file)).Order()];
        var manifest = ManifestPath(work.Name);
        if (File.Exists(manifest))
            foreach (var old in File.ReadAllLines(manifest).Skip(1).Except(files)) obsoleteFiles.Enqueue(old);
        foreach (var file in files)
        {
            var target = Path.Combine(content, file);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(Path.Combine(tempFolder, file), target, true);
        }
        File.WriteAllLines(manifest + "~", files.Prepend(fingerprint));
        File.Move(manifest + "~", manifest, true);
    }
}
