using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace MirelQuorin;

/// <summary>
/// The JSON of the game server and of the list files: records with their public fields in declared order, no white space,
/// and nothing beyond ASCII in the text.
/// </summary>
public static class Json
{
    public static readonly JsonSerializerOptions Options = new() { IncludeFields = true, Encoder = new PlainAsciiEncoder() };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    public static byte[] WriteBytes<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, Options);

    /// <summary>Members that the record doesn't know are skipped, missing ones keep their first value. Blank text is nothing.</summary>
    [return: MaybeNull]
    public static T Read<T>(string text) => string.IsNullOrWhiteSpace(text) ? default : JsonSerializer.Deserialize<T>(text, Options);

    [return: MaybeNull]
    public static T Read<T>(ReadOnlySpan<byte> text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>Null where nothing stands, or what can't be read: that is logged, and the game goes on without it.</summary>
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
