using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>The master data in the words of the game's records: everything as it is for everybody.</summary>
public sealed partial class MasterRecords
{
    readonly Master _master;

    public MasterRecords(Master master)
    {
        _master = master;
        MakeLists();
    }

    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    public static string Flag(bool on) => on ? "1" : "0";

    /// <summary>A date as people read it.</summary>
    public static string Date(DateTime time) => time.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>A date as lists sort by it.</summary>
    public static int Number(DateTime time) => (int)Math.Max(0, (time - DateTime.UnixEpoch).TotalSeconds);
}
