using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Loads pictures. They are decoded on threads of their own and handed to the graphics card a few at a time, so that no frame takes long.
/// What is missing or damaged is logged and stays empty.
/// </summary>
public static class Pictures
{
    static readonly Dictionary<string, Archive> theme = [], notes = [];
    static readonly ConditionalWeakTable<Archive, ArchivePictures> archives = [];
    static readonly Dictionary<string, KnownFile> files = [];

    sealed record KnownFile(DateTime Written, WeakReference<Picture> Picture);

    static Picture? white, empty;

    internal static GraphicsDevice Device { get; private set; } = null!;

    /// <summary>For plain colours.</summary>
    public static Picture White => white ??= Plain(255);

    /// <summary>Shows nothing.</summary>
    public static Picture Empty => empty ??= Plain(0);

    /// <summary>To be called once, before anything is drawn.</summary>
    public static void Start(GraphicsDevice device) => Device = device;

    /// <summary>Takes an archive into the theme: its pictures can be had by their bare names from then on.</summary>
    public static void AddTheme(string path)
    {
        if (Archive.Open(path) is not { } archive)
            return;
        foreach (var name in archive.Names)
            if (name.EndsWith(".png"))
                theme[name[..^4]] = archive;
            else
                notes[name] = archive;
    }

    /// <summary>Opens the archive of the theme that tells something beside its pictures, such as where the layers of a stage lie.</summary>
    internal static Archive? OpenTeller(string file) => notes.TryGetValue(file, out var teller) ? Archive.Open(teller.Path) : null;

    /// <summary>A picture that is there when it is first drawn, and lives no longer than its archive.</summary>
    internal static Picture Get(Archive archive, string name) => In(archive).Get(name, true);

    public static IEnumerable<string> ThemeNames => theme.Keys;

    /// <summary>True if the theme has a picture of that name.</summary>
    public static bool Has(string name) => theme.ContainsKey(name);

    /// <summary>The archive that this picture of the theme lies in.</summary>
    internal static Archive? Home(string name) => theme.GetValueOrDefault(name);

    /// <summary>A picture of the theme. Its size is known at once, and it is ready when it is first drawn.</summary>
    public static Picture Get(string name)
    {
        if (theme.TryGetValue(name, out var archive))
            return In(archive).Get(name, true);
        Log.ErrorOnce($"the theme has no picture {name}");
        return Empty;
    }

    /// <summary>A picture of an archive, by its name without ending. In a later frame <paramref name="done"/> is told.</summary>
    public static Picture Load(Archive archive, string name, Action<Picture>? done = null) => Begin(In(archive).Get(name, false), done);

    /// <summary>A PNG or JPEG file. It is read again only if it changed or nobody shows it any more.</summary>
    public static Picture Load(string path, Action<Picture>? done = null)
    {
        var written = File.GetLastWriteTimeUtc(path);
        if (files.TryGetValue(path, out var known) && known.Written == written && known.Picture.TryGetTarget(out var picture))
            return Begin(picture, done);
        picture = new PictureJob(path, () => File.ReadAllBytes(path)).Picture;
        files[path] = new(written, new(picture));
        return Begin(picture, done);
    }

    /// <summary>The content of a PNG or JPEG file: what a download brought. The name is for the log.</summary>
    public static Picture Load(byte[] file, string name, Action<Picture>? done = null) =>
        Begin(new PictureJob(name, () => file).Picture, done);

    /// <summary>
    /// The same picture before the call returns, if the frame has time for it; null: ask for it with <see cref="Load(string, Action{Picture}?)"/>.
    /// </summary>
    public static Picture? LoadNow(string path)
    {
        var picture = Load(path);
        return PictureQueue.FinishNow(picture, () => LengthOf(path)) ? picture : null;
    }

    /// <summary>Of the file itself, where a link leads to it: a link is always short.</summary>
    static long LengthOf(string path)
    {
        var file = new FileInfo(path);
        return (file.LinkTarget == null ? file : file.ResolveLinkTarget(true) as FileInfo ?? file).Length;
    }

    public static Picture? LoadNow(Archive archive, string name)
    {
        var picture = Load(archive, name);
        return PictureQueue.FinishNow(picture, () => archive.SizeOf(name + ".png")) ? picture : null;
    }

    /// <summary>Whether a file is a picture that can be shown. It is read for that as a whole: not on the frame's thread.</summary>
    public static bool IsPicture(string path)
    {
        using var pixels = new PictureJob(path, () => File.ReadAllBytes(path)).Pixels;
        return pixels != null;
    }

    /// <summary>Some pictures that were asked for aren't there yet.</summary>
    public static bool Busy => PictureQueue.Busy;

    /// <summary>Once a frame: hands over what is ready, as much as a frame has time for.</summary>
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

    static ArchivePictures In(Archive archive) => archives.GetValue(archive, static archive => new(archive));

    static Picture Plain(byte value)
    {
        using var pixels = new Pixels(1, 1);
        pixels.Write(0, [value, value, value, value], 4);
        pixels.Finish();
        var picture = new Picture(null) { Width = 1, Height = 1 };
        Pages.Add(picture, pixels, true);
        return picture;
    }
}
