/*
 * Plain records for an item on sale and the answer to its payment; they have no methods and check
 * nothing themselves.
 */
namespace MirelQuorin;

public static class MobageEntity
{
    public class PaymentItemInfo
    {
        public string itemId;
        public int itemTypeId;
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
        public string orderId;
        public string responseCode;
    }
}
