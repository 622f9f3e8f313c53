namespace MirelQuorin;

/// <summary>Loads what a scene needs besides its own screen: templates, small pictures of the theme, and archives, which are closed with the scene.</summary>
public static class Resources
{
    static readonly Dictionary<string, Archive> cacheList = [];

    /// <summary>Returns a screen file as a template. Its name is the last part of the path.</summary>
    public static Template? Load(string path) => Screens.Template(path);

    /// <summary>Returns a template, a picture or a typeface of the program by its path.</summary>
    public static T? Load<T>(string path) where T : class => Built(typeof(T), path) as T;

    /// <summary>The same for a type that is known only at run time.</summary>
    public static object? GetBuiltinResource(Type type, string path) => Built(type, path);

    static object? Built(Type type, string path) =>
        type == typeof(Template) ? Load(path)
        : type == typeof(Typeface) ? Typeface.Named(path)
        : type == typeof(Picture) ? LoadSprite("", Path.GetFileNameWithoutExtension(path))
        : null;

    public static Archive? LoadArchive(string path)
    {
        if (cacheList.TryGetValue(path, out var known)) return known;
        // A missing archive isn't remembered: it may be downloaded before the next call.
        return File.Exists(path) && Archive.Open(path) is { } opened ? cacheList[path] = opened : null;
    }

    /// <summary>Returns a small picture of the theme. Its name is unique, so the atlas doesn't matter.</summary>
    public static Picture? GetSprite(string atlasName, string spriteName)
    {
        if (LoadSprite(atlasName, spriteName) is { } sprite) return sprite;
        Log.Error($"{atlasName}に{spriteName}は含まれていません");
        return null;
    }

    /// <summary>The same for optional pictures: a missing one isn't logged.</summary>
    public static Picture? LoadSprite(string atlasName, string spriteName) => Pictures.Has(spriteName) ? Pictures.Get(spriteName) : null;

    public static void CacheDelete()
    {
        foreach (var archive in cacheList.Values) archive.Dispose();
        cacheList.Clear();
    }
}
