namespace MirelQuorin.Stories;

/// <summary>The files of a story. They were downloaded before it began; one that is missing is fetched when it is needed.</summary>
static class StoryContent
{
    /// <summary>
    /// Tells where a file lies on this machine: at once if it is there, else in a later frame, and not at all if its owner is gone by then.
    /// Null: it can't be had.
    /// </summary>
    public static void Find(Component owner, int type, string id, string extension, string folder, string option, Action<string?> found)
    {
        var path = HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, type, id, extension, folder, option, false);
        if (!path.StartsWith("http://") && !path.StartsWith("https://"))
        {
            found(path == "" ? null : File.Kept(path));
            return;
        }
        var local = File.Kept(EnvironmentManager.AppLocalPath(type, id + option, extension, folder));
        Http.Send(new(path) { SaveTo = local, Owner = owner }, answer =>
        {
            if (!answer.Good) Log.Error($"the story misses {type:00}/{folder}/{id}{option}{extension}: {answer.Fault}");
            found(answer.Good ? local : null);
        });
    }
}
