using System.Globalization;

namespace MirelQuorin;

/// <summary>
/// Brings the files that an answer lists, before its screen goes on. The sign that the game waits is left as it is: whoever asked
/// takes it away when there is something to see.
/// </summary>
public sealed class ContentsManager : SingletonComponentFast<ContentsManager>
{
    const string Failure = "ファイルのダウンロードまたは保存に\n失敗しました";

    /// <summary>Where nothing can go on without the files.</summary>
    public const string FailureToTitle = Failure + "\n起動画面に戻ります。";
    const int _retryMaxCount = 2;
    const float Rest = .3f;

    /// <summary>The line may be back by the next time. Each time waits so much longer.</summary>
    public const float Patience = 1;

    /// <summary>How often this visit of the scene has begun anew.</summary>
    int _retryCount;

    /// <param name="completeAction">All files are here; at once, if none was missing.</param>
    /// <param name="errorAction">The player has read that it failed.</param>
    /// <param name="toTitle">And that the title follows.</param>
    public void ContentsDownload(List<ContentsEntity.ContentsInfo>? contents_list, Action completeAction, Action errorAction, bool toTitle = false) =>
        ContentsDownload(contents_list, 0, completeAction, errorAction, toTitle);

    /// <param name="all">How many were missing when it began; what has come since stays counted.</param>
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
        new ContentsPass(this, missing, _ => Show(++count * 100f / all), failed =>
        {
            if (failed.Count == 0)
            {
                Log.Info("Download All Finish");
                After(Rest, () => End(completeAction));
            }
            else if (_retryCount++ <= _retryMaxCount)
                After(_retryCount * Patience, () => ContentsDownload(contents_list, all, () => End(completeAction), errorAction, toTitle));
            else
            {
                CommonLoading.Instance.SetLoadingActive(false, true);
                End(() => TellFailure(failed, errorAction, toTitle ? FailureToTitle : Failure));
            }
        }).Start(1);
    }

    /// <summary>Says that files can't be had, and if it is the disk that lacks room for them, says so.</summary>
    public static void TellFailure(List<ContentsEntity.ContentsInfo> failed, Action then, string what, string details = "")
    {
        Log.Error("DownloadF Faild !!");
        var room = ContentsCheck.HasRoomFor(failed) ? "" : "\n\n空き容量が足りません。";
        CommonLoading.Instance.SystemPopup("確認", what + room + details, then);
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
