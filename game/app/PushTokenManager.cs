namespace MirelQuorin;

/// <summary>Keeps the token by which this device can be sent messages.</summary>
public sealed class PushTokenManager : SingletonComponentFast<PushTokenManager>
{
    /// <summary>No messages reach a desktop, so no token ever comes.</summary>
    public void InitializePush() => Log.Info("push messages aren't available");

    public void OnTokenReceived(string token)
    {
        Settings.Player.Set(PrefsConstants.DEVICE_TOKEN, token);
        Settings.Player.Save();
    }
}
