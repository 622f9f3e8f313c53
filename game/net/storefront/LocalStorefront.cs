using System.Globalization;
using System.Text.Json.Nodes;

namespace MirelQuorin;

/// <summary>Stands in for a storefront that can't be reached. Anybody with a mail address can log in, and has new coins at each start of the game.</summary>
sealed class LocalStorefront : IStorefront
{
    const int ShortestPassword = 4;

    sealed record Bill(string Item, string Name, int Price, string Callback)
    {
        public IStorefront.PaymentStatus Status = IStorefront.PaymentStatus.Issued;
    }

    readonly Dictionary<string, Bill> bills = [];
    int coins = 10_000;
    string nickname = "";

    public bool IsInitialized { get; private set; }
    public string UserId { get; private set; } = "";

    public void Initialize(string appId, string apiDomain, string consumerKey, string consumerSecret) => Frame.Post(() =>
    {
        IsInitialized = true;
        // DMM's own application has logged the player in before it starts a game.
        if (EnvironmentManager.PlatformId == PlatformType.DMM) (UserId, nickname) = (NumberOf(DeviceHelper.Udid()), "旅の座長");
    });

    static string NumberOf(string text) =>
        uint.Parse(DeviceHelper.CalcMd5(text)[..8], NumberStyles.HexNumber).ToString(CultureInfo.InvariantCulture);

    public void Login(string mailAddress, string password, Action<string?> done) => Frame.Post(() =>
    {
        var at = mailAddress.IndexOf('@');
        var known = at > 0 && password.Length >= ShortestPassword;
        if (known) (UserId, nickname) = (NumberOf(mailAddress), mailAddress[..at]);
        done(known ? UserId : null);
    });

    public void GetPerson(Action<IStorefront.Person?> done) => Frame.Post(() => done(UserId == "" ? null : new(UserId, nickname)));

    public void PostPayment(string callbackUrl, string finishPageUrl, string message, IStorefront.Item item,
        Action<IStorefront.Payment?> done) =>
        Begin(new(item.itemId, item.itemName, item.unitPrice * item.quantity, callbackUrl), done);

    public void StartTransaction(string body, Action<IStorefront.Payment?> done)
    {
        var item = JsonNode.Parse(body)!["paymentItems"]![0]!;
        var price = (int)item["unitPrice"]! * (int)item["quantity"]!;
        var id = (string)item["itemId"]!;
        Begin(new(id, (string)item["itemName"]!, price, PaymentAddress.Of(id, $"{price}")), done);
    }

    void Begin(Bill bill, Action<IStorefront.Payment?> done)
    {
        var id = Guid.NewGuid().ToString("N");
        bills[id] = bill;
        GetTransaction(id, done);
    }

    public void OpenPaymentView(IStorefront.Payment payment, Action<IStorefront.PageEvent?> done)
    {
        var bill = bills[payment.paymentId];
        PaymentPage.Ask(bill.Name, $"{bill.Price:#,0} ポイント", choice => EndPayment(payment.paymentId, bill, choice, () => done(choice switch
        {
            PaymentPage.Choice.Paid => IStorefront.PageEvent.Succeeded,
            PaymentPage.Choice.Failed => IStorefront.PageEvent.Failed,
            _ => IStorefront.PageEvent.Cancelled,
        })));
    }

    /// <summary>A payment that is reported only at the next start (<see cref="PaymentPage.Choice.Later"/>) is paid, too.</summary>
    static void EndPayment(string id, Bill bill, PaymentPage.Choice choice, Action then)
    {
        if (choice is PaymentPage.Choice.Cancelled or PaymentPage.Choice.Failed)
        {
            then();
            return;
        }
        var paid = new PaymentLedger.Bill { Id = id, Callback = bill.Callback };
        PaymentLedger.Add(paid);
        if (choice == PaymentPage.Choice.Later) then();
        else PaymentLedger.Report(paid, then);
    }

    public void SetTransactionStatus(string paymentId, IStorefront.PaymentStatus status, Action<IStorefront.Payment?> done)
    {
        var bill = bills[paymentId];
        if (bill.Price > coins) bill.Status = IStorefront.PaymentStatus.TooFewCoins;
        else if (status == IStorefront.PaymentStatus.Confirmed)
        {
            PaymentPage.Ask(bill.Name, $"{bill.Price:#,0} コイン", choice => EndPayment(paymentId, bill, choice, () =>
            {
                if (choice is PaymentPage.Choice.Paid or PaymentPage.Choice.Later) coins -= bill.Price;
                bill.Status = choice == PaymentPage.Choice.Paid ? status : IStorefront.PaymentStatus.Cancelled;
                if (choice == PaymentPage.Choice.Failed) done(null);
                else GetTransaction(paymentId, done);
            }));
            return;
        }
        else bill.Status = IStorefront.PaymentStatus.Pending;
        GetTransaction(paymentId, done);
    }

    public void GetTransaction(string paymentId, Action<IStorefront.Payment?> done) => Frame.Post(() => done(
        bills.TryGetValue(paymentId, out var bill)
            ? new(paymentId, bill.Status, DateTime.Now.ToString("s", CultureInfo.InvariantCulture), bill.Item) : null));

    public void CancelTransaction(string paymentId, Action<bool> done) => Frame.Post(() => done(bills.Remove(paymentId)));

    public void GetCoinHistory(Action<int[]?> done) => Frame.Post(() => done([coins]));
}
