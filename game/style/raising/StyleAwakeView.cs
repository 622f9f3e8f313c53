namespace MirelQuorin;

/// <summary>
/// Raises the level that a Style can reach, by some steps at once. The list chooses whose; the rest stands in StyleAwakeView.Material.cs.
/// </summary>
public sealed partial class StyleAwakeView : SingletonComponentFast<StyleAwakeView>, IStyleView
{
    const int Ordinary = 1, OfSkills = 2;

    static readonly StyleChoice choice = new("S_AWAKE_LAST_STYLE_ID", "S_AWAKE_LAST_USER_STYLE_ID");
    static int _switchListTypeId = Ordinary;

    CommonStyleSelectPanel _StyleListPanel;
    SceneObject _StyleSelectPanel;
    StyleParameterList _CharacterDetailPanel;
    Label _CompLevelText;
    Button _SubmitButton, _RevolutionSubmitButton, _SwitchStyleButton, _SwitchSkillButton;

    public void Init()
    {
        _switchListTypeId = Ordinary;
        var chooses = ApiCommonDto._styleViewType == StyleViewType.STYLE_AWAKE;
        (_StyleSelectPanel.Shown, _MaterialSelectPanel.Shown) = (chooses, !chooses);
        if (chooses) BuildSelectPanel();
        else BuildMaterialPanel();
    }

    void IStyleView.Renew() => Init();

    void BuildSelectPanel()
    {
        CommonView.Instance.OnTutorial("tutorial_popup_idea_awaken");
        ShowGold();
        choice.Recall();
        ShowChosen();
        _StyleListPanel.Init(ApiCommonDto.userStyleInfo!.style_list, FileConstants.FILE_OPTION_XS, OnStyle, "");
        ShowSwitch();
    }

    static void ShowGold() => CommonView.Instance.SetHeader(CommonConstants.ITEM_GOLD_ID, 1, Gold);

    void OnStyle()
    {
        choice.Remember(Style);
        ShowChosen();
    }

    void ShowChosen()
    {
        _CharacterDetailPanel.Shown = StyleSceneManager.CurrentStyleInfo != null;
        if (StyleSceneManager.CurrentStyleInfo is not { } style) return;
        _CharacterDetailPanel.Init(style);
        _CompLevelText.Text = $"{style.max_lv}<size=28> / {style.comp_lv}</size>";
        _SubmitButton.Shown = style.max_lv != style.comp_lv;
        _RevolutionSubmitButton.Shown = StyleParameterList.CanRevolve(style);
    }

    public static void Remember(StyleEntity.StyleInfo style) => choice.Remember(style);

    /// <param name="others">Takes those that can't be awakened any more: they are shown, but last.</param>
    public static List<StyleEntity.StyleInfo> StyleFilterSort(int filter, int sort, List<StyleEntity.StyleInfo> others)
    {
        var listed = ApiCommonDto.userStyleInfo!.style_list.FindAll(style => StyleStrengthView.IsListed(style, _switchListTypeId));
        others.AddRange(listed.Where(style => style.max_lv == style.comp_lv && !StyleParameterList.CanRevolve(style) && StyleOrders.Passes(filter, style)));
        // What is ready for a new rarity is always in sight.
        var ready = listed.Where(style => StyleParameterList.CanRevolve(style) || style.max_lv != style.comp_lv && StyleOrders.Passes(filter, style));
        return StyleOrders.Of(StyleViewType.STYLE_AWAKE).Sort(ready, sort);
    }

    void ShowSwitch()
    {
        var offered = ApiCommonDto._styleSkillFlag != "0" && ApiCommonDto.userStyleInfo!.style_list.Exists(style => style.skill_flag == "1");
        _SwitchSkillButton.Shown = offered && _switchListTypeId == Ordinary;
        _SwitchStyleButton.Shown = offered && _switchListTypeId == OfSkills;
    }

    public void OnSwitchSkill(int type)
    {
        SoundManager.Tap();
        _switchListTypeId = type;
        ShowSwitch();
        _StyleListPanel.OnValueChangeFilter();
    }

    public void OnButtonOpenSelectMaterial()
    {
        if (ClickManager.Tapped()) UserStyleAwakeInfoApi.Instance.PostData(Style.style_id, Style.user_style_id, false);
    }

    public void OnButtonOpenStyleSelect()
    {
        if (ClickManager.Tapped()) StyleSceneManager.Instance.OpenStyleAwake();
    }

    public void OnButtonSubmitRevolution()
    {
        SoundManager.Tap();
        StyleSceneManager.Instance.OnRevolutionView();
    }

    protected override void OnHide() => _StyleListPanel.Hide();
}
