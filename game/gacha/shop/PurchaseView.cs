namespace MirelQuorin;

/// <summary>The shop in which real money is spent.</summary>
public sealed class PurchaseView : Overlay<PurchaseView>
{
    /// <summary>The tab to open with.</summary>
    public int TabNo = 1;

    public void InitShopPerchaseApiCallback() { }
    public void PaymentLogApiCallback() { }

    public override void OnClose()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
