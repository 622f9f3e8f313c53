namespace MirelQuorin;

/// <summary>The exchange, in which the player pays with items. It looks like a stall at a fair.</summary>
public sealed class ShopView : Overlay<ShopView>
{
    const string TabColor = "#353535", CurrentTabColor = CommonConstants.COLORCODE_WHITESMOKE;
    const float _deltaTabArrowScroll = .1f, Edge = .01f;

    /// <summary>The number of products on a shelf, and of shelves that are visible at once.</summary>
    const int Columns = 3, VisibleRows = 2;

    readonly DailyReload day = new();

    List<ShopTab> _tabList = [];
    Template _tabToggleBase;
    Scroll _tabScrollGrid;
    SceneObject _tabArrowLeftButton, _tabArrowRightButton, _ObjectSelectPanel;
    Scroll _goodsScroll;
    Template _ObjectListPanelTemplate, _FreePlaceTemplate;
    ShopSelectDetailPanel _ObjectListPanelDetail;
    ShopConfirmPanel _confirmPanel;
    Label _NoShopListText;
    int _currentTab;
    List<ShopIconPanel> _IconPanelList = [];

    /// <summary>The chosen product, and its count.</summary>
    public string _current_shop_id = "", _buyCount = "1";
    bool isAfterApiSend;
    string requestedItem = "";

    /// <summary>The product and count that were chosen before the list was loaded again for a new day.</summary>
    (string Product, int Count) previousChoice;

    static List<UserShopDto.ShopGroupInfo> Groups => ApiCommonDto.userExechangeInfo?.shop_group_list ?? [];

    UserShopDto.ShopGroupInfo? Group => Groups.ElementAtOrDefault(_currentTab);

    /// <summary>The item that pays for the products of the open tab; "" if there is no tab.</summary>
    public string GetCurrentGroupItemId() => Group?.item_id ?? "";

    /// <summary>How many of these items the player had when the products were loaded.</summary>
    public string GetCurrentItemCount() => Group?.item_count ?? "";

    public override void Init()
    {
        CommonView.Instance.MenuSetting();
        OpenRequestedTab();
        UpdateHeader();
        TabInit();
        InitItemListTransition();
        previousChoice = default;
        UserShopApi.Instance.PostData((int)BuyType.ITEM);
    }

    /// <summary>Opens the tab whose products cost this item.</summary>
    public void Init(string item)
    {
        requestedItem = item;
        Init();
    }

    public void InitApiCallBack()
    {
        day.MarkLoaded();
        CommonView.Instance.MenuSetting();
        OpenRequestedTab();
        requestedItem = "";
        UpdateHeader();
        TabInit();
        ListPanelInit();
        if (previousChoice.Product == _current_shop_id) _ObjectListPanelDetail.CountDelta(previousChoice.Count - 1);
        previousChoice = default;
    }

    /// <summary>Opens the tab of the requested item, if another one is open. Its products are listed once they are loaded.</summary>
    void OpenRequestedTab()
    {
        if (requestedItem == "" || requestedItem == GetCurrentGroupItemId()) return;
        _currentTab = Math.Max(0, Groups.FindIndex(group => group.item_id == requestedItem));
        _goodsScroll.ToBeginning();
        ClearGoods();
    }

    public void UpdateHeader()
    {
        if (Group is { } group) CommonView.Instance.ShowItemCount(group.item_id, group.item_type_id);
    }

    public void TabInit()
    {
        var number = 0;
        _tabList = _tabToggleBase.Fill(Groups, (ShopTab tab, UserShopDto.ShopGroupInfo group) => tab.Init(group, number++ == _currentTab));
        foreach (var tab in _tabList) UpdateCaptionColor(tab);
    }

    static void UpdateCaptionColor(ShopTab tab) => tab.ChangeCaptionColor(Rgba.Parse(tab.IsOn ? CurrentTabColor : TabColor));

    public void OnSelectTab(ShopTab tab)
    {
        _NoShopListText.Text = "";
        if (!tab.IsOn) return;
        foreach (var one in _tabList) UpdateCaptionColor(one);
        SoundManager.Tap();
        _currentTab = _tabList.IndexOf(tab);
        UpdateHeader();
        ListPanelInit();
        _goodsScroll.ToBeginning();
    }

