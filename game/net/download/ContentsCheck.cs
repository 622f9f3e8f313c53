using System.Collections.Concurrent;
using System.Globalization;

namespace MirelQuorin;

/// <summary>
/// Which listed files are missing here, or differ from what the list says. A file is read as a whole the first time it is asked for;
/// after that its size and date tell whether it is still the same.
/// </summary>
static class ContentsCheck
{
    const int Threads = 3;

    static readonly ConcurrentDictionary<string, (long Size, DateTime Written, string Hash)> read = [];

    /// <summary>In the order of the list. An entry without a place is missing for ever, and fails.</summary>
    public static List<ContentsEntity.ContentsInfo> Missing(List<ContentsEntity.ContentsInfo>? list) =>
    [
        .. (list ?? []).OfType<ContentsEntity.ContentsInfo>().AsParallel().AsOrdered().WithDegreeOfParallelism(Threads)
            .Where(file => HttpManager.GetLocalPath(file) is not { Length: > 0 } path || HashOf(path) != file.file_hash),
    ];

    public static float SizeOf(ContentsEntity.ContentsInfo file) =>
        float.TryParse(file.file_size, CultureInfo.InvariantCulture, out var size) ? size : 0;

    public static bool HasRoomFor(List<ContentsEntity.ContentsInfo> files)
    {
        try
        {
            return new DriveInfo(PlayerFolder.Path).AvailableFreeSpace >= files.Sum(SizeOf);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Nobody knows.
            return true;
        }
    }

    static string HashOf(string path)
    {
        var kept = new FileInfo(File.Kept(path));
        if (!kept.Exists) return "";
        if (read.TryGetValue(path, out var known) && known.Size == kept.Length && known.Written == kept.LastWriteTimeUtc) return known.Hash;
        try
        {
            var hash = HttpManager.CalcMd5(path);
            read[path] = (kept.Length, kept.LastWriteTimeUtc, hash);
            return hash;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't read {path}: {fault.Message}");
            return "";
        }
    }
}
