namespace MirelQuorin;

/// <summary>Stores the token that push messages to this device need.</summary>
public sealed class PushTokenManager : SingletonComponentFast<PushTokenManager>
{
    /// <summary>Push messages aren't available on a desktop, so no token is ever received.</summary>
    public void InitializePush() => Log.Info("push messages aren't available");

    public void OnTokenReceived(string token)
    {
        Settings.Player.Set(PrefsConstants.DEVICE_TOKEN, token);
        Settings.Player.Save();
    }
}
