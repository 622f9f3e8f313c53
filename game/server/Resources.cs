namespace MirelQuorin;

/// <summary>What was opened for a scene stays open until the next one.</summary>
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

    public static void CacheDelete()
    {
        foreach (var archive in archives.Values) archive.Dispose();
        archives.Clear();
    }
}
