namespace MirelQuorin;

/// <summary>Raises the level of a Style with books, which are chosen in StyleStrengthView.Material.cs.</summary>
public sealed partial class StyleStrengthView() :
    StyleRaisingView<StyleStrengthView>(new("S_STR_LAST_STYLE_ID", "S_STR_LAST_USER_STYLE_ID"), "tutorial_popup_idea_strengthen")
{
    public Button StrengthButton => _SubmitButton;

    static bool ChoosesStyle => ApiCommonDto._styleViewType == StyleViewType.STYLE_STR;

    public override void Renew()
    {
        if (!_MaterialSelectPanel.Shown) BuildSelectPanel();
        else if (StrengthInfo.IsFor(Style)) OpenSelectMaterial();
        else CloseMaterial();
    }

    public override bool StepBack()
    {
        if (!_MaterialSelectPanel.Shown) return false;
        CloseMaterial();
        return true;
    }

    /// <summary>The text at the highest level, with a hint if awakening can still raise it.</summary>
    static string HighestLevelText(StyleEntity.StyleInfo style) => "レベル上限です" + (style.max_lv == style.comp_lv ? "" : "\n覚醒すると、まだ上がります");

    protected override void ShowExtraText(StyleEntity.StyleInfo style) => _HighestText.Text = HighestLevelText(style);

    protected override bool CanBeRaised(StyleEntity.StyleInfo style) => style.lv != style.max_lv;

    public void OnButtonOpenSelectMaterial()
    {
        if (ClickManager.TryTap()) UserStyleStrengthInfoApi.Instance.PostData(Style.style_id, Style.user_style_id);
    }
}
