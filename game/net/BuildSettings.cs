namespace MirelQuorin;

/// <summary>
/// The settings that differ from build to build: hosts, keys, credentials and fixed switches. The credentials in settings.json are made up, since no
/// storefront can be reached from here.
/// </summary>
public sealed class BuildSettings : SharedSettings
{
    public sealed record DmmCredentials(string ClientId, string ClientSecret, string SecretKey, string ConsumerKey, string ConsumerSecret);
    public sealed record NijiAccess(string Api, string Web, string ConsumerKey, string ConsumerSecret);

    public required PlatformType Platform { get; init; }
    public required PlayerType PlayerType { get; init; }
    public required DeviceType DeviceType { get; init; }
    public required EnvironmentManager.ApplicationId AppId { get; init; }

    /// <summary>Whether the program starts its own backend and connects to it.</summary>
    public required bool StartBackend { get; init; }

    /// <summary>The backend's port on this machine; 0: any free one.</summary>
    public required int BackendPort { get; init; }

    public required Dictionary<string, DmmCredentials> Dmm { get; init; }
    public required Dictionary<EnvironmentManager.ApplicationId, NijiAccess> Niji { get; init; }

    public static new BuildSettings Current { get; } = Read<BuildSettings>();
}
