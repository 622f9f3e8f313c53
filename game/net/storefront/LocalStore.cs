using System.Text.Json;

namespace MirelQuorin;

/// <summary>Stands in for the app store of a phone. It sells the shop's products, and keeps unconfirmed purchases across restarts.</summary>
sealed class LocalStore : IStore
{
    readonly Dictionary<string, IStore.Product> products = [];
    IStore.IListener? listener;

    /// <summary>What this player hasn't received yet. Purchases of others who have played on this device wait until they return.</summary>
    static IEnumerable<PaymentLedger.Bill> Unconfirmed => PaymentLedger.Bills.Where(bill => bill.Receipt != "" && bill.IsFrom(HttpManager._userId));

    static UserShopDto.ShopInfo? Listed(string productId) =>
        ApiCommonDto.userShopInfo?.shop_group_list.SelectMany(group => group.shop_list).FirstOrDefault(product => product.product_id == productId);

    public void Initialize(List<string> productIds, IStore.IListener listener)
    {
        this.listener = listener;
        foreach (var id in productIds)
            if (Listed(id) is { } sold && int.TryParse(sold.price, out var price)) products[id] = new(id, sold.item_name, price, true);
        Frame.Post(() =>
        {
            listener.OnInitialized(this);
            foreach (var bill in Unconfirmed.ToList()) Deliver(bill);
        });
    }

    public IStore.Product? Find(string productId) => products.GetValueOrDefault(productId);

    public void Buy(IStore.Product product, string payload) => PaymentPage.Ask(product.Name, $"{product.Price:#,0}円", choice =>
    {
        if (choice is PaymentPage.Choice.Paid or PaymentPage.Choice.Later)
        {
            var bill = new PaymentLedger.Bill { ProductId = product.Id, Callback = PaymentAddress.Of(Listed(product.Id)?.shop_id ?? "", $"{product.Price}") };
            bill.Receipt = Receipt(bill, payload);
            PaymentLedger.Add(bill);
            if (choice == PaymentPage.Choice.Paid) PaymentLedger.Report(bill, () => Deliver(bill));
        }
        if (choice is PaymentPage.Choice.Cancelled or PaymentPage.Choice.Later) listener?.OnPurchaseFailed(product, IStore.Failure.UserCancelled);
        else if (choice == PaymentPage.Choice.Failed) listener?.OnPurchaseFailed(product, IStore.Failure.PaymentDeclined);
    });

    void Deliver(PaymentLedger.Bill bill)
    {
        var product = Find(bill.ProductId) ?? new(bill.ProductId, "", 0, false);
        if (listener?.ProcessPurchase(new(product, bill.Receipt)) == IStore.Delivery.Complete) Close(bill);
    }

    public void Confirm(IStore.Product product)
    {
        if (Unconfirmed.FirstOrDefault(bill => bill.ProductId == product.Id) is { } bill) Close(bill);
    }

    static void Close(PaymentLedger.Bill bill)
    {
        bill.Receipt = "";
        PaymentLedger.RemoveIfDone(bill);
    }

    /// <summary>A receipt in the format of a real store: three nested JSON texts.</summary>
    static string Receipt(PaymentLedger.Bill bill, string payload)
    {
        var purchase = JsonSerializer.Serialize(new
        {
            orderId = bill.Id, packageName = "mirelquorin", productId = bill.ProductId,
            purchaseTime = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(), purchaseState = 0, developerPayload = payload, purchaseToken = bill.Id,
        });
        return JsonSerializer.Serialize(new
        {
            Store = "GooglePlay", TransactionID = bill.Id, Payload = JsonSerializer.Serialize(new { json = purchase, signature = "" }),
        });
    }
}
