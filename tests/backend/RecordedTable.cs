using System.Diagnostics;

namespace MirelQuorin.Tests;

/// <summary>Compares what players see or get with a table in the repo. After an intended change, copy the new table over the old one.</summary>
static class RecordedTable
{
    /// <summary>New versions of the tables that have changed, each under its path in the repo: one command copies them all.</summary>
    public const string Copies = "out/seen";

    /// <param name="name">The table's path in the repo.</param>
    /// <param name="rows">The current rows. Indented ones belong to the one above them.</param>
    public static void Compare(string name, IEnumerable<string> rows)
    {
        if (Changes(name, rows) is { } changes) Assert.Fail(changes);
    }

    /// <summary>Returns the changed rows, each below the one that it belongs to, or null if there are none.</summary>
    public static string? Changes(string name, IEnumerable<string> rows)
    {
        string known = Path.Combine(GameFolder.Root, name), copy = Path.Combine(GameFolder.Root, Copies, name);
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        File.WriteAllLines(copy, rows);
        using var diff = Process.Start(new ProcessStartInfo("diff", ["-U0", "-F^[^ ]", known, copy]) { RedirectStandardOutput = true })!;
        var changes = diff.StandardOutput.ReadToEnd();
        diff.WaitForExit();
        if (diff.ExitCode != 0) return $"{changes}\nTo accept these changes: cp -r {Copies}/. .";
        File.Delete(copy);
        return null;
    }
}
