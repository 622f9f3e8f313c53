namespace MirelQuorin;

/// <summary>Raises the level of a Style with books. The list chooses whose; the rest stands in StyleStrengthView.Material.cs.</summary>
public sealed partial class StyleStrengthView : SingletonComponentFast<StyleStrengthView>, IStyleView
{
    const int Ordinary = 1, OfSkills = 2;

    static readonly StyleChoice choice = new("S_STR_LAST_STYLE_ID", "S_STR_LAST_USER_STYLE_ID");
    static int _switchListTypeId = Ordinary;

    CommonStyleSelectPanel _StyleListPanel;
    SceneObject _StyleSelectPanel;
    StyleParameterList _CharacterDetailPanel;
    Button _SubmitButton, _RevolutionSubmitButton, _SwitchStyleButton, _SwitchSkillButton;

    static bool ChoosesStyle => ApiCommonDto._styleViewType == StyleViewType.STYLE_STR;

    public void Init()
    {
        _switchListTypeId = Ordinary;
        _MaterialSelectPanel.Hide();
        _StyleSelectPanel.Hide();
        if (ChoosesStyle) BuildSelectPanel();
    }

    void IStyleView.Renew()
    {
        if (_MaterialSelectPanel.Shown) RefreshViewSelectMaterial();
        else BuildSelectPanel();
    }

    bool IStyleView.StepBack()
    {
        if (!_MaterialSelectPanel.Shown) return false;
        CloseMaterial();
        return true;
    }

    void BuildSelectPanel()
    {
        CommonView.Instance.OnTutorial("tutorial_popup_idea_strengthen");
        ShowGold();
        _StyleSelectPanel.Show();
        choice.Recall();
        ShowChosen();
        _StyleListPanel.Init(ApiCommonDto.userStyleInfo!.style_list, FileConstants.FILE_OPTION_XS, OnStyle, "");
        ShowSwitch();
    }

    static void ShowGold() =>
        CommonView.Instance.SetHeader(CommonConstants.ITEM_GOLD_ID, 1, ApiCommonDto.userStyleInfo!.user_info.gold);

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
        _SubmitButton.Shown = style.lv != style.max_lv;
        _RevolutionSubmitButton.Shown = StyleParameterList.CanRevolve(style);
    }

    public static void Remember(StyleEntity.StyleInfo style) => choice.Remember(style);

    /// <param name="others">Takes those that can't rise any higher: they are shown, but last.</param>
    public static List<StyleEntity.StyleInfo> StyleFilterSort(int filter, int sort, List<StyleEntity.StyleInfo> others)
    {
        var fitting = ApiCommonDto.userStyleInfo!.style_list.Where(style => IsListed(style, _switchListTypeId) && StyleOrders.Passes(filter, style))
            .ToLookup(style => style.lv != style.max_lv || StyleParameterList.CanRevolve(style));
        others.AddRange(fitting[false]);
        return StyleOrders.Of(StyleViewType.STYLE_STR).Sort(fitting[true], sort);
    }

    /// <summary>What an event raises isn't the player's to raise. Styles that are there for their skill have a list of their own.</summary>
    internal static bool IsListed(StyleEntity.StyleInfo style, int listType) =>
        style.grow_flag != "1" && style.skill_flag == (listType == OfSkills ? "1" : "0");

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
        if (ClickManager.Tapped()) UserStyleStrengthInfoApi.Instance.PostData(Style.style_id, Style.user_style_id);
    }

    public void OnButtonSubmitRevolution()
    {
        SoundManager.Tap();
        StyleSceneManager.Instance.OnRevolutionView();
    }

    protected override void OnHide() => _StyleListPanel.Hide();
}
