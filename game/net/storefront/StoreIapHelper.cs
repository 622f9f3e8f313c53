using System.Text.Json;
using System.Text.Json.Nodes;

namespace MirelQuorin;

/// <summary>
/// Buys in the store of a phone. A purchase is noted before it begins and until the game server has credited it, so that one that was
/// interrupted, at whatever moment, is credited later, and only once.
/// </summary>
public sealed class StoreIapHelper : SingletonComponentFast<StoreIapHelper>, IStore.IListener
{
    /// <summary>A purchase that was begun and hasn't been credited.</summary>
    public class TransactionInfo
    {
        public string productId;
        public string shopId;
    }

    public sealed class Receipt : PaymentEntity.Receipt;
    public sealed class ReceiptInfo : PaymentEntity.ReceiptInfo;

    public delegate void OnPurchaseSuccessDelegate(bool result, string errorMsg, string storeId, string receipt);

    /// <summary>The shop listens for the one purchase that it has begun.</summary>
    public event OnPurchaseSuccessDelegate? OnPurchaseSuccess;

    IStore? m_StoreController;
    string initFailureReason = "";
    string _productId = "";
    List<TransactionInfo> _transactionList = [];

    /// <summary>Purchases of an earlier run, with their proofs. The first one is with the game server while <see cref="_apiPost"/> is set.</summary>
    readonly List<(TransactionInfo Bought, string Receipt)> delivered = [];
    bool _apiPost;

    /// <summary>The game server is asked for something that was paid earlier, not for what the player buys now.</summary>
    internal bool DeliversLate => _apiPost;

    public bool IsInitialized() => m_StoreController != null;

    public void InitializePurchasing(List<string> productIds)
    {
        Reload();
        if (IsInitialized()) Log.Info("InitializePurchasing IsInitialized");
        else IStore.Current.Initialize(productIds, this);
    }

    /// <summary>The shop knows what a damaged entry has lost.</summary>
    void Reload() => _transactionList = (Json.ReadOrNull<List<TransactionInfo>>(Settings.Player.Get(PrefsConstants.PENDING_LIST, "")) ?? [])
        .FindAll(entry => entry is { productId: not null, shopId: not null });

    void Keep()
    {
        Settings.Player.Set(PrefsConstants.PENDING_LIST, Json.Write(_transactionList));
        Settings.Player.Save();
    }

    public void OnInitialized(IStore store)
    {
        m_StoreController = store;
        Log.Info("OnInitialize finish");
    }

    public void OnInitializeFailed(string reason)
    {
        initFailureReason = "OnInitializeFailed InitializationFailureReason:" + reason;
        Log.Error(initFailureReason);
    }

    public void BuyProductID(string productId, string shopId, string payload)
    {
        _productId = productId;
        if (m_StoreController?.Find(productId) is { IsAvailable: true } product)
        {
            Log.Info($"Purchasing product asychronously: {productId}");
            // Now, not when it is paid: the game may be closed in between.
            _transactionList.Add(new() { productId = productId, shopId = shopId });
            Keep();
            m_StoreController.Buy(product, payload);
            return;
        }
        _productId = "";
        Log.Error(IsInitialized()
            ? "BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase"
            : "BuyProductID FAIL. Not initialized.\n" + initFailureReason);
        OnPurchaseSuccess?.Invoke(false, "", "", "");
    }

    /// <summary>The player wants what is paid for, and whose delivery was never heard of.</summary>
    public void GoOnWith(string productId) => _productId = productId;

    public IStore.Delivery ProcessPurchase(IStore.Purchase purchase)
    {
        var id = purchase.Product.Id;
        Log.Info($"PurchaseProcessingResult {id}");
        if (Read(purchase.Receipt) is not { } receipt) return IStore.Delivery.Pending;
        if (OnPurchaseSuccess != null && id == _productId) OnPurchaseSuccess(true, "", id, receipt);
        else if ((_transactionList.Find(entry => entry.productId == id) ?? Listed(id)) is { } bought)
        {
            delivered.Add((bought, receipt));
            PostNext();
        }
        else Log.Error($"nobody knows what {id} was bought for");
        // The store keeps it until the game server has credited it.
        return IStore.Delivery.Pending;
    }

