namespace MirelQuorin;

/// <summary>The scene of the equipment: its lists, the views that strengthen and awaken a piece, and the sale.</summary>
public sealed class EqSceneManager : SceneManager<EqSceneManager>
{
    EqSelectionView _EqListSelectionView, _EqItemSelectionView, _EqSellSelectionView;
    EqListView _EqListView;
    EqStrengthView _EqStrengthView;
    EqAwakeView _EqAwakeView;
    EqSellView _EqSellView;
    SceneObject _ListPage, _ItemPage;
    string? _targetUserEqId;

    /// <summary>The list from which the materials view was opened.</summary>
    EqViewType _panelmodeIDAtFirst = EqViewType.EQ_LIST;

    internal EqStrengthView StrengthView => _EqStrengthView;
    internal EqAwakeView AwakeView => _EqAwakeView;
    internal EqSellView SellView => _EqSellView;

    static EqViewType _panelmodeID => ApiCommonDto._eqViewType;

    /// <summary>The piece whose details are shown, or that is strengthened or awakened.</summary>
    public static EquipmentEntity.EqInfo? TargetEqInfo =>
        Exists && Instance._targetUserEqId is { } id ? ApiCommonDto.userEqInfo?.eq_list.Find(piece => piece.user_eq_id == id) : null;

    public static EqPanelData? TargetEqPanelData => TargetEqInfo is { } piece ? new() { eqinfo = piece } : null;

    /// <summary>Returns whether there is a current piece. If not, tells the player so, and returns to the title.</summary>
    public static bool CheckTargetIndexData()
    {
        if (TargetEqInfo != null) return true;
        CommonLoading.Instance.SystemPopup("確認", "対象装備が未選択です。", ApiCommonDto.DataLoadError);
        return false;
    }

    string LastPieceSetting => _panelmodeIDAtFirst switch
    {
        EqViewType.EQ_STR => "E_STR_LAST_USER_EQ_ID",
        EqViewType.EQ_AWAKE => "E_AWAKE_LAST_USER_EQ_ID",
        _ => "E_LIST_LAST_USER_EQ_ID",
    };

