namespace MirelQuorin;

/// <summary>A list of equipment with filters and a sort order. Where several things can be chosen, it also keeps the selection.</summary>
public sealed class EqSelectionView : Component
{
    public enum SORT_ID
    {
        NONE = 0,
        RARITY_ASCENDING = 1,
        RARITY_DESCENDING = 2,
        LV_ASCENDING = 3,
        LV_DESCENDING = 4,
        REGISTDATE_ASCENDING = 5,
        REGISTDATE_DESCENDING = 6,
    }

    public enum FILTER_EQTYPE { NONE = -1, ITEM = 0, WEAPON = 1, PROTECTOR = 2, ACCESSORY = 3 }
    public enum FILTER_STYLETYPE { NONE = -1, RED = 1, BLUE = 2, GREEN = 3 }

    static readonly string[] sortNames = ["レア度順", "レア度↑", "レア度↓", "レベル↑", "レベル↓", "古い順", "新しい順"];

    CellRows _eqSelectScrollContentsObject;
    Scroll _Scroll;
    Button _SortButton;
    DropDown _FilterEqTypeDropdown, _FilterStyleTypeDropdown;
    Button? _FilterLockFlagButton;
    Button? _AutomaticButton;
    SceneObject? _SelectResetButton, _enoughText;
    Label _eqListCountText;
    SceneObject _noListDataText;
    EqViewType view;
    List<EqPanelData> _unsortedPanelDataList = [];

    // The filters of each view. Views in which one piece is chosen share the type filter.
    readonly Dictionary<EqViewType, FILTER_EQTYPE> _filterEqTypeID = [];
    readonly Dictionary<EqViewType, FILTER_STYLETYPE> _filterStyleTypeID = [];

    /// <summary>The chosen things, in the order in which they were chosen.</summary>
    public List<EqPanelData> Selection { get; private set; } = [];

    /// <summary>The filtered and sorted list that is shown.</summary>
    public List<EqPanelData> _sortFilterList { get; private set; } = [];

    EqViewType TypeFilterView => EqLists.IsMaterial(view) || view == EqViewType.EQ_SELL ? view : EqViewType.EQ_LIST;

    string SortSetting => view switch
    {
        EqViewType.EQ_LIST => "E_EQ_LIST_SORT",
        EqViewType.EQ_STR => "E_STR_EQ_LIST_SORT",
        EqViewType.EQ_STR_ITEM => "E_STR_ITEM_LIST_SORT",
        EqViewType.EQ_AWAKE => "E_AWAKE_EQ_LIST_SORT",
        EqViewType.EQ_AWAKE_ITEM => "E_AWAKE_ITEM_LIST_SORT",
        _ => "E_SELL_EQ_LIST_SORT",
    };

    string LockSetting => view == EqViewType.EQ_STR_ITEM ? "E_STR_ITEM_LIST_LOCK_FLAG" : "E_AWAKE_ITEM_LIST_LOCK_FLAG";

    /// <summary>Accessories can neither be strengthened nor awakened, so the filter for them is ignored in those views.</summary>
    FILTER_EQTYPE EqTypeFilter => _filterEqTypeID.GetValueOrDefault(TypeFilterView, FILTER_EQTYPE.NONE) switch
    {
        FILTER_EQTYPE.ACCESSORY when view is EqViewType.EQ_STR or EqViewType.EQ_AWAKE => FILTER_EQTYPE.NONE,
        var type => type,
    };

    FILTER_STYLETYPE StyleTypeFilter => _filterStyleTypeID.GetValueOrDefault(view, FILTER_STYLETYPE.NONE);

    SORT_ID GetSortIdFromPrefs() => (SORT_ID)Settings.Player.Get(
        SortSetting, (int)(TypeFilterView == EqViewType.EQ_LIST ? SORT_ID.REGISTDATE_DESCENDING : SORT_ID.RARITY_DESCENDING));

