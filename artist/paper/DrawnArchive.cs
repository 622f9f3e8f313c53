using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Fills an archive (.aba) with pictures and texts. It is written on disposal.</summary>
public sealed class DrawnArchive(string file) : IDisposable
{
    readonly ArchiveWriter writer = new();

    public void Add(string name, SKBitmap picture) => writer.Add(name + ".png", picture.Png());

    /// <summary>Adds a picture without transparency, which takes a fifth of the space, see <see cref="Bitmaps.Jpeg"/>.</summary>
    public void AddOpaque(string name, SKBitmap picture) => writer.Add(name + ".png", picture.Jpeg());

    /// <summary>Adds a text under its full name: "pictures.json", "NAME.rig.json".</summary>
    public void Add(string name, string text) => writer.Add(name, text);

    public void Dispose()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        writer.Save(file);
    }
}
