namespace MirelQuorin;

/// <summary>
/// What the game asks of the storefront that sells it: who plays, and payments. DMM and Niji want it in an order of their own, which
/// is the matter of <see cref="DmmApiHelper"/> and <see cref="NijiGamesManager"/>. Every question is answered once, in a later frame;
/// null is a failure.
/// </summary>
public interface IStorefront
{
    sealed record Person(string id, string nickname);
    sealed record Item(string itemId, string itemName, string description, int unitPrice, int quantity, string imageUrl);
    sealed record Payment(string paymentId, PaymentStatus status, string orderedTime, string itemId = "");

    enum PaymentStatus { Issued = 1, Confirmed = 2, Cancelled = 3, Expired = 4, CancelledByServer = 5, TooFewCoins = 6, Pending = 7 }
    enum PageEvent { Succeeded = 1, Failed = 2, Cancelled = 3 }

    /// <summary>The one of this build. Neither DMM nor Niji can be reached from here.</summary>
    static IStorefront Current { get; set; } = new LocalStorefront();

    /// <summary>Names the game to the storefront, which can be asked as soon as it is initialized.</summary>
    void Initialize(string appId, string apiDomain, string consumerKey, string consumerSecret);
    bool IsInitialized { get; }

    /// <summary>Who is logged in on this device; "" before that.</summary>
    string UserId { get; }
    void Login(string mailAddress, string password, Action<string?> done);
    void GetPerson(Action<Person?> done);

    /// <summary>DMM: it tells the game server of the payment at one address, and leads the player to the other.</summary>
    void PostPayment(string callbackUrl, string finishPageUrl, string message, Item item, Action<Payment?> done);

    /// <summary>DMM: the page on which the player pays.</summary>
    void OpenPaymentView(Payment payment, Action<PageEvent?> done);

    /// <summary>Niji: a payment begins with the JSON text of its items, and is paid by changing its status.</summary>
    void StartTransaction(string body, Action<Payment?> done);
    void SetTransactionStatus(string paymentId, PaymentStatus status, Action<Payment?> done);
    void GetTransaction(string paymentId, Action<Payment?> done);
    void CancelTransaction(string paymentId, Action<bool> done);
}
