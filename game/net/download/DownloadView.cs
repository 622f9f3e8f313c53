using System.Collections;

namespace MirelQuorin;

/// <summary>Downloads the files that are missing or have changed, and shows the progress.</summary>
public sealed partial class DownloadView : SingletonComponentFast<DownloadView>
{
    const float KiloByte = 1024, MegaByte = 1024 * 1024;
    const float ConfirmedSize = 10 * MegaByte;
    const int _retryMaxCount = 2;

    /// <summary>How long the last pair of the card game stays visible.</summary>
    const float LastPair = 1.6f;

    /// <summary>The number of texts that are shown in turn while content is being made, which takes minutes.</summary>
    const int TextCount = 17;
    const float TextSeconds = 9;

    /// <summary>False if no player is there to confirm a large download.</summary>
    public static bool ConfirmsDownload { get; set; } = true;

    Gauge _LoadingSlider;
    Label _LoadingText;

    float _totalSize, _loadingSize;

    /// <summary>How often the files were checked again since the scene opened.</summary>
    int _retryCount;

    List<ContentsEntity.ContentsInfo> _downloadList = [];

    public void Init()
    {
        Object.State = "check";
        _LoadingText.Text = "Download data check ...";
        _LoadingSlider.Fill = 0;
        IntroductionStart();
        After(1, () => Run(ApiCommonDto.contentsEarly ? WaitForContent() : DownloadCheck(true)));
    }

    /// <summary>Waits until all content is made, and then requests the list of files again, which has grown.</summary>
    IEnumerator WaitForContent()
    {
        var began = Frame.RealTime;
        while (ContentGeneration.Progress is { } made)
        {
            if (ContentGeneration.Resume is { } again)
            {
                var (fault, remedy) = ContentGeneration.IsDiskFull ? ("空き容量が足りません。\n", "不要なファイルを片づけて") : ("", "ほかのプログラムを閉じて");
                CommonLoading.Instance.SystemQuestion("確認",
                    $"{fault}絵と音楽を、全部はつくれませんでした。\n{remedy}、もう一度つくりますか？\n\n「いいえ」を選ぶと、絵や物語が欠けたまま始まります。",
                    () =>
                    {
                        again();
                        Run(WaitForContent());
                    },
                    () =>
                    {
                        ContentGeneration.Progress = null;
                        Run(WaitForContent());
                    });
                yield break;
            }
            Object.State = $"make{1 + (int)((Frame.RealTime - began) / TextSeconds) % TextCount}";
            ShowProgress(made);
            yield return null;
        }
        // The progress that was shown last may be far below 100%.
        ShowProgress(1);
        ContentsListApi.Instance.PostData(() => Run(DownloadCheck(true)));
    }

    void ShowProgress(float share) =>
        (_LoadingSlider.Fill, _LoadingText.Text) = (share, $"{(int)(share * 100)}%");

    /// <param name="isConfirm">Whether the player must confirm a large download.</param>
    IEnumerator DownloadCheck(bool isConfirm)
    {
        Log.Info("DownloadCheck");
        if (ApiCommonDto.downloadInfo is not { } info)
        {
            NextSceneManager.Go(Scenes.Start);
            yield break;
        }
        yield return CreateDownloadList(info.contents_list);
        var missing = _downloadList.Sum(ContentsCheck.SizeOf);
        // Files that arrived before a failure stay counted.
        _totalSize = Math.Max(_totalSize, missing);
        _loadingSize = _totalSize - missing;
        if (_downloadList.Count == 0)
        {
            Log.Info("No Download");
            Finish(0);
        }
        else if (isConfirm && ConfirmsDownload && _totalSize >= ConfirmedSize)
            CommonLoading.Instance.SuddenPopup("確認",
                $"{_totalSize / MegaByte:0.00}MBをダウンロードします\n\n通信環境により\n多少時間がかかる場合がございます\n安定した環境でダウンロードすることを\nお勧めします。",
                ConfirmDownloadStart, DownloadCancel);
        else DownloadStart();
    }

    /// <summary>Checks the files on another thread, since each of them may have to be read.</summary>
    IEnumerator CreateDownloadList(List<ContentsEntity.ContentsInfo>? listed)
    {
        var check = Task.Run(() => ContentsCheck.Missing(listed));
        while (!check.IsCompleted) yield return null;
        _downloadList = check.Result;
    }

