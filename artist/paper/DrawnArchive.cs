using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Fills an archive (.aba) with pictures and texts; it is written when this is disposed.</summary>
public sealed class DrawnArchive(string file) : IDisposable
{
    readonly ArchiveWriter writer = new();

    public void Add(string name, SKBitmap picture) => writer.Add(name + ".png", picture.Png());

    /// <summary>A picture without clear places takes a fifth of the room, see <see cref="Bitmaps.Opaque"/>.</summary>
    public void AddOpaque(string name, SKBitmap picture) => writer.Add(name + ".png", picture.Opaque());

    /// <summary>A text under its full name: "pictures.json", "NAME.rig.json".</summary>
    public void Add(string name, string text) => writer.Add(name, text);

    public void Dispose()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        writer.Save(file);
    }
}
