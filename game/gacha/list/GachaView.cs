namespace MirelQuorin;

/// <summary>The list of draws, and how much the player has of the currency for the chosen one.</summary>
public sealed class GachaView : SingletonComponentFast<GachaView>
{
    /// <summary>The position of a currency's icon, alone and beside another one.</summary>
    static readonly System.Numerics.Vector2 singleIconPosition = new(-88, 0), pairedIconPosition = new(-73, 0);

    /// <summary>The draw that is shown when the scene opens the next time.</summary>
    public static string _gachaGroupId = "";

    Scroll _gachaListScroll;
    SceneObject _gachaListContents;
    Template _gachaListLabelTemplate;
    List<SceneObject> _CostPanelList = [];
    List<Label> _CostTextList = [];
    List<CommonImage> _CostIconList = [];
    SceneObject _Stock, _Attention, _MoneyTitle;
    Label _AttentionItem;
    GachaCharaShowInfoPanel _gachaShowInfoUIPanel;
    GachaDetailInfoPanel _gachaDetailInfoPanel;
    GachaStyleDetailView _gachaStyleDetailPanel;
    GachaHistoryView _gachaHistoryPanel;
    GachaResultView _gachaResultview;
    SceneObject _Dusk;
    SceneObject _gachaHistoryButton, _gachaLotoDetailButton, _Back, _Menu;
    List<GachaLabelObject> labels = [];

    static UserGachaDto.UserGachaInfo Info => ApiCommonDto.userGachaInfo!;
    static List<UserGachaDto.GachaGroupInfo> Groups => Info.gacha_group_list ?? [];

    /// <summary>Moves the player's stock into the header, so that views over this scene cover it, too.</summary>
    protected override void OnCreate() => _Stock.MoveTo(_Back.Parent, _Back.Index);

    public void Init()
    {
        // A draw may be a tab of another draw's label.
        var tab = Groups.Find(group => group.gacha_group_id == _gachaGroupId)?.tab_id;
        ShowList(_gachaGroupId, tab is null or "0" ? _gachaGroupId : tab);
        if (labels.Find(label => label.IsSelected) is { } found)
        {
            // Scrolls the label to the top, as far as the list is long enough.
            var height = found.Object.Size.Y + _gachaListContents.Get<Column>()!.Gap;
            _gachaListScroll.Offset = (0, Math.Min(labels.IndexOf(found) * height, _gachaListScroll.Reach.Y));
        }
        _gachaGroupId = "";
        _gachaHistoryButton.Shown = _gachaLotoDetailButton.Shown = _Back.Shown = _Menu.Shown = !GachaSceneManager.IsTutorial;
    }

    /// <param name="shown">The draw to show. If it doesn't exist, the first one is shown.</param>
    /// <param name="chosen">The label to mark. Differs from the shown draw if that is a tab of the label.</param>
    void ShowList(string? shown, string? chosen)
    {
        var open = Groups.Find(group => group.gacha_group_id == shown) ?? Groups.FirstOrDefault();
        var listed = GachaSceneManager.IsTutorial ? [] : Groups.FindAll(group => group.tab_id == "0" || group.tab_id == group.gacha_group_id);
        labels = _gachaListLabelTemplate.Fill(listed, (GachaLabelObject label, UserGachaDto.GachaGroupInfo group) => label.Init(group));
        if (labels.Find(label => label.Group.gacha_group_id == chosen) is { } tapped) tapped.IsSelected = true;
        // If the shown draw wasn't chosen by the player, its label is lit but has no frame.
        else labels.Find(label => label.Group == open || label.Group.gacha_group_id == open?.tab_id)?.Object.State = "chosen";
        if (open?.gacha_list != null)
        {
            _gachaShowInfoUIPanel._gachaGroupInfo = open;
            _gachaShowInfoUIPanel.Init();
        }
        CommonView.Instance.ShowItemCount(CommonConstants.ITEM_FREE_MONEY_ID);
    }

    /// <summary>Updates the list, without changing the draw that is shown.</summary>
    internal void Renew() =>
        ShowList(_gachaShowInfoUIPanel._gachaGroupInfo?.gacha_group_id, labels.Find(label => label.IsSelected)?.Group.gacha_group_id);

    public void SetGachaUIInfo(UserGachaDto.GachaGroupInfo group)
    {
        if (_gachaShowInfoUIPanel._gachaGroupInfo?.gacha_group_id == group.gacha_group_id) return;
        _gachaShowInfoUIPanel._gachaGroupInfo = group;
        _gachaShowInfoUIPanel.Init();
    }

