namespace MirelQuorin;

/// <summary>Raises the level of a Style with books. How stands in StyleStrengthView.Material.cs.</summary>
public sealed partial class StyleStrengthView() :
    StyleRaisingView<StyleStrengthView>(new("S_STR_LAST_STYLE_ID", "S_STR_LAST_USER_STYLE_ID"), "tutorial_popup_idea_strengthen")
{
    static bool ChoosesStyle => ApiCommonDto._styleViewType == StyleViewType.STYLE_STR;

    public override void Renew()
    {
        if (!_MaterialSelectPanel.Shown) BuildSelectPanel();
        else if (Table.IsFor(Style)) ShowTable();
        else CloseMaterial();
    }

    public override bool StepBack()
    {
        if (!_MaterialSelectPanel.Shown) return false;
        CloseMaterial();
        return true;
    }

    /// <summary>What is said of the highest level: whoever can still awaken goes on from there.</summary>
    static string Highest(StyleEntity.StyleInfo style) => "レベル上限です" + (style.max_lv == style.comp_lv ? "" : "\n覚醒すると、まだ上がります");

    protected override void Describe(StyleEntity.StyleInfo style) => _HighestText.Text = Highest(style);

    protected override bool CanRise(StyleEntity.StyleInfo style) => style.lv != style.max_lv;

    public void OnButtonOpenSelectMaterial()
    {
        if (ClickManager.Tapped()) UserStyleStrengthInfoApi.Instance.PostData(Style.style_id, Style.user_style_id);
    }
}
