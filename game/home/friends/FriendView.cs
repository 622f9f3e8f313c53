/*
 * Shows friends, received requests and sent requests as three tabs over one list from
 * ApiCommonDto.userFriendInfo, filtered by status. Init selects a tab and ShowRows fills it; the
 * tab of sent requests also opens the suggestions and the search. Rows and the confirm dialog send
 * their changes through Update, and UserFriendUpdateApiCallBack then redraws the tab and shows or
 * hides the dialog. The tab, the last update type and the row to remove are kept between the
 * request and its answer.
 */
namespace MirelQuorin;

/// <summary>Lists of friends, of received requests, and of sent ones.</summary>
public sealed class FriendView : SingletonComponentFast<FriendView>
{
    public enum PANEL_FRIEND_STATE_ID
    {
        ALL_LIST = 0,
        RECEIVE_LIST = 1,
        SEND_LIST = 2,
    }

    /// <summary>
    /// Indexed by tab number, so the order must match PANEL_FRIEND_STATE_ID: tab 1 picks RECEIVE.
    /// </summary>
    static readonly FriendStatus[] statuses = [FriendStatus.EACH, FriendStatus.RECEIVE, FriendStatus.SEND];

    PANEL_FRIEND_STATE_ID _stateID;
    /// <summary>
    /// Set by Update and read when the answer arrives, to tell notices from questions.
    /// </summary>
    FriendUpdateType _lastPostUpdateType;
    List<SceneObject> _tabList;
    Template _friendListPanelTemplate;
    Scroll _friendListScrollViewPanel;
    Grid _friendListPanelContents;
    FriendRecommendAndSearchView _recommendAndSearchScrollViewPanel;
    FriendConfirmPanel _confirmFriendUpdatePanel;
    FriendDetailPanel _detailPanel;
    Label _FriendCountText;
    SceneObject _ReceiveBadge, _NoFriendText, _NoWaitingFriendText, _NoSendFriendText;
    /// <summary>
    /// Remembers the result of ShowRows, because PlacePostman also runs when the details open or
    /// close.
    /// </summary>
    bool isEmpty;

    public void Init(int id)
    {
        // Must be set before ShowRows, which filters by it.
        _stateID = (PANEL_FRIEND_STATE_ID)id;
        ShowDetails(false);
        for (var i = 0; i < _tabList.Count; i++) _tabList[i].Shown = i == id;
        ShowRows();
        var sends = _stateID == PANEL_FRIEND_STATE_ID.SEND_LIST;
        _recommendAndSearchScrollViewPanel.Shown = sends;
        if (sends) _recommendAndSearchScrollViewPanel.SetTab((int)FriendRecommendAndSearchView.PANEL_FRIEND_SUB_STATE_ID.RECOMMEND_LIST);
    }

    public void ShowRows()
    {
        var info = ApiCommonDto.userFriendInfo;
        // The other half of this tab has the suggestions.
        (_friendListPanelContents.Columns, _friendListScrollViewPanel.Object.State) = _stateID == PANEL_FRIEND_STATE_ID.SEND_LIST ? (1, "narrow") : (2, "");
        var count = _friendListPanelTemplate.FillGradually(info?.friend_list?.Where(friend => friend.status == (int)statuses[(int)_stateID]),
            (FriendIconPanel row, UserInfoEntity.FriendInfo friend) => row.Init(friend));
        // Looks at the whole list, not just this tab, so a waiting request is marked on the other
        // tabs, too.
        _ReceiveBadge.Shown = info?.friend_list?.Exists(friend => friend.status == (int)FriendStatus.RECEIVE) == true;
        SceneObject[] texts = [_NoFriendText, _NoWaitingFriendText, _NoSendFriendText];
        // Text and tab share their index, so at most one text shows, and only for an empty tab.
        for (var i = 0; i < texts.Length; i++) texts[i].Shown = i == (int)_stateID && count == 0;
        isEmpty = count == 0;
        PlacePostman();
        _FriendCountText.Shown = _stateID == PANEL_FRIEND_STATE_ID.ALL_LIST && count > 0 && info?.user_info != null;
        // With 12 friends and a limit of 50 it reads 12/50, the second part in smaller type.
        if (_FriendCountText.Shown) _FriendCountText.Text = $"{count}<size=34>/{info!.user_info.max_friend}</size>";
    }

    /// <summary>Called when the server has refused a change because the lists are out of date. Loads them again.</summary>
    public void Reload()
    {
        _confirmFriendUpdatePanel.Hide();
        SceneLoadManager.Reload();
    }

