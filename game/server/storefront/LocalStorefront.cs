/*
 * Answers the calls of a storefront from memory, so bills and coins last only as long as this
 * object. A payment starts in Begin, which stores a bill under a new id; OpenPaymentView lets the
 * player confirm it, and SetTransactionStatus then takes the coins. Answers go through Frame.Post
 * instead of being given inside the call, except that the payment popup calls back from its
 * buttons.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace MirelQuorin;

/// <summary>
/// Stands in for a storefront that can't be reached: whoever has a mail address is a member, and has coins to spend at each start
/// of the game.
/// </summary>
sealed class LocalStorefront : IStorefront
{
    const int ShortestPassword = 4;

    sealed record Bill(string Name, int Price)
    {
        /// <summary>
        /// Changes while the bill stays in the dictionary, so a later GetTransaction reports the
        /// newest status.
        /// </summary>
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

    /// <summary>
    /// Eight hex digits are 32 bits and just fit a uint: a hash that starts with 000000ff gives
    /// "255". The same text gives the same number, so a player keeps the id without anything being
    /// stored.
    /// </summary>
    static string NumberOf(string text) =>
        uint.Parse(DeviceHelper.CalcMd5(text)[..8], NumberStyles.HexNumber).ToString(CultureInfo.InvariantCulture);

    public void Login(string mailAddress, string password, Action<string?> done) => Frame.Post(() =>
    {
        var at = mailAddress.IndexOf('@');
        // Above 0 rules out both a missing @ (-1) and an empty part before it (0). With "ab@c" the
        // nickname becomes "ab".
        var known = at > 0 && password.Length >= ShortestPassword;
        if (known) (UserId, nickname) = (NumberOf(mailAddress), mailAddress[..at]);
        done(known ? UserId : null);
    });

    public void GetPerson(Action<IStorefront.Person?> done) => Frame.Post(() => done(UserId == "" ? null : new(UserId, nickname)));

    public void PostPayment(string callbackUrl, string finishPageUrl, string message, IStorefront.Item item,
        Action<IStorefront.Payment?> done) =>
        Begin(new(item.itemName, item.unitPrice * item.quantity), done);

    public void StartTransaction(string body, Action<IStorefront.Payment?> done)
    {
        // Only the first item is billed. A body without one throws here, before any bill exists.
        var item = JsonNode.Parse(body)!["paymentItems"]![0]!;
        Begin(new((string)item["itemName"]!, (int)item["unitPrice"]! * (int)item["quantity"]!), done);
    }

    void Begin(Bill bill, Action<IStorefront.Payment?> done)
    {
        var id = Guid.NewGuid().ToString("N");
        bills[id] = bill;
        GetTransaction(id, done);
    }

    public void OpenPaymentView(IStorefront.Payment payment, Action<IStorefront.PageEvent?> done)
    {
        // An unknown id throws here and in SetTransactionStatus, whereas GetTransaction answers
        // null for it.
        var bill = bills[payment.paymentId];
        CommonLoading.Instance.SystemPopup("お支払い", $"{bill.Name}\n{bill.Price:#,0} ポイント", () =>
        {
            // Confirming only marks the bill; no coins are taken yet.
            bill.Status = IStorefront.PaymentStatus.Confirmed;
            done(IStorefront.PageEvent.Succeeded);
        }, () => done(IStorefront.PageEvent.Cancelled));
    }

    public void SetTransactionStatus(string paymentId, IStorefront.PaymentStatus status, Action<IStorefront.Payment?> done)
    {
        var bill = bills[paymentId];
        // Checked before the requested status: with 10,000 coins, a bill of 12,000 ends as
        // TooFewCoins whatever was asked, while one of exactly 10,000 can be paid and leaves 0.
        if (bill.Price > coins) bill.Status = IStorefront.PaymentStatus.TooFewCoins;
        else if (status == IStorefront.PaymentStatus.Confirmed)
        {
            coins -= bill.Price;
            bill.Status = status;
        }
        else bill.Status = IStorefront.PaymentStatus.Pending;
        GetTransaction(paymentId, done);
    }

    /// <summary>
    /// The lookup runs inside the posted action, so it reports the bill as it is then, not as it
    /// was at the call.
    /// </summary>
    public void GetTransaction(string paymentId, Action<IStorefront.Payment?> done) => Frame.Post(() => done(
        bills.TryGetValue(paymentId, out var bill)
            ? new(paymentId, bill.Status, DateTime.Now.ToString("s", CultureInfo.InvariantCulture)) : null));

    public void CancelTransaction(string paymentId, Action<bool> done) => Frame.Post(() => done(bills.Remove(paymentId)));
}