    protected override void Begin()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_STYLE_EQ);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM, SoundConstants.BGM_BASE);
        if (ApiCommonDto.userEqInfo != null) ViewType();
        else CommonLoading.Instance.SystemPopup("通信確認", UserEqApi.Failure, ApiCommonDto.DataLoadError);
    }

    /// <summary>Whether the data for the materials view was loaded for the current piece.</summary>
    static bool HasMaterialData => (_panelmodeID == EqViewType.EQ_STR_ITEM
        ? ApiCommonDto.userEqStrengthInfo?.IsFor(TargetEqInfo) : ApiCommonDto.userEqAwakeInfo?.IsFor(TargetEqInfo)) == true;

    public override void ViewType()
    {
        ClearSelectIndexList();
        // The materials view needs the data of the current piece. Without it, the player first chooses a piece.
        if (EqLists.IsMaterial(_panelmodeID) && !HasMaterialData)
        {
            var list = _panelmodeID == EqViewType.EQ_STR_ITEM ? EqViewType.EQ_STR : EqViewType.EQ_AWAKE;
            NextSceneManager.RemoveFromHistory((int)_panelmodeID, (int)list);
            ApiCommonDto._eqViewType = list;
        }
        var menu = CommonView.Instance;
        menu.MenuSetting();
        menu.ShowItemCount(CommonConstants.ITEM_GOLD_ID);
        InitCurrentView();
    }

    /// <summary>The scene opens with data stored on this device, which may be out of date if the player also used another one.</summary>
    protected override void ReloadData() => SceneLoadManager.Reload(UserStyleApi.Instance.PostData);

    public override void Renew()
    {
        if (_panelmodeID == EqViewType.EQ_SELL || EqLists.IsMaterial(_panelmodeID) && HasMaterialData) Choice.Renew();
        else ViewType();
    }

    void InitCurrentView()
    {
        var (sells, materials) = (_panelmodeID == EqViewType.EQ_SELL, EqLists.IsMaterial(_panelmodeID));
        _EqSellView.Shown = sells;
        _ItemPage.Shown = materials;
        _ListPage.Shown = !sells && !materials;
        _EqStrengthView.Shown = _panelmodeID == EqViewType.EQ_STR_ITEM;
        _EqAwakeView.Shown = _panelmodeID == EqViewType.EQ_AWAKE_ITEM;
        if (sells)
        {
            // The piece whose details were shown isn't selected for the sale.
            _targetUserEqId = null;
            _EqSellView.Open();
        }
        else if (materials) ShowMaterials();
        else ShowList();
    }

    void ShowMaterials()
    {
        _EqItemSelectionView.Init(_panelmodeID);
        if (_panelmodeID == EqViewType.EQ_STR_ITEM) _EqStrengthView.Open();
        else _EqAwakeView.Open();
    }

    void ShowList()
    {
        _panelmodeIDAtFirst = _panelmodeID;
        if (_panelmodeID != EqViewType.EQ_LIST)
            CommonView.Instance.OnTutorial(_panelmodeID == EqViewType.EQ_STR ? "tutorial_popup_weapon_strengthen" : "tutorial_popup_weapon_awaken");
        _targetUserEqId = GetLastUserEqIdFromPrefs();
        _EqListSelectionView.Init(_panelmodeID);
        if (TargetEqInfo is { } last) Log.Debug($"最後のuserEqId:{last.user_eq_id} maxLv:{last.max_lv}");
        // The last piece isn't in this list any more.
        else _EqListSelectionView.ToBeginning();
        InitByCurrentUserEqId();
    }

    /// <summary>Shows the details of the current piece, or of the first one if there is none.</summary>
    void InitByCurrentUserEqId() => InitEqDetail(TargetEqPanelData ?? _EqListSelectionView._sortFilterList.FirstOrDefault());

    /// <summary>Shows the details of a piece if none are shown, because a changed filter may have filled an empty list.</summary>
    internal void ShowDetailsIfNone()
    {
        if (_ListPage.Shown && TargetEqInfo == null) InitByCurrentUserEqId();
    }

    /// <summary>The piece that was shown last, or null if it doesn't belong in this list any more.</summary>
    string? GetLastUserEqIdFromPrefs()
    {
        var id = Settings.Player.Get(LastPieceSetting, "");
        var last = ApiCommonDto.userEqInfo?.eq_list.Find(piece => piece.user_eq_id == id);
        return last != null && EqLists.CanChoose(_panelmodeID, last) ? id : null;
    }

    public void SetAndSaveUserEqIdOnPrefs(string? id)
    {
        _targetUserEqId = id;
        Settings.Player.Set(LastPieceSetting, id ?? "");
        Settings.Player.Save();
    }

    /// <summary>Shows the details of another piece.</summary>
    void InitEqDetail(EqPanelData? row)
    {
        SetAndSaveUserEqIdOnPrefs(row?.eqinfo?.user_eq_id);
        _EqListSelectionView.InitSelectState();
        _EqListView.Init(row);
    }

    /// <summary>Updates the padlocks in the list.</summary>
    internal void ShowLocks() => _EqListSelectionView.InitSelectState();

    /// <summary>Called when a piece or a material is tapped.</summary>
    public void Choose(EqPanelData row)
    {
        if (ChoosesSeveral) Choice.AddOrRemoveSelectMaterial(row);
        else if (row.eqinfo != null) InitEqDetail(row);
    }

    /// <summary>Undoes the choice of materials and of pieces for the sale.</summary>
    public void ClearSelectIndexList()
    {
        _EqItemSelectionView.ClearSelectPanelIndexList();
        _EqSellSelectionView.ClearSelectPanelIndexList();
    }

    public EqSelectionView GetSelectionViewByPanelMode(EqViewType mode) =>
        mode == EqViewType.EQ_SELL ? _EqSellSelectionView : EqLists.IsMaterial(mode) ? _EqItemSelectionView : _EqListSelectionView;

    public EqSelectionView GetCurrentSelectionView() => GetSelectionViewByPanelMode(_panelmodeID);

    /// <summary>Updates the cells of the list that is visible.</summary>
    public void UpdateInfiniteScroll() => GetCurrentSelectionView().UpdateInfiniteScroll();

    static bool ChoosesSeveral => _panelmodeID == EqViewType.EQ_SELL || EqLists.IsMaterial(_panelmodeID);

    EqMultiSelectView Choice => _panelmodeID == EqViewType.EQ_SELL ? _EqSellView : _panelmodeID == EqViewType.EQ_STR_ITEM ? _EqStrengthView : _EqAwakeView;

    public void OnEqClearSelectButton()
    {
        SoundManager.Tap();
        Choice.ClearAllSelection();
    }

    public void ChooseAutomatically()
    {
        if (ChoosesSeveral) Choice.ChooseAutomatically();
    }

    /// <summary>Opens the materials for the current piece. The back button returns to the list.</summary>
    public void OpenMaterials(EqViewType view)
    {
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Instance.SaveView();
        ApiCommonDto._eqViewType = view;
        _EqItemSelectionView.ToBeginning();
        ViewType();
    }
}
