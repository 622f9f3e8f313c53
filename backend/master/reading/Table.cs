using System.Collections;
using System.ComponentModel.DataAnnotations;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace MirelQuorin.Backend;

/// <summary>All rows of one type, in the order of their file. The first field of a row is its id. Rows with a mistake are reported and left out.</summary>
public sealed class Table<T> : ITable, IEnumerable<T> where T : class
{
    /// <summary>A field of the rows, and the rules for its values.</summary>
    sealed record Column(FieldInfo Field, bool Required, ValidationAttribute[] Rules);

    // Fields of the class itself come before inherited ones, because the first field is the id.
    static readonly Dictionary<string, Column> Columns = typeof(T).GetFields()
        .OrderBy(field => field.DeclaringType == typeof(T) ? 0 : 1)
        .ToDictionary(field => field.Name, field => new Column(
            field, field.IsDefined(typeof(RequiredMemberAttribute)), field.GetCustomAttributes<ValidationAttribute>().ToArray()));

    static readonly string IdField = Columns.Keys.First();

    readonly Dictionary<string, T> rows = [];
    readonly Dictionary<T, RowLocation> locations = [];
    readonly List<T> order = [];
    readonly HashSet<string> leftOutIds = [];
    readonly List<T> leftOutRows = [];

    /// <summary>Rows that were left out, with the values that could be read.</summary>
    public IReadOnlyList<T> LeftOut => leftOutRows;

    public int Count => order.Count;

    public T this[string id] => Find(id) ?? throw new KeyNotFoundException($"the master data have no {typeof(T).Name} {id}");

    public T this[int id] => this[id.ToString()];

    public T? Find(string? id) => id == null ? null : rows.GetValueOrDefault(id);

    public IEnumerator<T> GetEnumerator() => order.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    bool ITable.HasRows => Count + leftOutRows.Count > 0;

    Type ITable.Kind => typeof(T);

    bool ITable.Has(string id) => rows.ContainsKey(id);

    object? ITable.Row(string id) => Find(id);

    bool ITable.WasLeftOut(string id) => leftOutIds.Contains(id);

    IEnumerable<(object, RowLocation)> ITable.Rows => order.Select(row => ((object)row, locations[row])).ToList();

    void ITable.LeaveOut(object row) => LeaveOut((T)row);

    public void LeaveOut(T row)
    {
        if (!order.Remove(row)) return;
        leftOutRows.Add(row);
        leftOutIds.Add(locations[row].Id);
        rows.Remove(locations[row].Id);
    }

    /// <summary>Returns where a row is written, for messages about it.</summary>
    public RowLocation LocationOf(T row) => locations[row];

    /// <summary>Reads the table NAME.txt, and texts/NAME.txt, which contains long texts for its rows, or rows of its own.</summary>
    void ITable.Read(string folder, string name, Mistakes mistakes)
    {
        string table = $"{name}.txt", texts = $"texts/{name}.txt";
        var filled = new HashSet<(T, string)>();
        foreach (var row in Sheet.Table(folder, table, mistakes)) Add(row, false, filled, mistakes);
        var hasTable = Count > 0;
        var longTexts = new HashSet<string>();
        foreach (var row in Sheet.Texts(folder, texts, IdField, mistakes))
        {
            Add(row, hasTable, filled, mistakes);
            longTexts.UnionWith(row.Cells.Select(cell => cell.Field));
        }
        if (Count == 0) mistakes.Add(table, "the file is missing or empty");
        foreach (var row in order.ToList())
            if (unreadableRows.Contains(row) || !Check(row, filled, Missing, mistakes)) LeaveOut(row);
        unreadableRows.Clear();

        string Missing(string field) => hasTable && longTexts.Contains(field) ? $"is missing in {texts}" : "is missing";
    }

    /// <summary>Rows with a cell that can't be read.</summary>
    readonly HashSet<T> unreadableRows = [];

    void Add(Sheet.Row written, bool known, HashSet<(T, string)> filled, Mistakes mistakes)
    {
        var (location, cells, whole) = written;
        var row = Find(location.Id);
        if (location.Id == "") mistakes.Add(location, IdField, "the row has no id");
        else if (known && row == null) mistakes.Add(location, IdField, $"the table has no row {location.Id}");
        else if (!known && row != null) mistakes.Add(location, IdField, $"the id is already taken by line {locations[row].Line}");
        else
        {
            if (row == null)
            {
                row = (T)Activator.CreateInstance(typeof(T))!;
                rows[location.Id] = row;
                locations[row] = location;
                order.Add(row);
            }
            if (!whole) unreadableRows.Add(row);
            foreach (var (name, text) in cells)
            {
                Set(row, location, name, text, whole ? mistakes : new());
                if (text != "") filled.Add((row, name));
            }
        }
    }

    void Set(T row, RowLocation location, string name, string text, Mistakes mistakes)
    {
        if (!Columns.TryGetValue(name, out var column))
        {
            mistakes.Add(location, name, $"there is no such field; there are {string.Join(", ", Columns.Keys)}");
            return;
        }
        if (text == "") return;
        try
        {
            column.Field.SetValue(row, Cell.Read(column.Field.FieldType, text));
        }
        catch (FormatException e)
        {
            mistakes.Add(location, name, e.Message);
            unreadableRows.Add(row);
        }
    }

    /// <summary>Returns false if the row can't be used. A text that is too long is only reported.</summary>
    bool Check(T row, HashSet<(T, string)> filled, Func<string, string> missing, Mistakes mistakes)
    {
        var good = true;
        foreach (var (name, column) in Columns)
            if (filled.Contains((row, name)))
            {
                foreach (var rule in column.Rules.Where(rule => !rule.IsValid(column.Field.GetValue(row))))
                {
                    mistakes.Add(locations[row], name, DescribeViolation(rule, name, column.Field.GetValue(row)));
                    good &= rule is FitsAttribute or StringLengthAttribute;
                }
            }
            else if (column.Required)
            {
                mistakes.Add(locations[row], name, missing(name));
                good = false;
            }
        return good;
    }

    static string DescribeViolation(ValidationAttribute rule, string name, object? value) =>
        rule is AllowedValuesAttribute allowed ? $"\"{value}\" is none of {string.Join(", ", allowed.Values)}" : rule.FormatErrorMessage(name);
}
