using System.Buffers.Binary;

namespace MirelQuorin.Stories;

/// <summary>A story in its downloaded form: the commands back to back, without a count at the beginning.</summary>
public static class ScriptFile
{
    /// <summary>
    /// Reads the commands up to the end or to the first damaged one: behind that it is unknown
    /// where the next one begins. The fault says where that was and why.
    /// </summary>
    public static List<ScriptBaseData> Read(byte[] data, out string? fault)
    {
        var commands = new List<ScriptBaseData>();
        fault = null;
        for (var index = 0; index < data.Length;)
        {
            var start = index;
            var kind = -1;
            try
            {
                if (data.Length - index < 4) throw new InvalidDataException("the file ends in the middle of the command's kind");
                kind = BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(index));
                if (!ScriptDataManager.IsKind(kind)) throw new InvalidDataException("there is no such kind");
                index += 4;
                var command = ScriptDataManager.GetClone(kind);
                command.LoadFile(data, ref index);
                commands.Add(command);
            }
            catch (InvalidDataException damage)
            {
                fault = $"command {commands.Count} of kind {kind} at byte {start}: {damage.Message}";
                break;
            }
        }
        return commands;
    }

    public static byte[] Write(IEnumerable<ScriptBaseData> commands)
    {
        using var file = new MemoryStream();
        Write(commands, file);
        return file.ToArray();
    }

    public static void Write(IEnumerable<ScriptBaseData> commands, MemoryStream file)
    {
        var number = 0;
        foreach (var command in commands)
            try
            {
                command.WriteFile(file);
                number++;
            }
            catch (InvalidDataException fault)
            {
                throw new InvalidDataException($"command {number} ({command.Kind}) can't be written: {fault.Message}", fault);
            }
    }
}