    void SaveSortIdToPrefs(SORT_ID sortId) => Settings.Player.Set(SortSetting, (int)sortId);

    bool GetLockFlagFromPrefs() => Settings.Player.Get(LockSetting, 1) == 1;
    void SaveLockFlagToPrefs(bool hidesLocked) => Settings.Player.Set(LockSetting, hidesLocked ? 1 : 0);

    public void Init(EqViewType view)
    {
        var before = this.view == view ? TargetDepth : null;
        if (this.view != view) ToBeginning();
        this.view = view;
        Renew();
        // Used materials may have been listed above the piece. It stays at the same place on the screen.
        _Scroll.Offset = (0, Math.Clamp(_Scroll.Offset.Y + (TargetDepth - before ?? 0), 0, _Scroll.Reach.Y));
    }

    public void ToBeginning() => _Scroll.ToBeginning();

    /// <summary>The distance of the current piece from the beginning of the list, or null if it isn't in the list.</summary>
    float? TargetDepth
    {
        get
        {
            var id = EqSceneManager.TargetEqInfo?.user_eq_id;
            var place = id == null ? -1 : _sortFilterList.FindIndex(row => row.eqinfo?.user_eq_id == id);
            return place < 0 ? null : _eqSelectScrollContentsObject.DepthOf(place);
        }
    }

    /// <summary>Updates the list, and removes from the selection what can't be chosen any more.</summary>
    public void Renew()
    {
        var target = EqSceneManager.TargetEqInfo;
        _unsortedPanelDataList = EqLists.InitEachPanelData(view, target);
        Selection = [.. Selection.Join(_unsortedPanelDataList.Where(row => EqLists.CanChoose(view, target, row, false)),
            row => row.Id, row => row.Id, (_, row) => row)];
        if (EqLists.IsMaterial(view)) SwitchFilterEqTypeOptionImageOfWeaponAndProtector(target?.eq_type_id == (int)EqType.WEAPON);
        else SwitchFilterEqTypeOptionOfAccessory(view is EqViewType.EQ_STR or EqViewType.EQ_AWAKE);
        UpdateDisplay();
    }

    public void SwitchFilterEqTypeOptionOfAccessory(bool setAsNoAccessory) =>
        (_FilterEqTypeDropdown.Options, _FilterEqTypeDropdown.Icons) = setAsNoAccessory
            ? ("すべて|武器|防具", "icon_gear|icon_weapon|icon_armor")
            : ("すべて|武器|防具|アクセ", "icon_gear|icon_weapon|icon_armor|icon_ring");

    /// <summary>Shows the icon for weapons or armour, because materials are of the same type as the piece.</summary>
    public void SwitchFilterEqTypeOptionImageOfWeaponAndProtector(bool setAsWeapon) =>
        (_FilterEqTypeDropdown.Options, _FilterEqTypeDropdown.Icons) =
            ("すべて|素材|装備品", setAsWeapon ? "icon_gear|icon_potion|icon_weapon" : "icon_gear|icon_potion|icon_armor");

    /// <summary>Updates the list and its controls.</summary>
    public void UpdateDisplay()
    {
        var target = EqSceneManager.TargetEqInfo;
        var isOwnKind = EqLists.IsMaterial(view) && EqTypeFilter > FILTER_EQTYPE.ITEM;
        var type = isOwnKind && target != null ? (FILTER_EQTYPE)target.eq_type_id : EqTypeFilter;
        var hasEnough = target != null && EqLists.IsAtLimit(view, target);
        _sortFilterList = EqLists.FilterAndSortEqInfoList(
            _unsortedPanelDataList, view, target, new(type, StyleTypeFilter, GetSortIdFromPrefs(), GetLockFlagFromPrefs()));
        UpdateAllFilterAndSortButtonState();
        _eqSelectScrollContentsObject.Fill(_sortFilterList, (EqPanel cell, EqPanelData row) => cell.Init(row), _noListDataText);
        if (hasEnough) _noListDataText.Hide();
        _enoughText.Show(hasEnough);
        if (_AutomaticButton)
            _AutomaticButton!.Enabled = _unsortedPanelDataList.Exists(row => EqLists.CanChoose(view, target, row, GetLockFlagFromPrefs()));
        ShowCount();
        UpdateSelectResetButton();
    }

