namespace MirelQuorin;

// Chooses a piece for one slot, and compares it with the one that is worn.
public sealed partial class StyleEquipView
{
    static readonly Rgba same = Rgba.Parse(CommonConstants.COLORCODE_WHITESMOKE), better = Rgba.Parse(CommonConstants.COLORCODE_SKYBLUE),
        worse = Rgba.Parse(CommonConstants.COLORCODE_DARKRED);

    /// <summary>The stats that are always shown for each kind of equipment. Others are added if a piece has them.</summary>
    static readonly Dictionary<EqType, string[]> mainStats = new()
    {
        [EqType.WEAPON] = ["atk", "skt", "cri_rate", "cri_dmg"], [EqType.PROTECTOR] = ["hp", "def", "guard_rate", "guard_dmg"],
        [EqType.ACCESSORY] = ["hp", "skt", "agi", "avd"],
    };

    /// <summary>The number of stats for which a piece's tag has room.</summary>
    const int MostStats = 9;

    SceneObject _EquipSelectPanel;
    StyleParameterList _BeforeEq, _AfterEq;
    SceneObject _NonEqBefore, _NonEqAfter, _EquipChange, _EqChangeWarning;
    Template _BeforeRow, _AfterRow;
    CommonImage _EqChangeStyleIcon;
    Label _EqChangeWarningText, _KindText, _ChosenText;
    Button _SubmitEquipButton, _SortButton;
    DropDown _FilterDropDown, _FilterDropdownAccsesory;
    CellRows _ScrollContent;
    Scroll _PieceScroll;
    SceneObject _EmptyText;
    UserStyleEqApi.EditType _EditType;
    EquipmentEntity.EqInfo? _BeforeEqInfo, _AfterEqInfo;

    /// <summary>The pieces as listed. The first entry is null, which empties the slot, if something is worn there.</summary>
    List<EquipmentEntity.EqInfo?> _SelectEqList = [];
    int _SelectItemIndex = -1;

    /// <summary>The names of the sort orders and of the kinds of equipment, and the icons of the colours.</summary>
    string _Ways = "", _Kinds = "", _Marks = "";

    static EquipmentFilter Filter => EquipmentFilter.Of(Scene.SlotType);

    public IReadOnlyList<EquipmentEntity.EqInfo?> SelectEqList => _SelectEqList;

    public void OpenEquipSelectPanel()
    {
        if (View == StyleViewType.STYLE_DETAIL)
        {
            CommonView.Instance.SetOverlayHeader(this, "イデア装備", false);
            (_StyleSelectPanel.Shown, _EquipSettingPanel.Shown) = (false, false);
        }
        _StyleListPanel.Hide();
        _EquipSelectPanel.Show();
        var kind = _Kinds.Split('|')[(int)Filter.Type - 1];
        (_KindText.Text, _ChosenText.Text) = ("いまの" + kind, "選んだ" + kind);
        _FilterDropDown.Value = Filter.ColourFilter;
        _FilterDropdownAccsesory.Value = Filter.StatFilter;
        var two = _FilterDropdownAccsesory.Shown = Filter.Type == EqType.ACCESSORY;
        // With two filters, there is less room for each.
        (_EquipSelectPanel.State, _FilterDropDown.Icons) = two ? ("accessory", "") : ("", _Marks);
        ShowList();
    }

    public static List<EquipmentEntity.EqInfo> EqFilterSort() => Filter.FilterAndSort(ApiCommonDto.userStyleInfo!.eq_list, Style.style_id);

    /// <summary>Shows the list from the beginning, with nothing chosen: the chosen index would mean another piece after a change.</summary>
    void ShowList()
    {
        _SelectItemIndex = -1;
        _PieceScroll.ToBeginning();
        ShowPieces();
    }

    void ShowPieces()
    {
        _BeforeEqInfo = StyleSceneManager.GetEqData(Style.style_id, (int)Scene.SlotType);
        _SortButton.Text = _Ways.Split('|')[Filter.Sorts.SelectedIndex];
        _SelectEqList = [.. _BeforeEqInfo == null ? [] : new EquipmentEntity.EqInfo?[] { null }, .. EqFilterSort()];
        _ScrollContent.Fill(_SelectEqList.Count, (cell, index) =>
            cell.Find<StyleEquipItem>()!.Init(_SelectEqList[index], index == _SelectItemIndex, () => UpdateAfterEq(index)));
        _EmptyText.Shown = _SelectEqList.Count == 0;
        UpdateAfterEq(_SelectItemIndex < 0 ? -1 : _SelectEqList.FindIndex(piece => piece?.user_eq_id == _AfterEqInfo?.user_eq_id));
    }

