namespace MirelQuorin;

/// <summary>Payments in the form that the storefronts use.</summary>
public static class PaymentEntity
{
    public class PaymentInfo
    {
        public string payment_id;
        public string platform_id;
        public string store_id;
        public string price;
        public string price_cp;
        public string money;
        public string payment_name;
    }

    public class PurchaseInfo
    {
        public string storeId;
        public string isoCurrencySymbol;
        public int priceInLocalCurrency;
    }

    /// <summary>The proof of a purchase in a phone's store, which is sent to the game server.</summary>
    public class Receipt
    {
        public string transactionID = "";
        public string payload = "";
        public string json = "";
        public string signature = "";
        public string developerPayload = "";
    }

    /// <summary>What the store has signed.</summary>
    public class ReceiptInfo
    {
        public string orderId = "";
        public string packageName = "";
        public string productId = "";
        public string purchaseTime = "";
        public string purchaseState = "";
        public string developerPayload = "";
        public string purchaseToken = "";
    }
}
