using System.Globalization;

namespace MirelQuorin.Stories;

/// <summary>A story as a table: a command in each line, its cells parted by commas.</summary>
public static class ScriptTable
{
    /// <summary>Reads every line that can be read. What is wrong with the others is told, with their numbers.</summary>
    public static List<ScriptBaseData> Read(IReadOnlyList<string[]> lines, ICollection<string> faults)
    {
        var commands = new List<ScriptBaseData>();
        for (var i = 0; i < lines.Count; i++)
            if (lines[i][0] == "") continue;
            else if (ReadLine(lines[i], out var fault) is { } command) commands.Add(command);
            else faults.Add($"{i + 1}行目：{fault}");
        return commands;
    }

    /// <summary>Null for a line that is no command; then the fault says why.</summary>
    public static ScriptBaseData? ReadLine(string[] cells, out string? fault)
    {
        fault = null;
        try
        {
            // What was saved in another encoding has lost its letters.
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
