using System.Globalization;

namespace MirelQuorin.Backend;

// Texts name figures of the tables in place of saying them again.
public sealed partial class Master
{
    void FillTexts()
    {
        foreach (var table in tables.Values)
            foreach (var (row, place) in table.Rows)
                foreach (var field in table.Kind.GetFields().Where(field => field.FieldType == typeof(string)))
                {
                    var text = (string?)field.GetValue(row);
                    if (text?.Contains('{') != true) continue;
                    field.SetValue(row, Blanks.Fill(text, name =>
                    {
                        if (Named(row, name) is { } value) return value;
                        mistakes.Add(place, field.Name, $"{{{name}}} is no figure of this row, no rule, and none of another table, like {{rarities.6.stubs}}");
                        table.LeaveOut(row);
                        return null;
                    }));
                }
    }

    /// <summary>
    /// "price" of the row itself, "vote_count" of the rules, "rarities.6.stubs" of another table; "styles": how many there are; "ailments": what each does.
    /// </summary>
    string? Named(object row, string name) => name.Split('.') switch
    {
        ["ailments"] => string.Join('\n', Ailment.All.Where(IsCaused).Select(ailment => $"{ailment.Name}：{ailment.Help}")),
        // A row's own figure may be called like a table: a drink brings two lessons, and ten can be learned.
        [var figure] => Read(row, figure) ?? (tables.TryGetValue(figure, out var rows) ? $"{rows.Count}" : Read(Rules, figure)),
        [var table, var id, var figure] when tables.GetValueOrDefault(table)?.Row(id) is { } other => Read(other, figure),
        _ => null,
    };

    /// <summary>The help speaks of nothing that never happens.</summary>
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
