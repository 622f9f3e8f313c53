/*
 * Lets the player pick a Style, see what it wears and change it by slot or automatically. Renew is
 * the centre: it makes sure that there is a usable current Style, then shows the panel that fits
 * the view type. The Style and the slot are shared through StyleSceneManager, so OpenSlot only
 * sets the slot and asks the scene to open the choice. Changes leave through Post, and
 * ResultEquipApi then closes the choice if needed and draws everything again.
 */
namespace MirelQuorin;

/// <summary>
/// Changes the equipment of a Style: a list to choose the Style, and five rows for its slots. The piece for a slot is chosen in
/// StyleEquipView.Choice.cs.
/// </summary>
public sealed partial class StyleEquipView : SingletonComponentFast<StyleEquipView>, IStyleView
{
    /// <summary>
    /// ShowRows pairs slots[i] with _EqWeaponList[i], so that list needs a row for each value of
    /// SlotType, in the order of their numbers.
    /// </summary>
    static readonly SlotType[] slots = Enum.GetValues<SlotType>();

    CommonStyleSelectPanel _StyleListPanel;
    SceneObject _StyleSelectPanel, _EquipSettingPanel;
    StyleParameterList _CharacterDetailPanel, _ParamPanelSetting;
    WornIcons _EqIconList;
    StyleDetailViewSkillItem _WeaponSkillItem, _ProtectorAbillityItem;
    SceneObject _SkillPanel, _ResistPanel, _NoSkillText;
    Button _SkillButton, _ResistButton;
    Figure _ImageChara;
    Button _ShowChange;
    List<StyleEquipSettingItem> _EqWeaponList;
    StyleEquipSettingItem.DisplayType _DisplayType;

    static StyleViewType View => ApiCommonDto._styleViewType;
    /// <summary>
    /// Only valid while a Style is chosen. Renew returns before it builds a panel if there is none.
    /// </summary>
    static StyleEntity.StyleInfo Style => StyleSceneManager.CurrentStyleInfo!;
    static StyleSceneManager Scene => StyleSceneManager.Instance;

    public void Init()
    {
        // Must be hidden before Renew, which otherwise would only refresh the list of pieces and
        // return.
        _EquipSelectPanel.Hide();
        ShowTab(true);
        Renew();
    }

    public void Renew()
    {
        // While the pieces for a slot are listed, only they are refreshed. The panels and the
        // current Style stay as they are.
        if (_EquipSelectPanel.Shown)
        {
            ShowPieces();
            return;
        }
        // A Style whose skill_flag is "1" can't stay current here. The first one without that flag
        // replaces it, or null if there is none.
        if (StyleSceneManager.CurrentStyleInfo is null or { skill_flag: "1" })
            StyleSceneManager.CurrentStyleInfo = ApiCommonDto.userStyleInfo!.style_list.Find(style => style.skill_flag != "1");
        (_StyleSelectPanel.Shown, _EquipSettingPanel.Shown) = (View == StyleViewType.STYLE_EQUIPMENT, View == StyleViewType.STYLE_EQUIPMENT_ITEM);
        if (StyleSceneManager.CurrentStyleInfo == null) return;
        if (_StyleSelectPanel.Shown) BuildSelectPanel();
        else if (_EquipSettingPanel.Shown) BuildSettingPanel();
    }

    /// <summary>
    /// Closes only the choice of a piece. False means that there was nothing to close here.
    /// </summary>
    bool IStyleView.StepBack()
    {
        if (!_EquipSelectPanel.Shown) return false;
        CloseSelectPanel();
        return true;
    }

    void BuildSelectPanel()
    {
        ShowDetails();
        _StyleListPanel.Init(ApiCommonDto.userStyleInfo!.style_list, FileConstants.FILE_OPTION_XS, ShowDetails, "");
    }

    public static List<StyleEntity.StyleInfo> StyleFilterSort(int filter, int sort) => StyleSorting.FilterAndSort(StyleViewType.STYLE_EQUIPMENT, filter, sort);

