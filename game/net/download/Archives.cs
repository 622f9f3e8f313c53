namespace MirelQuorin;

/// <summary>The one way to an archive of the content: from this machine, or fetched first.</summary>
public static class Archives
{
    /// <summary>Opens an archive and hands it over: at once if it is here. Null: it can't be had. Whoever is gone by then hears nothing.</summary>
    public static void Open(Component owner, ContentPath name, Action<Archive?> done)
    {
        // Writers leave names out.
        if (name.Name == "")
        {
            done(null);
            return;
        }
        var path = name.Find();
        if (!HttpManager.IsAddress(path)) done(Resources.LoadArchive(path));
        else HttpManager.ArchiveDownload(path, _ =>
        {
            if (owner.Alive) done(Resources.LoadArchive(EnvironmentManager.UrlToLocalPath(path)));
        });
    }
}