    public void UpdateAllFilterAndSortButtonState()
    {
        _SortButton.Text = sortNames[(int)GetSortIdFromPrefs()];
        _FilterEqTypeDropdown.Value = EqLists.IsMaterial(view) ? (int)EqTypeFilter + 1 : Math.Max(0, (int)EqTypeFilter);
        _FilterStyleTypeDropdown.Value = Math.Max(0, (int)StyleTypeFilter);
        if (_FilterLockFlagButton) _FilterLockFlagButton!.Selected = GetLockFlagFromPrefs();
    }

    public void ClearSelectPanelIndexList() => Selection.Clear();
    public void UpdateInfiniteScroll() => _eqSelectScrollContentsObject.Refresh();

    public void UpdateSelectResetButton() => _SelectResetButton.Show(Selection.Count > 0);

    void ShowCount()
    {
        var count = Math.Min(_sortFilterList.Count, ApiCommonDto.userEqInfo?.eq_list.Count ?? 0);
        var most = ApiCommonDto.userEqInfo?.user_info?.max_eq_count ?? 0;
        var counted = count < most ? $"{count}" : $"<color={CommonConstants.COLORCODE_DARKRED}>{count}</color>";
        _eqListCountText.Text = EqTypeFilter == FILTER_EQTYPE.NONE ? $"{count}" : $"{counted}/{most}";
    }

    /// <summary>Updates only the marks of the chosen things.</summary>
    public void InitSelectState()
    {
        foreach (var cell in _eqSelectScrollContentsObject.Object.FindAll<EqPanel>()) cell.UpdateSelectState();
        UpdateSelectResetButton();
    }

    /// <summary>The position in the selection, from 1; 0 if it isn't chosen.</summary>
    public int NumberOf(EqPanelData row) => Selection.IndexOf(row) + 1;

    /// <summary>Sorts the list and removes the filters, before things are chosen automatically as material or for the sale.</summary>
    public void ShowAll(SORT_ID order)
    {
        SaveSortIdToPrefs(order);
        (_filterEqTypeID[TypeFilterView], _filterStyleTypeID[view]) = (FILTER_EQTYPE.NONE, FILTER_STYLETYPE.NONE);
        UpdateDisplay();
    }

    public void OnClickSortButton()
    {
        SoundManager.Tap();
        SaveSortIdToPrefs(EqLists.NextSort(view, GetSortIdFromPrefs()));
        UpdateDisplay();
    }

    public void OnClickFilterLockFlagButton()
    {
        SoundManager.Tap();
        SaveLockFlagToPrefs(!GetLockFlagFromPrefs());
        OnChangeFilter();
    }

    public void OnChangeFilterEqType(int option)
    {
        _filterEqTypeID[TypeFilterView] = (FILTER_EQTYPE)(option == 0 || EqLists.IsMaterial(view) ? option - 1 : option);
        OnChangeFilter();
    }

    public void OnChangeFilterStyleType(int option)
    {
        _filterStyleTypeID[view] = option == 0 ? FILTER_STYLETYPE.NONE : (FILTER_STYLETYPE)option;
        OnChangeFilter();
    }

    /// <summary>Shows the filtered list from its beginning.</summary>
    public void OnChangeFilter()
    {
        ToBeginning();
        UpdateDisplay();
        if (EqSceneManager.Exists) EqSceneManager.Instance.ShowDetailsIfNone();
    }

    public void OnClickOmakaseSelectButton() => EqSceneManager.Instance.ChooseAutomatically();
}
