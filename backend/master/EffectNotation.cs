/*
 * Turns one line of text into a SkillEffectInfo. Parse splits it with the regular expression and
 * fills in defaults for what is left out, then Targets translates the part after ">" into a side,
 * a kind of range and a number. Text that doesn't fit throws a FormatException that quotes it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace MirelQuorin.Backend;

/// <summary>
/// Reads an effect that is written as "ParamDamage 360 > enemy" or "Poison 7 x3 90% > 2 enemies": type, strength, count, chance, targets. The
/// targets are "self", or a number, a colour, a role or a line of the allies or enemies: "red allies", "role 2 allies", "line 1 enemies".
/// </summary>
static partial class EffectNotation
{
    /// <summary>
    /// The largest count that can be written, so "allies" means the same as "9 allies".
    /// </summary>
    const int Everyone = 9;

    public static SkillEntity.SkillEffectInfo Parse(string text)
    {
        var match = Written().Match(text);
        if (!match.Success) throw new FormatException($"\"{text}\" isn't written like \"Poison 7 x3 90% > 2 enemies\"");
        // "Poison 7 x3 90% > 2 enemies" gives param 7, count 3 and rate 90. Without them, param
        // and count are 0 and the rate is 100.
        var effect = new SkillEntity.SkillEffectInfo
        {
            effect_type_id = (int)Cell.ParseEnum(typeof(EffectType), match.Groups["type"].Value),
            effect_param = Number(match.Groups["param"], 0),
            effect_count = Number(match.Groups["count"], 0),
            effect_rate = Number(match.Groups["rate"], 100),
        };
        (effect.target_type_id, effect.range_type_id, effect.range_id) = Targets(match.Groups["targets"].Value);
        return effect;
    }

    static (int Side, int Range, int Id) Targets(string text)
    {
        if (text == "self") return ((int)TargetType.ALLY, (int)TargetRangeType.SELF, 0);
        var words = text.Split(' ');
        var side = words[^1] switch
        {
            "ally" or "allies" => TargetType.ALLY,
            "enemy" or "enemies" => TargetType.ENEMY,
            _ => throw new FormatException($"\"{text}\" aren't targets: they end in \"allies\" or \"enemies\", or are \"self\""),
        };
        // The last word has already given the side, so only the words before it are matched.
        // "enemy" alone is a count of 1, "enemies" alone is Everyone, and "role 2 allies" is ROLE
        // with 2. Numbers are single digits: "12 enemies" is refused.
        var (range, id) = words[..^1] switch
        {
            [] => (TargetRangeType.COUNT, words[0] is "ally" or "enemy" ? 1 : Everyone),
            ["red"] => (TargetRangeType.STYLE, (int)StyleType.RED),
            ["blue"] => (TargetRangeType.STYLE, (int)StyleType.BULE),
            ["green"] => (TargetRangeType.STYLE, (int)StyleType.GREEN),
            ["role", [>= '1' and <= '4' and var role]] => (TargetRangeType.ROLE, role - '0'),
            ["line", [>= '1' and <= '6' and var line]] => (TargetRangeType.FORMATION, line - '0'),
            [[>= '1' and <= '9' and var count]] => (TargetRangeType.COUNT, count - '0'),
            _ => throw new FormatException($"\"{text}\" aren't targets: before \"{words[^1]}\" there can be a number, a colour, a role or a line"),
        };
        return ((int)side, (int)range, id);
    }

    static int Number(Group group, int missing) => group.Success ? int.Parse(group.Value, CultureInfo.InvariantCulture) : missing;

    /// <summary>
    /// The order is fixed. A lone number is the param, but with "%" it can only be the rate:
    /// "Poison 90% &gt; self" has param 0 and rate 90.
    /// </summary>
    [GeneratedRegex(@"^(?<type>\w+)(?: (?<param>-?\d{1,5}))?(?: x(?<count>\d{1,2}))?(?: (?<rate>\d{1,3})%)? > (?<targets>.+)$")]
    private static partial Regex Written();
}
