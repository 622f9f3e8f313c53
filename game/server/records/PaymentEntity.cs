/*
 * Plain data holders with public fields and no logic: PaymentInfo keeps even its prices and money
 * as text, while PurchaseInfo has its price as an int.
 */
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
}
