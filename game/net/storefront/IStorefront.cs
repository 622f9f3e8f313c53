namespace MirelQuorin;

/// <summary>
/// The storefront that sells the game: it identifies the player and takes payments. <see cref="DmmApiHelper"/> and <see cref="NijiGamesManager"/>
/// make these calls in the order that DMM and Niji require. Every callback runs once, in a later frame, and receives null after a failure.
/// </summary>
public interface IStorefront
{
    sealed record Person(string id, string nickname);
    sealed record Item(string itemId, string itemName, string description, int unitPrice, int quantity, string imageUrl);
    sealed record Payment(string paymentId, PaymentStatus status, string orderedTime, string itemId = "");

    enum PaymentStatus { Issued = 1, Confirmed = 2, Cancelled = 3, Expired = 4, CancelledByServer = 5, TooFewCoins = 6, Pending = 7 }
    enum PageEvent { Succeeded = 1, Failed = 2, Cancelled = 3 }

    /// <summary>A stand-in, since neither DMM nor Niji can be reached from here.</summary>
    static IStorefront Current { get; set; } = new LocalStorefront();

    /// <summary>Registers the game. Other calls are possible as soon as <see cref="IsInitialized"/> is true.</summary>
    void Initialize(string appId, string apiDomain, string consumerKey, string consumerSecret);
    bool IsInitialized { get; }

    /// <summary>The id of the player who is logged in; "" before that.</summary>
    string UserId { get; }
    void Login(string mailAddress, string password, Action<string?> done);
    void GetPerson(Action<Person?> done);

    /// <summary>DMM: creates a payment. DMM reports it to the game server at the first address, and then opens the second.</summary>
    void PostPayment(string callbackUrl, string finishPageUrl, string message, Item item, Action<Payment?> done);

    /// <summary>DMM: opens the page on which the player pays.</summary>
    void OpenPaymentView(Payment payment, Action<PageEvent?> done);

    /// <summary>Niji: starts a payment, given the JSON text of its items. Changing its status pays it.</summary>
    void StartTransaction(string body, Action<Payment?> done);
    void SetTransactionStatus(string paymentId, PaymentStatus status, Action<Payment?> done);
    void GetTransaction(string paymentId, Action<Payment?> done);
    void CancelTransaction(string paymentId, Action<bool> done);

    /// <summary>Niji: gets the coins that the player has received and spent; the latter are negative.</summary>
    void GetCoinHistory(Action<int[]?> done);
}
