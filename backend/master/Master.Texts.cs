using System.Globalization;

namespace MirelQuorin.Backend;

// Texts refer to values in the tables instead of repeating them.
public sealed partial class Master
{
    void FillTexts()
    {
        foreach (var table in tables.Values)
            foreach (var (row, location) in table.Rows)
                foreach (var field in table.Kind.GetFields().Where(field => field.FieldType == typeof(string)))
                {
                    var text = (string?)field.GetValue(row);
                    if (text?.Contains('{') != true) continue;
                    field.SetValue(row, Placeholders.Fill(text, name =>
                    {
                        if (ResolvePlaceholder(row, name) is { } value) return value;
                        mistakes.Add(location, field.Name, $"{{{name}}} is neither a field of this row nor a rule, nor a field of another table, like {{rarities.6.stubs}}");
                        return null;
                    }));
                }
    }

    /// <summary>
    /// Returns the value of a placeholder: "price" from the row itself, "vote_count" from the rules, "rarities.6.stubs" from another table. "styles"
    /// is the number of rows in that table, and "ailments" a list of what each ailment does.
    /// </summary>
    string? ResolvePlaceholder(object row, string name) => name.Split('.') switch
    {
        ["ailments"] => string.Join('\n', Ailment.All.Where(IsCaused).Select(ailment => $"{ailment.Name}：{ailment.Help}")),
        // The row's own field comes first, because it can have the name of a table, such as the lessons that a drink gives.
        [var figure] => Read(row, figure) ?? (tables.TryGetValue(figure, out var rows) ? $"{rows.Count}" : Read(Rules, figure)),
        [var table, var id, var figure] when tables.GetValueOrDefault(table)?.Row(id) is { } other => Read(other, figure),
        _ => null,
    };

    /// <summary>Whether anything causes an ailment. The help leaves out all others.</summary>
    bool IsCaused(Ailment ailment) => Skills.SelectMany(skill => skill.skill_effect_list).Concat(Orbs.SelectMany(orb => orb.skill_effect_list))
        .Any(effect => effect.effect_type_id == (int)ailment.Type);

    static string? Read(object row, string name)
    {
        var type = row.GetType();
        return Text(type.GetField(name)?.GetValue(row) ?? type.GetProperty(name)?.GetValue(row));

        static string? Text(object? value) => value switch
        {
            string or int or float or Reward => Convert.ToString(value, CultureInfo.InvariantCulture),
            List<Reward> rewards => string.Join("、", rewards),
            _ => null,
        };
    }
}
