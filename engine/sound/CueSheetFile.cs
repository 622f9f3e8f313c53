using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// A cue sheet consists of two files. NAME.awb holds Vorbis streams, one after the other. NAME.acb is a JSON file that describes them:
/// <code>
/// { "size": 91234,                                  size of the .awb in bytes, to detect two files that don't belong together
///   "waves": [0, 40210, 66013],                     where each stream begins
///   "cues": [
///     { "id": 1001, "name": "theme", "category": "Music", "waves": [0], "loop": [176384, 3819584] },
///     { "id": 102, "name": "tap", "waves": [1, 2], "loudness": -3, "loudnessSpread": 1, "pitchSpread": 0.02 } ] }
/// </code>
/// Categories are Effect (the default), Music and Voice; the other members are those of <see cref="Cue"/>.
/// </summary>
public static class CueSheetFile
{
    // A loop without length would be decoded for ever.
    const int ShortestLoop = 1000;
    const long MostDecoded = 100 << 20;

    static readonly JsonSerializerOptions jsonOptions = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>Throws <see cref="InvalidDataException"/> with the reason if anything in the sheet is wrong.</summary>
    public static Cue[] Read(byte[] acb, byte[] awb)
    {
        Table? table;
        try
        {
            table = JsonSerializer.Deserialize<Table>(acb, jsonOptions);
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException("its table is unreadable: " + fault.Message);
        }
        if (table is not { Waves: { } begins, Cues: { } rows }) throw new InvalidDataException("its table is incomplete");
        if (table.Size != awb.Length) throw new InvalidDataException($"its waves take {awb.Length} bytes, not {table.Size}");

        var waves = new Wave[begins.Length];
        for (var i = 0; i < waves.Length; i++)
        {
            var end = i + 1 < begins.Length ? begins[i + 1] : awb.Length;
            if (begins[i] < 0 || begins[i] >= end || end > awb.Length) throw new InvalidDataException($"wave {i} lies outside");
            waves[i] = new(awb.AsMemory(begins[i], end - begins[i]));
        }
        // A few bytes can claim to hold many seconds of sound.
        var decoded = waves.Where(wave => wave.IsShort).Sum(wave => (long)wave.Samples * WaveReader.OutputChannels * 2);
        if (decoded > MostDecoded) throw new InvalidDataException($"its short waves would take {decoded >> 20} MB");
        return [.. rows.Select(row => Check(row, waves))];
    }

    static Cue Check(Row row, Wave[] waves)
    {
        if (row?.Waves is not { Length: > 0 } || row.Waves.Any(i => i < 0 || i >= waves.Length)) throw new InvalidDataException($"cue {row?.Id} has no wave");
        if (!(row.Loudness <= 0 && row.LoudnessSpread >= 0 && row.PitchSpread is >= 0 and < 1))
            throw new InvalidDataException($"cue {row.Id} has an impossible loudness or pitch");
        Wave[] chosen = [.. row.Waves.Select(i => waves[i])];
        (int, int)? loop = null;
        if (row.Loop is { } points)
        {
            if (points.Length != 2 || points[0] < 0 || points[1] - (long)points[0] < ShortestLoop || chosen.Any(wave => points[1] > wave.Samples))
                throw new InvalidDataException($"cue {row.Id} has an impossible loop");
            loop = (points[0], points[1]);
        }
        return new()
        {
            Id = row.Id,
            Name = row.Name ?? "",
            Category = row.Category,
            Waves = chosen,
            Loudness = row.Loudness,
            LoudnessSpread = row.LoudnessSpread,
            PitchSpread = row.PitchSpread,
            Loop = loop,
        };
    }

    /// <summary>Writes NAME.acb and NAME.awb. A wave that belongs to several cues is written only once.</summary>
    public static void Write(string pathWithoutEnding, IReadOnlyList<Cue> cues)
    {
        var begins = new Dictionary<Wave, int>();
        var size = 0;
        AtomicFile.Write(pathWithoutEnding + ".awb", stream =>
        {
            foreach (var wave in cues.SelectMany(cue => cue.Waves).Where(wave => begins.TryAdd(wave, size)))
            {
                stream.Write(wave.Bytes.Span);
                size += wave.Bytes.Length;
            }
        });
        var order = begins.Keys.ToList();
        var table = new Table
        {
            Size = size,
            Waves = [.. begins.Values],
            Cues = [.. cues.Select(cue => new Row
            {
                Id = cue.Id,
                Name = cue.Name,
                Category = cue.Category,
                Waves = [.. cue.Waves.Select(wave => order.IndexOf(wave))],
                Loudness = cue.Loudness,
                LoudnessSpread = cue.LoudnessSpread,
                PitchSpread = cue.PitchSpread,
                Loop = cue.Loop is { } loop ? [loop.Start, loop.End] : null,
            })],
        };
        AtomicFile.Write(pathWithoutEnding + ".acb", JsonSerializer.SerializeToUtf8Bytes(table, jsonOptions));
    }

    sealed class Table
    {
        public int Size { get; set; }
        public int[]? Waves { get; set; }
        public Row[]? Cues { get; set; }
    }

    sealed class Row
    {
        [JsonIgnore(Condition = JsonIgnoreCondition.Never)] public int Id { get; set; }
        public string? Name { get; set; }
        public SoundCategory Category { get; set; }
        public int[]? Waves { get; set; }
        public float Loudness { get; set; }
        public float LoudnessSpread { get; set; }
        public float PitchSpread { get; set; }
        public int[]? Loop { get; set; }
    }
}
