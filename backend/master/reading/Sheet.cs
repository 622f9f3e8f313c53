namespace MirelQuorin.Backend;

/// <summary>
/// Reads the rows of a file, each with its cells by field name. There are two formats for the same rows: tables, whose first line names the fields,
/// and texts, for content that is too long for a table.
/// </summary>
static class Sheet
{
    public record Row(RowLocation Location, List<(string Field, string Text)> Cells);

    public static IEnumerable<Row> Table(string folder, string file, Mistakes mistakes)
    {
        string[]? header = null;
        foreach (var (line, number) in Lines($"{folder}/{file}"))
        {
            if (line.Length == 0) continue;
            var cells = line.Split('|', StringSplitOptions.TrimEntries);
            var location = new RowLocation(file, number, cells[0]);
            if (header == null) header = cells;
            else if (cells.Length == header.Length) yield return new(location, header.Zip(cells).ToList());
            else mistakes.Add(location, header[^1], $"the row has {cells.Length} cells, the first line names {header.Length}");
        }
    }

    /// <summary>Reads texts: "=== id" begins a row, and "--- field: text" a field, which continues until the next one.</summary>
    public static IEnumerable<Row> Texts(string folder, string file, string idField, Mistakes mistakes)
    {
        Row? row = null;
        foreach (var (line, number) in Lines($"{folder}/{file}"))
        {
            if (line.StartsWith("=== "))
            {
                if (row != null) yield return Finished(row);
                var id = line[4..].Trim();
                row = new(new(file, number, id), [(idField, id)]);
            }
            else if (row == null)
            {
                if (line.Length > 0) mistakes.Add(new(file, number, ""), idField, "a text before the first \"=== id\"");
            }
            else if (line.StartsWith("--- "))
            {
                var parts = line[4..].Split(':', 2, StringSplitOptions.TrimEntries);
                row.Cells.Add((parts[0], parts.ElementAtOrDefault(1) ?? ""));
            }
            else if (row.Cells.Count > 1)
            {
                var (field, text) = row.Cells[^1];
                row.Cells[^1] = (field, text + "\n" + line);
            }
            else if (line.Length > 0) mistakes.Add(row.Location, idField, "a text before the first \"--- field\"");
        }
        if (row != null) yield return Finished(row);
    }

    static Row Finished(Row row) => row with { Cells = row.Cells.ConvertAll(cell => (cell.Field, cell.Text.Trim('\n'))) };

    /// <summary>Returns the lines with their numbers. Lines that begin with # are comments.</summary>
    static IEnumerable<(string, int)> Lines(string path) => System.IO.File.Exists(path)
        ? System.IO.File.ReadLines(path).Select((line, i) => (line.TrimEnd(), i + 1)).Where(line => !line.Item1.StartsWith('#'))
        : [];
}
