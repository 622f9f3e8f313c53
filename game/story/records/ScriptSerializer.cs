using System.Globalization;

namespace MirelQuorin.Stories;

/// <summary>A format in which commands are stored. It gets the fields of a command one after the other, and reads or writes them.</summary>
public abstract class ScriptSerializer
{
    /// <summary>In bytes; more than any window can show. If a file announces a longer text, it is damaged.</summary>
    public const int LongestText = 20_000;

    /// <summary>How many bytes the last text takes in a file.</summary>
    public int TextLength { get; protected set; }

    /// <summary>Whether the fields are read, not written.</summary>
    protected abstract bool IsReading { get; }

    public abstract void Int(ref int value);
    public abstract void Float(ref float value);

    /// <summary>A number that must not have a fraction in a table.</summary>
    public virtual void WholeFloat(ref float value) => Float(ref value);

    /// <summary>A text that files store as UTF-16, such as the name of an object or the text of a choice.</summary>
    public abstract void Utf16Text(ref string value, bool breaks = false);

    /// <summary>A text that files store as UTF-8.</summary>
    /// <param name="breaks">Whether the text can have line breaks, which tables write as "|".</param>
    public abstract void Utf8Text(ref string value, bool breaks = false);

    /// <summary>The type of a content file: a number, though commands hold it as a text.</summary>
    public virtual void FileType(ref string value)
    {
        var number = 0;
        if (!IsReading && !int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out number))
            throw new InvalidDataException($"the type of a file is a number, not \"{value}\"");
        Int(ref number);
        value = number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A picture. If there is none, a file only holds the empty name.</summary>
    public virtual void Picture(ref string fileName, ref string fileTypeID, ref string subFolder, ref string fileOption)
    {
        Utf8Text(ref fileName);
        var length = TextLength;
        if (length == 0) return;
        FileType(ref fileTypeID);
        Utf8Text(ref subFolder);
        Utf8Text(ref fileOption);
        TextLength = length;
    }

    public void Flag(ref bool value)
    {
        var number = value ? 1 : 0;
        Int(ref number);
        value = number != 0;
    }

    public void List<T>(List<T> list, Action<T> fields) where T : new()
    {
        var count = list.Count;
        Int(ref count);
        if (IsReading) list.Clear();
        for (var i = 0; i < count; i++)
        {
            // Even if the count is wrong, reading stops at the end of the file.
            if (IsReading) list.Add(new());
            fields(list[i]);
        }
    }
}