    /// <summary>The shop tells what a product is, if it was noted nowhere.</summary>
    static TransactionInfo? Listed(string productId) =>
        ApiCommonDto.userShopInfo?.shop_group_list.SelectMany(group => group.shop_list).FirstOrDefault(sold => sold.product_id == productId)
            is { } sold ? new() { productId = productId, shopId = sold.shop_id } : null;

    /// <summary>One after the other, and not while the player is buying: the game server's answer must be about what was asked for.</summary>
    bool PostNext()
    {
        if (_apiPost || _productId != "" || delivered.Count == 0) return false;
        _apiPost = true;
        UserShopBuyApi.Instance.PostData((int)BuyType.MONEY, delivered[0].Bought.shopId, "1", delivered[0].Receipt);
        return true;
    }

    /// <summary>The game server has credited a purchase: it is done with here and at the store.</summary>
    public void ConfirmPendingPurchase()
    {
        if (m_StoreController == null) return;
        var id = _apiPost ? delivered[0].Bought.productId : _productId;
        if (_transactionList.Find(entry => entry.productId == id) is { } entry)
        {
            _transactionList.Remove(entry);
            Keep();
        }
        End();
        if (m_StoreController.Find(id) is { } product) m_StoreController.Confirm(product);
    }

    void End()
    {
        if (_apiPost) delivered.RemoveAt(0);
        (_apiPost, _productId) = (false, "");
    }

    /// <summary>The game server has answered, or hasn't: the next one that was delivered can go its way. True: it does.</summary>
    public bool PostEnded()
    {
        End();
        return PostNext();
    }

    public void OnPurchaseFailed(IStore.Product product, IStore.Failure reason)
    {
        Log.Info($"OnPurchaseFailed: FAIL. Product: '{product.Id}', PurchaseFailureReason: {reason}");
        // What will never come must not be taken for something else later.
        if (_transactionList.FindLast(entry => entry.productId == product.Id) is { } entry)
        {
            _transactionList.Remove(entry);
            Keep();
        }
        if (product.Id == _productId) _productId = "";
        OnPurchaseSuccess?.Invoke(false, $"{reason}", "", "");
        PostNext();
    }

    /// <summary>Only phones of another make have anything to restore, and this build runs on none.</summary>
    public void RestorePurchases() => Log.Error(IsInitialized()
        ? $"RestorePurchases FAIL. Not supported on this platform. Current = {EnvironmentManager.PlayerType}"
        : "RestorePurchases FAIL. Not initialized.");

    /// <summary>Unpacks a store's receipt into the proof for the game server. Null: it can't be read.</summary>
    internal static string? Read(string text)
    {
        try
        {
            var parts = JsonNode.Parse(text)!.AsObject();
            var receipt = new Receipt { transactionID = Word(parts, "TransactionID") };
            var store = Word(parts, "Store");
            if (store is "AppleAppStore" or "GooglePlay") receipt.payload = Word(parts, "Payload");
            if (store == "GooglePlay")
            {
                var payload = JsonNode.Parse(receipt.payload)!.AsObject();
                var bought = JsonNode.Parse(Word(payload, "json"))!.AsObject();
                var info = new ReceiptInfo();
                foreach (var field in typeof(ReceiptInfo).GetFields()) field.SetValue(info, Word(bought, field.Name));
                (receipt.json, receipt.signature, receipt.developerPayload) = (Json.Write(info), Word(payload, "signature"), info.developerPayload);
            }
            return Json.Write(receipt);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or NullReferenceException or ArgumentException)
        {
            Log.Error($"a receipt can't be read: {fault.Message}");
            return null;
        }
    }

    static string Word(JsonObject from, string key) => from[key]?.ToString() ?? "";
}
