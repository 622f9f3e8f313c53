using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin.Backend;

static class ToldOnce
{
    /// <summary>Stands in an answer for a record that is ready. No JSON text contains it.</summary>
    public const byte Mark = 1;
}

/// <summary>
/// Writes a record only once; afterwards its text is taken as it was. So a record that was told must stay as it is: whoever has
/// something new to say makes a new one.
/// </summary>
sealed class ToldOnce<T>(List<byte[]> ready) : JsonConverter<T> where T : class
{
    readonly ConditionalWeakTable<T, byte[]> texts = [];

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        ready.Add(texts.GetValue(value, record => Envelope.Escape(Json.WriteBytes(record))));
        writer.WriteRawValue([ToldOnce.Mark], skipInputValidation: true);
    }

    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();
}
