using System.Globalization;

namespace MirelQuorin.Stories;

/// <summary>A story as a table: one command in each line, its cells separated by commas.</summary>
public static class ScriptTable
{
    /// <summary>Reads all valid lines. Each of the others adds a fault with its line number.</summary>
    public static List<ScriptBaseData> Read(IReadOnlyList<string[]> lines, ICollection<string> faults)
    {
        var commands = new List<ScriptBaseData>();
        for (var i = 0; i < lines.Count; i++)
            if (lines[i][0] == "") continue;
            else if (ReadLine(lines[i], out var fault) is { } command) commands.Add(command);
            else faults.Add($"{i + 1}行目：{fault}");
        return commands;
    }

    /// <summary>Returns null if the line isn't a valid command. <paramref name="fault"/> then says why.</summary>
    public static ScriptBaseData? ReadLine(string[] cells, out string? fault)
    {
        fault = null;
        try
        {
            // Files in another encoding than UTF-8 have lost letters.
            if (cells.Any(cell => cell.Contains('\uFFFD'))) throw new InvalidDataException("UTF-8ではない文字があります");
            if (!int.TryParse(cells[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var kind) || !ScriptDataManager.IsKind(kind))
                throw new InvalidDataException($"「{cells[0]}」という命令はありません");
            var command = ScriptDataManager.GetClone(kind);
            command.LoadFileFromCSV(cells);
            return command;
        }
        catch (InvalidDataException damage)
        {
            fault = damage.Message;
            return null;
        }
    }
}
