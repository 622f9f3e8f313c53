/*
 * Asks the player to confirm an ordinary product, and passes the purchase on to PurchaseView.
 */
namespace MirelQuorin;

public sealed class PurchaseConfirmPanel : Component
{
    Label _itemNameText, _itemDescriptionText;
    CommonImage _iconImage;

    public void Init(UserShopDto.ShopInfo shopInfo)
    {
        (_itemNameText.Text, _itemDescriptionText.Text) = (shopInfo.item_name, shopInfo.description);
        _iconImage.SetImage(shopInfo.file_type_id, shopInfo.image_id, shopInfo.target_type_id, FileConstants.FILE_OPTION_SS, true);
        // PurchaseBuy takes no argument and reads the product from here, so this must be set
        // before the buy button can work.
        PurchaseView.Instance.shopInfo = shopInfo;
    }

    public void OnBuyPerchase()
    {
        if (ClickManager.TryTap()) PurchaseView.Instance.PurchaseBuy();
    }

    public void OnCancelButton()
    {
        if (ClickManager.TryTap()) Hide();
    }
}
