using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace MirelQuorin.Backend;

/// <summary>
/// The values that a client sent with a call, by key. They aren't trusted: each method checks what it reads, and refuses the call if that is wrong.
/// </summary>
public sealed class Request(Dictionary<string, string> values)
{
    public string Call => Text(ApiConstants.API_NAME);

    public bool Has(string key) => values.ContainsKey(key);

    public string Text(string key, int longest = 64)
    {
        if (!values.TryGetValue(key, out var text) || text == null) throw BadRequest($"{key} is missing");
        return text.Length <= longest ? text : throw BadRequest($"{key} is too long");
    }

    /// <summary>Returns a code that a player has typed, with full-width characters converted to ASCII.</summary>
    public string Code(string key, int longest = 64) => TypedText.ToHalfWidth(Text(key, longest));

    public string Text(string key, string missing, int longest = 64) => Has(key) ? Text(key, longest) : missing;

    public int Number(string key, int min, int max)
    {
        var isNumber = int.TryParse(Text(key), NumberStyles.None, CultureInfo.InvariantCulture, out var number);
        return isNumber && number >= min && number <= max ? number : throw BadRequest($"{key} isn't a number from {min} to {max}");
    }

    /// <summary>The storefront that the client was built for, or 0.</summary>
    public PlatformType Platform => Enum.TryParse<PlatformType>(Text(ApiConstants.PLATFORM_ID, ""), out var platform) ? platform : 0;

    /// <summary>The kind of device that the client was built for.</summary>
    public PlayerType PlayerType => Enum.TryParse<PlayerType>(Text(ApiConstants.PLAYER_TYPE_ID, ""), out var player) ? player : PlayerType.Android;

    /// <summary>A missing flag is off.</summary>
    public bool Flag(string key) => Text(key, "0") == "1";

    /// <summary>Reads a list or record that was sent as JSON.</summary>
    public T Read<T>(string key, int longest = 100_000) where T : class
    {
        try
        {
            var read = Json.Read<T>(Text(key, longest)) ?? throw BadRequest($"{key} is empty");
            return read is IList list && list.Contains(null) ? throw BadRequest($"{key} contains null") : read;
        }
        catch (JsonException e)
        {
            throw BadRequest($"{key} can't be read: {e.Message}");
        }
    }

    /// <summary>Reads a list of ids. A duplicate ends the call, because each id stands for a single thing.</summary>
    public List<string> Ids(string key) =>
        Read<List<string>>(key) is var ids && ids.Distinct().Count() == ids.Count ? ids : throw BadRequest($"{key} names something twice");

    static RefusedException BadRequest(string reason) =>
        new("正しくない操作です。\n画面を開きなおしてください。", ApiConstants.ERROR_CODE_BAD_STATUS) { Reason = reason };
}