    public void ConfirmDownloadStart()
    {
        SoundManager.Tap();
        DownloadStart();
    }

    public void DownloadCancel()
    {
        SoundManager.Tap();
        NextSceneManager.Go(Scenes.Start);
    }

    /// <summary>Downloads small files in parallel, and then archives and failed files one by one.</summary>
    void DownloadStart()
    {
        Log.Info("StartDownload");
        Object.State = "load";
        Stage.KeepScreenOn = true;
        Frame.Rate = 60;
        var info = ApiCommonDto.downloadInfo!;
        var fast = _downloadList.FindAll(file => IsFast(file, info.file_type_list ?? []));
        new DownloadBatch(this, fast, Count, failed =>
        {
            Log.Info("fast exec finish");
            List<ContentsEntity.ContentsInfo> left = [.. _downloadList.Except(fast), .. failed];
            if (fast.Count > 0) Log.Info("Next wait");
            if (left.Count == 0) Log.Info("Next Home");
            new DownloadBatch(this, left, Count, DownloadFinish).Start(1);
        }).Start(Math.Max(1, info.load_count));
    }

    static bool IsFast(ContentsEntity.ContentsInfo file, List<int> types) =>
        (types.Contains(file.file_type_id) || file.file_type_id == (int)FileType.QuestEvent)
        && (file.file_type_id == (int)FileType.Sound || Path.GetExtension(file.file_name) is not (".aba" or ".abi" or ".abw"));

    void DownloadFinish(List<ContentsEntity.ContentsInfo> failed)
    {
        if (failed.Count == 0)
        {
            Log.Info("Download All Finish");
            Finish(.5f);
            return;
        }
        Object.State = "check";
        _LoadingText.Text = "File Check ...";
        if (_retryCount++ <= _retryMaxCount)
        {
            After(_retryCount * ContentsManager.RetryDelay, () => Run(DownloadCheck(false)));
            return;
        }
        var details = EnvironmentManager.Environment == EnvType.Development ? $"\n{failed[0].org_name}" : "";
        ContentsManager.ShowFailure(failed, CallbackError, ContentsManager.FailureToTitle, details);
    }

    void Count(ContentsEntity.ContentsInfo file)
    {
        _loadingSize += ContentsCheck.SizeOf(file);
        SetLoadingStatus();
    }

    void SetLoadingStatus()
    {
        var (unit, name) = _totalSize < MegaByte ? (KiloByte, "KB") : (MegaByte, "MB");
        _LoadingText.Text = $"{_loadingSize / unit:0.00}/{_totalSize / unit:0.00}<size=30> {name}</size>";
        if (_loadingSize > 0 && _totalSize > 0) _LoadingSlider.Fill = _loadingSize / _totalSize;
    }

    void Finish(float wait) => After(wait, () =>
    {
        _LoadingSlider.Fill = 1;
        Object.State = "ready";
        _LoadingText.Text = "File Check OK.";
        After(.3f, LoacalDataCreate);
    });

    static void LoacalDataCreate() => UserDownloadDataApi.Instance.PostData();

    /// <summary>Called when all files and lists are saved. The player may finish a round of the card game first.</summary>
    public void NextView()
    {
        Stage.KeepScreenOn = false;
        Frame.Rate = 30;
        Run(NextViewAfterRound());
    }

    static IEnumerator NextViewAfterRound()
    {
        var cards = ConcentrationGameManager.Instance;
        if (cards && cards.IsPlayed)
        {
            CommonLoading.Instance.SetLoadingActive(false, true);
            cards.ShowReady();
            while (cards.IsPlayed) yield return null;
            if (cards.Shown) yield return LastPair;
        }
        EnterGame();
    }

    static void EnterGame()
    {
        if (ApiCommonDto.userGameStartInfo is not { } start) NextSceneManager.Go(Scenes.Start);
        else if (start.tutorial_flag == "1") NextSceneManager.Go(Scenes.Home);
        else
        {
            Log.Info("チュートリアル開始");
            DownloadSceneManager.Instance.TutorialStart();
        }
    }

    public void CallbackError() => NextSceneManager.Go(Scenes.Start);

    protected override void OnDestroy() => Frame.Rate = 30;
}
