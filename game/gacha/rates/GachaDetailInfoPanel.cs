namespace MirelQuorin;

/// <summary>Lists the possible rewards of a draw and their probabilities.</summary>
public sealed class GachaDetailInfoPanel : Component
{
    const int LowestRarity = 3, HighestRarity = 6;

    /// <summary>The number of letters that fit into a line of the description.</summary>
    const int LineLength = 31;

    Scroll _scrollRect;
    Label _titleText, _descriptionText;

    /// <summary>By rarity, the lowest first.</summary>
    List<SceneObject> _contents = [], _rarerityObjectList = [];
    List<Label> _rarerityList = [];
    Template _panelTemplate;
    readonly List<GachaLotoDetailListInfoPanel> rows = [];
    UserGachaDto.GachaGroupInfo _info;

    public void Init(UserGachaDto.GachaGroupInfo group)
    {
        _info = group;
        (_titleText.Text, _descriptionText.Text) = (group.gacha_title, group.description.BreakInTwo(LineLength));
        foreach (var label in _rarerityList) label.Object.Parent!.Hide();
        foreach (var rate in group.gacha_rarity_list ?? [])
        {
            if (!int.TryParse(rate.rarity, out var rarity) || rarity is < LowestRarity or > HighestRarity) continue;
            _rarerityList[rarity - LowestRarity].Text = rate.rate + "%";
            _rarerityList[rarity - LowestRarity].Object.Parent!.Show();
        }
        foreach (var row in rows) row.Object.Destroy();
        rows.Clear();
        foreach (var lot in group.gacha_loto_list ?? []) Add(lot);
        RefreshWindow();
        MarkStyle(null);
        _scrollRect.ToBeginning();
    }

    /// <summary>Hides the headings of rarities without rewards.</summary>
    public void RefreshWindow()
    {
        for (var i = 0; i < _contents.Count; i++) _rarerityObjectList[i].Shown = _contents[i].Children.Count > 0;
    }

    /// <summary>
    /// Adds a reward below the heading of its rarity. The rarity is that of the Style, piece or item itself, because the draw may name another one.
    /// </summary>
    void Add(UserGachaDto.GachaLotoInfo lot)
    {
        var (info, reward) = (ApiCommonDto.userGachaInfo!, lot.reward_info);
        switch ((RewardType)reward.reward_type_id)
        {
            case RewardType.STYLE when info.style_list.Find(style => style.style_id == reward.reward_id) is { } style:
                RowOf(style.rarity)?.Init(lot, style);
                break;
            case RewardType.EQ when info.eq_list?.Find(eq => eq.eq_id == reward.eq_id) is { } eq: RowOf(eq.rarity)?.Init(lot, eq); break;
            case RewardType.ITEM:
                // Items that the player doesn't have aren't in the list, but they can be drawn.
                var item = ApiCommonDto.userItemList?.Find(item => item?.item_id == reward.reward_id)
                    ?? new() { item_name = reward.reward_name, rarity = reward.rarity.ToInt() };
                RowOf(item.rarity)?.Init(lot, item);
                break;
        }
    }

    GachaLotoDetailListInfoPanel? RowOf(int rarity)
    {
        if (rarity is < LowestRarity or > HighestRarity) return null;
        var row = _panelTemplate.Copy<GachaLotoDetailListInfoPanel>(_contents[rarity - LowestRarity]);
        rows.Add(row);
        return row;
    }

    /// <summary>Marks the Style whose details are shown beside the list.</summary>
    internal void MarkStyle(StyleEntity.StyleInfo? style)
    {
        foreach (var row in rows) row.Object.State = style != null && row.IsOf(style) ? "chosen" : "";
    }

    public void OnCloseButton()
    {
        if (ClickManager.TryTap()) Hide();
    }
}
