/*
 * Turns the storefront's callbacks into fields that can be polled. GetPersonId and PaymentApi both
 * start with Begin, and each outcome their callbacks handle ends in End, which publishes success
 * or failure. They share one status and one result, so a request must reach Result before the next
 * one starts.
 */
using System.Globalization;

namespace MirelQuorin;

/// <summary>
/// Requests the player's profile and payments from DMM. There are no callbacks: the caller checks once a frame whether <see cref="_apiConnection"/>
/// is <see cref="ApiStatus.Result"/>, and then resets it.
/// </summary>
public sealed class DmmApiHelper : SingletonComponentFast<DmmApiHelper>
{
    public enum ApiStatus { NoConection = 0, Loading = 1, Result = 2 }

    public IStorefront.Person? person;
    public ApiStatus _apiConnection;
    public bool _apiResult;
    public string paymentId = "";

    /// <summary>Whether the player closed the page without paying, which isn't an error.</summary>
    public bool IsCancelled { get; private set; }

    public void GetPersonId()
    {
        Begin();
        IStorefront.Current.GetPerson(found =>
        {
            if (found != null)
            {
                // A failure leaves the earlier person in place, so only _apiResult tells whether
                // this request succeeded.
                person = found;
                Log.Info($"the player {found.id}: {found.nickname}");
            }
            End(found != null);
        });
    }

    public void PaymentApi(DmmEntity.PaymentItemInfo paymentItemInfo)
    {
        Begin();
        // Cleared first, so that the id of an earlier payment can't pass for this one; it stays ""
        // unless the player pays.
        paymentId = "";
        var item = new IStorefront.Item(paymentItemInfo.shopId, paymentItemInfo.itemName, paymentItemInfo.description,
            int.Parse(paymentItemInfo.point, CultureInfo.InvariantCulture), paymentItemInfo.quantity, paymentItemInfo.imageUrl);
        var finishPage = EnvironmentManager.AndroidPaymentURI("payment_finish") + HttpManager._userId;
        IStorefront.Current.PostPayment(PaymentAddress.Of(paymentItemInfo.shopId, paymentItemInfo.point), finishPage, paymentItemInfo.itemName, item, payment =>
        {
            if (payment == null)
            {
                Log.Error($"no payment for {item.itemId}");
                End(false);
                return;
            }
            Log.Info($"the payment {payment.paymentId}: {payment.status}, ordered {payment.orderedTime}");
            IStorefront.Current.OpenPaymentView(payment, happened =>
            {
                Log.Info($"the payment {payment.paymentId}: {happened}");
                // A null event, meaning the page failed, matches neither comparison: _apiResult
                // and IsCancelled both end up false, as for Failed.
                var paid = happened == IStorefront.PageEvent.Succeeded;
                if (paid) paymentId = payment.paymentId;
                IsCancelled = happened == IStorefront.PageEvent.Cancelled;
                End(paid);
            });
        });
    }

    void Begin() => (_apiResult, IsCancelled, _apiConnection) = (false, false, ApiStatus.Loading);
    /// <summary>
    /// The status is assigned last, after paymentId and IsCancelled too, so whoever sees Result
    /// finds the other fields complete.
    /// </summary>
    void End(bool good) => (_apiResult, _apiConnection) = (good, ApiStatus.Result);
}
