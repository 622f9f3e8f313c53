using System.Collections;

namespace MirelQuorin;

/// <summary>Opens the archives of the content, and downloads them first if they aren't on this machine.</summary>
public static class Archives
{
    /// <summary>
    /// Passes an archive to the callback, at once if it is on this machine; null if it isn't available. Not called if the owner is destroyed by then.
    /// </summary>
    public static void Open(Component owner, ContentPath name, Action<Archive?> done)
    {
        // Story scripts may leave the name out.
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

    /// <summary>The same, but loads the given pictures first, for clips that start at once.</summary>
    public static void Open(Component owner, ContentPath name, string[] pictures, Action<Archive?> done) =>
        Open(owner, name, archive => owner.Run(Read(archive, pictures, done)));

    static IEnumerator Read(Archive? archive, string[] pictures, Action<Archive?> done)
    {
        if (archive != null)
            foreach (var picture in Array.ConvertAll(pictures, picture => Pictures.Load(archive, picture)))
                while (!picture.Ready) yield return null;
        done(archive);
    }
}
