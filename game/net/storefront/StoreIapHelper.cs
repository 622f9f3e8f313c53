using System.Text.Json;
using System.Text.Json.Nodes;

namespace MirelQuorin;

/// <summary>
/// Buys in the app store of a phone. A purchase is noted before it begins and until the game server has credited it: if it is interrupted at any
/// point, it is credited later, and only once.
/// </summary>
public sealed class StoreIapHelper : SingletonComponentFast<StoreIapHelper>, IStore.IListener
{
    /// <summary>A purchase that was begun and hasn't been credited yet.</summary>
    public class TransactionInfo
    {
        public string productId;
        public string shopId;
    }

    public sealed class Receipt : PaymentEntity.Receipt;
    public sealed class ReceiptInfo : PaymentEntity.ReceiptInfo;

    public delegate void OnPurchaseSuccessDelegate(bool result, string errorMsg, string storeId, string receipt);

    /// <summary>Raised with the result of the purchase that the shop has begun.</summary>
    public event OnPurchaseSuccessDelegate? OnPurchaseSuccess;

    IStore? m_StoreController;
    string initFailureReason = "";
    string _productId = "";
    List<TransactionInfo> _transactionList = [];

    /// <summary>
    /// Purchases of an earlier run, with their receipts. While <see cref="_apiPost"/> is set, the first one is being sent to the game server.
    /// </summary>
    readonly List<(TransactionInfo Bought, string Receipt)> delivered = [];
    bool _apiPost;

    /// <summary>Whether the current request to the game server is about an earlier purchase, not about what the player buys now.</summary>
    internal bool DeliversLate => _apiPost;

    public bool IsInitialized() => m_StoreController != null;

    public void InitializePurchasing(List<string> productIds)
    {
        Reload();
        if (IsInitialized())
        {
            Log.Info("InitializePurchasing IsInitialized");
            return;
        }
        foreach (var id in productIds) Log.Info($"Initialize item : {id}");
        IStore.Current.Initialize(productIds, this);
    }

    void Reload() => _transactionList = Json.ReadOrNull<List<TransactionInfo>>(Settings.Player.Get(PrefsConstants.PENDING_LIST, "")) ?? [];

