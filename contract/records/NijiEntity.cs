/*
 * Plain records for an item on sale and the answer to its payment, which carries a coin_url beside
 * its code and id.
 */
namespace MirelQuorin;

public static class NijiEntity
{
    public class PaymentItemInfo
    {
        public string shopId;
        public string itemName;
        public string point;
        public int quantity;
        public string imageUrl;
        public string description;
        public string hash;
    }

    public class PaymentResponse
    {
        public string paymentType;
        public string responseCode;
        public string payment_id;
        public string coin_url;
    }
}
