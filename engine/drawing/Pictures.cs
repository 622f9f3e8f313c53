using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Loads pictures. They are decoded on background threads and uploaded to the graphics card a few at a time, so that no frame takes long.
/// A missing or damaged picture is logged and stays empty.
/// </summary>
public static class Pictures
{
    static readonly Dictionary<string, Archive> theme = [], otherFiles = [];
    static readonly ConditionalWeakTable<Archive, ArchivePictures> archives = [];
    static readonly Dictionary<string, KnownFile> files = [];

    sealed record KnownFile(DateTime Written, WeakReference<Picture> Picture);

    static Picture? white, empty;

    internal static GraphicsDevice Device { get; private set; } = null!;

    /// <summary>A white picture, for plain colours.</summary>
    public static Picture White => white ??= Plain(255);

    /// <summary>A transparent picture.</summary>
    public static Picture Empty => empty ??= Plain(0);

    /// <summary>Must be called once, before anything is drawn.</summary>
    public static void Start(GraphicsDevice device) => Device = device;

    /// <summary>Adds an archive to the theme: its pictures can then be used by their plain names.</summary>
    public static void AddTheme(string path)
    {
        if (Archive.Open(path) is not { } archive)
            return;
        foreach (var name in archive.Names)
            if (name.EndsWith(".png"))
                theme[name[..^4]] = archive;
            else
                otherFiles[name] = archive;
    }

    /// <summary>Opens the theme's archive that contains a file other than a picture, such as the one with the layers of a stage.</summary>
    internal static Archive? OpenArchiveWith(string file) => otherFiles.TryGetValue(file, out var archive) ? Archive.Open(archive.Path) : null;

    /// <summary>
    /// Returns a picture that is loaded when it is first drawn and freed with its archive. A small one is that of the theme: it shares a page that is kept,
    /// so loading it again for every scene would fill page after page.
    /// </summary>
    internal static Picture Get(Archive archive, string name)
    {
        var picture = PicturesOf(archive).Get(name, true);
        return MathF.Max(picture.Width, picture.Height) > Pixels.MostShared ? picture : Get(name);
    }

    public static IEnumerable<string> ThemeNames => theme.Keys;

    /// <summary>Whether the theme has a picture of this name.</summary>
    public static bool Has(string name) => theme.ContainsKey(name);

    /// <summary>Returns the archive that contains this picture of the theme.</summary>
    internal static Archive? ArchiveOf(string name) => theme.GetValueOrDefault(name);

    /// <summary>Returns a picture of the theme. Its size is known at once; it is loaded when it is first drawn.</summary>
    public static Picture Get(string name)
    {
        if (theme.TryGetValue(name, out var archive))
            return PicturesOf(archive).Get(name, true);
        Log.ErrorOnce($"the theme has no picture {name}");
        return Empty;
    }

    /// <summary>Loads a picture of an archive, by its name without extension. <paramref name="done"/> is called in a later frame.</summary>
    public static Picture Load(Archive archive, string name, Action<Picture>? done = null) => Begin(PicturesOf(archive).Get(name, false), done);

    /// <summary>Loads a PNG or JPEG file. It is read again only if it has changed or is no longer in use.</summary>
    public static Picture Load(string path, Action<Picture>? done = null)
    {
        var written = File.GetLastWriteTimeUtc(path);
        if (files.TryGetValue(path, out var known) && known.Written == written && known.Picture.TryGetTarget(out var picture))
            return Begin(picture, done);
        picture = new PictureJob(path, () => File.ReadAllBytes(path)).Picture;
        files[path] = new(written, new(picture));
        return Begin(picture, done);
    }

    /// <summary>Loads a picture from the bytes of a PNG or JPEG file, such as a download. The name is for the log.</summary>
    public static Picture Load(byte[] file, string name, Action<Picture>? done = null) =>
        Begin(new PictureJob(name, () => file).Picture, done);

    /// <summary>Loads a picture within this frame. Returns null if there isn't enough time: then use <see cref="Load(string, Action{Picture}?)"/>.</summary>
    public static Picture? LoadNow(string path)
    {
        var picture = Load(path);
        return PictureQueue.FinishNow(picture, () => LengthOf(path)) ? picture : null;
    }

    /// <summary>Returns the size of a file. For a link, this is the size of its target, or 0 if that is gone.</summary>
    static long LengthOf(string path)
    {
        var file = new FileInfo(path);
        if (file.LinkTarget != null) file = file.ResolveLinkTarget(true) as FileInfo ?? file;
        return file.Exists ? file.Length : 0;
    }

    public static Picture? LoadNow(Archive archive, string name)
    {
        var picture = Load(archive, name);
        return PictureQueue.FinishNow(picture, () => archive.SizeOf(name + ".png")) ? picture : null;
    }

    /// <summary>Whether a file is a picture that can be shown. Reads the whole file, so it mustn't be called on the frame thread.</summary>
    public static bool IsPicture(string path)
    {
        using var pixels = new PictureJob(path, () => File.ReadAllBytes(path)).Pixels;
        return pixels != null;
    }

    /// <summary>Whether any requested picture is still being loaded.</summary>
    public static bool Busy => PictureQueue.Busy;

    /// <summary>Must be called once a frame: uploads decoded pictures for as long as the frame has time.</summary>
    public static void Update() => PictureQueue.Update();

    static Picture Begin(Picture picture, Action<Picture>? done)
    {
        if (picture.Job is { } job)
        {
            PictureQueue.Add(job);
            if (done != null)
                job.Done.Add(done);
        }
        else if (done != null)
            Frame.Post(() => done(picture));
        return picture;
    }

    static ArchivePictures PicturesOf(Archive archive) => archives.GetValue(archive, static archive => new(archive));

    static Picture Plain(byte value)
    {
        using var pixels = new Pixels(1, 1);
        pixels.Write(0, [value, value, value, value], 4);
        pixels.Finish();
        var picture = new Picture(null) { Width = 1, Height = 1 };
        TextureAtlas.Add(picture, pixels, true);
        return picture;
    }
}
