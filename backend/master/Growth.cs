using System.Text.RegularExpressions;

namespace MirelQuorin.Backend;

/// <summary>A value that rises by the same step from level to level, written "30 +10" or "240 +6 to 480".</summary>
public sealed partial class Growth
{
    int first, step, most;

    /// <summary>Returns the value at a level, counted from 1.</summary>
    public int ValueAt(int level) => Math.Min(first + step * (level - 1), most);

    /// <summary>Returns the total that is needed to reach a level, if the value is what each level needs.</summary>
    public int Total(int level) => Enumerable.Range(1, level - 1).Sum(ValueAt);

    /// <summary>Returns the level that a total reaches, and the progress within it.</summary>
    public LevelProgress At(int total, int cap = int.MaxValue)
    {
        var level = 1;
        while (level < cap && total >= ValueAt(level)) total -= ValueAt(level++);
        return level < cap ? new(level, total, ValueAt(level) - total) : new(level, 0, 0);
    }

    /// <summary>A level, the progress within it, and what the next one still needs; 0 at the highest level.</summary>
    public readonly record struct LevelProgress(int Level, int Exp, int Need);

    public static Growth Parse(string text) => Written().Match(text) is { Success: true } match
        ? new() { first = Number(match, 1), step = Number(match, 2), most = match.Groups[3].Success ? Number(match, 3) : int.MaxValue }
        : throw new FormatException($"\"{text}\" isn't written like \"30 +10\" or \"240 +6 to 480\"");

    static int Number(Match match, int group) => int.Parse(match.Groups[group].Value);

    [GeneratedRegex(@"^(\d{1,6}) \+(\d{1,6})(?: to (\d{1,6}))?$")]
    private static partial Regex Written();
}
