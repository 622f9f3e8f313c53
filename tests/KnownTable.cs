using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>A table of all that players get to see somewhere. Whoever changes that on purpose takes over the new one.</summary>
static class KnownTable
{
    /// <param name="name">Its place in the repo.</param>
    /// <param name="rows">What is seen now. Indented ones belong to the one above them.</param>
    public static void Compare(string name, IReadOnlyList<string> rows)
    {
        var copy = "out/" + Path.GetFileName(name);
        File.WriteAllLines(Path.Combine(House.Root, copy), rows);
        var known = File.ReadAllLines(Path.Combine(House.Root, name));
        var (before, now) = (Whole(known), Whole(rows));
        Assert.True(rows.SequenceEqual(known), $"If players shall see that: cp {copy} {name}\n"
            + string.Join('\n', before.Except(now).Select(row => "- " + row).Concat(now.Except(before).Select(row => "+ " + row))));
    }

    static List<string> Whole(IReadOnlyList<string> rows)
    {
        var above = "";
        return [.. rows.Select(row => row.StartsWith(' ') ? above + row : above = row)];
    }
}
