using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>
/// One command of a story. A story's file (.bin) holds its commands back to back, each beginning with its kind; a table (.csv) holds one
/// in each line. Both have the same fields in the same order, so a kind lists them once, in <see cref="SerializeFields"/>.
/// </summary>
public abstract class ScriptBaseData
{
    public int _id = -1;

    /// <summary>1: the story waits for a tap after this command.</summary>
    public int _clickFlag = 1;

    /// <summary>1: the object that the command has put on the stage is removed before the next one runs.</summary>
    public int _selfDelete;

    /// <summary>How many bytes the name took in the file.</summary>
    public int _namelength;

    /// <summary>The name by which later commands find the object of this one.</summary>
    public string _objectName = "";

    public abstract SCRIPT_ID Kind { get; }

    /// <summary>Passes all fields of the kind to a serializer, which reads or writes them.</summary>
    protected abstract void SerializeFields(ScriptSerializer serializer);

    /// <summary>For kinds whose two flags are ignored in a table: the value that _clickFlag gets instead.</summary>
    protected virtual int? FixedClickFlag => null;

    /// <summary>A new empty command of this kind.</summary>
    public abstract ScriptBaseData Clone();

    public ScriptBaseData Copy()
    {
        var copy = (ScriptBaseData)MemberwiseClone();
        copy.CopyLists();
        return copy;
    }

    /// <summary>Called on a new copy: replaces the lists that it still shares with its original.</summary>
    protected virtual void CopyLists() { }

    /// <summary>Executes the command.</summary>
    public abstract void MainControlScript();

    /// <summary>Reads a command whose kind was read already, and moves the index behind it.</summary>
    public void LoadFile(byte[] _data, ref int _dataIndex)
    {
        _id = (int)Kind;
        var file = new ScriptFileReader(_data, _dataIndex);
        SerializeHeader(file);
        SerializeFields(file);
        _dataIndex = file.Index;
    }

    public void LoadFileFromCSV(string[] _data)
    {
        _id = (int)Kind;
        var line = new ScriptTableReader(_data);
        if (FixedClickFlag is { } click)
        {
            line.Skip(2);
            line.Utf16Text(ref _objectName);
            (_clickFlag, _selfDelete) = (click, 0);
        }
        else SerializeHeader(line);
        SerializeFields(line);
    }

    public void WriteFile(MemoryStream ms)
    {
        var file = new ScriptFileWriter(ms);
        var kind = (int)Kind;
        file.Int(ref kind);
        SerializeHeader(file);
        SerializeFields(file);
    }

    void SerializeHeader(ScriptSerializer serializer)
    {
        serializer.Int(ref _clickFlag);
        serializer.Int(ref _selfDelete);
        serializer.Utf16Text(ref _objectName);
        _namelength = serializer.TextLength;
    }
}
