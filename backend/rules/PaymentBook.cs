using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// Records what a player has paid at a storefront, and delivers what was paid for. The storefront itself reports each payment to the server. Each
/// payment is delivered once: to the call that asks for it, or else to the present box when the home screen opens next.
/// </summary>
public sealed class PaymentBook(ServerContext context, Account player, PlatformType platform)
{
    /// <summary>Added to a refusal if the player has already paid: what was paid for will be in the present box.</summary>
    public const string DeliveryNotice = "\n\nお支払いのぶんは、\nプレゼントに届きます。";

    /// <summary>Returns the payment that a call names. It must have been made for this product.</summary>
    public Payment Find(string id, string sold) =>
        player.Payments.Find(payment => payment.Id == id && payment.Sold == sold && !payment.TooLittle)
        ?? throw new RefusedException("お支払いを確認できませんでした。\n確認できしだい、プレゼントに届きます。") { Reason = $"no payment {id} for {sold}" };

    /// <summary>Records a payment that the storefront has reported. Whether it is enough depends on the current price; later prices don't matter.</summary>
    public void Record(string id, string sold, int price)
    {
        if (player.Payments.Exists(payment => payment.Id == id)) return;
        player.Payments.Add(new() { Id = id, Sold = sold, Price = price, Platform = platform, Since = context.Now, TooLittle = price < Price(sold) });
    }

    /// <summary>Sends what was paid for but never fetched, because the game was closed or the connection was lost.</summary>
    public void SendUndelivered()
    {
        foreach (var payment in player.Payments.Where(payment => !payment.Delivered))
            if (!payment.TooLittle && context.Master.Products.Find(payment.Sold) is { } product) Deliver(payment, product, sends: true);
            else if (!payment.TooLittle && context.Master.GachaButtons.Find(payment.Sold) is { } button) Deliver(payment, button, sends: true);
            else Compensate(payment);
    }

    /// <summary>Gives gems for a payment if its product isn't sold any more, or had become more expensive before the player paid.</summary>
    void Compensate(Payment payment)
    {
        Log.Warn($"the payment {payment.Id} of {payment.Price} doesn't pay for {payment.Sold}: the player gets gems instead");
        payment.Delivered = true;
        player.Send(context.Master.ItemOf(CommonConstants.ITEM_CHARGE_MONEY_ID).ToReward(payment.Price), "お支払いのぶん", context.Now);
    }

    public void Deliver(Payment payment, Product product, bool sends = false)
    {
        payment.Delivered = true;
        new ShopBook(context, player).Deliver(product, 1, sends);
    }

    public Draw Deliver(Payment payment, GachaButton button, bool sends = false)
    {
        payment.Delivered = true;
        var draw = new GachaBook(context, player, platform).Draw(button, sends);
        draw.Payment = payment.Id;
        return draw;
    }

    int Price(string sold) => context.Master.Products.Find(sold)?.price ?? context.Master.GachaButtons.Find(sold)?.price?.Count ?? int.MaxValue;
}
