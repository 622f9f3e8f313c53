namespace MirelQuorin;

/// <summary>Downloads listed files, with one attempt for each.</summary>
/// <param name="stored">Called for each downloaded file.</param>
/// <param name="over">Called at the end with the files that failed.</param>
sealed class DownloadBatch(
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
            // Only the first failure is logged: without a connection there may be a thousand.
            if (failed.Count == 0) Log.Error($"DownloadFinish Faild : {contents.org_name} {msg}");
            failed.Add(contents);
        }
        if (waiting.Count > 0) return;
        HttpManager.Instance.OnContentsLoadComplete -= DownloadFinish;
        over(failed);
    }
}
