using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Formats numbers, flags and times for records.</summary>
static class WireFormat
{
    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Returns by how much something changes, with a sign.</summary>
    public static string Change(int by) => by.ToString("+0;-0;0", CultureInfo.InvariantCulture);

    public static string Flag(bool on) => on ? "1" : "0";

    /// <summary>Returns a time for people to read.</summary>
    public static string Date(DateTime time) => time.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>Returns a time as a number of seconds, by which lists can be sorted.</summary>
    public static int Timestamp(DateTime time) => (int)Math.Max(0, (time - DateTime.UnixEpoch).TotalSeconds);
}
