using System.Net.NetworkInformation;

namespace MirelQuorin;

/// <summary>Asked before a purchase: money must not leave while nobody can deliver.</summary>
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