    void ShowDetails()
    {
        _CharacterDetailPanel.Init(Style);
        _EqIconList.Init(StyleSceneManager.CurrentStyleEquipList);
        Show(_WeaponSkillItem, EqType.WEAPON);
        Show(_ProtectorAbillityItem, EqType.PROTECTOR);
        // Reads what the two calls above have just set, so it has to follow them.
        _NoSkillText.Shown = !_WeaponSkillItem.Shown && !_ProtectorAbillityItem.Shown;

        static void Show(StyleDetailViewSkillItem row, EqType type)
        {
            // A skill belongs to a kind of equipment if its skill_org_id is the number of that
            // kind. If several match, the last one counts. The piece found below may be null, and
            // the skill is shown all the same.
            var skill = Style.skill_list.FindLast(skill => skill.skill_org_id == $"{(int)type}");
            row.Shown = skill != null;
            if (skill == null) return;
            var from = StyleSceneManager.CurrentStyleEquipList.FindLast(piece => piece.eq_type_id == (int)type);
            row.Init(skill, from, false);
            row.OnSelect = () => StyleSkillPopUp.Instance.Open(skill, from);
        }
    }

    void ShowTab(bool skills)
    {
        (_SkillPanel.Shown, _ResistPanel.Shown) = (skills, !skills);
        (_SkillButton.Selected, _ResistButton.Selected) = (skills, !skills);
    }

    public void OnButtonSwitchSkill()
    {
        SoundManager.Tap();
        ShowTab(true);
    }

    public void OnButtonSwitchResist()
    {
        SoundManager.Tap();
        ShowTab(false);
    }

    void BuildSettingPanel()
    {
        _ImageChara.Load(Style.image_id, Style.chara_id);
        _ParamPanelSetting.Init(Style);
        ShowRows();
    }

    void ShowRows()
    {
        for (var i = 0; i < slots.Length; i++)
        {
            _EqWeaponList[i].Init(StyleSceneManager.GetEqData(Style.style_id, (int)slots[i]), slots[i]);
            _EqWeaponList[i].UpdateView(_DisplayType);
        }
        _ShowChange.Selected = _DisplayType == StyleEquipSettingItem.DisplayType.SubParam;
    }

    public void OnButtonShowChange()
    {
        SoundManager.Tap();
        // Switches between two values only. Max is never reached, and anything other than
        // BaseParam leads back to BaseParam.
        _DisplayType = _DisplayType == StyleEquipSettingItem.DisplayType.BaseParam
            ? StyleEquipSettingItem.DisplayType.SubParam : StyleEquipSettingItem.DisplayType.BaseParam;
        ShowRows();
    }

    public void OnButtonOpenEquipSettingPanel()
    {
        if (ClickManager.TryTap()) Scene.OpenStyleEquipItem();
    }

    public void OnButtonWeaponSetting() => OpenSlot(SlotType.WEAPON_A);
    public void OnButtonProtectorSetting() => OpenSlot(SlotType.PROTECTOR_A);
    public void OnButtonAccessory1Setting() => OpenSlot(SlotType.ACCESSORY_A);
    public void OnButtonAccessory2Setting() => OpenSlot(SlotType.ACCESSORY_B);
    public void OnButtonAccessory3Setting() => OpenSlot(SlotType.ACCESSORY_C);

    public void OpenSlot(SlotType slot)
    {
        SoundManager.Tap();
        // Set before the choice opens, because its filter, its list and the later request all read
        // the slot from the scene.
        Scene.SlotType = slot;
        Scene.OpenStyleEquipItemSet();
    }

    public void OnButtonAutoEquip()
    {
        SoundManager.Tap();
        CommonLoading.Instance.FinalQuestion("現在の各装備を解除して\n自動で強い順に装備を行います。", () =>
        {
            SoundManager.Tap();
            Post(UserStyleEqApi.EditType.SET_AUTO);
        }, ApiCommonDto.PopupCancel);
    }

    /// <summary>
    /// Remembers the kind of edit for ResultEquipApi. The automatic edit leaves eqType and piece
    /// null, while emptying a slot by hand sends "0" for both.
    /// </summary>
    void Post(UserStyleEqApi.EditType edit, string? eqType = null, string? piece = null)
    {
        _EditType = edit;
        UserStyleEqApi.Instance.PostData(Style.style_id, $"{(int)edit}", $"{(int)Scene.SlotType}", eqType, piece);
    }

    public void ResultEquipApi()
    {
        // Closing comes first, or Renew would only refresh the list of pieces. In the detail view,
        // closing also hides this whole view, and the check of Shown then skips Renew.
        if (_EditType == UserStyleEqApi.EditType.SET_MANUAL) CloseSelectPanel();
        if (Shown) Renew();
    }

    protected override void OnHide() => _StyleListPanel.Hide();
}
