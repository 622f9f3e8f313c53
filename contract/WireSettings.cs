using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>What the game and its server must have the same, out of the settings of the build.</summary>
public class WireSettings
{
    public sealed record HostNames(string Game, string Content);

    public required EnvType Environment { get; init; }
    public required Dictionary<EnvType, HostNames> Hosts { get; init; }

    /// <summary>Key of requests and of the names of content files: 32 characters.</summary>
    public required string RequestKey { get; init; }

    /// <summary>What the account ids of that storefront begin with.</summary>
    public required string MobageAccount { get; init; }

    /// <summary>What the addresses of content files begin with. Local builds read the same content as development builds.</summary>
    public string ContentAddress(EnvType environment) =>
        $"https://{Hosts[environment == EnvType.Production ? EnvType.Production : EnvType.Development].Content}/";

    /// <summary>Whether a name is one of the game's own servers.</summary>
    public bool IsHost(string name) => Hosts.Values.Any(hosts => name == hosts.Game || name == hosts.Content);

    public static WireSettings Current { get; } = Read<WireSettings>();

    /// <summary>All settings stand in settings.json beside the program.</summary>
    protected static T Read<T>() where T : WireSettings
    {
        var file = Path.Combine(AppContext.BaseDirectory, "settings.json");
        var options = new JsonSerializerOptions(JsonSerializerDefaults.Web) { Converters = { new JsonStringEnumConverter() } };
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), options)!;
        }
        catch (Exception e) when (e is IOException or JsonException)
        {
            throw new InvalidDataException($"The build settings can't be read ({file}): {e.Message}", e);
        }
    }
}
