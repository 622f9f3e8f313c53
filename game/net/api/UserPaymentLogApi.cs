/*
 * Fetches the payment log, stores it in ApiCommonDto and only then tells the purchase view, if
 * there is one, that the record has arrived.
 */
namespace MirelQuorin;

public sealed class UserPaymentLogApi : Endpoint<UserPaymentLogApi, ApiCommonDto.UserPaymentLog>
{
    protected override string ApiName => ApiConstants.API_USER_PAYMENT_LOG;
    protected override int Retries => 0;

    public void PostData() => Post();

    protected override void OnAnswer(ApiCommonDto.UserPaymentLog record)
    {
        ApiCommonDto.userPaymentLog = record;
        if (PurchaseView.Exists) PurchaseView.Instance.PaymentLogApiCallback();
    }
}
