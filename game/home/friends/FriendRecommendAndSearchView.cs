namespace MirelQuorin;

/// <summary>Players who could become friends: suggestions, and a search by player code.</summary>
public sealed class FriendRecommendAndSearchView : SingletonComponentFast<FriendRecommendAndSearchView>
{
    public enum PANEL_FRIEND_SUB_STATE_ID
    {
        RECOMMEND_LIST = 0,
        SEARCH_LIST = 1,
    }

    PANEL_FRIEND_SUB_STATE_ID _stateID;
    Input _searchIDInput;
    Label _myIDText;
    List<SceneObject> _tabList;
    SceneObject _searchPanelObject, _recommendPanelObject, _NobodyText;
    Template _recommendTemplate, _searchTemplate;

    /// <summary>Whether the suggestions must be loaded again.</summary>
    bool _isReloadFriendRecomendList = true;

    /// <summary>Whether the next answer contains search results, not suggestions.</summary>
    bool _isUpdateSearchIdResult;

    /// <summary>The row to remove when its friend request has been sent.</summary>
    public SceneObject? _RemoveAfterRequestFromRecommendObject;

    /// <summary>Whether the row of a sent request was just removed. The other suggestions are kept then.</summary>
    bool _isAfterRequestFromRecommend;

    static List<UserInfoEntity.FriendInfo>? Found => ApiCommonDto.userFriendSearch?.friend_list;

    public void SetTab(int setStateID)
    {
        _stateID = (PANEL_FRIEND_SUB_STATE_ID)setStateID;
        if (!_isAfterRequestFromRecommend) UpdateRecommendListData();
        _isAfterRequestFromRecommend = false;
        UpdateDisplay(setStateID);
    }

    /// <summary>Called when a request was sent, answered or withdrawn.</summary>
    public void OnFriendsChanged()
    {
        _isReloadFriendRecomendList = true;
        if (_RemoveAfterRequestFromRecommendObject is not { Alive: true } row) return;
        // A player who was found by the search may be among the suggestions, too.
        var asked = row.Get<FriendIconPanel>()!.PlayerId;
        foreach (var same in Object.FindAll<FriendIconPanel>().Where(other => other.PlayerId == asked)) same.Object.Destroy();
        _NobodyText.Shown = _recommendPanelObject.Find<FriendIconPanel>() == null;
        _isAfterRequestFromRecommend = true;
    }

    /// <summary>Loads new suggestions if necessary.</summary>
    public void UpdateRecommendListData()
    {
        if (_stateID != PANEL_FRIEND_SUB_STATE_ID.RECOMMEND_LIST || !_isReloadFriendRecomendList) return;
        _isUpdateSearchIdResult = false;
        _recommendTemplate.Clear();
        UserFriendRecomendApi.Instance.PostData();
    }

    public void UpdateDisplay(int id)
    {
        _stateID = (PANEL_FRIEND_SUB_STATE_ID)id;
        UpdateTabOnOffImage();
        _myIDText.Text = ApiCommonDto.userFriendInfo?.user_info?.user_code ?? "";
        var searches = _stateID == PANEL_FRIEND_SUB_STATE_ID.SEARCH_LIST;
        (_searchPanelObject.Shown, _recommendPanelObject.Shown) = (searches, !searches);
        if (!searches) return;
        _searchIDInput.Text = "";
        _searchTemplate.Clear();
    }

    public void UpdateTabOnOffImage()
    {
        for (var i = 0; i < _tabList.Count; i++) _tabList[i].Shown = i == (int)_stateID;
    }

    /// <summary>Shows the players that the server sent.</summary>
    public void ListInit()
    {
        (_isUpdateSearchIdResult ? _searchTemplate : _recommendTemplate).Fill(
            Found, (FriendIconPanel row, UserInfoEntity.FriendInfo info) => row.Init(info), none: _isUpdateSearchIdResult ? null : _NobodyText);
        if (!_isUpdateSearchIdResult) _isReloadFriendRecomendList = false;
        _isUpdateSearchIdResult = false;
    }

    public void OnClickRecommendTab()
    {
        if (!ClickManager.TryTap()) return;
        // A tap on the open tab loads other suggestions.
        if (_stateID == PANEL_FRIEND_SUB_STATE_ID.RECOMMEND_LIST) _isReloadFriendRecomendList = true;
        _stateID = PANEL_FRIEND_SUB_STATE_ID.RECOMMEND_LIST;
        UpdateRecommendListData();
        UpdateDisplay((int)_stateID);
    }

    public void OnClickIdSearchTab()
    {
        if (ClickManager.TryTap()) UpdateDisplay((int)PANEL_FRIEND_SUB_STATE_ID.SEARCH_LIST);
    }

    public void ReloadFriendRecomendList()
    {
        if (!ClickManager.TryTap()) return;
        _isReloadFriendRecomendList = true;
        UpdateRecommendListData();
    }

    public void onSearchIDButton()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        if (_searchIDInput.Text == "")
        {
            CommonLoading.Instance.SystemPopup("確認", "検索欄に検索するIDを入力してください", OnCloseSearchIdPopup);
            return;
        }
        SoundManager.Tap();
        _isUpdateSearchIdResult = true;
        // If nobody is found, the list must be empty.
        _searchTemplate.Clear();
        UserFriendSearchApi.Instance.PostData(_searchIDInput.Text);
    }

    public void OnCloseSearchIdPopup() => SoundManager.Tap();
}
