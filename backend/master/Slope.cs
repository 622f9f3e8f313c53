using System.Globalization;
using System.Text.RegularExpressions;

namespace MirelQuorin.Backend;

/// <summary>The part of its full value that a stat has at a level, written "0.25 to 1 at 80": a straight line, which continues beyond that level.</summary>
public sealed partial class Slope
{
    float first;
    int full;

    public float FactorAt(int level) => first + (1 - first) * (level - 1) / (full - 1);

    public static Slope Parse(string text) => Written().Match(text) is { Success: true } match
        ? new() { first = float.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture), full = int.Parse(match.Groups[2].Value) }
        : throw new FormatException($"\"{text}\" isn't written like \"0.25 to 1 at 80\"");

    [GeneratedRegex(@"^(0\.\d+|1) to 1 at ([2-9]|[1-9]\d{1,2})$")]
    private static partial Regex Written();
}
