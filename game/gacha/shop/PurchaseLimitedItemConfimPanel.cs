namespace MirelQuorin;

/// <summary>The poster of a pass, with a button for its price.</summary>
public sealed class PurchaseLimitedItemConfimPanel : Component
{
    Image _imagePanel;
    SceneObject _alreadyBoughtButton, _buyButtonDmm610, _buyButtonDmm1220, _buyButtonSmartIPhoneAndroid610, _buyButtonSmartIPhoneAndroid1220,
        _BuyButtonNiji610, _BuyButtonNiji1220;

    public void Init(UserShopDto.ShopInfo shopInfo)
    {
        _imagePanel.Picture = null;
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
            ContentPath.Picture((FileType)shopInfo.file_type_id, shopInfo.image_id + "_bg").Find(), _imagePanel.Object, true, null);
        (string Price, SceneObject Points, SceneObject Coins, SceneObject Money)[] buttons =
        [
            ("610", _buyButtonDmm610, _BuyButtonNiji610, _buyButtonSmartIPhoneAndroid610),
            ("1220", _buyButtonDmm1220, _BuyButtonNiji1220, _buyButtonSmartIPhoneAndroid1220),
        ];
        var free = shopInfo.buy_flag != "0";
        _alreadyBoughtButton.Shown = !free;
        foreach (var (price, points, coins, money) in buttons)
        {
            var fits = free && shopInfo.price == price;
            var niji = EnvironmentManager.PlatformId == PlatformType.Niji;
            points.Shown = fits && PurchaseView.TakesPoints;
            coins.Shown = fits && niji;
            money.Shown = fits && !niji && !PurchaseView.TakesPoints;
        }
        PurchaseView.Instance.shopInfo = shopInfo;
    }

    public void OnBuyPerchase()
    {
        if (ClickManager.Tapped()) PurchaseView.Instance.PurchaseBuy();
    }

    public void CloseButton()
    {
        if (ClickManager.Tapped()) Hide();
    }
}
