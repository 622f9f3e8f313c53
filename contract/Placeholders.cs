using System.Globalization;
using System.Text.RegularExpressions;

namespace MirelQuorin;

/// <summary>Fills in values that a text refers to by name, such as "1日に{vote_count}票". They are formatted for players.</summary>
public static partial class Placeholders
{
    /// <param name="find">Returns the value with this name as its table has it, or null to leave the text as it is.</param>
    public static string Fill(string text, Func<string, string?> find) =>
        Pattern().Replace(text, blank => find(blank.Groups[1].Value) is { } value ? Format(blank.Groups[1].Value, value) : blank.Value);

    static string Format(string name, string value) =>
        !int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? value
        : !name.EndsWith("_seconds") ? $"{number:#,0}"
        : number % 3600 == 0 ? $"{number / 3600}時間" : number % 60 == 0 ? $"{number / 60}分" : $"{number}秒";

    /// <summary>Doesn't match "{0}", which is filled in where the text is used.</summary>
    [GeneratedRegex(@"\{([^{}\d][^{}]*)\}")]
    private static partial Regex Pattern();
}
