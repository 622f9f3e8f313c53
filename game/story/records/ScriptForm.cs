using System.Globalization;

namespace MirelQuorin.Stories;

/// <summary>A form in which commands are kept. It takes their fields one after the other, and fills them or writes them down.</summary>
public abstract class ScriptForm
{
    /// <summary>Bytes; more than any window holds. Who announces more has not written a text.</summary>
    public const int LongestText = 20_000;

    /// <summary>How many bytes the last text takes in a file.</summary>
    public int TextLength { get; protected set; }

    /// <summary>Fills the fields, rather than writing them down.</summary>
    protected abstract bool Reads { get; }

    public abstract void Whole(ref int value);
    public abstract void Number(ref float value);

    /// <summary>A number that tables only hold without a fraction.</summary>
    public virtual void Round(ref float value) => Number(ref value);

    /// <summary>A name that commands find things by, or the text of a choice: two bytes for each letter.</summary>
    public abstract void Name(ref string value, bool breaks = false);

    /// <summary>All other texts. A table has "|" for a line break, where a text may have one.</summary>
    public abstract void Text(ref string value, bool breaks = false);

    /// <summary>The type of a content file. It is a number, though it is kept as a text.</summary>
    public virtual void FileType(ref string value)
    {
        var number = 0;
        if (!Reads && !int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out number))
            throw new InvalidDataException($"the type of a file is a number, not \"{value}\"");
        Whole(ref number);
        value = number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>A picture, which may be missing: then a file says no more of it.</summary>
    public virtual void Picture(ref string fileName, ref string fileTypeID, ref string subFolder, ref string fileOption)
    {
        Text(ref fileName);
        var length = TextLength;
        if (length == 0) return;
        FileType(ref fileTypeID);
        Text(ref subFolder);
        Text(ref fileOption);
        TextLength = length;
    }

    public void Flag(ref bool value)
    {
        var number = value ? 1 : 0;
        Whole(ref number);
        value = number != 0;
    }

    public void List<T>(List<T> list, Action<T> fields) where T : new()
    {
        var count = list.Count;
        Whole(ref count);
        if (Reads) list.Clear();
        for (var i = 0; i < count; i++)
        {
            // Whatever the count says, the file ends somewhere, and reading with it.
            if (Reads) list.Add(new());
            fields(list[i]);
        }
    }
}
