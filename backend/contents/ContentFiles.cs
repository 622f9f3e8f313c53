using System.Security.Cryptography;
using System.Text.Json;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// The files of the content server. They have readable names in a folder, and are served under the encrypted names that clients request. Only files
/// in this folder can be requested.
/// </summary>
public sealed class ContentFiles
{
    /// <summary>What is remembered of a file, so that it is read again only if it has changed.</summary>
    sealed class FileState
    {
        public long Size;
        public DateTime Written;
        public string? Hash;
    }

    sealed record ContentEntry(ContentPath Path, string File, ContentsEntity.ContentsInfo Info);

    static readonly HashSet<string> Extensions =
    [
        FileConstants.EXTENTION_PNG, FileConstants.EXTENTION_JPG, FileConstants.EXTENTION_ASSET_BUNDLE, FileConstants.EXTENTION_ACB,
        FileConstants.EXTENTION_AWB, FileConstants.EXTENTION_USM, FileConstants.EXTENTION_BIN,
    ];

    readonly string folder, host;
    readonly string hashFile;
    readonly Lock filesLock = new();
    Dictionary<string, FileState> knownFiles;
    Dictionary<string, ContentEntry> filesByAddress = [];

    public ContentFiles(string folder, string host)
    {
        this.host = host;
        this.folder = Directory.CreateDirectory(folder).FullName;
        hashFile = Path.TrimEndingDirectorySeparator(folder) + ".hashes.json";
        knownFiles = LoadHashes();
        // Reading thousands of files for the first time takes a moment, so it begins while the game shows its title.
        Task.Run(ScanFiles);
    }

    /// <summary>
    /// Loads the hashes of the last start. They only save time, so a damaged file is ignored. Without its checksum, a wrong hash couldn't be noticed,
    /// and clients would reject that content file again and again.
    /// </summary>
    Dictionary<string, FileState> LoadHashes()
    {
        try
        {
            return File.Exists(hashFile) ? Json.Read<Dictionary<string, FileState>>(Checksum.RemoveFrom(File.ReadAllBytes(hashFile)))! : [];
        }
        catch (Exception fault) when (fault is InvalidDataException or JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Info($"{hashFile}: {fault.Message}");
            return [];
        }
    }

    public string AddressOf(ContentPath path) => host + path.Address;

    /// <summary>Returns the file that is served under an address, or null. The file may have been generated since the folder was read.</summary>
    public string? Find(string address)
    {
        lock (filesLock)
        {
            if (filesByAddress.TryGetValue(address, out var known) && File.Exists(known.File)) return known.File;
            return ScanFiles().GetValueOrDefault(address)?.File;
        }
    }

    /// <summary>Returns the entries of all files that fit. Clients use them to download and check the files.</summary>
    /// <param name="player">The kind of client, which looks for sounds in a folder of this number.</param>
    public List<ContentsEntity.ContentsInfo> List(PlayerType player, Func<ContentPath, bool> fits) =>
    [
        .. from listed in ScanFiles().Values
           where (listed.Path.FileTypeId != (int)FileType.Sound || listed.Path.SubFolder == Folder(player)) && fits(listed.Path)
           select listed.Info,
    ];

    static string Folder(PlayerType player) => $"{(int)player}";

    /// <summary>Returns the readable names of all files of a type, without their extensions.</summary>
    public IEnumerable<string> Names(FileType type) =>
        ScanFiles().Values.Where(listed => listed.Path.FileTypeId == (int)type).Select(listed => listed.Path.Name);

    /// <summary>Returns the current files by their addresses, including those that were generated since the last call.</summary>
    Dictionary<string, ContentEntry> ScanFiles()
    {
        lock (filesLock)
        {
            var seen = new Dictionary<string, FileState>();
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
            {
                var name = Path.GetRelativePath(folder, file.FullName).Replace('\\', '/');
                if (!Extensions.Contains(file.Extension) || !ContentPath.TryParse(name, out _) || !file.Exists) continue;
                var known = knownFiles.GetValueOrDefault(name);
                var same = known != null && known.Size == file.Length && known.Written == file.LastWriteTimeUtc;
                seen[name] = same ? known! : new FileState { Size = file.Length, Written = file.LastWriteTimeUtc };
            }
            var changed = seen.Count != knownFiles.Count || seen.Values.Any(file => file.Hash == null);
            if (changed || filesByAddress.Count == 0 && seen.Count > 0) HashFiles(seen);
            return filesByAddress;
        }
    }

    void HashFiles(Dictionary<string, FileState> seen)
    {
        Parallel.ForEach(seen.Where(file => file.Value.Hash == null), new() { MaxDegreeOfParallelism = 3 }, file =>
        {
            try
            {
                using var stream = File.OpenRead(Path.Combine(folder, file.Key));
                file.Value.Hash = Convert.ToHexString(MD5.HashData(stream));
            }
            catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
            {
                // The file was deleted in the meantime.
            }
        });
        foreach (var (gone, _) in seen.Where(file => file.Value.Hash == null)) seen.Remove(gone);
        knownFiles = seen;
        filesByAddress = seen.SelectMany(file => List(file.Key, file.Value)).ToDictionary(listed => listed.Path.Address);
        try
        {
            Checksum.Write(hashFile, Json.WriteBytes(seen));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{hashFile}: {fault.Message}");
        }
    }

    /// <summary>Sounds exist only once, but are listed for every kind of client.</summary>
    IEnumerable<ContentEntry> List(string name, FileState seen)
    {
        ContentPath.TryParse(name, out var path);
        return path.FileTypeId == (int)FileType.Sound
            ? Enum.GetValues<PlayerType>().Select(player => List(name, path with { SubFolder = Folder(player) }, seen)) : [List(name, path, seen)];
    }

    ContentEntry List(string name, ContentPath path, FileState seen)
    {
        var hash = seen.Hash!;
        var info = new ContentsEntity.ContentsInfo
        {
            file_type_id = path.FileTypeId,
            release_id = hash[..8],
            org_name = path.Name + path.Extension,
            file_name = path.StoredName + path.Extension,
            directory = path.Folder + "/",
            file_path = path.Local,
            file_url = AddressOf(path),
            file_hash = hash,
            file_size = seen.Size.ToString(),
        };
        return new ContentEntry(path, Path.Combine(folder, name), info);
    }
}
