using System.Collections.Concurrent;

namespace MirelQuorin.Artist;

/// <summary>
/// Runs works on all cores, leaves out what is unchanged and removes what is no longer made.
/// Each finished work has a note below DIR/.made: its fingerprint, then the files it wrote.
/// </summary>
sealed class Workshop(string content, int threads)
{
    readonly string notes = Path.Combine(content, ".made"), bench = Path.Combine(content, ".bench");
    readonly ConcurrentQueue<string> failures = new();

    /// <summary>Draws what has changed among the works and says how far it is. Returns false if something failed.</summary>
    public bool Run(IReadOnlyCollection<Work> works)
    {
        if (Directory.Exists(bench)) Directory.Delete(bench, true);
        var due = works.Where(IsDue).OrderByDescending(work => work.Seconds).ToList();
        var done = 0;
        Console.WriteLine($"progress 0 {due.Count}");
        // One at a time from a queue: parts handed out beforehand would leave cores idle at the end.
        Parallel.ForEach(Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering), new() { MaxDegreeOfParallelism = threads }, work =>
        {
            try
            {
                Finish(work);
            }
            catch (Exception e)
            {
                failures.Enqueue($"{work.Name}: {e}");
            }
            lock (failures) Console.WriteLine($"progress {++done} {due.Count}");
        });
        if (Directory.Exists(bench)) Directory.Delete(bench, true);
        foreach (var failure in failures) Console.Error.WriteLine(failure);
        return failures.IsEmpty;
    }

    /// <summary>Removes the files of works that are no longer in the list.</summary>
    public void Clear(IEnumerable<Work> works)
    {
        if (!Directory.Exists(notes)) return;
        var known = works.Select(work => Note(work.Name)).ToHashSet();
        foreach (var note in Directory.GetFiles(notes).Where(note => !known.Contains(note)))
        {
            Remove(File.ReadAllLines(note).Skip(1));
            File.Delete(note);
        }
    }

    string Note(string name) => Path.Combine(notes, name.Replace('/', '+'));

    bool IsDue(Work work)
    {
        if (!File.Exists(Note(work.Name))) return true;
        var lines = File.ReadAllLines(Note(work.Name));
        return lines.Length == 0 || lines[0] != work.Fingerprint || !lines.Skip(1).All(file => File.Exists(Path.Combine(content, file)));
    }

    // Drawn aside and then moved, so that the game never reads half a file.
    void Finish(Work work)
    {
        var aside = Path.Combine(bench, work.Name.Replace('/', '+'));
        Directory.CreateDirectory(aside);
        work.Draw(aside);
        var files = Directory.GetFiles(aside, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(aside, file)).Order().ToList();
        var note = Note(work.Name);
        if (File.Exists(note)) Remove(File.ReadAllLines(note).Skip(1).Except(files));
        foreach (var file in files)
        {
            var target = Path.Combine(content, file);
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Move(Path.Combine(aside, file), target, true);
        }
        Directory.CreateDirectory(notes);
        File.WriteAllLines(note + "~", files.Prepend(work.Fingerprint));
        File.Move(note + "~", note, true);
    }

    void Remove(IEnumerable<string> files)
    {
        foreach (var file in files) File.Delete(Path.Combine(content, file));
    }
}