    public void UpdateAfterEq(int index)
    {
        _SelectItemIndex = index;
        _ScrollContent.Refresh();
        var piece = _AfterEqInfo = index < 0 ? null : _SelectEqList[index];
        (_AfterEq.Shown, _NonEqAfter.Shown, _EquipChange.Shown) = (piece != null, piece == null, index >= 0);
        (_BeforeEq.Shown, _NonEqBefore.Shown) = (_BeforeEqInfo != null, _BeforeEqInfo == null);
        _NonEqAfter.State = index >= 0 ? "removing" : "";
        _SubmitEquipButton.Enabled = index >= 0;
        _SubmitEquipButton.Text = index >= 0 && piece == null ? "はずす" : "装備する";
        if (_BeforeEqInfo != null) _BeforeEq.Init(_BeforeEqInfo);
        if (piece != null) _AfterEq.Init(piece);
        Compare();
        ShowWarning(piece);
    }

    /// <summary>Shows the same stats in the same order for both pieces. If there are too many, those that neither piece has are left out.</summary>
    void Compare()
    {
        var stats = Stat.All.Where(stat => mainStats[Filter.Type].Contains(stat.Field) || HasOne(stat)).ToList();
        if (stats.Count > MostStats) stats.RemoveAll(stat => !HasOne(stat));
        _BeforeRow.Fill(_BeforeEqInfo == null ? [] : stats, (StatValueRow row, Stat stat) => row.Init(stat, ValueOf(stat, _BeforeEqInfo), same));
        _AfterRow.Fill(_AfterEqInfo == null ? [] : stats, (StatValueRow row, Stat stat) =>
        {
            var (before, after) = (ValueOf(stat, _BeforeEqInfo), ValueOf(stat, _AfterEqInfo));
            row.Init(stat, after, after > before ? better : after < before ? worse : same);
        });

        bool HasOne(Stat stat) => ValueOf(stat, _BeforeEqInfo) != 0 || ValueOf(stat, _AfterEqInfo) != 0;
    }

    static float ValueOf(Stat stat, EquipmentEntity.EqInfo? piece) =>
        piece == null ? 0 : StyleStats.GetBonus(stat, piece, StyleStats.GetFactors(piece, Style, ApiCommonDto._styleTypeRate));

    /// <summary>Warns if another Style wears the piece.</summary>
    void ShowWarning(EquipmentEntity.EqInfo? piece)
    {
        var wearer = piece == null ? null : ApiCommonDto.userStyleInfo!.style_list.Find(style => style.style_id == piece.style_id);
        _EqChangeWarning.Shown = wearer != null;
        if (wearer == null) return;
        _EqChangeStyleIcon.SetImage((int)FileType.Unit, wearer.style_id, wearer.chara_id, FileConstants.FILE_OPTION_ICON, true);
        _EqChangeWarningText.Text = $"{wearer.style_name}が\n装備しています";
    }

    public void OnButtonManualEquip()
    {
        if (_SelectItemIndex < 0 || !ClickManager.TryTap()) return;
        Post(UserStyleEqApi.EditType.SET_MANUAL, $"{_AfterEqInfo?.eq_type_id ?? 0}", _AfterEqInfo?.user_eq_id ?? "0");
    }

    public void OnButtonCloseEquipSelectPanel()
    {
        SoundManager.Tap();
        CloseSelectPanel();
    }

    /// <summary>Goes back to the view from which the slot was opened.</summary>
    void CloseSelectPanel()
    {
        _EquipSelectPanel.Hide();
        if (View == StyleViewType.STYLE_EQUIPMENT) _StyleListPanel.Show();
        if (View != StyleViewType.STYLE_DETAIL) return;
        Hide();
        CommonView.Instance.MenuSetting();
        StyleDetailView.Instance.RefreshView(true);
    }

    public void OnButtonFillter() => _FilterDropDown.Open();
    public void OnButtonFillterAccsesory() => _FilterDropdownAccsesory.Open();

    public void OnChangeValueFillter(int value)
    {
        Filter.ColourFilter = value;
        ShowList();
    }

    public void OnChangeValueFillterAccsesory(int value)
    {
        Filter.StatFilter = value;
        ShowList();
    }

    public void OnButtonSort()
    {
        SoundManager.Tap();
        Filter.Sorts.Next();
        ShowList();
    }
}
