namespace MirelQuorin;

/// <summary>A list of equipment with its filters and its order. Where several things are chosen at once, it keeps them in their order.</summary>
public sealed class EqSelectionView : Component
{
    static readonly string[] orders = ["レア度順", "レア度↑", "レア度↓", "レベル↑", "レベル↓", "古い順", "新しい順"];

    CellRows _eqSelectScrollContentsObject;
    Scroll _Scroll;
    Button _SortButton;
    DropDown _FilterEqTypeDropdown, _FilterStyleTypeDropdown;
    Button? _FilterLockFlagButton;
    SceneObject? _SelectResetButton;
    Label _eqListCountText;
    SceneObject _noListDataText;
    EqViewType view;
    List<EqPanelData> all = [];

    // By view; those that choose one piece share a filter of types.
    readonly Dictionary<EqViewType, int> types = [], colours = [];

    /// <summary>What is chosen, in the order in which it was.</summary>
    public List<EqPanelData> Selection { get; } = [];

    /// <summary>What the player sees now.</summary>
    public List<EqPanelData> Rows { get; private set; } = [];

    EqViewType TypeOf => EqLists.IsMaterial(view) || view == EqViewType.EQ_SELL ? view : EqViewType.EQ_LIST;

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

    EqLists.SORT_ID Order
    {
        get => (EqLists.SORT_ID)Settings.Player.Get(SortSetting, (int)(TypeOf == EqViewType.EQ_LIST ? EqLists.SORT_ID.REGISTDATE_DESCENDING : EqLists.SORT_ID.RARITY_DESCENDING));
        set => Settings.Player.Set(SortSetting, (int)value);
    }

    bool HidesLocked
    {
        get => Settings.Player.Get(LockSetting, 1) == 1;
        set => Settings.Player.Set(LockSetting, value ? 1 : 0);
    }

    public void Init(EqViewType view)
    {
        if (this.view != view) _Scroll.ToBeginning();
        this.view = view;
        Selection.Clear();
        var target = EqSceneManager.TargetEqInfo;
        all = EqLists.All(view, target);
        (_FilterEqTypeDropdown.Options, _FilterEqTypeDropdown.Icons) = view switch
        {
            EqViewType.EQ_STR or EqViewType.EQ_AWAKE => ("すべて|武器|防具", "icon_gear|icon_weapon|icon_armor"),
            EqViewType.EQ_STR_ITEM or EqViewType.EQ_AWAKE_ITEM => ("すべて|素材|装備品", "icon_gear|icon_potion|icon_weapon"),
            _ => ("すべて|武器|防具|アクセ", "icon_gear|icon_weapon|icon_armor|icon_ring"),
        };
        UpdateDisplay();
    }

    /// <summary>Draws list and controls anew.</summary>
    public void UpdateDisplay()
    {
        int type = types.GetValueOrDefault(TypeOf, -1), colour = colours.GetValueOrDefault(view, -1);
        var target = EqSceneManager.TargetEqInfo;
        var material = EqLists.IsMaterial(view);
        Rows = EqLists.Shown(all, view, target, new(material && type > 0 ? target?.eq_type_id ?? -1 : type, colour, Order, HidesLocked));
        _SortButton.Text = orders[(int)Order];
        _FilterEqTypeDropdown.Value = material ? type + 1 : Math.Max(0, type);
        _FilterStyleTypeDropdown.Value = Math.Max(0, colour);
        if (_FilterLockFlagButton) _FilterLockFlagButton!.Selected = HidesLocked;
        _eqSelectScrollContentsObject.Fill(Rows, (EqPanel cell, EqPanelData row) => cell.Init(row), _noListDataText);
        ShowCount(type);
        _SelectResetButton.Show(Selection.Count > 0);
    }

    void ShowCount(int type)
    {
        var count = Math.Min(Rows.Count, ApiCommonDto.userEqInfo?.eq_list.Count ?? 0);
        var most = ApiCommonDto.userEqInfo?.user_info?.max_eq_count ?? 0;
        _eqListCountText.Text = type == -1 ? $"{count}" : $"{count}/{most}";
        _eqListCountText.Object.State = type != -1 && count >= most ? "full" : "";
    }

    /// <summary>Only the marks of what is chosen have changed.</summary>
    public void InitSelectState()
    {
        foreach (var cell in _eqSelectScrollContentsObject.Object.FindAll<EqPanel>()) cell.UpdateSelectState();
        _SelectResetButton.Show(Selection.Count > 0);
    }

    /// <summary>The first, second … that was chosen; 0: it isn't.</summary>
    public int NumberOf(EqPanelData row) => Selection.IndexOf(row) + 1;

    /// <summary>Shows all there is in an order; the automatic choice begins with that.</summary>
    public void ShowAll(EqLists.SORT_ID order)
    {
        (Order, types[TypeOf], colours[view]) = (order, -1, -1);
        UpdateDisplay();
    }

    public void OnClickSortButton()
    {
        SoundManager.Tap();
        Order = EqLists.Next(view, Order);
        UpdateDisplay();
    }

    public void OnClickFilterLockFlagButton()
    {
        SoundManager.Tap();
        HidesLocked = !HidesLocked;
        _Scroll.ToBeginning();
        UpdateDisplay();
    }

    public void OnChangeFilterEqType(int option)
    {
        types[TypeOf] = EqLists.IsMaterial(view) ? option - 1 : option == 0 ? -1 : option;
        _Scroll.ToBeginning();
        UpdateDisplay();
    }

    public void OnChangeFilterStyleType(int option)
    {
        colours[view] = option == 0 ? -1 : option;
        _Scroll.ToBeginning();
        UpdateDisplay();
    }

    public void OnClickOmakaseSelectButton() => EqSceneManager.Instance.ChooseAutomatically();
    public void OnEqClearSelectButton() => EqSceneManager.Instance.ClearSelection();
}