    void SaveTransactions()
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
        Log.Info($"BuyProductID + {productId}");
        _productId = productId;
        if (m_StoreController?.Find(productId) is { IsAvailable: true } product)
        {
            Log.Info($"Purchasing product asychronously: {productId}");
            // Noted now, not after the payment: the game may be closed in between.
            _transactionList.Add(new() { productId = productId, shopId = shopId });
            SaveTransactions();
            m_StoreController.Buy(product, payload);
            return;
        }
        _productId = "";
        Log.Error(IsInitialized()
            ? "BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase"
            : "BuyProductID FAIL. Not initialized.\n" + initFailureReason);
        OnPurchaseSuccess?.Invoke(false, "", "", "");
    }

    /// <summary>Selects a product that is already paid for, but was never delivered.</summary>
    public void ResumePurchase(string productId) => _productId = productId;

    public IStore.Delivery ProcessPurchase(IStore.Purchase purchase)
    {
        var id = purchase.Product.Id;
        Log.Info("PurchaseProcessingResult");
        Log.Info("Purchase OK");
        Log.Info($"Purchase item : {id} JPY {purchase.Product.Price}");
        if (Read(purchase.Receipt) is not { } receipt) return IStore.Delivery.Pending;
        if (OnPurchaseSuccess != null && id == _productId)
        {
            Log.Info("OnPurchaseSuccess:True");
            OnPurchaseSuccess(true, "", id, receipt);
        }
        else if ((_transactionList.Find(entry => entry.productId == id) ?? Listed(id)) is { } bought)
        {
            delivered.Add((bought, receipt));
            PostNext();
        }
        else Log.Error($"the shop has no product with the id {id}, so the purchase can't be credited");
        // The store keeps the purchase until the game server has credited it.
        return IStore.Delivery.Pending;
    }

    /// <summary>Finds the product in the shop's list, for a purchase that wasn't noted.</summary>
    static TransactionInfo? Listed(string productId) =>
        ApiCommonDto.userShopInfo?.shop_group_list.SelectMany(group => group.shop_list).FirstOrDefault(sold => sold.product_id == productId)
            is { } sold ? new() { productId = productId, shopId = sold.shop_id } : null;

    /// <summary>Sends the next purchase of an earlier run, if there is one: one at a time, so that it's clear which purchase an answer is about.</summary>
    bool PostNext()
    {
        if (_apiPost || _productId != "" || delivered.Count == 0) return false;
        Log.Info("Restore : ApiPost");
        _apiPost = true;
        UserShopBuyApi.Instance.PostData((int)BuyType.MONEY, delivered[0].Bought.shopId, "1", delivered[0].Receipt);
        return true;
    }

    /// <summary>Removes a purchase that the game server has credited from the notes, and confirms it at the store.</summary>
    public void ConfirmPendingPurchase()
    {
        if (m_StoreController == null) return;
        var id = _apiPost ? delivered[0].Bought.productId : _productId;
        if (_transactionList.Find(entry => entry.productId == id) is { } entry)
        {
            _transactionList.Remove(entry);
            SaveTransactions();
        }
        End();
        if (m_StoreController.Find(id) is { } product) m_StoreController.Confirm(product);
    }

    void End()
    {
        if (_apiPost) delivered.RemoveAt(0);
        (_apiPost, _productId) = (false, "");
    }

    /// <summary>Must be called after each request to the game server. Sends the next purchase of an earlier run, and returns whether there was one.</summary>
    public bool PostEnded()
    {
        End();
        return PostNext();
    }

    public void OnPurchaseFailed(IStore.Product product, IStore.Failure reason)
    {
        Log.Info($"OnPurchaseFailed: FAIL. Product: '{product.Id}', PurchaseFailureReason: {reason}");
        // Otherwise a later purchase of the same product could be mistaken for this one.
        if (_transactionList.FindLast(entry => entry.productId == product.Id) is { } entry)
        {
            _transactionList.Remove(entry);
            SaveTransactions();
        }
        if (product.Id == _productId) _productId = "";
        OnPurchaseSuccess?.Invoke(false, $"{reason}", "", "");
        PostNext();
    }

    /// <summary>Only logs an error: purchases can be restored only on phones that this build doesn't support.</summary>
    public void RestorePurchases() => Log.Error(IsInitialized()
        ? $"RestorePurchases FAIL. Not supported on this platform. Current = {EnvironmentManager.PlayerType}"
        : "RestorePurchases FAIL. Not initialized.");

    /// <summary>Converts a store's receipt into the format of the game server. Returns null if it can't be read.</summary>
    internal static string? Read(string text)
    {
        try
        {
            var parts = JsonNode.Parse(text)!.AsObject();
            var receipt = new Receipt { transactionID = GetText(parts, "TransactionID") };
            var store = GetText(parts, "Store");
            if (store is "AppleAppStore" or "GooglePlay") receipt.payload = GetText(parts, "Payload");
            if (store == "GooglePlay")
            {
                var payload = JsonNode.Parse(receipt.payload)!.AsObject();
                var bought = JsonNode.Parse(GetText(payload, "json"))!.AsObject();
                var info = new ReceiptInfo();
                foreach (var field in typeof(ReceiptInfo).GetFields()) field.SetValue(info, GetText(bought, field.Name));
                (receipt.json, receipt.signature, receipt.developerPayload) = (Json.Write(info), GetText(payload, "signature"), info.developerPayload);
            }
            return Json.Write(receipt);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or NullReferenceException)
        {
            Log.Error($"a receipt can't be read: {fault.Message}");
            return null;
        }
    }

    static string GetText(JsonObject from, string key) => from[key]?.ToString() ?? "";
}
