using System.Globalization;

namespace MirelQuorin;

// A payment with coins is started, then pending, then confirmed. If it fails, the loading indicator disappears and a message tells the player.
public sealed partial class NijiGamesManager
{
    const string Failed = "購入処理に失敗しました。";

    static Action<IStorefront.Payment>? PaymentCallBack;

    /// <summary>The player's coins, as counted by <see cref="SendCoinApi"/>.</summary>
    public static int myNijiCoin;

    /// <summary>Counts the player's coins, and then continues with the item.</summary>
    public static void SendCoinApi(NijiEntity.PaymentItemInfo item, Action<NijiEntity.PaymentItemInfo> continuation) =>
        IStorefront.Current.GetCoinHistory(amounts =>
        {
            if (amounts == null)
            {
                Fail(Failed);
                return;
            }
            myNijiCoin = amounts.Sum();
            continuation(item);
        });

    /// <param name="paymentCallBack">Called when the coins are paid, to tell the game server.</param>
    public static void SendPurchaseApi(NijiEntity.PaymentItemInfo paymentItemInfo, Action<IStorefront.Payment> paymentCallBack)
    {
        PaymentCallBack = paymentCallBack;
        IStorefront.Current.StartTransaction(TransactionBody(paymentItemInfo), started =>
        {
            if (started == null || started.paymentId == "")
            {
                Log.Error("ID発行失敗");
                Fail(Failed);
            }
            else Change(started.paymentId, IStorefront.PaymentStatus.Issued, CallBackTransaction);
        });
    }

    /// <summary>Returns the JSON text for one piece, whatever number was asked for.</summary>
    internal static string TransactionBody(NijiEntity.PaymentItemInfo item) => "{ \"paymentItems\":[ " + Json.Write(new IStorefront.Item(
        item.shopId, item.itemName, item.description, int.Parse(item.point, CultureInfo.InvariantCulture), 1, item.imageUrl)) + "]}";

    static void Change(string paymentId, IStorefront.PaymentStatus status, Action<IStorefront.Payment> done) =>
        IStorefront.Current.SetTransactionStatus(paymentId, status, payment =>
        {
            if (payment != null) done(payment);
            else CallBackTransactionError(paymentId);
        });

    static void CallBackTransaction(IStorefront.Payment payment)
    {
        if (payment.status == IStorefront.PaymentStatus.Pending)
            Change(payment.paymentId, IStorefront.PaymentStatus.Confirmed, CallBackTransactionComplete);
        else EndEarly(payment);
    }

    static void CallBackTransactionComplete(IStorefront.Payment payment)
    {
        if (payment.status != IStorefront.PaymentStatus.Confirmed)
        {
            EndEarly(payment);
            return;
        }
        IStorefront.Current.GetTransaction(payment.paymentId, paid =>
        {
            if (paid == null) Fail("お支払いを確認できませんでした。\n確認できしだい、プレゼントに届きます。");
            else PaymentCallBack?.Invoke(paid);
        });
    }

    static void EndEarly(IStorefront.Payment payment)
    {
        Log.Info($"the payment {payment.paymentId}: {payment.status}");
        Wait(false);
        if (payment.status is IStorefront.PaymentStatus.Expired or IStorefront.PaymentStatus.CancelledByServer) Fail(Failed);
        else if (payment.status == IStorefront.PaymentStatus.TooFewCoins)
            CommonLoading.Instance.SystemPopup("確認", "にじCoinが不足しています。\nコインを購入しますか？", BuyCoinMove, SoundManager.Tap);
    }

    static void CallBackTransactionError(string paymentId)
    {
        Log.Error("決済失敗");
        IStorefront.Current.CancelTransaction(paymentId, _ => Fail(Failed));
    }

    public static void BuyCoinMove() => WebPage.Open(EnvironmentManager.CoinPaymentUrl);
}
