namespace MirelQuorin;

public sealed class UserPresentReceiveApi : Endpoint<UserPresentReceiveApi, UserPresentDto.UserPresentInfo>
{
    protected override string ApiName => ApiConstants.API_USER_PRESENT_RECEIVE;
    protected override string ActionName => "プレゼントの受け取り";

    public void PostData(string presentTypeId, List<string> presentIds) =>
        Post((ApiConstants.PRESENT_TYPE_ID, presentTypeId), (ApiConstants.PRESENT_IDS, Json.Write(presentIds)));

    protected override void OnAnswer(UserPresentDto.UserPresentInfo record)
    {
        ApiCommonDto.userPresentInfo = record;
        UserPresentApi.ShowNotify(record);
        if (HomeView.Exists) HomeView.Instance.UpdateGachaNotify();
        SaveList(FileConstants.LOCAL_USER_CHARA_LIST, record.user_chara_list);
        SaveList(FileConstants.LOCAL_USER_STYLE_LIST, record.user_style_list);
        SaveList(FileConstants.LOCAL_USER_EQ_LIST, record.user_eq_list);
        // The player owns them already, so they are shown even without the files: there are placeholders.
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, DownloadComplete);
    }

    /// <summary>Saves a list. An empty one means that none of its kind were received.</summary>
    static void SaveList<T>(string name, List<T>? list)
    {
        if (list is { Count: > 0 }) LocalTextHelper.SaveList(name, list);
    }

    static void DownloadComplete()
    {
        PresentReceivePanel.LoadVoices();
        if (PresentView.Exists) PresentView.Instance.ReceivedPanelCallback();
    }
}
