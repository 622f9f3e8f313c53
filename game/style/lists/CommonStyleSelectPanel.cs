namespace MirelQuorin;

/// <summary>The player's Styles as a list of cards. All views of the scene share it to let the player choose a Style.</summary>
public sealed class CommonStyleSelectPanel : Component
{
    CellRows _ItemStyleList;
    Scroll _Scroll;
    Button _SortButton;
    DropDown _FilterDropDown;
    SceneObject _EmptyText;
    Label _CountText;

    /// <summary>The names of the sort orders, for views with six of them and for views with three.</summary>
    string _SixWays = "", _ThreeWays = "";

    List<StyleEntity.StyleInfo> styles = [];
    string _iconOption = "";
    Action? onSelect;
    (string Id, string Copy) marked;

    /// <summary>Scroll position and colour filter of each view's list, so that the player finds it as it was.</summary>
    readonly Dictionary<StyleViewType, ((double X, double Y) Place, int Colour)> savedPositions = [];
    StyleViewType openView;

    static StyleViewType View => ApiCommonDto._styleViewType;
    static SortOptions<StyleEntity.StyleInfo> Sorts => StyleSorting.Of(View);

    /// <param name="chara_id">Only the Styles of this character; "" for all.</param>
    public void Init(List<StyleEntity.StyleInfo> styleList, string iconOption, Action? OnSelect, string chara_id)
    {
        Show();
        styles = [.. styleList.Where(style => chara_id == "" || style.chara_id == chara_id).DistinctBy(style => (style.style_id, style.user_style_id))];
        (_iconOption, onSelect) = (iconOption, OnSelect);
        if (openView != View)
        {
            savedPositions[openView] = (_Scroll.Offset, _FilterDropDown.Value);
            openView = View;
            _Scroll.ToBeginning();
            (_Scroll.Offset, _FilterDropDown.Value) = savedPositions.GetValueOrDefault(openView);
        }
        Object.State = View switch { StyleViewType.STYLE_GIFT => "gift", StyleViewType.STYLE_STR or StyleViewType.STYLE_AWAKE => "gold", _ => "" };
        ShowSortOrder();
        Refresh();
    }

    void ShowSortOrder()
    {
        var ways = (View is StyleViewType.STYLE_STR or StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_EQUIPMENT ? _ThreeWays : _SixWays).Split('|');
        _SortButton.Text = ways[Math.Min(Sorts.SelectedIndex, ways.Length - 1)];
    }

    public void Refresh()
    {
        var (list, others) = List();
        marked = StyleSceneManager.CurrentStyleInfo is { } current ? (current.style_id, current.user_style_id) : default;
        List<StyleEntity.StyleInfo> shown = [.. list.Concat(others).Where(styles.Contains)];
        _ItemStyleList.Fill(shown, (StyleListItem cell, StyleEntity.StyleInfo style) =>
        {
            cell.Init(style, _iconOption);
            cell.SelectImageActive((style.style_id, style.user_style_id) == marked);
            if (others.Contains(style)) cell.SetMonoToneMaterial();
            cell.OnSelect = () => Select(style);
        });
        _EmptyText.Shown = shown.Count == 0;
        _CountText.Text = $"{shown.Count}";
    }

    /// <summary>The Styles that can be chosen and those that are only shown, in the order of the current view.</summary>
    (List<StyleEntity.StyleInfo>, List<StyleEntity.StyleInfo>) List()
    {
        var (filter, sortOrder) = (_FilterDropDown.Value, Sorts.SelectedIndex);
        var others = new List<StyleEntity.StyleInfo>();
        var list = View switch
        {
            StyleViewType.STYLE_LIST_A or StyleViewType.STYLE_LIST_B => StyleListView.StyleFilterSort(filter, sortOrder),
            StyleViewType.STYLE_STR => StyleStrengthView.StyleFilterSort(filter, sortOrder, others),
            StyleViewType.STYLE_AWAKE => StyleAwakeView.StyleFilterSort(filter, sortOrder, others),
            StyleViewType.STYLE_GIFT => StyleGiftView.StyleFilterSort(filter, sortOrder),
            StyleViewType.STYLE_EQUIPMENT => StyleEquipView.StyleFilterSort(filter, sortOrder),
            _ => styles,
        };
        return (list, others);
    }

    void Select(StyleEntity.StyleInfo style)
    {
        StyleSceneManager.CurrentStyleInfo = style;
        marked = (style.style_id, style.user_style_id);
        _ItemStyleList.Refresh();
        onSelect?.Invoke();
    }

    public void AllSelectOff()
    {
        marked = default;
        _ItemStyleList.Refresh();
    }

    public void OnButtonSort()
    {
        SoundManager.Tap();
        Sorts.Next();
        ShowSortOrder();
        Refresh();
    }

    public void OnButtonFilter() => _FilterDropDown.Open();
    public void OnValueChangeFilter() => Refresh();
}
