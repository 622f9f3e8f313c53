using System.IO.Compression;
using System.Text;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Writes an archive (.aba) of pictures and texts. The same content gives the same bytes.</summary>
public sealed class Archive : IDisposable
{
    readonly ZipArchive zip;

    public Archive(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        zip = new ZipArchive(File.Create(file), ZipArchiveMode.Create);
    }

    public void Add(string name, SKBitmap picture) =>
        Add(name + ".png", picture.IsOpaque() ? picture.Opaque() : picture.Png(), CompressionLevel.NoCompression);

    /// <summary>A text under its full name: "pictures.json", "NAME.rig.json".</summary>
    public void Add(string name, string text) => Add(name, Encoding.UTF8.GetBytes(text), CompressionLevel.Optimal);

    void Add(string name, byte[] bytes, CompressionLevel level)
    {
        var entry = zip.CreateEntry(name, level);
        entry.LastWriteTime = new DateTimeOffset(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
        using var stream = entry.Open();
        stream.Write(bytes);
    }

    public void Dispose() => zip.Dispose();
}
