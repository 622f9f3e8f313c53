using System.Globalization;

namespace MirelQuorin.Stories;

/// <summary>Reads a command from the cells of one line of a table. A text that is missing at the end of the line is empty.</summary>
sealed class ScriptTableReader(string[] cells) : ScriptForm
{
    int next = 1;

    protected override bool Reads => true;

    public void Skip(int count) => next += count;

    string Cell => next < cells.Length ? cells[next++] : "";

    public override void Whole(ref int value) => value = int.Parse(Cell, NumberStyles.Integer, CultureInfo.InvariantCulture);
    public override void Number(ref float value) => value = float.Parse(Cell, NumberStyles.Float, CultureInfo.InvariantCulture);

    public override void Round(ref float value)
    {
        var number = 0;
        Whole(ref number);
        value = number;
    }

    public override void Name(ref string value, bool breaks = false) => Text(ref value, breaks);
    public override void Text(ref string value, bool breaks = false) => value = breaks ? Cell.Replace('|', '\n') : Cell;
    public override void FileType(ref string value) => value = Cell;

    public override void Picture(ref string fileName, ref string fileTypeID, ref string subFolder, ref string fileOption) =>
        (fileName, fileTypeID, subFolder, fileOption) = (Part(), Part(), Part(), Part());

    string Part() => Cell is var part and not "NULL" ? part : "";
}
