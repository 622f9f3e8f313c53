namespace MirelQuorin;

/// <summary>The app store of a phone, which has its own product ids. It delivers a purchase again after each start until the purchase is confirmed.</summary>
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

    /// <summary>Receives the store's events, in later frames.</summary>
    interface IListener
    {
        void OnInitializeFailed(string reason);
        Delivery ProcessPurchase(Purchase purchase);
        void OnPurchaseFailed(Product product, Failure reason);
        void OnInitialized(IStore store);
    }

    /// <summary>A stand-in, since no phone's store can be reached from here.</summary>
    static IStore Current { get; set; } = new LocalStore();

    /// <summary>Registers the products, all of them consumable, and delivers what an earlier run left unconfirmed.</summary>
    void Initialize(List<string> productIds, IListener listener);
    Product? Find(string productId);
    void Buy(Product product, string payload);
    void Confirm(Product product);
}
