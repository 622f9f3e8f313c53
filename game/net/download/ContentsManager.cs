using System.Globalization;

namespace MirelQuorin;

/// <summary>
/// Downloads the files that an answer lists, before its screen continues. If that succeeds, the caller must hide the loading indicator, as soon as
/// there is something to see.
/// </summary>
public sealed class ContentsManager : SingletonComponentFast<ContentsManager>
{
    const string Failure = "ファイルのダウンロードまたは保存に\n失敗しました";

    /// <summary>The message where the game can't continue without the files.</summary>
    public const string FailureToTitle = Failure + "\n起動画面に戻ります。";
    const int _retryMaxCount = 2;
    const float FinishDelay = .3f;

    /// <summary>Each retry waits so many seconds longer, since the connection may recover.</summary>
    public const float RetryDelay = 1;

    /// <summary>How often downloads were retried since the scene opened.</summary>
    int _retryCount;

    /// <param name="completeAction">Called when all files are there; immediately if none was missing.</param>
    /// <param name="errorAction">Called when the player has closed the error message.</param>
    /// <param name="toTitle">Whether the error message announces the return to the title.</param>
    public void ContentsDownload(List<ContentsEntity.ContentsInfo>? contents_list, Action completeAction, Action errorAction, bool toTitle = false) =>
        ContentsDownload(contents_list, 0, completeAction, errorAction, toTitle);

    /// <param name="all">How many files were missing at first. Those that have come since stay counted.</param>
    void ContentsDownload(List<ContentsEntity.ContentsInfo>? contents_list, int all, Action completeAction, Action errorAction, bool toTitle)
    {
        var missing = ContentsCheck.Missing(contents_list);
        if (missing.Count == 0)
        {
            completeAction();
            return;
        }
        all = Math.Max(all, missing.Count);
        var count = all - missing.Count;
        Show(count * 100f / all);
        new DownloadBatch(this, missing, _ => Show(++count * 100f / all), failed =>
        {
            if (failed.Count == 0)
            {
                Log.Info("Download All Finish");
                After(FinishDelay, () => End(completeAction));
            }
            else if (_retryCount++ <= _retryMaxCount)
                After(_retryCount * RetryDelay, () => ContentsDownload(contents_list, all, () => End(completeAction), errorAction, toTitle));
            else
            {
                CommonLoading.Instance.SetLoadingActive(false, true);
                End(() => ShowFailure(failed, errorAction, toTitle ? FailureToTitle : Failure));
            }
        }).Start(1);
    }

    /// <summary>Shows that files couldn't be downloaded, and whether the disk lacks space for them.</summary>
    public static void ShowFailure(List<ContentsEntity.ContentsInfo> failed, Action then, string what, string details = "")
    {
        Log.Error("DownloadF Faild !!");
        var room = ContentsCheck.HasRoomFor(failed) ? "" : "\n\n空き容量が足りません。";
        CommonLoading.Instance.SuddenPopup("確認", what + room + details, then);
    }

    static void End(Action next)
    {
        CommonLoading.Instance.SetProgressText("");
        next();
    }

    static void Show(float percent)
    {
        var parts = percent.ToString("#,0.00", CultureInfo.InvariantCulture).Split('.');
        CommonLoading.Instance.SetProgressText($"{parts[0]}<size=30>.{parts[1]}%</size>");
    }
}
