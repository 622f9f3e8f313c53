namespace MirelQuorin;

/// <summary>
/// The store of a phone, which sells by product ids of its own. A purchase stays open there until it is confirmed: it is delivered again
/// after each start.
/// </summary>
public interface IStore
{
    sealed record Product(string Id, string Name, int Price, bool IsAvailable);
    sealed record Purchase(Product Product, string Receipt);

    enum Delivery { Complete, Pending }

    enum Failure
    {
        PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled, PaymentDeclined, DuplicateTransaction,
        Unknown,
    }

    /// <summary>Who hears of it all, in later frames.</summary>
    interface IListener
    {
        void OnInitializeFailed(string reason);
        Delivery ProcessPurchase(Purchase purchase);
        void OnPurchaseFailed(Product product, Failure reason);
        void OnInitialized(IStore store);
    }

    /// <summary>That of this build. No phone's store can be reached from here.</summary>
    static IStore Current { get; set; } = new LocalStore();

    /// <summary>Names the products, all to be used up, and delivers what an earlier run has left open.</summary>
    void Initialize(List<string> productIds, IListener listener);
    Product? Find(string productId);
    void Buy(Product product, string payload);
    void Confirm(Product product);
}
