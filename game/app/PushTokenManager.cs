namespace MirelQuorin;

/// <summary>Keeps the token by which this device can be sent messages.</summary>
public sealed class PushTokenManager : SingletonComponentFast<PushTokenManager>
{
    public void OnTokenReceived(string token)
    {
        Log.Info("Received Registration Token: " + token);
        Settings.Player.Set(PrefsConstants.DEVICE_TOKEN, token);
        Settings.Player.Save();
    }
}
