using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>
/// What differs from build to build: hosts, keys, credentials and the switches that a build is fixed to.
/// All of it stands in settings.json beside the program.
/// </summary>
public sealed class BuildSettings
{
    public sealed record HostNames(string Game, string Content);
    public sealed record DmmCredentials(string ClientId, string ClientSecret, string SecretKey, string ConsumerKey, string ConsumerSecret);
    public sealed record NijiAccess(string Api, string Web, string ConsumerKey, string ConsumerSecret);

    public required EnvType Environment { get; init; }
    public required PlatformType Platform { get; init; }
    public required PlayerType PlayerType { get; init; }
    public required DeviceType DeviceType { get; init; }
    public required EnvironmentManager.ApplicationId AppId { get; init; }

    /// <summary>Whether the program starts a backend of its own and talks to that one.</summary>
    public required bool StartBackend { get; init; }

    /// <summary>The backend's port on this machine; 0: any free one.</summary>
    public required int BackendPort { get; init; }

    public required Dictionary<EnvType, HostNames> Hosts { get; init; }

    /// <summary>Key of requests and of the names of content files: 32 characters. The game server must have the same.</summary>
    public required string RequestKey { get; init; }

    public required string MobageAccount { get; init; }
    public required Dictionary<string, DmmCredentials> Dmm { get; init; }
    public required Dictionary<EnvironmentManager.ApplicationId, NijiAccess> Niji { get; init; }

    /// <summary>Whether a name is one of the game's own servers.</summary>
    public bool IsHost(string name) => Hosts.Values.Any(hosts => name == hosts.Game || name == hosts.Content);

    public static BuildSettings Current { get; } = Read(Path.Combine(AppContext.BaseDirectory, "settings.json"));

    static BuildSettings Read(string file)
    {
        var options = new JsonSerializerOptions(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };
        try
        {
            return JsonSerializer.Deserialize<BuildSettings>(System.IO.File.ReadAllText(file), options)!;
        }
        catch (Exception e) when (e is IOException or JsonException)
        {
            throw new InvalidDataException($"The build settings can't be read ({file}): {e.Message}", e);
        }
    }
}
