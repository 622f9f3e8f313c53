using System.IO.Compression;
using System.IO.Hashing;

namespace Engine;

/// <summary>
/// An .aba file: a zip of pictures (PNG) and texts (JSON), read by name. Thread-safe. Names and lengths are checked, since the file may come from a server.
/// </summary>
public sealed class Archive : IDisposable
{
    const int MostEntries = 20_000;
    const long LargestEntry = 128 << 20, LargestWhole = 1L << 30;

    readonly ZipArchive zip;
    readonly Dictionary<string, ZipArchiveEntry> entries = new(StringComparer.Ordinal);

    Archive(string path, ZipArchive zip)
    {
        Path = path;
        this.zip = zip;
    }

    public string Path { get; }

    /// <summary>Full names with their extensions: "button_gold.png", "pictures.json".</summary>
    public IReadOnlyCollection<string> Names => entries.Keys;

    public bool Has(string name) => entries.ContainsKey(name);

    /// <summary>Size of an entry in bytes; 0 if there is none.</summary>
    public long SizeOf(string name) => entries.GetValueOrDefault(name)?.Length ?? 0;

    /// <summary>Opens an archive. Returns null if it is missing, damaged or unsafe, which is logged.</summary>
    public static Archive? Open(string path) => Open(path, () => File.OpenRead(path));

    /// <summary>Opens an archive that is in memory, such as a download. The name is for the log.</summary>
    public static Archive? Open(byte[] content, string name) => Open(name, () => new MemoryStream(content));

    static Archive? Open(string path, Func<Stream> open)
    {
        Stream? file = null;
        try
        {
            file = open();
            var archive = new Archive(path, new ZipArchive(file, ZipArchiveMode.Read));
            archive.Check();
            return archive;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            file?.Dispose();
            Log.ErrorOnce($"can't open the archive {path}: {fault.Message}");
            return null;
        }
    }

    /// <summary>True after <see cref="Dispose"/>.</summary>
    public bool Closed { get; private set; }

    /// <summary>Returns the content of an entry; null if there is none or if it is damaged, which is logged.</summary>
    public byte[]? Read(string name)
    {
        if (!entries.TryGetValue(name, out var entry)) return null;
        try
        {
            var bytes = new byte[entry.Length];
            lock (zip)
            {
                if (Closed) return null;
                using var stream = entry.Open();
                stream.ReadExactly(bytes);
                if (stream.ReadByte() >= 0) throw new InvalidDataException("it is longer than it says");
            }
            if (Crc32.HashToUInt32(bytes) != entry.Crc32) throw new InvalidDataException("its checksum is wrong");
            return bytes;
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or NotSupportedException)
        {
            Log.ErrorOnce($"{name} in the archive {Path} is damaged: {fault.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        lock (zip)
        {
            Closed = true;
            zip.Dispose();
        }
    }

    void Check()
    {
        if (zip.Entries.Count > MostEntries) throw new InvalidDataException($"it has {zip.Entries.Count} entries");
        long whole = 0;
        foreach (var entry in zip.Entries)
        {
            var name = entry.FullName;
            if (!IsName(name)) throw new InvalidDataException($"\"{name}\" isn't a valid name");
            if (!entries.TryAdd(name, entry)) throw new InvalidDataException($"it has {name} twice");
            if (entry.Length > LargestEntry || (whole += entry.Length) > LargestWhole)
                throw new InvalidDataException($"{name} would take {entry.Length} bytes");
        }
    }

    internal static bool IsName(string name) =>
        name.Length > 0 && name.IndexOfAny(['\\', ':']) < 0 && !name.Any(char.IsControl)
        && name.Split('/').All(part => part is not ("" or "." or ".."));
}
