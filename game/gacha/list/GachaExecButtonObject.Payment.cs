/*
 * Sells a draw for the currency of DMM or Niji. PurchaseBuy describes the draw as a shop item and
 * hands it to one StorefrontPayment, created on first use and shared with the completion
 * callbacks. Init must have stored the draw, its group and the price before a purchase starts.
 */
namespace MirelQuorin;

// Draws that are paid for in the currency of a storefront.
public sealed partial class GachaExecButtonObject
{
    StorefrontPayment? payment;

    /// <summary>
    /// The delegate reads _gachaInfo when it runs, not when it is created, so it posts the draw
    /// that the button holds at that moment.
    /// </summary>
    StorefrontPayment Payment => payment ??= new(this, (id, _) => UserGachaExecApi.Instance.PostData(_gachaInfo!.gacha_id, _gachaInfo.gacha_count, id));

    public void PurchaseBuy()
    {
        if (!StorefrontPayment.CanBegin()) return;
        var (id, draws) = (_gachaInfo!.gacha_id, $"{_gachaInfo.exec_count}連召喚");
        switch (EnvironmentManager.PlatformId)
        {
            case PlatformType.DMM:
                Payment.Pay(new DmmEntity.PaymentItemInfo
                {
                    shopId = id, itemName = _gachaGroupInfo.gacha_title, point = $"{_price}",
                    quantity = 1, imageUrl = Picture("dmm_gacha"), description = draws,
                    hash = StorefrontPayment.Hash(id),
                });
                break;
            case PlatformType.Niji:
                // Title and number of draws swap places compared with DMM: here itemName is the
                // text such as "10連召喚" and the description is the title.
                Payment.Pay(new NijiEntity.PaymentItemInfo
                {
                    shopId = id, itemName = draws, point = $"{_price}", quantity = 1,
                    imageUrl = Picture("niji_gacha"), description = _gachaGroupInfo.gacha_title,
                    hash = StorefrontPayment.Hash(id),
                });
                break;
            default: ShowPopup("このプラットフォームでは購入できません。", GachaExecCancel); break;
        }
    }

    static string Picture(string name) => ContentPath.Picture(FileType.GachaBanner, name).FindOnHost();

    public void BuyCompleteApi(IStorefront.Payment payment) => Payment.BuyCompleteApi(payment);

    public void CallBackBuyItem(string json) => Payment.CallBackBuyItem(json, PlatformType.DMM, PlatformType.Niji);
}
