using System.Collections;
using System.Text.Json;

namespace MirelQuorin;

/// <summary>
/// Handles payments through the storefront of this build, for a screen that sells something. It doesn't decide what a payment buys: the screen sends
/// the payment's number to the game server, which does.
/// </summary>
/// <param name="owner">The screen. If it is destroyed, the wait for the storefront's answer ends, but not the payment.</param>
/// <param name="onPaid">Called with the payment's number, and with the product according to the storefront; "" if it doesn't name one.</param>
sealed class StorefrontPayment(Component owner, Action<string, string> onPaid)
{
    const string Ok = "ok", Offline = "offline";

    /// <summary>
    /// Payments for which the server hasn't delivered yet: the payment's number or the store's receipt, by product. If the player buys the same
    /// product again, this payment is used and no second one is made.
    /// </summary>
    static readonly Dictionary<string, string> undelivered = [];

    string currentProduct = "";

    static void ShowLoading(bool on) => CommonLoading.Instance.SetLoadingActive(on, true);

    /// <summary>Whether a payment can begin. Without a connection the product could not be delivered.</summary>
    public static bool CanBegin()
    {
        if (NetworkHelper.NetworkCheck()) return true;
        CommonLoading.Instance.Notice("通信状態をご確認の上\n再度お試しください。");
        return false;
    }

    public static string Hash(string shopId) => Uri.EscapeDataString($"{HttpManager._userId}-{shopId}");

    public static string? FindUndelivered(string productId) => undelivered.GetValueOrDefault(productId);

    public static void AddUndelivered(string productId, string payment) => undelivered[productId] = payment;

    /// <summary>Called when the server has delivered the product.</summary>
    public static void MarkDelivered(string productId) => undelivered.Remove(productId);

    /// <summary>Called when the server has put all open deliveries into the present box.</summary>
    public static void MarkAllDelivered() => undelivered.Clear();

    bool TryReusePayment(string productId)
    {
        currentProduct = productId;
        if (FindUndelivered(productId) is not { } payment) return false;
        onPaid(payment, productId);
        return true;
    }

    public void Pay(DmmEntity.PaymentItemInfo item)
    {
        if (!CheckPrice(item.point) || TryReusePayment(item.shopId)) return;
        ShowLoading(true);
        DmmApiHelper.Instance._apiConnection = DmmApiHelper.ApiStatus.Loading;
        DmmApiHelper.Instance.PaymentApi(item);
        owner.Run(DmmPaymentApiResponse());
    }

    /// <summary>Waits without a time limit, because the player may take long on the payment page.</summary>
    IEnumerator DmmPaymentApiResponse()
    {
        var dmm = DmmApiHelper.Instance;
        while (dmm._apiConnection != DmmApiHelper.ApiStatus.Result) yield return null;
        dmm._apiConnection = DmmApiHelper.ApiStatus.NoConection;
        if (dmm._apiResult) Finish(dmm.paymentId, "");
        else if (dmm.IsCancelled) ShowLoading(false);
        else Fail();
    }

    public void Pay(NijiEntity.PaymentItemInfo item)
    {
        if (!CheckPrice(item.point) || TryReusePayment(item.shopId)) return;
        ShowLoading(true);
        NijiGamesManager.SendPurchaseApi(item, BuyCompleteApi);
    }

    /// <summary>Called when a payment with coins is complete.</summary>
    public void BuyCompleteApi(IStorefront.Payment payment) => Finish(payment.paymentId, payment.itemId);

    static bool CheckPrice(string point)
    {
        if (int.TryParse(point, out var price) && price > 0) return true;
        CommonLoading.Instance.Notice("この品は、いま購入できません。");
        return false;
    }

    /// <summary>
    /// Passes on the number of a successful payment. Without a number the payment counts as failed, because the server would treat the request as an
    /// ordinary one.
    /// </summary>
    void Finish(string paymentId, string bought)
    {
        if (!string.IsNullOrEmpty(paymentId))
        {
            AddUndelivered(bought == "" ? currentProduct : bought, paymentId);
            onPaid(paymentId, bought);
        }
        else Fail();
    }

    static void Fail()
    {
        ShowLoading(false);
        CommonLoading.Instance.Notice("購入処理に失敗しました。");
    }

    /// <summary>Called by the platform's plug-in with the answer of the storefront.</summary>
    /// <param name="platforms">The platforms that the screen supports.</param>
    public void CallBackBuyItem(string json, params ReadOnlySpan<PlatformType> platforms)
    {
        Log.Info(json);
        if (!platforms.Contains(EnvironmentManager.PlatformId))
        {
            Fail();
            return;
        }
        try
        {
            switch (EnvironmentManager.PlatformId)
            {
                case PlatformType.DMM when Json.Read<DmmEntity.PaymentResponse>(json) is { } dmm: Handle(dmm.responseCode, dmm.payment_id); break;
                case PlatformType.Mobage when Json.Read<MobageEntity.PaymentResponse>(json) is { } mobage: Handle(mobage.responseCode, mobage.orderId); break;
                case PlatformType.Hangame when Json.Read<HangameEntity.PaymentResponse>(json) is { } hangame:
                    Handle(hangame.responseCode, hangame.order_id);
                    if (hangame.responseCode is not (Ok or Offline) && EnvironmentManager.Environment != EnvType.Production && hangame.message != null)
                        CommonLoading.Instance.Notice(hangame.message);
                    break;
                case PlatformType.Niji when Json.Read<NijiEntity.PaymentResponse>(json) is { } niji:
                    if (niji.responseCode != Ok) ShowLoading(false);
                    else if (string.IsNullOrEmpty(niji.coin_url)) Finish(niji.payment_id, "");
                    else
                    {
                        ShowLoading(false);
                        CommonLoading.Instance.SystemPopup("確認", "購入に必要なコインが不足しています。\nにじコインを購入しにいく",
                            () => WebPage.Open(niji.coin_url), ApiCommonDto.PopupCancel);
                    }
                    break;
                default: ShowLoading(false); break;
            }
        }
        catch (JsonException fault)
        {
            Log.Error(fault.Message);
            ShowLoading(false);
        }
    }

    void Handle(string code, string paymentId)
    {
        if (code == Ok)
        {
            Finish(paymentId, "");
            return;
        }
        ShowLoading(false);
        if (code == Offline) CommonLoading.Instance.Notice(UserShopApi.Failure);
    }
}
