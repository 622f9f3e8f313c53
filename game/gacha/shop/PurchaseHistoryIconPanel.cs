/*
 * Fills one row of the purchase history, with the price grouped and led by a yen sign.
 */
namespace MirelQuorin;

public sealed class PurchaseHistoryIconPanel : Component
{
    Label _nameText, _priceText, _dateText;

    public void Init(ApiCommonDto.PaymentLogInfo info) =>
        (_nameText.Text, _dateText.Text, _priceText.Text) = (info.item_name, info.payment_date, "¥" + info.price.WithCommas());
}
