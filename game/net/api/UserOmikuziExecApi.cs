namespace MirelQuorin;

/// <summary>Draws a fortune lot.</summary>
public sealed class UserOmikuziExecApi : Endpoint<UserOmikuziExecApi, UserGachaDto.UserGachaExec>
{
    protected override string ApiName => ApiConstants.API_USER_GACHA_EXEC;
    protected override string ActionName => "おみくじ";
    protected override bool HidesLoading => false;

    /// <summary>The lot is unrolled before its result is visible.</summary>
    protected override bool ShowsAtOnce => false;

    public void PostData()
    {
        if (OmikuziView.Offer is var (_, lot))
            Post((ApiConstants.GACHA_ID, lot.gacha_id), (ApiConstants.GACHA_COUNT, lot.gacha_count));
    }

    protected override void OnAnswer(UserGachaDto.UserGachaExec record)
    {
        ApiCommonDto.userOmikuziExec = record;
        UserGachaExecApi.SaveLists(record);
        // The lot is paid and saved, so it is shown even without the files: there are placeholders.
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, DownloadComplete);
    }

    static void DownloadComplete()
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        OmikuziView.Instance.GachaExecApiCallBack();
    }

    /// <summary>Requests the lots again after a refusal, since they may have changed.</summary>
    protected override void AfterError()
    {
        if (WasRefused) UserOmikuziApi.Instance.PostData();
        else OmikuziView.Instance.Retry();
    }
}
