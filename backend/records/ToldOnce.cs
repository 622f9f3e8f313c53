using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin.Backend;

/// <summary>
/// Writes records whose text is kept: a long list is told again and again, and little of it has changed since the last time.
/// A record that was written must stay as it is; whoever has something new to say makes a new one.
/// </summary>
sealed class ToldOnce<T> : JsonConverter<T> where T : class
{
    readonly ConditionalWeakTable<T, byte[]> _texts = [];

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteRawValue(_texts.GetValue(value, Json.WriteBytes), skipInputValidation: true);

    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();
}
