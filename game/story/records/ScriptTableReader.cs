using System.Globalization;
using System.Text;

namespace MirelQuorin.Stories;

/// <summary>Reads a command from the cells of one line of a table. A text that is missing at the end of the line is empty.</summary>
sealed class ScriptTableReader(string[] cells) : ScriptSerializer
{
    int next = 1;

    protected override bool IsReading => true;

    public void Skip(int count) => next += count;

    bool missing;

    string NextCell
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

    public override void Int(ref int value)
    {
        if (!int.TryParse(NextCell, NumberStyles.Integer, CultureInfo.InvariantCulture, out value)) throw Fault("整数");
    }

    public override void Float(ref float value)
    {
        if (!float.TryParse(NextCell, NumberStyles.Float, CultureInfo.InvariantCulture, out value) || !float.IsFinite(value)) throw Fault("数");
    }

    public override void WholeFloat(ref float value)
    {
        var number = 0;
        Int(ref number);
        value = number;
    }

    public override void Utf16Text(ref string value, bool breaks = false) => Utf8Text(ref value, breaks);

    public override void Utf8Text(ref string value, bool breaks = false)
    {
        value = breaks ? NextCell.Replace('|', '\n') : NextCell;
        if (Math.Max(Encoding.UTF8.GetByteCount(value), value.Length * 2) > LongestText) throw Fault("ひとつの窓に入る文");
    }

    public override void FileType(ref string value)
    {
        var number = 0;
        Int(ref number);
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
        Utf8Text(ref part);
        return part == "NULL" ? "" : part;
    }
}
