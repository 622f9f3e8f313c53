namespace MirelQuorin;

/// <summary>Collects a paid product, or exchanges items. A failed call isn't repeated automatically.</summary>
public sealed class UserShopBuyApi : Endpoint<UserShopBuyApi, UserShopDto.UserShopInfo>
{
    int _buyTypeId;
    string _shopId = "";

    /// <summary>How much bought money the player had before the call.</summary>
    int charged;

    protected override string ApiName => ApiConstants.API_USER_SHOP_BUY;
    protected override string ActionName => "お買いもの";

    public void PostData(int buyTypeId, string shopId, string buyCount) => Post(buyTypeId, shopId, buyCount);

    public void PostData(int buyTypeId, string shopId, string buyCount, string receipt) =>
        Post(buyTypeId, shopId, buyCount, (ApiConstants.RECEIPT, receipt));

    /// <summary>For payments at a storefront, which have an id instead of a receipt.</summary>
    public void PostData(int buyTypeId, string shopId, string buyCount, string paymentId, string receipt) =>
        Post(buyTypeId, shopId, buyCount, (ApiConstants.PAYMENT_ID, paymentId));

    void Post(int buyTypeId, string shopId, string buyCount, params ReadOnlySpan<(string, string)> proof)
    {
        (_buyTypeId, _shopId, charged) = (buyTypeId, shopId, Possessions.AmountOf(CommonConstants.ITEM_CHARGE_MONEY_ID));
        Post([(ApiConstants.BUY_TYPE_ID, $"{buyTypeId}"), (ApiConstants.SHOP_ID, shopId), (ApiConstants.BUY_COUNT, buyCount), .. proof]);
    }

    protected override void OnAnswer(UserShopDto.UserShopInfo record)
    {
        var forMoney = _buyTypeId == (int)BuyType.MONEY;
        // The player has received this purchase from the present box, before the store delivered it again.
        var isOldNews = forMoney && UserShopApi.HasStore && StoreIapHelper.Instance.DeliversLate
            && record.user_info.charge_money == charged;
        StorefrontPayment.MarkDelivered(_shopId);
        if (forMoney && UserShopApi.HasStore) StoreIapHelper.Instance.ConfirmPendingPurchase();
        if (forMoney) ApiCommonDto.userShopInfo = record;
        else ApiCommonDto.userExechangeInfo = record;
        if (ApiCommonDto.userHomeInfo is { } home)
        {
            if (_shopId == CommonConstants.LIMITED_BONUS_15_SHOP_ID) (home.limited_15_flag, home.limited_15_time) = ("1", "15日間");
            if (_shopId == CommonConstants.LIMITED_BONUS_30_SHOP_ID) (home.limited_30_flag, home.limited_30_time) = ("1", "３０日間");
        }
        // The shop behind the message is updated, too.
        if (forMoney && PurchaseView.Exists) PurchaseView.Instance.InitList();
        else if (!forMoney && ShopView.Exists) ShopView.Instance.UserShopBuyApiCallBack();
        if (isOldNews) StoreIapHelper.Instance.PostEnded();
        else if (forMoney) CommonLoading.Instance.SystemPopup("確認", "購入処理が完了しました。", OnBought);
        else CommonLoading.Instance.SystemPopup("確認", "交換が完了しました。", SoundManager.Tap);
    }

    static void OnBought()
    {
        SoundManager.Tap();
        var more = StoreIapHelper.Exists && StoreIapHelper.Instance.PostEnded();
        if (PurchaseView.Exists && !more) PurchaseView.Instance.Init();
    }

    protected override void AfterError()
    {
        if (StoreIapHelper.Exists) StoreIapHelper.Instance.PostEnded();
    }
}