    protected override void OnUpdate()
    {
        var wide = _tabScrollGrid.Reach.X > 0;
        var place = _tabScrollGrid.NormalizedPosition.X;
        _tabArrowLeftButton.Shown = wide && place > Edge;
        _tabArrowRightButton.Shown = wide && place < 1 - Edge;
        // New products may be available on a new day or week.
        if (_confirmPanel.Shown || !day.IsDue()) return;
        previousChoice = (_current_shop_id, _buyCount.ToInt());
        UserShopApi.Instance.PostData((int)BuyType.ITEM);
    }

    public void OnClickTabArrowLeft() => ScrollTabs(-_deltaTabArrowScroll);
    public void OnClickTabArrowRight() => ScrollTabs(_deltaTabArrowScroll);

    void ScrollTabs(float distance)
    {
        if (_tabList.Count > 0) _tabScrollGrid.NormalizedPosition = new(Math.Clamp(_tabScrollGrid.NormalizedPosition.X + distance, 0, 1), 1);
    }

    public void ListPanelInit()
    {
        var goods = Group?.shop_list?.Where(product => product != null).ToList() ?? [];
        // The chosen product may be on another tab, or may not be available any more.
        var chosen = goods.Find(product => product.shop_id == _current_shop_id) ?? goods.FirstOrDefault();
        _current_shop_id = chosen?.shop_id ?? "";
        _IconPanelList = _ObjectListPanelTemplate.Fill(goods, (ShopIconPanel row, UserShopDto.ShopInfo product) => row.Init(product));
        var places = Math.Max(VisibleRows, (goods.Count + Columns - 1) / Columns) * Columns;
        _FreePlaceTemplate.Fill(Enumerable.Range(0, places - goods.Count), (FreePlace _, int _) => { });

        _ObjectListPanelDetail.Shown = chosen != null;
        if (chosen != null && (isAfterApiSend || _ObjectListPanelDetail.Product != chosen))
        {
            DetailPanelInit(chosen);
            isAfterApiSend = false;
        }
        _NoShopListText.Text = goods.Count == 0 ? "ショップ商品はありません" : "";
        _NoShopListText.Shown = goods.Count == 0;
    }

    public void ResetAllIconSelectFrame()
    {
        foreach (var row in _IconPanelList) row.OffSelectFrameImage();
    }

    public void DetailPanelInit(UserShopDto.ShopInfo product)
    {
        DetailOpenTransition();
        _ObjectListPanelDetail.Init(product);
    }

    public void ConfirmPanelInit(UserShopDto.ShopInfo product)
    {
        ConfirmOpenTransition();
        _confirmPanel.Init(product);
    }

    public void OnClickConfirmPanelOK()
    {
        SelectItemTransition();
        if (_current_shop_id == "") return;
        UserShopBuyApi.Instance.PostData((int)BuyType.ITEM, _current_shop_id, _buyCount);
        isAfterApiSend = true;
    }

    public void OnClickConfirmPanelCancel() => SelectItemTransition();

    public void UserShopBuyApiCallBack()
    {
        CommonView.Instance.MenuSetting();
        UpdateHeader();
        _ObjectListPanelDetail.ClearCountAndDisableBuyButton();
        ListPanelInit();
    }

    /// <summary>Resets the view, so that the next visit begins at the first tab.</summary>
    public void ResetSelection()
    {
        (_currentTab, _current_shop_id, _buyCount) = (0, "", "1");
        _tabScrollGrid.ToBeginning();
        _goodsScroll.ToBeginning();
        ClearGoods();
    }

    void ClearGoods()
    {
        _NoShopListText.Text = "";
        _ObjectListPanelTemplate.Clear();
        _FreePlaceTemplate.Clear();
        _ObjectListPanelDetail.Hide();
    }

    public void InitItemListTransition() => Open(false);
    public void SelectItemTransition() => Open(false);
    public void DetailOpenTransition() => Open(false);
    public void ConfirmOpenTransition() => Open(true);

    void Open(bool confirms)
    {
        _ObjectSelectPanel.Shown = !confirms;
        _confirmPanel.Shown = confirms;
    }
}
