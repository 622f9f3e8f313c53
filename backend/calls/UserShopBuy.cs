/*
 * Sells products in two ways and then returns the shop as it is after the purchase. DeliverPaid
 * serves money purchases: it finds the payment through a receipt or a payment id and delivers it
 * unless that was done before. Exchange serves item purchases: it checks the limit and the price,
 * takes the currency and delivers.
 */
using System.Text.Json;

namespace MirelQuorin.Backend;

/// <summary>Hands over what was paid for at a storefront, or exchanges items for a product.</summary>
sealed class UserShopBuy : Call
{
    public override string Name => ApiConstants.API_USER_SHOP_BUY;

    public override object Answer(Account player, Request request)
    {
        var type = (BuyType)request.Number(ApiConstants.BUY_TYPE_ID, (int)BuyType.MONEY, (int)BuyType.ITEM);
        var id = request.Text(ApiConstants.SHOP_ID);
        var count = request.Number(ApiConstants.BUY_COUNT, 1, Limits.MaxPurchase);
        var book = new ShopBook(Context, player);
        // A buyer who may already have paid money also gets the notice about delivery.
        if (book.Find(type, id) is not var (group, product)) throw new RefusedException("この品は、もうありません。" + (type == BuyType.MONEY ? PaymentBook.DeliveryNotice : ""));
        if (type == BuyType.MONEY) DeliverPaid(player, request, product);
        else Exchange(player, book, group, product, count);
        return RecordsOf(player).Shop(type);
    }

    /// <summary>Hands over what a payment was for. Each payment counts only once.</summary>
    void DeliverPaid(Account player, Request request, Product product)
    {
        var book = new PaymentBook(Context, player, request.Platform);
        var payment = book.Find(request.Has(ApiConstants.RECEIPT) ? ReadOrderId(request) : request.Text(ApiConstants.PAYMENT_ID), product.shop_id);
        // A repeated report of a delivered payment isn't an error: it just returns the shop again.
        if (!payment.Delivered) book.Deliver(payment, product);
    }

    /// <summary>Returns the order id in a store's receipt.</summary>
    static string ReadOrderId(Request request)
    {
        try
        {
            var receipt = request.Read<PaymentEntity.Receipt>(ApiConstants.RECEIPT);
            // The transaction id serves as a fallback if the inner JSON is null or names no order.
            return Json.Read<PaymentEntity.ReceiptInfo>(receipt.json)?.orderId ?? receipt.transactionID;
        }
        catch (JsonException fault)
        {
            // Unreadable JSON becomes a refusal for the player, and the technical message is kept
            // in Reason.
            throw new RefusedException("購入の記録を読み取れませんでした。") { Reason = fault.Message };
        }
    }

    void Exchange(Account player, ShopBook book, ShopGroup group, Product product, int count)
    {
        // Left returns null for a product without a limit, and then the count isn't checked
        // against the stock.
        if (book.Left(product) is { } left && count > left)
            throw new RefusedException(left == 0 ? "売り切れました。" : $"あと{left}個まで交換できます。");
        // The product is computed as long, since 3,000,000 times 1,000 would overflow an int. The
        // cast back happens only after the player was found to hold that many.
        var (currency, price) = (Context.Master.Items[group.currency!.Choices[0].Id], (long)product.price * count);
        if (player.Count(currency.item_id) < price) throw new RefusedException($"{currency.item_name}が足りません。");
        player.Pay(Context.Master, currency.item_id, (int)price);
        book.Deliver(product, count);
        player.CountAction("exchange");
    }
}
