using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace MirelQuorin;

/// <summary>
/// Reads and writes the JSON of the game server and of the list files: records with their public fields in the order of declaration, without white
/// space, and in ASCII only.
/// </summary>
public static class Json
{
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true, Encoder = new PlainAsciiEncoder() };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    public static byte[] WriteBytes<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, Options);

    /// <summary>Unknown members are ignored, and missing ones keep their initial value. Returns the default value for blank text.</summary>
    [return: MaybeNull]
    public static T Read<T>(string text) => string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);

    [return: MaybeNull]
    public static T Read<T>(ReadOnlySpan<byte> text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>Returns null for blank text, and for text that can't be read. The latter is logged.</summary>
    public static T? ReadOrNull<T>(string text) where T : class
    {
        try
        {
            return Read<T>(text);
        }
        catch (JsonException fault)
        {
            Log.Error($"{typeof(T)}: {fault.Message}");
            return null;
        }
    }
}
