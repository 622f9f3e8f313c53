using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// What a player has paid for at a storefront. The storefront itself tells the server of each payment; what it was for is handed over once,
/// to the call that asks for it, or else by the next visit to the home screen.
/// </summary>
public sealed class PaymentBook(World world, Account player, PlatformType platform)
{
    /// <summary>What whoever has paid reads where nothing can be handed over.</summary>
    public const string Comes = "\n\nお支払いのぶんは、\nプレゼントに届きます。";

    /// <summary>The payment that a call names. It must have been made for this.</summary>
    public Payment Find(string id, string sold) =>
        player.Payments.Find(payment => payment.Id == id && payment.Sold == sold && !payment.TooLittle)
        ?? throw new Refusal("お支払いを確認できませんでした。\n確認できしだい、プレゼントに届きます。") { Reason = $"no payment {id} for {sold}" };

    /// <summary>A payment that the storefront has told of. It was enough or not by the price of this moment: later ones don't matter.</summary>
    public void Note(string id, string sold, int price)
    {
        if (player.Payments.Exists(payment => payment.Id == id)) return;
        player.Payments.Add(new() { Id = id, Sold = sold, Price = price, Platform = platform, Since = world.Now, TooLittle = price < Price(sold) });
    }

    /// <summary>Sends what was paid for and never fetched: the game was closed in between, or the line was cut.</summary>
    public void SendTheRest()
    {
        foreach (var payment in player.Payments.Where(payment => !payment.Delivered))
            if (!payment.TooLittle && world.Master.Products.Find(payment.Sold) is { } product) Deliver(payment, product, sends: true);
            else if (!payment.TooLittle && world.Master.GachaButtons.Find(payment.Sold) is { } button) Deliver(payment, button, sends: true);
            else Compensate(payment);
    }

    /// <summary>What isn't sold any more, or was dearer by then than the player had read, comes as gems: nobody pays for nothing.</summary>
    void Compensate(Payment payment)
    {
        Log.Warn($"{payment.Id} was {payment.Price} for {payment.Sold}, which can't be had for that");
        payment.Delivered = true;
        player.Send(world.Master.ItemOf(CommonConstants.ITEM_CHARGE_MONEY_ID).Times(payment.Price), "お支払いのぶん", world.Now);
    }

    public void Deliver(Payment payment, Product product, bool sends = false)
    {
        payment.Delivered = true;
        new ShopBook(world, player).Hand(product, 1, sends);
    }

    public Draw Deliver(Payment payment, GachaButton button, bool sends = false)
    {
        payment.Delivered = true;
        var draw = new GachaBook(world, player, platform).Draw(button, sends);
        draw.Payment = payment.Id;
        return draw;
    }

    int Price(string sold) => world.Master.Products.Find(sold)?.price ?? world.Master.GachaButtons.Find(sold)?.price?.Count ?? int.MaxValue;
}
