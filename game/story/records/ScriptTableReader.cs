using System.Globalization;
using System.Text;

namespace MirelQuorin.Stories;

/// <summary>Reads a command from the cells of one line of a table. A text that is missing at the end of the line is empty.</summary>
sealed class ScriptTableReader(string[] cells) : ScriptForm
{
    int next = 1;

    protected override bool Reads => true;

    public void Skip(int count) => next += count;

    bool missing;

    string Cell
    {
        get
        {
            missing = next >= cells.Length;
            return missing ? "" : cells[next++];
        }
    }

    /// <summary>Describes what is wrong with the last cell. Writers see this text after the number of the line.</summary>
    InvalidDataException Fault(string wanted) =>
        new(missing ? $"{next + 1}番目に、{wanted}がありません" : $"{next}番目の「{cells[next - 1]}」は、{wanted}ではありません");

    public override void Whole(ref int value)
    {
        if (!int.TryParse(Cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out value)) throw Fault("整数");
    }

    public override void Number(ref float value)
    {
        if (!float.TryParse(Cell, NumberStyles.Float, CultureInfo.InvariantCulture, out value) || !float.IsFinite(value)) throw Fault("数");
    }

    public override void Round(ref float value)
    {
        var number = 0;
        Whole(ref number);
        value = number;
    }

    public override void Name(ref string value, bool breaks = false) => Text(ref value, breaks);

    public override void Text(ref string value, bool breaks = false)
    {
        value = breaks ? Cell.Replace('|', '\n') : Cell;
        if (Math.Max(Encoding.UTF8.GetByteCount(value), value.Length * 2) > LongestText) throw Fault("ひとつの窓に入る文");
    }

    public override void FileType(ref string value)
    {
        var number = 0;
        Whole(ref number);
        value = number.ToString(CultureInfo.InvariantCulture);
    }

    public override void Picture(ref string fileName, ref string fileTypeID, ref string subFolder, ref string fileOption)
    {
        fileName = Part();
        // Without a picture its type may be missing.
        if (fileName == "") fileTypeID = Part();
        else FileType(ref fileTypeID);
        (subFolder, fileOption) = (Part(), Part());
    }

    string Part()
    {
        var part = "";
        Text(ref part);
        return part == "NULL" ? "" : part;
    }
}
