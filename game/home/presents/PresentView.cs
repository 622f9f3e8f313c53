namespace MirelQuorin;

/// <summary>The list of presents that can be received, and of those received before.</summary>
public sealed class PresentView : SingletonComponentFast<PresentView>
{
    public enum PANEL_STATE_ID
    {
        ALL = 0,
        ITEM = 1,
        EQ = 2,
        STYLE = 3,
        RECEIVED = 4,
    }

    const float ResultDelay = .5f;

    /// <summary>How long the animation of a received tag takes, in seconds.</summary>
    const float SlipSeconds = .2f;

    PANEL_STATE_ID _stateID;

    /// <summary>The tab and page that are shown. The list only scrolls to its beginning if they change.</summary>
    (PANEL_STATE_ID, string?) shownPage;
    List<SceneObject> _tabList, _badgeList;
    Scroll _presentPanelScrollRect;
    Template _presentPanelTemplate;
    Label _presentPanelNumberText, _listZeroText;
    PresentReceivePanel _presentReceivedPanel;
    SceneObject _leftButton, _rightButton, _allReceiveDeActiveButton, _NoHistoryText;
    Figure _Sender;

    static List<UserPresentDto.PresentTypeInfo>? Types => ApiCommonDto.userPresentInfo?.present_type_list;

    UserPresentDto.PresentTypeInfo? Page => Types?.ElementAtOrDefault((int)_stateID);

    /// <summary>The presents on this page that can be received.</summary>
    List<UserPresentDto.PresentInfo> Receivable => Page?.present_list?.FindAll(present => present.receive_flag == PresentPanel.Unreceived) ?? [];

    string TypeId => $"{(int)_stateID + 1}";

    public void Init()
    {
        (_stateID, shownPage) = (PANEL_STATE_ID.ALL, default);
        ShowTab();
        _Sender.Load("0C000020", CommonConstants.CHARA_0C_KORUN);
        // Needed if a present contains a new Style, which then introduces itself. Loaded early, because that can take long.
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_GACHA);
        // The list of the last visit is outdated, so nothing is shown until the answer comes.
        ApiCommonDto.userPresentInfo = null;
        InitPageCallback();
        UserPresentApi.Instance.PostData();
    }

    void ShowTab()
    {
        for (var i = 0; i < _tabList.Count; i++) _tabList[i].Shown = i == (int)_stateID;
    }

    public void InitApiCallback() => InitPageCallback();

    public void InitPageCallback()
    {
        var page = Page;
        if (shownPage != (_stateID, page?.page_no)) _presentPanelScrollRect.ToBeginning();
        shownPage = (_stateID, page?.page_no);
        _presentPanelTemplate.FillGradually(page?.present_list, (PresentPanel row, UserPresentDto.PresentInfo present) => row.Init(present));
        _allReceiveDeActiveButton.Shown = Receivable.Count == 0;
        RefreshPresentBadge();
        var (total, last, number) = ((page?.total_count).ToInt(), (page?.end_count).ToInt(), (page?.page_no).ToInt());
        _presentPanelNumberText.Shown = total >= 1;
        _presentPanelNumberText.Text = $"{page?.start_count} - {page?.end_count}/{page?.total_count.WithCommas()}";
        var hasPages = _stateID != PANEL_STATE_ID.RECEIVED;
        _leftButton.Shown = hasPages && number > 1;
        _rightButton.Shown = hasPages && last < total;
        _listZeroText.Text = hasPages && page?.present_list is { Count: 0 } ? "受取可能なプレゼントがありません" : "";
        _listZeroText.Shown = _listZeroText.Text != "";
        _NoHistoryText.Shown = !hasPages && page?.present_list is { Count: 0 };
    }

    public void RefreshPresentBadge()
    {
        for (var i = 0; i < _badgeList.Count; i++)
            _badgeList[i].Shown = i < Types?.Count && Types[i].present_list?.Exists(present => present.receive_flag == PresentPanel.Unreceived) == true;
    }

    public void OnSelectTab(int index)
    {
        if (!ClickManager.TryTap()) return;
        _stateID = (PANEL_STATE_ID)index;
        ShowTab();
        InitPageCallback();
    }

    public void OnPageUpButton() => LoadPage(1);

    public void OnPageDownButton() => LoadPage(-1);

    void LoadPage(int pages)
    {
        if (Page is { } page && ClickManager.TryTap()) UserPresentPageApi.Instance.PostData(TypeId, $"{page.page_no.ToInt() + pages}");
    }

    public void OnReceivePresentAll()
    {
        if (!ClickManager.TryTap()) return;
        if (Receivable.ConvertAll(present => present.present_id) is { Count: > 0 } ids) UserPresentReceiveApi.Instance.PostData(TypeId, ids);
    }

    public void ReceivePresent(UserPresentDto.PresentInfo present_info)
    {
        if (present_info.receive_flag == PresentPanel.Unreceived) UserPresentReceiveApi.Instance.PostData(TypeId, [present_info.present_id]);
    }

    /// <summary>Called when the presents have been received and their data is loaded.</summary>
    public void ReceivedPanelCallback()
    {
        RemoveReceived(ApiCommonDto.userPresentInfo?.receive_list ?? []);
        RefreshPresentBadge();
        var message = ApiCommonDto.userPresentInfo?.receive_message;
        if (!string.IsNullOrEmpty(message))
        {
            CommonLoading.Instance.SystemPopup("確認", message, OnReceivePanel);
            return;
        }
        // Taps are blocked until the result is shown. If the window were closed before, the result would open over the home screen.
        CommonLoading.Instance.BlockTapsFor(this, ResultDelay, ShowResult);
    }

    /// <summary>Removes the tags of the received presents, and moves the others together.</summary>
    void RemoveReceived(List<UserPresentDto.PresentInfo> received)
    {
        var tags = _presentPanelScrollRect.Object.FindAll<PresentPanel>();
        var taken = tags.FindAll(tag => received.Exists(present => present.present_id == tag.GetData().present_id));
        foreach (var tag in taken) tag.PlayReceived();
        After(SlipSeconds, () =>
        {
            var places = tags.ConvertAll(tag => tag.Object.CanvasPosition);
            foreach (var tag in taken) tag.Hide();
            foreach (var (tag, place) in tags.Zip(places)) tag.MoveFrom(place - tag.Object.CanvasPosition);
        });
    }

    public void OnReceivePanel()
    {
        SoundManager.Tap();
        if (ApiCommonDto.userPresentInfo?.receive_list is { Count: > 0 }) ShowResult();
        else InitPageCallback();
    }

    void ShowResult()
    {
        _presentReceivedPanel.Show();
        _presentReceivedPanel.Init();
    }

    public void OnCloseButton()
    {
        if (ClickManager.TryTap()) Hide();
    }
}
