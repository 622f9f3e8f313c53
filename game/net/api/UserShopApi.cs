/*
 * Requests the products of one buy type and remembers that type until the answer comes. Products
 * for money and products for exchange are stored in separate places, so one list doesn't replace
 * the other. The purchase view is told first, and the shop view only if there is no purchase view.
 */
namespace MirelQuorin;

/// <summary>Requests the products of a shop.</summary>
public sealed class UserShopApi : Endpoint<UserShopApi, UserShopDto.UserShopInfo>
{
    int _buyTypeId;

    /// <summary>Whether this build buys in the app store of a phone.</summary>
    internal static bool HasStore => StoreIapHelper.Exists && (EnvironmentManager.PlatformId is PlatformType.Google or PlatformType.Apple
        || EnvironmentManager.PlatformId == PlatformType.DMM && EnvironmentManager.PlayerType == PlayerType.iOS);

    protected override string ApiName => ApiConstants.API_USER_SHOP;

    public void PostData(int buyTypeId)
    {
        _buyTypeId = buyTypeId;
        Post((ApiConstants.BUY_TYPE_ID, $"{buyTypeId}"));
    }

    protected override void OnAnswer(UserShopDto.UserShopInfo record)
    {
        if (_buyTypeId == (int)BuyType.MONEY)
        {
            ApiCommonDto.userShopInfo = record;
            // The groups are flattened into one list of ids for the app store. From "a", "" and
            // null only "a" is passed on.
            if (HasStore) StoreIapHelper.Instance.InitializePurchasing(
                [.. record.shop_group_list.SelectMany(group => group.shop_list).Select(product => product.product_id).Where(id => !string.IsNullOrEmpty(id))]);
        }
        else ApiCommonDto.userExechangeInfo = record;
        if (PurchaseView.Exists) PurchaseView.Instance.InitShopPerchaseApiCallback();
        else if (ShopView.Exists) ShopView.Instance.InitApiCallBack();
    }
}
