namespace MirelQuorin;

/// <summary>The list of all the player's Styles. Choosing one opens its page.</summary>
public sealed class StyleListView : SingletonComponentFast<StyleListView>, IStyleView
{
    CommonStyleSelectPanel _StyleListPanel;
    StyleParameterList _CharacterDetailPanel;

    public void Init() => RefreshView();
    void IStyleView.Renew() => RefreshView();

    public void RefreshView()
    {
        _StyleListPanel.Init(ApiCommonDto.userStyleInfo!.style_list, FileConstants.FILE_OPTION_XS, OnButtonDetail, "");
        _CharacterDetailPanel.Shown = StyleSceneManager.CurrentStyleInfo != null;
        if (StyleSceneManager.CurrentStyleInfo is { } style) _CharacterDetailPanel.Init(style);
    }

    public static List<StyleEntity.StyleInfo> StyleFilterSort(int filter, int sort) => StyleSorting.FilterAndSort(StyleViewType.STYLE_LIST_A, filter, sort);

    public void OnButtonDetail() => StyleSceneManager.Instance.OpenStyleDetailView();

    /// <summary>Opens the page of the Style that is already marked.</summary>
    public void OnButtonOpenDetail()
    {
        if (ClickManager.TryTap()) OnButtonDetail();
    }

    protected override void OnHide() => _StyleListPanel.Hide();
}
