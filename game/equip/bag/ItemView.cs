namespace MirelQuorin;

/// <summary>All items of the player, shown in the pockets of a travelling trunk. Items with a price can be sold.</summary>
public sealed class ItemView : Overlay<ItemView>
{
    /// <summary>The number of pockets in a row, and of rows that are visible at once.</summary>
    const int Columns = 4, VisibleRows = 3;

    Template _ItemTab, _ObjectListPanelTemplate, _FreePocketTemplate;
    List<ItemTabPanel> _TabList = [];
    List<ItemIconPanel> _ItemIconPanelList = [];
    Scroll _itemScroll;
    ItemSelectDetailPanel _ObjectListPanelDetail;
    ItemConfirmPanel _confirmPanel;
    SceneObject _NoItemText;
    int _currentTab;

    /// <summary>The item whose details are shown.</summary>
    public string _current_item_id = "";

    static List<ItemEntity.ItemTypeInfo> Tabs => ApiCommonDto.userHomeInfo?.item_type_list ?? [];

    public override void Init()
    {
        CommonView.Instance.MenuSetting();
        CommonView.Instance.ShowItemCount(CommonConstants.ITEM_GOLD_ID);
        if (_currentTab == 0) _currentTab = Tabs.FirstOrDefault()?.tab_id ?? 0;
        if (_TabList.Count == 0) _TabList = _ItemTab.Fill(Tabs, (ItemTabPanel tab, ItemEntity.ItemTypeInfo info) => tab.Init(info, info.tab_id == _currentTab));
        _confirmPanel.Hide();
        ListPanelInit();
    }

    public void OnSelectTab(int tabId)
    {
        _currentTab = tabId;
        foreach (var tab in _TabList) tab.OnToggle(tab._tabId == tabId);
        _itemScroll.ToBeginning();
        Renew();
    }

    public void Renew() => ListPanelInit(_ObjectListPanelDetail.Chosen);

    /// <param name="count">How many of the current item are chosen for the sale already.</param>
    public void ListPanelInit(int count = 0)
    {
        var types = Tabs.Find(tab => tab.tab_id == _currentTab)?.item_type_ids ?? [];
        var owned = (ApiCommonDto.userItemList ?? []).FindAll(item => item.item_count > 0);
        var items = owned.FindAll(item => types.Contains(item.item_type_id));
        // The details keep their item when the tab changes, unless the player has sold all of it.
        var current = owned.Find(item => item.item_id == _current_item_id);
        if (current == null) (current, count) = (items.FirstOrDefault(), 0);
        _current_item_id = current?.item_id ?? "";
        _ItemIconPanelList = _ObjectListPanelTemplate.Fill(items, (ItemIconPanel pocket, ItemEntity.ItemInfo item) => pocket.Init(item));
        var places = Math.Max(VisibleRows, (items.Count + Columns - 1) / Columns) * Columns;
        _FreePocketTemplate.Fill(Enumerable.Range(0, places - items.Count), (FreePlace _, int _) => { });
        _NoItemText.Shown = items.Count == 0;
        DetailPanelInit(current, count);
    }

    public void DetailPanelInit(ItemEntity.ItemInfo? item, int count = 0)
    {
        _ObjectListPanelDetail.Shown = item != null;
        if (item != null) _ObjectListPanelDetail.Init(item, count);
    }

    public void Choose(ItemEntity.ItemInfo item)
    {
        _current_item_id = item.item_id;
        DetailPanelInit(item);
        foreach (var pocket in _ItemIconPanelList) pocket.UpdateMark();
    }

    public void ConfirmPanelInit(ItemEntity.ItemInfo item) => _confirmPanel.Init(item, _ObjectListPanelDetail.Chosen);

    public void UserItemSell(string itemId, string count)
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, SoundConstants.SYSTEM_GOLD);
        UserItemSellApi.Instance.PostData(itemId, count);
    }

    public void UserSellApiCallBack()
    {
        CommonView.Instance.FlyCoins(_ObjectListPanelDetail.Coins);
        _ObjectListPanelDetail.ClearSellGoldAndCountAndDisableSellButton();
        Renew();
    }
}
