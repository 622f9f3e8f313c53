namespace MirelQuorin;

/// <summary>Raises the highest level that a Style can reach, by one or more steps. Their number is chosen in StyleAwakeView.Material.cs.</summary>
public sealed partial class StyleAwakeView() :
    StyleRaisingView<StyleAwakeView>(new("S_AWAKE_LAST_STYLE_ID", "S_AWAKE_LAST_USER_STYLE_ID"), "tutorial_popup_idea_awaken")
{
    Label _CompLevelText;

    public Button AwakeButton => _SubmitButton;

    public override void Renew()
    {
        if (ApiCommonDto._styleViewType == StyleViewType.STYLE_AWAKE) BuildSelectPanel();
        else BuildMaterialPanel();
    }

    protected override bool CanBeRaised(StyleEntity.StyleInfo style) => style.max_lv != style.comp_lv;

    protected override void ShowExtraText(StyleEntity.StyleInfo style) => _CompLevelText.Text = $"{style.max_lv}<size=28> / {style.comp_lv}</size>";

    /// <summary>Styles that are ready for a new rarity are shown whatever the filter is.</summary>
    protected override bool MatchesFilter(int filter, StyleEntity.StyleInfo style) => StyleParameterList.CanRevolve(style) || base.MatchesFilter(filter, style);

    public void OnButtonOpenSelectMaterial()
    {
        if (ClickManager.TryTap()) UserStyleAwakeInfoApi.Instance.PostData(Style.style_id, Style.user_style_id, false);
    }

    public void ResultAwakeInfoApi() => StyleSceneManager.Instance.OpenStyleAwakeItem();

    protected override void OpenList() => StyleSceneManager.Instance.OpenStyleAwake();
}
