namespace MirelQuorin;

/// <summary>Fetches listed files, each of them once.</summary>
/// <param name="stored">Told of each file that has come.</param>
/// <param name="over">Told at last which ones haven't.</param>
sealed class ContentsPass(
    Component owner, List<ContentsEntity.ContentsInfo> files,
    Action<ContentsEntity.ContentsInfo> stored, Action<List<ContentsEntity.ContentsInfo>> over)
{
    readonly HashSet<ContentsEntity.ContentsInfo> waiting = [.. files];
    readonly List<ContentsEntity.ContentsInfo> failed = [];

    public void Start(int atOnce)
    {
        foreach (var file in files.Where(file => HttpManager.GetLocalPath(file) == ""))
        {
            Log.Error($"file path error : {file.org_name} {file.directory}{file.file_name}");
            waiting.Remove(file);
            failed.Add(file);
        }
        if (waiting.Count == 0)
        {
            over(failed);
            return;
        }
        HttpManager.Instance.OnContentsLoadComplete += DownloadFinish;
        HttpManager.Instance.ContentsWebRequest(owner, [.. files.Where(waiting.Contains)], atOnce);
    }

    void DownloadFinish(bool result, string msg, string savePath, ContentsEntity.ContentsInfo contents)
    {
        if (!owner.Alive)
        {
            HttpManager.Instance.OnContentsLoadComplete -= DownloadFinish;
            return;
        }
        if (!waiting.Remove(contents)) return;
        if (result) stored(contents);
        else
        {
            // One of them tells enough: when the line is down, there may be a thousand.
            if (failed.Count == 0) Log.Error($"DownloadFinish Faild : {contents.org_name} {msg}");
            failed.Add(contents);
        }
        if (waiting.Count > 0) return;
        HttpManager.Instance.OnContentsLoadComplete -= DownloadFinish;
        over(failed);
    }
}
