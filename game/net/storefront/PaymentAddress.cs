namespace MirelQuorin;

/// <summary>The address that tells the game server of a payment: who bought what, where and for how much.</summary>
static class PaymentAddress
{
    public static string Of(string shopId, string point) => EnvironmentManager.AndroidPaymentURI("payment_callback") + string.Join('/',
        HttpManager._userId, shopId, (int)EnvironmentManager.PlatformId, (int)EnvironmentManager.PlayerType,
        (int)EnvironmentManager.DeviceTypeId, DeviceHelper.AppVersion(), point);
}
