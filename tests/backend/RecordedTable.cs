using System.Text.RegularExpressions;
using DiffPlex;
using DiffPlex.Chunkers;

namespace MirelQuorin.Tests;

/// <summary>Compares what players see or get with a table in the repo. After an intended change, copy the new table over the old one.</summary>
static partial class RecordedTable
{
    const int CharsBefore = 60, CharsAfter = 240, LongestWords = 40, MostWords = 12;

    /// <summary>New versions of the tables that have changed, each under its path in the repo: one command copies them all.</summary>
    public const string Copies = "out/seen";

    /// <summary>A row that is gone, is new, or has changed. Indented rows belong to the one above them.</summary>
    sealed record Change(string Above, string? Was, string? Is);

    /// <param name="name">The table's path in the repo.</param>
    /// <param name="rows">The current rows. Indented ones belong to the one above them.</param>
    public static void Compare(string name, IReadOnlyList<string> rows)
    {
        if (Changes(name, rows) is { } changes) Assert.Fail(changes);
    }

    /// <summary>Returns a description of the changes, or null if there are none.</summary>
    public static string? Changes(string name, IReadOnlyList<string> rows)
    {
        var known = File.ReadAllLines(Path.Combine(GameFolder.Root, name));
        var copy = Path.Combine(GameFolder.Root, Copies, name);
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        File.WriteAllLines(copy, rows);
        if (rows.SequenceEqual(known))
        {
            File.Delete(copy);
            return null;
        }
        var changes = FindChanges(known, rows).ToList();
        return $"{Summarize(changes)}\n\n{string.Join('\n', changes.SelectMany(Excerpts))}\n\nTo accept these changes: cp -r {Copies}/. .";
    }

    static IEnumerable<Change> FindChanges(IReadOnlyList<string> before, IReadOnlyList<string> now)
    {
        var rows = Differ.Instance.CreateDiffs(string.Join('\n', before), string.Join('\n', now), false, false, LineChunker.Instance);
        foreach (var block in rows.DiffBlocks)
        {
            var come = Enumerable.Range(block.InsertStartB, block.InsertCountB).ToList();
            foreach (var row in Enumerable.Range(block.DeleteStartA, block.DeleteCountA))
            {
                var other = come.FindIndex(other => FirstWord(now[other]) == FirstWord(before[row]));
                yield return new(Above(before, row), before[row], other < 0 ? null : now[come[other]]);
                if (other >= 0) come.RemoveAt(other);
            }
            foreach (var row in come) yield return new(Above(now, row), null, now[row]);
        }
    }

    static string Above(IReadOnlyList<string> rows, int row)
    {
        if (!rows[row].StartsWith(' ')) return "";
        while (row > 0 && rows[row].StartsWith(' ')) row--;
        return rows[row];
    }

    /// <summary>The first word of a row, without its indentation.</summary>
    static string FirstWord(string row) => row.TrimStart().Split(' ')[0];

    /// <summary>Counts equal changes: after a new price it says first that 61 places show it, and that nothing else has changed.</summary>
    static string Summarize(List<Change> changes)
    {
        var words = changes.Where(change => change is { Was: not null, Is: not null }).SelectMany(change => ChangedWords(change.Was!, change.Is!))
            .CountBy(word => word).OrderByDescending(word => word.Value).Select(word => $"{word.Value} × {word.Key}").ToList();
        var (gone, come) = (changes.Count(change => change.Is == null), changes.Count(change => change.Was == null));
        if (words.Count > MostWords) words = [.. words[..MostWords], $"{words.Count - MostWords} others"];
        if (gone > 0) words.Add($"{gone} rows gone");
        if (come > 0) words.Add($"{come} new rows");
        return string.Join(", ", words);
    }

    static IEnumerable<string> ChangedWords(string before, string now)
    {
        var chunker = new CustomFunctionChunker(text => [.. Word().Matches(text).Select(word => word.Value)]);
        var words = Differ.Instance.CreateDiffs(before, now, false, false, chunker);
        return words.DiffBlocks.Select(block => (Was: Part(words.PiecesOld, block.DeleteStartA, block.DeleteCountA),
                Is: Part(words.PiecesNew, block.InsertStartB, block.InsertCountB)))
            .Where(part => part != ("", "")).Select(part => $"{Named(part.Was)} → {Named(part.Is)}");

        static string Part(IReadOnlyList<string> words, int from, int count) => string.Concat(words.Skip(from).Take(count)).Trim(' ', '|', '"');
        static string Named(string words) => words == "" ? "nothing" : words.Length > LongestWords ? words[..LongestWords] + "…" : words;
    }

    /// <summary>Shows only the part of a long row around the first difference.</summary>
    static IEnumerable<string> Excerpts(Change change)
    {
        var same = (change.Was ?? "").Zip(change.Is ?? "").TakeWhile(letters => letters.First == letters.Second).Count();
        if (change.Was != null) yield return Excerpt("- ", change.Above, change.Was, same);
        if (change.Is != null) yield return Excerpt("+ ", change.Above, change.Is, same);
    }

    static string Excerpt(string sign, string above, string row, int place)
    {
        var from = Math.Max(0, place - CharsBefore);
        return sign + above[..Math.Min(above.Length, CharsBefore)] + (from > 0 ? $"  {FirstWord(row)} … " : "") + row[from..Math.Min(row.Length, place + CharsAfter)];
    }

    [GeneratedRegex("""[^\s|="]+|[\s|="]""")]
    private static partial Regex Word();
}
