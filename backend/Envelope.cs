using System.Text.Json;

namespace MirelQuorin.Backend;

/// <summary>
/// Puts a record into the envelope that every answer has. There the record is a JSON string, so its quotes are escaped once more. Long answers
/// consist mostly of records that were sent before: their text is cached and only copied.
/// </summary>
sealed class Envelope
{
    /// <summary>Where players find a new version if their client is too old.</summary>
    const string StorePage = "https://store.mirelquorin.example/";

    readonly List<byte[]> cachedTexts = [];
    readonly JsonSerializerOptions options;

    public Envelope() => options = new(Json.Options)
    {
        Converters =
        {
            new CachingConverter<StyleEntity.StyleInfo>(cachedTexts),
            new CachingConverter<EquipmentEntity.EqInfo>(cachedTexts),
            new CachingConverter<ContentsEntity.ContentsInfo>(cachedTexts),
        },
    };

    public static byte[] WriteError(string code, string message) => Json.WriteBytes(new ApiRecords.ResultInfo
    {
        error_code = code,
        error_msg = message,
        data = "",
        store_url = code == ApiConstants.ERROR_CODE_FORCE_APP_UPDATE ? StorePage : "",
    });

    public byte[] Write(object answer)
    {
        var start = "{\"error_code\":\"0\",\"error_msg\":\"\",\"data\":\""u8;
        var end = "\",\"store_url\":\"\"}"u8;
        cachedTexts.Clear();
        var record = Escape(JsonSerializer.SerializeToUtf8Bytes(answer, options)).AsSpan();
        var envelope = new byte[start.Length + record.Length - cachedTexts.Count + cachedTexts.Sum(text => text.Length) + end.Length];
        var rest = envelope.AsSpan();
        Add(start, ref rest);
        foreach (var text in cachedTexts)
        {
            var place = record.IndexOf(CachingConverter.Mark);
            Add(record[..place], ref rest);
            Add(text, ref rest);
            record = record[(place + 1)..];
        }
        Add(record, ref rest);
        Add(end, ref rest);
        return envelope;
    }

    static void Add(ReadOnlySpan<byte> text, ref Span<byte> rest)
    {
        text.CopyTo(rest);
        rest = rest[text.Length..];
    }

    /// <summary>Escapes JSON so that it can stand in a JSON string. The input is ASCII, so only quotes and backslashes need escaping.</summary>
    public static byte[] Escape(ReadOnlySpan<byte> json)
    {
        var escaped = new byte[json.Length + json.Count((byte)'"') + json.Count((byte)'\\')];
        var at = 0;
        foreach (var letter in json)
        {
            if (letter is (byte)'"' or (byte)'\\') escaped[at++] = (byte)'\\';
            escaped[at++] = letter;
        }
        return escaped;
    }
}
