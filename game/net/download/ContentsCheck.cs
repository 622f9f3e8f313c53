using System.Collections.Concurrent;
using System.Globalization;

namespace MirelQuorin;

/// <summary>
/// Finds the listed files that are missing on this machine or differ from the list. A file is read completely when it is first checked; after that
/// its size and date tell whether it has changed.
/// </summary>
static class ContentsCheck
{
    const int Threads = 3;

    static readonly ConcurrentDictionary<string, (long Size, DateTime Written, string Hash)> read = [];

    /// <summary>In the order of the list. Entries without a valid path are included, and their download fails.</summary>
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
            // The free space is unknown.
            return true;
        }
    }

    static string HashOf(string path)
    {
        var kept = new FileInfo(File.StoredPath(path));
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