    public void HideAllSelectFrame()
    {
        foreach (var label in labels) label.IsSelected = false;
    }

    public void UpdateGachaNotify()
    {
        foreach (var label in labels) label.UpdateGachaNotify();
    }

    /// <summary>Shows how much the player has of this draw's currencies.</summary>
    public void SetUserStockObject(UserGachaDto.GachaGroupInfo group)
    {
        foreach (var panel in _CostPanelList) panel.Hide();
        foreach (var text in _CostTextList) text.Text = "";
        foreach (var icon in _CostIconList)
        {
            icon.Object.Position = singleIconPosition;
            icon.Clear();
        }
        _Attention.Hide();
        _MoneyTitle.Hide();
        if (GachaSceneManager.IsTutorial || group.item_list is not { Count: > 0 } costs) return;
        switch (costs[0].item_id)
        {
            case CommonConstants.ITEM_CHARGE_MONEY_ID or CommonConstants.ITEM_FREE_MONEY_ID:
                _CostPanelList[1].Show();
                Show(1, Possessions.Player?.free_money ?? 0, CommonConstants.ITEM_FREE_MONEY_ID, "1");
                Show(0, Possessions.AmountOf(CommonConstants.ITEM_CHARGE_MONEY_ID), CommonConstants.ITEM_CHARGE_MONEY_ID, "1");
                _CostIconList[0].Object.Position = _CostIconList[1].Object.Position = pairedIconPosition;
                _MoneyTitle.Show();
                break;
            case CommonConstants.ITEM_GOLD_ID:
                _CostPanelList[0].Show();
                Show(0, Possessions.AmountOf(CommonConstants.ITEM_GOLD_ID), CommonConstants.ITEM_GOLD_ID, "1");
                break;
            case CommonConstants.ITEM_MONEY_ID:
                _CostPanelList[0].Show();
                _AttentionItem.Text = EnvironmentManager.PlatformId switch
                {
                    PlatformType.DMM => "DMM\nPOINT",
                    PlatformType.Niji => "NIJI\nCOIN",
                    _ => "",
                };
                _Attention.Shown = _AttentionItem.Text != "";
                break;
            default:
                var count = Math.Min(costs.Count, _CostPanelList.Count);
                _CostPanelList[count - 1].Show();
                for (var i = 0; i < count; i++) Show(i, costs[i].item_count, costs[i].item_id, $"{costs[i].item_type_id}");
                break;
        }

        void Show(int place, int count, string item, string type)
        {
            _CostTextList[place].Text = $"{count:#,0}";
            _CostIconList[place].SetImage((int)FileType.Item, item, type, FileConstants.FILE_OPTION_S, true);
        }
    }

    /// <summary>Requests a draw. The list shows the same draw again afterwards.</summary>
    public void GachaExecution(UserGachaDto.GachaInfo gachaInfo, bool half = false)
    {
        _gachaGroupId = gachaInfo.gacha_group_id;
        UserGachaExecApi.Instance.PostData(gachaInfo.gacha_id, gachaInfo.gacha_count, "", half);
    }

    /// <summary>Darkens the scene while a draw is requested. Lights it again if that fails.</summary>
    internal void Darken(bool on)
    {
        _Dusk.Shown = on;
        if (on) _gachaResultview.LoadCurtain();
    }

    public void GachaExecApiCallBack()
    {
        _gachaResultview.Show();
        foreach (var child in Object.Children.ToArray()) child.Hide();
        _gachaResultview.Init();
        CommonLoading.Instance.SetLoadingActive(false, true);
    }

    public void OnGachaHistoryButton()
    {
        if (ClickManager.TryTap()) UserGachaLogApi.Instance.PostData();
    }

    public void GachaHistoryApiCallback()
    {
        _gachaHistoryPanel.Show();
        _gachaHistoryPanel.Init();
    }

    public void OpenGachaStylePanel(StyleEntity.StyleInfo styleInfo)
    {
        _gachaStyleDetailPanel.Show();
        _gachaStyleDetailPanel.Init(styleInfo, _gachaDetailInfoPanel.Shown);
        _gachaDetailInfoPanel.MarkStyle(styleInfo);
    }

    public void CloseGachaStylePanel()
    {
        _gachaStyleDetailPanel.Hide();
        _gachaDetailInfoPanel.MarkStyle(null);
    }

    public void OpenGachaLotoDetailPanel(UserGachaDto.GachaGroupInfo group)
    {
        _gachaDetailInfoPanel.Show();
        _gachaDetailInfoPanel.Init(group);
    }
}
