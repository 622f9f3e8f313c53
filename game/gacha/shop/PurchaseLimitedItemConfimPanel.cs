/*
 * Shows a pass with its large picture and either a buy button or a mark that it is already owned.
 * Init also stores the product in PurchaseView, where PurchaseBuy picks it up.
 */
namespace MirelQuorin;

/// <summary>The details of a pass, with a button to buy it.</summary>
public sealed class PurchaseLimitedItemConfimPanel : Component
{
    Image _imagePanel;
    SceneObject _alreadyBoughtButton;
    Button _buyButton;

    public void Init(UserShopDto.ShopInfo shopInfo)
    {
        // Cleared first, so that the picture of another pass isn't seen while this one loads.
        _imagePanel.Picture = null;
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
            ContentPath.Picture((FileType)shopInfo.file_type_id, shopInfo.image_id + "_bg").Find(), _imagePanel.Object, true, null);
        // Only "0" counts as already bought; any other value, null included, leaves the buy
        // button.
        _buyButton.Shown = shopInfo.buy_flag != "0";
        _alreadyBoughtButton.Shown = !_buyButton.Shown;
        var currency = EnvironmentManager.PlatformId == PlatformType.Niji ? "コイン" : PurchaseView.UsesDmmPoints ? " pt" : "円";
        // A price of 1200 gives "1,200円で購入", or "1,200 ptで購入" with DMM points.
        _buyButton.Text = $"{PurchaseItemPanel.Price(shopInfo)}{currency}で購入";
        PurchaseView.Instance.shopInfo = shopInfo;
    }

    public void OnBuyPerchase()
    {
        if (ClickManager.TryTap()) PurchaseView.Instance.PurchaseBuy();
    }

    public void CloseButton()
    {
        if (ClickManager.TryTap()) Hide();
    }
}
