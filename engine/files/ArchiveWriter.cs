using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>Creates an archive. The same content gives the same bytes, whatever the order in which it was added.</summary>
public sealed class ArchiveWriter
{
    static readonly DateTimeOffset always = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly SortedDictionary<string, byte[]> entries = new(StringComparer.Ordinal);

    /// <param name="name">With its extension: "button_gold.png".</param>
    public ArchiveWriter Add(string name, byte[] content)
    {
        if (!Archive.IsName(name)) throw new ArgumentException($"\"{name}\" isn't a valid name.");
        entries.Add(name, content);
        return this;
    }

    public ArchiveWriter Add(string name, string text) => Add(name, Encoding.UTF8.GetBytes(text));

    public void Save(string path) => AtomicFile.Write(path, Write);

    public void Write(Stream stream)
    {
        using var zip = new ZipArchive(stream, ZipArchiveMode.Create, true);
        foreach (var (name, content) in entries)
        {
            // PNG files are compressed already.
            var entry = zip.CreateEntry(name, name.EndsWith(".png") ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
            entry.LastWriteTime = always;
            using var to = entry.Open();
            to.Write(content);
        }
    }
}
