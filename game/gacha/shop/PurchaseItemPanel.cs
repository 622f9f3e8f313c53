/*
 * Shows one product in the shop's list and opens the matching confirmation when it is tapped. Init
 * keeps the product in _info, and IsOpen reads its flags both to enable the button and to check
 * the tap. The currency mark depends on the platform.
 */
namespace MirelQuorin;

/// <summary>A product of the shop with its price.</summary>
public sealed class PurchaseItemPanel : Component
{
    SceneObject _NewImage, _LimitBg, _NijiCoin, _DmmPointText;
    CommonImage _iconImage, _priceImage;
    Label _itemNameText, _limitDateText, _descriptionText, _priceCountText;
    Button _purchaseButton;
    UserShopDto.ShopInfo? _info;

    /// <summary>Whether the product can be opened. A pass always can, even if the player has it already.</summary>
    bool IsOpen => _info is { image_flag: "1" } or { buy_flag: "1" };

    public void Init(UserShopDto.ShopInfo info)
    {
        _info = info;
        _NewImage.Shown = info.new_flag == "1";
        _purchaseButton.Enabled = IsOpen;
        // A pass can't be bought again while it is valid.
        Object.State = info is { image_flag: "1", buy_flag: not "1" } ? "valid" : "";
        _DmmPointText.Shown = PurchaseView.UsesDmmPoints;
        _NijiCoin.Shown = EnvironmentManager.PlatformId == PlatformType.Niji;
        // Reads _NijiCoin.Shown, so it has to follow the line that sets it. At most one of the
        // three currency marks is shown.
        _priceImage.Shown = !PurchaseView.UsesDmmPoints && !_NijiCoin.Shown;
        if (_priceImage.Shown) _priceImage.SetImage((int)FileType.Item, info.item_id, "1", "_s_jpy", true);
        _itemNameText.Text = info.item_name;
        _priceCountText.Text = Price(info);
        _descriptionText.Text = info.limit_count;
        // A period of "無期限" (no time limit), an empty one and null all count as endless and hide
        // the date.
        var ends = info.period_text is not ("無期限" or "" or null);
        _LimitBg.Shown = ends;
        _limitDateText.SetText(ends ? info.period_text : "");
        _iconImage.SetImage(info.file_type_id, info.image_id, info.target_type_id, FileConstants.FILE_OPTION_SS, true);
    }

    public static string Price(UserShopDto.ShopInfo info) => info.price.WithCommas();

    public void OnPurchaseButton()
    {
        // IsOpen is false while _info is null, which is why _info can be used without a check
        // below.
        if (!IsOpen || !ClickManager.TryTap()) return;
        // image_flag is tested first, so a product with both flags set opens as a pass.
        if (_info!.image_flag == "1") PurchaseView.Instance.PurchaseLimitedItemConfirmOpen(_info);
        else PurchaseView.Instance.PurchaseConfirmOpen(_info);
    }
}
