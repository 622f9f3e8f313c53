namespace MirelQuorin;

/// <summary>
/// What a scene shows beside its own screen: templates, small pictures of the theme, and archives, which are closed with the scene.
/// </summary>
public static class Resources
{
    static readonly Dictionary<string, Archive> archives = [];

    /// <summary>A template of the screens, by the last name of its path.</summary>
    public static Template? Load(string path) => Screens.Template(path);

    public static Archive? LoadArchive(string path)
    {
        if (archives.TryGetValue(path, out var known)) return known;
        // One that is missing now may have been downloaded by the next time.
        return File.Exists(path) && Archive.Open(path) is { } opened ? archives[path] = opened : null;
    }

    /// <summary>A small picture. The theme's pictures have names of their own, whichever sheet they are drawn on.</summary>
    public static Picture? GetSprite(string atlasName, string spriteName)
    {
        if (Pictures.Has(spriteName)) return Pictures.Get(spriteName);
        Log.Error($"{atlasName}に{spriteName}は含まれていません");
        return null;
    }

    public static void CacheDelete()
    {
        foreach (var archive in archives.Values) archive.Dispose();
        archives.Clear();
    }
}
