/*
 * Holds the answer to a payment as three texts, each null until set.
 */
namespace MirelQuorin;

public static class HangameEntity
{
    public class PaymentResponse
    {
        public string responseCode;
        public string order_id;
        public string message;
    }
}
