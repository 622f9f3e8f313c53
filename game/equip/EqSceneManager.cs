namespace MirelQuorin;

/// <summary>The props room: all equipment on its shelves, the table on which pieces are raised, and the sale.</summary>
public sealed class EqSceneManager : SceneManager<EqSceneManager>
{
    EqSelectionView _EqListSelectionView, _EqItemSelectionView, _EqSellSelectionView;
    EqListView _EqListView;
    EqStrengthView _EqStrengthView;
    EqAwakeView _EqAwakeView;
    EqSellView _EqSellView;
    SceneObject _ListPage, _ItemPage;
    string? _targetUserEqId;

    /// <summary>The list from which the materials were opened.</summary>
    EqViewType from = EqViewType.EQ_LIST;

    public EqStrengthView StrengthView => _EqStrengthView;
    public EqAwakeView AwakeView => _EqAwakeView;
    public EqSellView SellView => _EqSellView;

    static EqViewType Mode => ApiCommonDto._eqViewType;

    /// <summary>The piece that is looked at, or raised.</summary>
    public static EquipmentEntity.EqInfo? TargetEqInfo =>
        Exists && Instance._targetUserEqId is { } id ? ApiCommonDto.userEqInfo?.eq_list.Find(piece => piece.user_eq_id == id) : null;

    string LastSetting => from switch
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

    public override void ViewType()
    {
        // Materials belong to a piece. Whoever comes back without one chooses it first.
        if (EqLists.IsMaterial(Mode) && TargetEqInfo == null)
            ApiCommonDto._eqViewType = Mode == EqViewType.EQ_STR_ITEM ? EqViewType.EQ_STR : EqViewType.EQ_AWAKE;
        var (sells, materials) = (Mode == EqViewType.EQ_SELL, EqLists.IsMaterial(Mode));
        _EqSellView.Shown = sells;
        _ItemPage.Shown = materials;
        _ListPage.Shown = !sells && !materials;
        _EqStrengthView.Shown = Mode == EqViewType.EQ_STR_ITEM;
        _EqAwakeView.Shown = Mode == EqViewType.EQ_AWAKE_ITEM;
        var menu = CommonView.Instance;
        menu.MenuSetting();
        menu.SetHeader(CommonConstants.ITEM_GOLD_ID, 1, ApiCommonDto.userEqInfo?.user_info?.gold ?? 0);
        if (sells) _EqSellView.Open(_EqSellSelectionView);
        else if (materials) OpenTable();
        else OpenList();
    }

    void OpenTable()
    {
        _EqItemSelectionView.Init(Mode);
        if (Mode == EqViewType.EQ_STR_ITEM) _EqStrengthView.Open(_EqItemSelectionView);
        else _EqAwakeView.Open(_EqItemSelectionView);
    }

    void OpenList()
    {
        from = Mode;
        if (Mode != EqViewType.EQ_LIST)
            CommonView.Instance.OnTutorial(Mode == EqViewType.EQ_STR ? "tutorial_popup_weapon_strengthen" : "tutorial_popup_weapon_awaken");
        _targetUserEqId = Settings.Player.Get(LastSetting, "");
        var last = TargetEqInfo;
        if (last != null && (Mode == EqViewType.EQ_STR && !EqLists.CanBeStrengthened(last) || Mode == EqViewType.EQ_AWAKE && !EqLists.CanBeAwakened(last))) last = null;
        _targetUserEqId = last?.user_eq_id;
        _EqListSelectionView.Init(Mode);
        if (last == null) Aim(_EqListSelectionView.Rows.FirstOrDefault()?.eqinfo);
        _EqListView.Init(TargetEqInfo);
    }

    void Aim(EquipmentEntity.EqInfo? piece)
    {
        _targetUserEqId = piece?.user_eq_id;
        Settings.Player.Set(LastSetting, _targetUserEqId ?? "");
        Settings.Player.Save();
        _EqListSelectionView.InitSelectState();
    }

    /// <summary>A piece on a shelf, or a material, was tapped.</summary>
    public void Choose(EqPanelData row)
    {
        if (Mode == EqViewType.EQ_SELL) _EqSellView.Toggle(row);
        else if (Mode == EqViewType.EQ_STR_ITEM) _EqStrengthView.Toggle(row);
        else if (Mode == EqViewType.EQ_AWAKE_ITEM) _EqAwakeView.Toggle(row);
        else if (row.eqinfo != null)
        {
            Aim(row.eqinfo);
            _EqListView.Init(row.eqinfo);
        }
    }

    EqChoice Choice => Mode == EqViewType.EQ_SELL ? _EqSellView : Mode == EqViewType.EQ_STR_ITEM ? _EqStrengthView : _EqAwakeView;

    public void ClearSelection()
    {
        SoundManager.Tap();
        Choice.Clear();
    }

    public void ChooseAutomatically() => Choice.ChooseAutomatically();

    /// <summary>The table with the materials for the current piece. The back button returns to the shelves.</summary>
    public void OpenMaterials(EqViewType view)
    {
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Instance.SaveView();
        ApiCommonDto._eqViewType = view;
        ViewType();
    }
}
