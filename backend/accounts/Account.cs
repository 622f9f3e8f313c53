namespace MirelQuorin.Backend;

/// <summary>Everything that the server knows of a player. All fields are saved, in this order.</summary>
public class Account
{
    public string UserId;

    /// <summary>Installations, or storefront members, that open this account.</summary>
    public List<string> Installations = [];

    /// <summary>Devices whose requests are believed.</summary>
    public List<string> Devices = [];

    public bool Knows(string device) => Devices.Contains(device);
}
