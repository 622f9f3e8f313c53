/*
 * Read chooses a parser by the type of the field, and List calls it again for each part of a list.
 * Text that doesn't fit ends in a FormatException, whose message callers can show to the editor of
 * the table.
 */
using System.Collections;
using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Converts the text of a cell into the value of a field. Throws a <see cref="FormatException"/> if it can't be read.</summary>
static class Cell
{
    public static object Read(Type type, string text)
    {
        // A cell holds a line break as a backslash and an n.
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return List(type, text);
        if (type == typeof(int)) return int.TryParse(text, IntegerStyle, Plain, out var whole) ? whole : throw Wrong(text, "not a whole number");
        if (type == typeof(float)) return float.TryParse(text, DecimalStyle, Plain, out var broken) ? broken : throw Wrong(text, "no number");
        // Only "yes" is accepted; "no" or "true" throws.
        if (type == typeof(bool)) return text == "yes" ? true : throw Wrong(text, "neither \"yes\" nor empty");
        if (type.IsEnum) return ParseEnum(type, text);
        if (type == typeof(Growth)) return Growth.Parse(text);
        if (type == typeof(Slope)) return Slope.Parse(text);
        if (type == typeof(Reward)) return Reward.Parse(text);
        if (type == typeof(EnemyWave)) return EnemyWave.Parse(text);
        if (type == typeof(FormationEffect)) return FormationEffect.Parse(text);
        if (type == typeof(SkillEntity.SkillEffectInfo)) return EffectNotation.Parse(text);
        // This is a mistake in the program and not in a table, so it isn't a FormatException and
        // ReadRules doesn't catch it.
        throw new InvalidOperationException($"no cell can hold a {type.Name}");
    }

    /// <summary>
    /// Spaces and thousands separators are refused, and the decimal sign is a point whatever the
    /// server's language.
    /// </summary>
    const NumberStyles IntegerStyle = NumberStyles.AllowLeadingSign, DecimalStyle = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    static IList List(Type type, string text)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        // Empty parts are dropped, so "A, ,B" gives two entries. One unreadable part fails the
        // whole list.
        foreach (var part in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            list.Add(Read(type.GenericTypeArguments[0], part));
        return list;
    }

    /// <summary>
    /// The names are compared first because Enum.Parse alone would also accept numbers such as "3".
    /// Capitals matter.
    /// </summary>
    public static object ParseEnum(Type type, string text) =>
        Enum.GetNames(type).Contains(text) ? Enum.Parse(type, text) : throw Wrong(text, $"none of {string.Join(", ", Enum.GetNames(type))}");

    static FormatException Wrong(string text, string what) => new($"\"{text}\" is {what}");
}