    public void OnSelectTab(int index)
    {
        // A tap on the open tab changes nothing and makes no sound.
        if ((int)_stateID == index) return;
        SoundManager.Tap();
        // The tabs share one scroll panel, so the next list would otherwise open at the old
        // position.
        _friendListScrollViewPanel.ToBeginning();
        Init(index);
    }

    /// <summary>Called by the back button. Closes the details of a player.</summary>
    public void ViewType()
    {
        if (!_detailPanel.Shown || ApiCommonDto._friendViewType != FriendViewType.FRIEND_SELECT) return;
        ShowDetails(false);
    }

    /// <summary>Shows the details of a player, or the lists.</summary>
    void ShowDetails(bool open)
    {
        (_detailPanel.Shown, _friendListScrollViewPanel.Shown) = (open, !open);
        PlacePostman();
    }

    /// <summary>Places the postman according to what is shown: a list, an empty one, or the details of a player.</summary>
    void PlacePostman() => Object.State = _detailPanel.Shown ? "card" : isEmpty ? "empty" : "";

    public void ClearFriendDetailPanel() => _detailPanel.ClearFriendDetail();

    public void FriendDeleteConfirm(UserInfoEntity.FriendInfo info) => Ask(() => _confirmFriendUpdatePanel.InitFriendDeleteConfirm(info));
    public void FriendRejectConfirm(UserInfoEntity.FriendInfo info) => Ask(() => _confirmFriendUpdatePanel.InitFriendRejectConfirm(info));
    public void FriendCancelConfirm(UserInfoEntity.FriendInfo info) => Ask(() => _confirmFriendUpdatePanel.InitFriendCancelConfirm(info));

    /// <summary>
    /// Shows the question at once, unlike the two notices below, which wait for the server.
    /// </summary>
    void Ask(Action init)
    {
        _confirmFriendUpdatePanel.Show();
        init();
    }

    /// <summary>Prepares the message that is shown when the request was accepted.</summary>
    public void FriendApplyConfirm(UserInfoEntity.FriendInfo info)
    {
        // The dialog is filled now because the callback doesn't receive the player. It stays
        // hidden until the change has succeeded.
        _confirmFriendUpdatePanel.Hide();
        _confirmFriendUpdatePanel.InitFriendApplyConfirm(info);
    }

    public void FriendRequestConfirm(UserInfoEntity.FriendInfo info)
    {
        _confirmFriendUpdatePanel.Hide();
        _confirmFriendUpdatePanel.InitFriendRequestConfirm(info);
    }

    /// <param name="selfTemplateRemoveAfterRequest">The row of a suggestion or search result. It is removed when the request has been sent.</param>
    public void Update(UserInfoEntity.FriendInfo info, FriendUpdateType type, SceneObject? selfTemplateRemoveAfterRequest = null)
    {
        _lastPostUpdateType = type;
        // Written on each update, so that null clears the row of an earlier request.
        _recommendAndSearchScrollViewPanel._RemoveAfterRequestFromRecommendObject = selfTemplateRemoveAfterRequest;
        UserFriendUpdateApi.Instance.PostData(info.user_id, $"{(int)type}");
    }

    public void UserFriendUpdateApiCallBack()
    {
        // Must come before Init: when it removes a row, it sets the flag that makes SetTab keep
        // the other suggestions.
        if (_stateID == PANEL_FRIEND_STATE_ID.SEND_LIST) _recommendAndSearchScrollViewPanel.OnFriendsChanged();
        Init((int)_stateID);
        // Shows the prepared notice after accepting or sending, and closes the question after the
        // other changes.
        _confirmFriendUpdatePanel.Shown = _lastPostUpdateType is FriendUpdateType.APPLY or FriendUpdateType.REQUEST;
    }

    public void UserFriendRecomendApiCallBack() => ShowFoundPlayers();
    public void UserFriendSearchApiCallBack() => ShowFoundPlayers();

    /// <summary>
    /// Serves both answers, as ListInit knows whether a search or suggestions were requested.
    /// </summary>
    void ShowFoundPlayers()
    {
        _recommendAndSearchScrollViewPanel.Show();
        _recommendAndSearchScrollViewPanel.ListInit();
    }

    public void OpenDetailPanel(UserInfoEntity.FriendInfo info)
    {
        // Both saves run while the lists are still shown, before the details replace them.
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Instance.SaveView();
        ShowDetails(true);
        _detailPanel.Init(info);
    }
}
