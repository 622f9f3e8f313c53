/*
 * Fills typed rows from a table file and an optional texts file, matching column names to the
 * public fields of T through reflection. ITable.Read has to run before lookups find anything: it
 * passes each parsed row to Add, which finds or creates the object and lets Set convert the cells.
 * Check then tests required fields and validation rules, but only if reading added no mistakes.
 * Bad data is collected in Mistakes instead of thrown, so that one run can report many problems.
 */
using System.Collections;
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace MirelQuorin.Backend;

/// <summary>All rows of one type, in the order of their file. The first field of a row is its id.</summary>
public sealed class Table<T> : ITable, IEnumerable<T> where T : class
{
    /// <summary>A field of the rows, and the rules for its values.</summary>
    sealed record Column(FieldInfo Field, bool Required, ValidationAttribute[] Rules);

    // Fields of the class itself come before inherited ones, because the first field is the id.
    static readonly Dictionary<string, Column> Columns = typeof(T).GetFields()
        .OrderBy(field => field.DeclaringType == typeof(T) ? 0 : 1)
        .ToDictionary(field => field.Name, field => new Column(
            field, field.IsDefined(typeof(RequiredMemberAttribute)), field.GetCustomAttributes<ValidationAttribute>().ToArray()));

    /// <summary>
    /// For Mission this is mission_id, and not counted, which it inherits from Goal.
    /// </summary>
    static readonly string IdField = Columns.Keys.First();

    readonly Dictionary<string, T> rows = [];
    readonly Dictionary<T, RowLocation> locations = [];
    readonly List<T> order = [];

    public int Count => order.Count;

    public T this[string id] => Find(id) ?? throw new KeyNotFoundException($"the master data have no {typeof(T).Name} {id}");

    /// <summary>
    /// Looks up the plain decimal form: 7 finds the id "7", but not "07".
    /// </summary>
    public T this[int id] => this[id.ToString()];

    /// <summary>
    /// Returns null for a null or unknown id, where the indexers throw.
    /// </summary>
    public T? Find(string? id) => id == null ? null : rows.GetValueOrDefault(id);

    public IEnumerator<T> GetEnumerator() => order.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    Type ITable.Kind => typeof(T);

    object? ITable.Row(string id) => Find(id);

    IEnumerable<(object, RowLocation)> ITable.Rows => order.Select(row => ((object)row, locations[row]));

    /// <summary>Returns where a row is written, for messages about it.</summary>
    public RowLocation LocationOf(T row) => locations[row];

    /// <summary>Reads the table NAME.txt, and texts/NAME.txt, which contains long texts for its rows, or rows of its own.</summary>
    void ITable.Read(string folder, string name, Mistakes mistakes)
    {
        string table = $"{name}.txt", texts = $"texts/{name}.txt";
        // The list may already hold mistakes from elsewhere; only those added from here on prevent
        // the checks below.
        var before = mistakes.All.Count;
        // Tells a written value from a default: a written 0 counts as filled, an absent number
        // doesn't.
        var filled = new HashSet<(T, string)>();
        foreach (var row in Sheet.Table(folder, table, mistakes)) Add(row, false, filled, mistakes);
        // Taken before the texts are read, because they can add rows too. If true, texts may only
        // complete rows of the table.
        var hasTable = Count > 0;
        var longTexts = new HashSet<string>();
        foreach (var row in Sheet.Texts(folder, texts, IdField, mistakes))
        {
            Add(row, hasTable, filled, mistakes);
            longTexts.UnionWith(row.Cells.Select(cell => cell.Field));
        }
        if (Count == 0) mistakes.Add(table, "the file is missing or empty");
        // A cell that can't be read would be reported again.
        if (mistakes.All.Count > before) return;
        foreach (var row in order) Check(row, filled, Missing, mistakes);

        string Missing(string field) => hasTable && longTexts.Contains(field) ? $"is missing in {texts}" : "is missing";
    }

    void Add(Sheet.Row written, bool known, HashSet<(T, string)> filled, Mistakes mistakes)
    {
        var (location, cells) = written;
        var row = Find(location.Id);
        if (location.Id == "") mistakes.Add(location, IdField, "the row has no id");
        else if (known && row == null) mistakes.Add(location, IdField, $"the table has no row {location.Id}");
        else if (!known && row != null) mistakes.Add(location, IdField, $"the id is already taken by line {locations[row].Line}");
        else
        {
            if (row == null)
            {
                // Reflection bypasses the compiler's demand to set required members; Check
                // enforces it later.
                row = (T)Activator.CreateInstance(typeof(T))!;
                rows[location.Id] = row;
                // Stays the table's line when a text completes the row later, so messages from
                // Check point there.
                locations[row] = location;
                order.Add(row);
            }
            foreach (var (name, text) in cells)
            {
                Set(row, location, name, text, mistakes);
                if (text != "") filled.Add((row, name));
            }
        }
    }

    static void Set(T row, RowLocation location, string name, string text, Mistakes mistakes)
    {
        if (!Columns.TryGetValue(name, out var column))
        {
            mistakes.Add(location, name, $"there is no such field; there are {string.Join(", ", Columns.Keys)}");
            return;
        }
        // An empty cell keeps the field's initial value, such as 1 for Boost.lessons.
        if (text == "") return;
        try
        {
            column.Field.SetValue(row, Cell.Read(column.Field.FieldType, text));
        }
        catch (FormatException e)
        {
            mistakes.Add(location, name, e.Message);
        }
    }

    /// <summary>
    /// Applies rules only to filled fields, so an omitted GachaGroup.style_type_id may stay 0
    /// despite its Range(1, 3).
    /// </summary>
    void Check(T row, HashSet<(T, string)> filled, Func<string, string> missing, Mistakes mistakes)
    {
        foreach (var (name, column) in Columns)
            if (filled.Contains((row, name)))
                foreach (var rule in column.Rules.Where(rule => !rule.IsValid(column.Field.GetValue(row))))
                    mistakes.Add(locations[row], name, DescribeViolation(rule, name, column.Field.GetValue(row)));
            else if (column.Required) mistakes.Add(locations[row], name, missing(name));
    }

    static string DescribeViolation(ValidationAttribute rule, string name, object? value) =>
        rule is AllowedValuesAttribute allowed ? $"\"{value}\" is none of {string.Join(", ", allowed.Values)}" : rule.FormatErrorMessage(name);
}
