using System.Text.RegularExpressions;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>The diary of a script, which lists what players see, is stored beside it: SCRIPT.seen.txt, if there is one.</summary>
sealed partial class RecordedDiary
{
    readonly string name, now;

    RecordedDiary(string script)
    {
        name = script + ".seen.txt";
        now = Path.Combine(Installation.Root, RecordedTable.Copies, name);
    }

    /// <param name="arguments">The arguments of <c>./drive</c>.</param>
    public static RecordedDiary? Of(string arguments) =>
        Script().Match(arguments) is { Success: true } script && new RecordedDiary(script.Groups[1].Value) is var diary
            && File.Exists(Path.Combine(Installation.Root, diary.name)) ? diary : null;

    public string Options => $" --diary \"{now}\"";

    public string? Changes() => RecordedTable.Changes(name, [.. File.ReadLines(now).Select(TableNames.Replace)]);

    [GeneratedRegex(@"^(tests/\S+)\.txt")]
    private static partial Regex Script();
}
