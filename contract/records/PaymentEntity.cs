namespace MirelQuorin;

/// <summary>Payments as the storefronts name them.</summary>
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

    /// <summary>What the game server is sent as proof of a purchase in the store of a phone.</summary>
    public class Receipt
    {
        public string transactionID = "";
        public string payload = "";
        public string json = "";
        public string signature = "";
        public string developerPayload = "";
    }

    /// <summary>What that store signed.</summary>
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
