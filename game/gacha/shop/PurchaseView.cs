/*
 * Shows the catalogue and leads from a product to its purchase. Init only requests the catalogue;
 * InitShopPerchaseApiCallback draws it once it is in ApiCommonDto.userShopInfo, and a change of
 * tab redraws from the same data without a new request. A tapped PurchaseItemPanel calls one of
 * the two ConfirmOpen methods, whose panel stores the product in shopInfo and later calls
 * PurchaseBuy. The purchase history works like the catalogue, with a request first and a callback
 * that opens the panel.
 */
namespace MirelQuorin;

/// <summary>The shop in which the player spends money, with one tab for gems and one for passes.</summary>
public sealed partial class PurchaseView : Overlay<PurchaseView>
{
    const int PassTab = 2;
    const string ClerkStyleId = "08000010";

    List<SceneObject> _TabList = [];
    CommonImage _MoneyImage;
    Label _TotalMoney, _ChargeMoney, _FreeMoney, _DescriptionText;
    Scroll _scrollRect;
    Grid _contents;
    Template _purchaseItemTemplate;
    PurchaseHistoryListPanel _purchaseHistoryPanel;
    PurchaseConfirmPanel _purchaseConfirmPanel;
    PurchaseLimitedItemConfimPanel _purchaseLimitedItemConfirmPanel;
    SceneObject _PurchaseHistoryButton, _TermButton, _TermView, _closeButton;
    Figure _clerk;
    /// <summary>
    /// Counted from 1; 0 means that no tab has been chosen yet.
    /// </summary>
    int _tabNo;

    /// <summary>The product that the player is buying.</summary>
    public UserShopDto.ShopInfo? shopInfo;

    /// <summary>The tab that is shown when the view opens.</summary>
    public int TabNo { set => _tabNo = value; }

    /// <summary>DMM uses its own points, except on iOS, where that isn't allowed.</summary>
    internal static bool UsesDmmPoints => EnvironmentManager.PlatformId == PlatformType.DMM && EnvironmentManager.PlayerType != PlayerType.iOS;

    public override void Init()
    {
        // A caller that wants another tab has to set TabNo before Init runs.
        if (_tabNo == 0) _tabNo = 1;
        // The && binds more tightly than the ||, so this holds for Apple, for Google, and for DMM
        // on iOS. The buttons are only ever shown here, so elsewhere they keep the state they were
        // built with.
        if (EnvironmentManager.PlatformId is PlatformType.Apple or PlatformType.Google || EnvironmentManager.PlatformId == PlatformType.DMM && !UsesDmmPoints)
        {
            _PurchaseHistoryButton.Show();
            _TermButton.Show();
        }
        // The character's id is the first two characters of the Style's id, here "08".
        _clerk.Load(ClerkStyleId, ClerkStyleId[..2]);
        _MoneyImage.SetImage((int)FileType.Item, CommonConstants.ITEM_FREE_MONEY_ID, "1", FileConstants.FILE_OPTION_S, true);
        _DescriptionText.Text = "※ジェム購入時のおまけは無償分となります。" + (UsesDmmPoints ? "\n※有償分の有効期限は購入後から１８０日以内となります。" : "");
        UserShopApi.Instance.PostData((int)BuyType.MONEY);
    }

    public void InitShopPerchaseApiCallback() => ShowTab();

    /// <summary>
    /// Takes the number of the tab, not its index in _TabList: the first tab is 1.
    /// </summary>
    public void OnSelectTab(int tabNo)
    {
        SoundManager.Tap();
        _tabNo = tabNo;
        _scrollRect.ToBeginning();
        ShowTab();
    }

    void ShowTab()
    {
        // Tab 2 lights the entry at index 1, and the others go dark.
        for (var i = 0; i < _TabList.Count; i++) _TabList[i].Shown = i == _tabNo - 1;
        InitList();
    }

    public void InitList()
    {
        // A tab can be tapped even if the catalogue could not be loaded.
        if (ApiCommonDto.userShopInfo is not { } shop) return;
        _TotalMoney.Text = $"{shop.user_info.total_money:#,0}";
        _ChargeMoney.Text = $"{shop.user_info.charge_money:#,0}";
        _FreeMoney.Text = $"{shop.user_info.free_money:#,0}";
        var passes = _tabNo == PassTab;
        _contents.Columns = passes ? 2 : 4;
        _contents.Object.State = passes ? "passes" : "";
        // The group's id is compared with the tab number as text, so tab 2 shows the group "2". If
        // the group or the whole list is missing, Fill receives null.
        _purchaseItemTemplate.Fill(shop.shop_group_list?.Find(group => group.shop_group_id == $"{_tabNo}")?.shop_list,
            (PurchaseItemPanel row, UserShopDto.ShopInfo product) => row.Init(product));
    }

    /// <summary>Hides the close button while a panel with its own one is open.</summary>
    protected override void OnUpdate() => _closeButton.Shown =
        !_purchaseConfirmPanel.Shown && !_purchaseLimitedItemConfirmPanel.Shown && !_purchaseHistoryPanel.Shown && !_TermView.Shown;

    public void PurchaseConfirmOpen(UserShopDto.ShopInfo product)
    {
        _purchaseConfirmPanel.Show();
        _purchaseConfirmPanel.Init(product);
    }

    public void PurchaseLimitedItemConfirmOpen(UserShopDto.ShopInfo product)
    {
        _purchaseLimitedItemConfirmPanel.Show();
        _purchaseLimitedItemConfirmPanel.Init(product);
    }

    /// <summary>
    /// Only sends the request. The panel opens in PaymentLogApiCallback, when the log is there to
    /// be shown.
    /// </summary>
    public void OnPurchaseHistoryButton()
    {
        if (ClickManager.TryTap()) UserPaymentLogApi.Instance.PostData();
    }

    public void PaymentLogApiCallback()
    {
        _purchaseHistoryPanel.Show();
        _purchaseHistoryPanel.Init();
    }

    public void OnOpenTearmView() => ShowTerms(true);
    public void OnCloseTearmView() => ShowTerms(false);

    void ShowTerms(bool shown)
    {
        SoundManager.Tap();
        _TermView.Shown = shown;
    }

    /// <summary>
    /// The view is destroyed and not just hidden, so the chosen tab and product don't carry over to
    /// the next opening.
    /// </summary>
    public override void OnClose()
    {
        base.OnClose();
        Object.Destroy();
    }
}
