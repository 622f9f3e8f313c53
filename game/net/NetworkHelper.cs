using System.Net.NetworkInformation;

namespace MirelQuorin;

/// <summary>Checks the connection before a purchase, so that players don't pay for what can't be delivered.</summary>
public static class NetworkHelper
{
    public static bool NetworkCheck()
    {
        // A game server on this machine can be reached without any network.
        if (BuildSettings.Current.StartBackend || NetworkInterface.GetIsNetworkAvailable()) return true;
        Log.Info("ネットワークには到達不可");
        return false;
    }
}
