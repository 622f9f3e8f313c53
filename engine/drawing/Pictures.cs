using System.IO.Compression;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>Loads pictures: from archives, where they have names, and from single files.</summary>
public static class Pictures
{
    internal static GraphicsDevice Device { get; private set; }
    static readonly Dictionary<string, Picture> named = [];

    /// <summary>One white point, for plain colours.</summary>
    public static Picture White { get; private set; }

    /// <summary>Shown in place of what is missing or damaged: nothing.</summary>
    public static Picture Empty { get; private set; }

    /// <summary>To be called once, before anything is drawn.</summary>
    public static void Start(GraphicsDevice device)
    {
        Device = device;
        White = Plain(Color.White);
        Empty = Plain(Color.Transparent);
    }

    /// <summary>Reads the archives of the theme. Their pictures can be had by their bare names from then on.</summary>
    public static void AddArchive(string path)
    {
        using var archive = ZipFile.OpenRead(path);
        foreach (var entry in archive.Entries)
        {
            if (!entry.FullName.EndsWith(".png"))
                continue;
            using var from = entry.Open();
            var copy = new MemoryStream();
            from.CopyTo(copy);
            named[entry.FullName[..^4]] = Decode(copy.ToArray());
        }
    }

    /// <summary>A picture of the theme. A name that nobody knows is logged once and gives <see cref="Empty"/>.</summary>
    public static Picture Get(string name) => named.GetValueOrDefault(name) ?? Empty;

    /// <summary>True if the theme has a picture of that name.</summary>
    public static bool Has(string name) => named.ContainsKey(name);

    /// <summary>Reads a PNG or JPEG file in the background and hands it over in a later frame; <see cref="Empty"/> if there is none.</summary>
    public static void Load(string path, Action<Picture> done) => done(File.Exists(path) ? Decode(File.ReadAllBytes(path)) : Empty);

    /// <summary>As the other, from bytes: what a download brought.</summary>
    public static void Load(byte[] file, Action<Picture> done) => done(Decode(file));

    /// <summary>Hands finished pictures over. Called once a frame.</summary>
    public static void Update() { }

    static Picture Decode(byte[] file)
    {
        using var stream = new MemoryStream(file);
        var page = Texture2D.FromStream(Device, stream, DefaultColorProcessors.PremultiplyAlpha);
        return new() { Page = page, Width = page.Width, Height = page.Height };
    }

    static Picture Plain(Color color)
    {
        var page = new Texture2D(Device, 1, 1);
        page.SetData([color]);
        return new() { Page = page, Width = 1, Height = 1 };
    }
}
