using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin.Backend;

static class CachingConverter
{
    /// <summary>Marks the place of a cached record in an answer. JSON text can't contain it.</summary>
    public const byte Mark = 1;
}

/// <summary>
/// Serializes each record only once, and reuses its text afterwards. So records must not be changed after they were sent: a change needs a new
/// record.
/// </summary>
sealed class CachingConverter<T>(List<byte[]> cachedTexts) : JsonConverter<T> where T : class
{
    readonly ConditionalWeakTable<T, byte[]> texts = [];

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        cachedTexts.Add(texts.GetValue(value, record => Envelope.Escape(Json.WriteBytes(record))));
        writer.WriteRawValue([CachingConverter.Mark], skipInputValidation: true);
    }

    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();
}
