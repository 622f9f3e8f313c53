using System.Collections;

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

    /// <summary>The same for a clip that is to begin at once: it would play while its pictures are still being read.</summary>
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
