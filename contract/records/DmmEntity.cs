/*
 * Plain data holders for payments and settings, without any logic; fields that nobody sets stay
 * null, or 0 for the quantity.
 */
namespace MirelQuorin;

public static class DmmEntity
{
    public class PaymentItemInfo
    {
        /// <summary>
        /// The point value is text while quantity is a number, so multiplying them needs a
        /// conversion first.
        /// </summary>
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
        public string payment_id;
        public string responseCode;
    }

    public class OlgSetting
    {
        public string clientId;
        public string clientSecret;
        public string secretKey;
        public string redirect;
        public string gameserverUrl;
        public string consumerKey;
        public string consumerSecret;
        public string oauthSignaturePublicKey;
        public string appId;
    }
}
