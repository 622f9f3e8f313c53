using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>Settings of the build that must be the same for the game and its server.</summary>
public class SharedSettings
{
    public sealed record HostNames(string Game, string Content);

    public required EnvType Environment { get; init; }
    public required Dictionary<EnvType, HostNames> Hosts { get; init; }

    /// <summary>The key that encrypts requests and the names of content files: 32 characters.</summary>
    public required string RequestKey { get; init; }

    /// <summary>The beginning of the account ids on the Mobage storefront.</summary>
    public required string MobageAccount { get; init; }

    /// <summary>Returns the beginning of the addresses of content files. Local builds use the same content as development builds.</summary>
    public string ContentAddress(EnvType environment) =>
        $"https://{Hosts[environment == EnvType.Production ? EnvType.Production : EnvType.Development].Content}/";

    /// <summary>Whether this is the host name of one of the game's own servers.</summary>
    public bool IsHost(string name) => Hosts.Values.Any(hosts => name == hosts.Game || name == hosts.Content);

    public static SharedSettings Current { get; } = Read<SharedSettings>();

    /// <summary>All settings are in settings.json beside the program.</summary>
    protected static T Read<T>() where T : SharedSettings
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
