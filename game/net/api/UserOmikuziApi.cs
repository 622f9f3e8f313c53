namespace MirelQuorin;

/// <summary>Requests today's fortune lots. Their view opens when its pictures are there.</summary>
public sealed class UserOmikuziApi : Endpoint<UserOmikuziApi, UserGachaDto.UserGachaInfo>
{
    int _downloadCount, _finishCount;

    protected override string ApiName => ApiConstants.API_USER_GACHA;
    protected override bool HidesLoading => false;

    public void PostData() => Post((ApiConstants.GACHA_TYPE_ID, $"{CommonConstants.GACHA_TYPE_ID_OMIKUJI}"));

    protected override void OnAnswer(UserGachaDto.UserGachaInfo record)
    {
        ApiCommonDto.userOmikuziInfo = record;
        // One more than there are pictures, for the call after the loop: without any pictures it is the only one.
        (_downloadCount, _finishCount) = (record.gacha_group_list.Count + 1, 0);
        foreach (var group in record.gacha_group_list)
            UserGachaApi.Fetch(group.gacha_group_id + FileConstants.FILE_OPTION_L, FileLoadType.DOWNLOAD_TEXTURE, CallBackDownload);
        CallBackDownload();
    }

    void CallBackDownload()
    {
        if (++_finishCount == _downloadCount && Alive)
            ContentsManager.Instance.ContentsDownload(ApiCommonDto.userOmikuziInfo!.contents_list, DownloadComplete, CallbackError);
    }

    static void DownloadComplete()
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        HomeView.Instance.OnOmikuziView();
    }

    protected override void AfterError() => OmikuziView.Instance.Retry();
}
