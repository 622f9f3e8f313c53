/*
 * Compares the listed content files with those on this machine, downloads what differs and then
 * reports through UserDownloadDataApi. Init starts DownloadStart, which waits for the check, sends
 * the files in groups and goes on once all have answered. The answers of Fetch change left, failed
 * and _loadingSize, which the waiting routine and the progress display read.
 */
using System.Collections;
using System.Security.Cryptography;

namespace MirelQuorin;

/// <summary>Fetches the files that are missing or have changed, and shows how far it is.</summary>
public sealed class DownloadView : SingletonComponentFast<DownloadView>
{
    const float MegaByte = 1024 * 1024;

    Gauge _LoadingSlider;
    Label _LoadingText;
    int left, failed;
    float _totalSize, _loadingSize;

    public void Init()
    {
        _LoadingText.Text = "Download data check ...";
        _LoadingSlider.Fill = 0;
        Run(DownloadStart());
    }

    IEnumerator DownloadStart()
    {
        // Without a content list there is nothing to compare with, so the way leads back to the
        // title.
        if (ApiCommonDto.downloadInfo is not { } info)
        {
            NextSceneManager.Go("SCENE_START");
            yield break;
        }
        // Hashing reads each file whole, so it runs in a task while this routine keeps yielding
        // and the screen stays alive.
        var check = Task.Run(() => info.contents_list.FindAll(file => !IsCurrent(file)));
        while (!check.IsCompleted) yield return null;
        _totalSize = check.Result.Sum(file => float.Parse(file.file_size));
        var started = 0;
        foreach (var file in check.Result)
        {
            // Raised before the call, because the answer lowers it again.
            left++;
            Fetch(file);
            // The next group waits for the whole group before it: with load_count 3 and 7 files,
            // it waits after the third and the sixth, and the loop below waits for the last.
            if (++started % info.load_count == 0)
                while (left > 0) yield return null;
        }
        while (left > 0) yield return null;
        if (failed > 0)
        {
            CommonLoading.Instance.SystemPopup("確認", "ファイルのダウンロードまたは保存に\n失敗しました\n起動画面に戻ります。", () => NextSceneManager.Go("SCENE_START"));
            yield break;
        }
        _LoadingSlider.Fill = 1;
        _LoadingText.Text = "File Check OK.";
        yield return .3f;
        UserDownloadDataApi.Instance.PostData();
    }

    static bool IsCurrent(ContentsEntity.ContentsInfo file)
    {
        var path = HttpManager.GetLocalPath(file);
        if (!File.Exists(path)) return false;
        using var stream = File.Open(path, FileMode.Open, FileAccess.Read);
        // ToHexString writes capitals and the comparison is exact, so file_hash has to be in
        // capitals as well; otherwise the file is fetched at every start.
        return Convert.ToHexString(MD5.HashData(stream)) == file.file_hash;
    }

    void Fetch(ContentsEntity.ContentsInfo file)
    {
        var path = File.Kept(HttpManager.GetLocalPath(file));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        Http.Send(new(HttpManager.GetDownloadUrl(file)) { SaveTo = path, Owner = this }, answer =>
        {
            // Lowered for failures too, or the waiting loops in DownloadStart would not end.
            left--;
            if (answer.Good) _loadingSize += float.Parse(file.file_size);
            else failed++;
            SetLoadingStatus();
        });
    }

    void SetLoadingStatus()
    {
        _LoadingText.Text = $"{_loadingSize / MegaByte:0.00}/{_totalSize / MegaByte:0.00}<size=30> MB</size>";
        // Sizes that add up to 0 would make this 0/0. With 3 of 12 MB loaded the gauge stands at
        // 0.25.
        if (_totalSize > 0) _LoadingSlider.Fill = _loadingSize / _totalSize;
    }

    public void NextView() => NextSceneManager.Go("SCENE_HOME");
}
