using System.Globalization;
using System.Text.RegularExpressions;

namespace MirelQuorin;

/// <summary>
/// Texts name a figure in place of saying it again: "1日に{vote_count}票". Whoever has the figures fills them in, written as players read them.
/// </summary>
public static partial class Blanks
{
    /// <param name="find">The figure of a name as its table has it. Without one the blank stays.</param>
    public static string Fill(string text, Func<string, string?> find) =>
        Written().Replace(text, blank => find(blank.Groups[1].Value) is { } value ? Tell(blank.Groups[1].Value, value) : blank.Value);

    static string Tell(string name, string value) =>
        !int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? value
        : !name.EndsWith("_seconds") ? $"{number:#,0}"
        : number % 3600 == 0 ? $"{number / 3600}時間" : number % 60 == 0 ? $"{number / 60}分" : $"{number}秒";

    /// <summary>"{0}" is none: that is filled where the text is used.</summary>
    [GeneratedRegex(@"\{([^{}\d][^{}]*)\}")]
    private static partial Regex Written();
}
