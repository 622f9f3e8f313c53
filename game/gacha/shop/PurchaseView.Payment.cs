/*
 * Takes the product in shopInfo through payment and then asks the game server to deliver it.
 * PurchaseBuy chooses the way: Google goes through StoreIapHelper and answers in
 * OnPurchaseSuccess, while DMM points and Niji go through StorefrontPayment, which calls back with
 * a payment number. Both ways end in UserShopBuyApi. Payments are noted as undelivered before that
 * request, so that buying the product again reuses the payment. shopInfo has to stay set until the
 * answer arrives, because the callbacks read it.
 */
namespace MirelQuorin;

// Payment, which differs by platform.
public sealed partial class PurchaseView
{
    /// <summary>
    /// Made on first use and then kept, because it remembers the current product between the start
    /// of a payment and its answer.
    /// </summary>
    StorefrontPayment? payment;

    /// <summary>
    /// An empty product from the storefront means that it named none, so the one selected in this
    /// view is sent.
    /// </summary>
    StorefrontPayment Payment => payment ??= new(this, (id, bought) =>
        UserShopBuyApi.Instance.PostData((int)BuyType.MONEY, bought == "" ? shopInfo!.shop_id : bought, "1", id, ""));

    /// <summary>
    /// Does nothing without a selected product. CanBegin tells the player itself if there is no
    /// connection, and the panels then stay open for another try.
    /// </summary>
    public void PurchaseBuy()
    {
        if (shopInfo is not { } product || !StorefrontPayment.CanBegin()) return;
        _purchaseConfirmPanel.Hide();
        _purchaseLimitedItemConfirmPanel.Hide();
        switch (EnvironmentManager.PlatformId)
        {
            case PlatformType.Google: BuyInStore(product); break;
            case PlatformType.DMM when UsesDmmPoints:
                Payment.Pay(new DmmEntity.PaymentItemInfo
                {
                    shopId = product.shop_id, itemName = product.item_name, point = product.price, quantity = 1, imageUrl = Picture(product),
                    description = product.description, hash = StorefrontPayment.Hash(product.shop_id),
                });
                break;
            case PlatformType.Niji:
                Payment.Pay(new NijiEntity.PaymentItemInfo
                {
                    shopId = product.shop_id, itemName = product.item_name, point = product.price, quantity = 1, imageUrl = Picture(product),
                    description = product.description, hash = StorefrontPayment.Hash(product.shop_id),
                });
                break;
        }
    }

    static string Picture(UserShopDto.ShopInfo product) =>
        ContentPath.Picture((FileType)product.file_type_id, product.image_id + FileConstants.FILE_OPTION_SS, product.target_type_id).FindOnHost();

    public void BuyCompleteApi(IStorefront.Payment payment) => Payment.BuyCompleteApi(payment);

    /// <summary>
    /// The platforms listed are the ones accepted here; on any other, StorefrontPayment reports a
    /// failed purchase.
    /// </summary>
    public void CallBackBuyItem(string json) =>
        Payment.CallBackBuyItem(json, PlatformType.DMM, PlatformType.Mobage, PlatformType.Hangame, PlatformType.Niji);

    void BuyInStore(UserShopDto.ShopInfo product)
    {
        // A receipt is left from an earlier purchase of this product, so it is sent to the server
        // again and no new purchase is started.
        if (StorefrontPayment.FindUndelivered(product.shop_id) is { } receipt)
        {
            StoreIapHelper.Instance.ResumePurchase(product.product_id);
            UserShopBuyApi.Instance.PostData((int)BuyType.MONEY, product.shop_id, "1", receipt);
            return;
        }
        CommonLoading.Instance.SetLoadingActive(true, true);
        var payload = AES256Cipher.AES_encrypt($"{HttpManager._userId}:{product.product_id}", CommonConstants.AES_KEY);
        // Subscribed before the purchase starts, so that an early answer isn't missed. The handler
        // removes itself when called, or the next purchase would be handled twice.
        StoreIapHelper.Instance.OnPurchaseSuccess += OnPurchaseSuccess;
        StoreIapHelper.Instance.BuyProductID(product.product_id, product.shop_id, payload);
    }

    /// <summary>Called once for each purchase.</summary>
    public void OnPurchaseSuccess(bool result, string errorMsg, string storeId, string receipt)
    {
        StoreIapHelper.Instance.OnPurchaseSuccess -= OnPurchaseSuccess;
        // Success needs both the store's id and a receipt; a success that lacks either counts as a
        // failure. Without success, an empty message or UserCancelled only ends the loading
        // display, and any other message shows the notice.
        if (result && storeId != "" && receipt != "")
        {
            // Noted before the request, so that the receipt is still there if the server's answer
            // is lost. The key is shop_id, the same one BuyInStore looks up.
            StorefrontPayment.AddUndelivered(shopInfo!.shop_id, receipt);
            UserShopBuyApi.Instance.PostData((int)BuyType.MONEY, shopInfo.shop_id, "1", receipt);
        }
        else if (result || errorMsg is not ("" or nameof(IStore.Failure.UserCancelled))) IapBuyFaild();
        else CommonLoading.Instance.SetLoadingActive(false, true);
    }

    public void IapBuyFaild()
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        CommonLoading.Instance.Notice("購入処理に失敗しました。");
    }

    /// <summary>Purchases that are completed later are handled without this view.</summary>
    protected override void OnDestroy()
    {
        // The event would otherwise keep a reference to this view and call it after it is
        // destroyed. Exists is checked first, as the helper may already be gone.
        if (StoreIapHelper.Exists) StoreIapHelper.Instance.OnPurchaseSuccess -= OnPurchaseSuccess;
        base.OnDestroy();
    }
}
