namespace MirelQuorin.Tests;

/// <summary>A table of all that players get to see or to have somewhere. Whoever changes that on purpose takes over the new one.</summary>
static class KnownTable
{
    const int Before = 60, After = 240;

    /// <summary>Only those of tables that have changed, each at its place in the repo: one command takes over all.</summary>
    public const string Copies = "out/seen";

    /// <param name="name">Its place in the repo.</param>
    /// <param name="rows">How things are now. Indented ones belong to the one above them.</param>
    public static void Compare(string name, IReadOnlyList<string> rows)
    {
        if (Changes(name, rows) is { } changes) Assert.Fail(changes);
    }

    /// <summary>Null: all is as it was.</summary>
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
        // What only comes once more or in another order stands in no list of differences.
        var same = rows.Zip(known).TakeWhile(row => row.First == row.Second).Count();
        return $"If players shall have that: cp -r {Copies}/. .\nIt differs from line {same + 1} on.\n"
            + string.Join('\n', Differences(Whole(known), Whole(rows)));
    }

    static List<(string Above, string Row)> Whole(IReadOnlyList<string> rows)
    {
        var above = "";
        return [.. rows.Select(row => row.StartsWith(' ') ? (above, row) : ("", above = row))];
    }

    /// <summary>Rows can be long: each is told round the place where it differs from what has become of it.</summary>
    static IEnumerable<string> Differences(List<(string Above, string Row)> before, List<(string Above, string Row)> now)
    {
        var (gone, come) = (before.Except(now).ToList(), now.Except(before).ToList());
        foreach (var (above, row) in gone)
        {
            var (_, other) = come.Find(other => other.Above == above && Head(other.Row) == Head(row));
            if (other != null) come.Remove((above, other));
            var same = row.Zip(other ?? "").TakeWhile(letters => letters.First == letters.Second).Count();
            yield return Part("- ", above, row, same);
            if (other != null) yield return Part("+ ", above, other, same);
        }
        foreach (var (above, row) in come) yield return Part("+ ", above, row, 0);
    }

    /// <summary>Its first word, whatever it is indented by.</summary>
    static string Head(string row) => row.TrimStart().Split(' ')[0];

    static string Part(string sign, string above, string row, int place)
    {
        var from = Math.Max(0, place - Before);
        return sign + above[..Math.Min(above.Length, Before)] + (from > 0 ? $"  {Head(row)} … " : "") + row[from..Math.Min(row.Length, place + After)];
    }
}
