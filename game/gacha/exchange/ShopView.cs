namespace MirelQuorin;

/// <summary>Where things are exchanged for things.</summary>
public sealed class ShopView : Overlay<ShopView>
{
    public override void Init() =>
        CommonView.Instance.SetHeader(CommonConstants.ITEM_GOLD_ID, 1, ApiCommonDto.userHomeInfo?.user_info.gold ?? 0);

    public void InitApiCallBack() { }
    public void UserShopBuyApiCallBack() { }

    /// <summary>The next visit begins at the first tab.</summary>
    public void ResetSelection() { }
}
