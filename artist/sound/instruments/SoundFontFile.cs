/*
 * Cuts one preset out of a large instrument file and gives it to the synthesiser as a complete
 * small one. Preset looks it up in a cache; on a miss, ExtractPreset follows the references from
 * the preset header through bags and generators to instruments, and from these in the same way to
 * samples. CopyBags copies each level and renumbers its references, Decode unpacks the samples
 * this collected, and Chunk wraps the results. The tables of the big file are loaded on first use
 * and shared from then on.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text;
using MeltySynth;
using NVorbis;

namespace MirelQuorin.Artist;

/// <summary>
/// Reads the recordings of the instruments. The file (.sf3) contains them as Vorbis, which the synthesiser can't read, so each instrument is converted in
/// memory into a small uncompressed file (.sf2) when it is first played.
/// </summary>
static class SoundFontFile
{
    const int PresetSize = 38, InstrumentSize = 22, HeaderSize = 46;
    const int ProgramAt = 20, BankAt = 22, PresetBagAt = 24, InstrumentBagAt = 20;
    const int StartAt = 20, EndAt = 24, LoopStartAt = 28, LoopEndAt = 32, TypeAt = 44, Packed = 0x10;
    /// <summary>
    /// The values of these two generators are indexes, into the instruments and the samples. They
    /// must be renumbered when only some of those are kept.
    /// </summary>
    const int InstrumentOperator = 41, SampleOperator = 53;
    /// <summary>
    /// Counted in samples, unlike HeaderSize, which is in bytes. The silence keeps a synthesiser
    /// that reads slightly past the end of a recording out of the next one.
    /// </summary>
    const int Gap = 46;

    static readonly string[] places =
    [
        "/usr/share/sounds/sf3/FluidR3Mono_GM.sf3",
        "/usr/local/share/sounds/sf3/FluidR3Mono_GM.sf3",
        Path.Combine(AppContext.BaseDirectory, "FluidR3Mono_GM.sf3"),
    ];

    /// <summary>
    /// Lazy also keeps an exception: if no file is found at first use, later calls fail the same
    /// way until the program restarts.
    /// </summary>
    static readonly Lazy<Dictionary<string, ReadOnlyMemory<byte>>> file = new(() => ReadChunks(File.ReadAllBytes(places.FirstOrDefault(File.Exists)
        ?? throw new FileNotFoundException("The music needs its instruments: install the package fluidr3mono-gm-soundfont."))));
    /// <summary>
    /// GetOrAdd may run its factory on several threads at once, but stores just one Lazy, so a
    /// preset is still converted only once.
    /// </summary>
    static readonly ConcurrentDictionary<(int, int), Lazy<SoundFont>> presets = new();

    /// <summary>
    /// Laid directly over the bytes of the tables, so the order and size of the fields must match
    /// the file: four bytes a record.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Pack = 2)]
    record struct Bag(ushort Generator, ushort Modulator);

    [StructLayout(LayoutKind.Sequential, Pack = 2)]
    record struct Generator(ushort Operator, ushort Value);

    public static SoundFont Preset(int bank, int program) => presets.GetOrAdd((bank, program), _ => new(() => ExtractPreset(bank, program))).Value;

    static SoundFont ExtractPreset(int bank, int program)
    {
        var presets = Table("phdr");
        // The last record only marks the end, hence the -1: 380 bytes are ten records but nine
        // presets. An unknown preset makes First throw.
        var preset = Enumerable.Range(0, presets.Length / PresetSize - 1).Select(i => i * PresetSize)
            .First(at => Short(presets, at + ProgramAt) == program && Short(presets, at + BankAt) == bank);
        List<Bag> presetBags = [], instrumentBags = [];
        List<Generator> presetGenerators = [], instrumentGenerators = [];
        // A header stores just its first bag; the range ends where that of the next header begins.
        // This works for the last preset too, thanks to the end record.
        var instruments = CopyBags("pbag", "pgen", Short(presets, preset + PresetBagAt), Short(presets, preset + PresetSize + PresetBagAt),
            InstrumentOperator, presetBags, presetGenerators, []);

        var old = Table("inst");
        var instrumentHeaders = new MemoryStream();
        var samples = new List<int>();
        foreach (var instrument in instruments)
        {
            var at = instrument * InstrumentSize;
            // Must come before CopyBags, while the count is still the index of this instrument's
            // first bag. The list of samples is shared by the instruments, so a recording used
            // twice is stored once.
            instrumentHeaders.Write(Header(old.Span.Slice(at, InstrumentSize), InstrumentBagAt, instrumentBags.Count));
            CopyBags("ibag", "igen", Short(old, at + InstrumentBagAt), Short(old, at + InstrumentSize + InstrumentBagAt),
                SampleOperator, instrumentBags, instrumentGenerators, samples);
        }
        instrumentHeaders.Write(Header(new byte[InstrumentSize], InstrumentBagAt, instrumentBags.Count));
        var (waves, sampleHeaders) = Decode(samples);

        // The modulators are left out: the bags point to index 0, and pmod and imod hold just an
        // empty end record. Each other table also needs its end record, whose index closes the
        // range of the last real one.
        return new(new MemoryStream(Chunk("RIFF", "sfbk"u8,
            Chunk("LIST", "INFO"u8, Chunk("ifil", [2, 0, 1, 0])),
            Chunk("LIST", "sdta"u8, Chunk("smpl", waves)),
            Chunk("LIST", "pdta"u8,
                Chunk("phdr", [.. Header(presets.Span.Slice(preset, PresetSize), PresetBagAt, 0),
                    .. Header(new byte[PresetSize], PresetBagAt, presetBags.Count)]),
                Chunk("pbag", Bytes(presetBags, new((ushort)presetGenerators.Count, 0))),
                    Chunk("pmod", new byte[10]), Chunk("pgen", Bytes(presetGenerators, default)),
                Chunk("inst", instrumentHeaders.ToArray()),
                Chunk("ibag", Bytes(instrumentBags, new((ushort)instrumentGenerators.Count, 0))),
                    Chunk("imod", new byte[10]), Chunk("igen", Bytes(instrumentGenerators, default)),
                Chunk("shdr", sampleHeaders)))));
    }

    /// <summary>Copies some bags with their generators, and renumbers what these refer to. Returns the old numbers in their new order.</summary>
    static List<int> CopyBags(string bags, string generators, int first, int end, int refers, List<Bag> toBags, List<Generator> toGenerators, List<int> targets)
    {
        var from = MemoryMarshal.Cast<byte, Bag>(Table(bags).Span);
        var all = MemoryMarshal.Cast<byte, Generator>(Table(generators).Span);
        for (var i = first; i < end; i++)
        {
            toBags.Add(new((ushort)toGenerators.Count, 0));
            foreach (var generator in all[from[i].Generator..from[i + 1].Generator])
            {
                var value = generator.Value;
                if (generator.Operator == refers)
                {
                    // The position in the list becomes the new number: references to 7, 3 and 7
                    // turn into 0, 1 and 0, and the list into 7, 3. Bags without such a reference
                    // are copied with their values unchanged.
                    if (!targets.Contains(value)) targets.Add(value);
                    value = (ushort)targets.IndexOf(value);
                }
                toGenerators.Add(generator with { Value = value });
            }
        }
        return targets;
    }

    static (byte[] Waves, byte[] Headers) Decode(List<int> samples)
    {
        var recordings = new short[samples.Count][];
        // Each recording goes into its own slot, so the order stays that of the new numbers
        // whichever thread finishes first.
        Parallel.For(0, samples.Count, i => recordings[i] = Decode(Table("shdr").Span[(samples[i] * HeaderSize)..]));
        MemoryStream waves = new(), headers = new();
        for (var i = 0; i < samples.Count; i++)
        {
            var header = Table("shdr").Span.Slice(samples[i] * HeaderSize, HeaderSize).ToArray();
            // Two bytes are one sample. After a first recording of 1,000 samples and its gap, the
            // second starts at 1,046, and its loop position 200 becomes 1,246.
            var start = (int)waves.Length / 2;
            waves.Write(MemoryMarshal.AsBytes<short>(recordings[i]));
            waves.Write(new byte[Gap * 2]);
            // Loop positions are relative to the start of the recording.
            foreach (var (at, value) in new[] { (StartAt, 0), (EndAt, recordings[i].Length),
                (LoopStartAt, Int(header, LoopStartAt)), (LoopEndAt, Int(header, LoopEndAt)) })
                BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(at), start + value);
            // Without clearing this flag, the header would still declare the samples as
            // compressed: 0x11 becomes 0x01.
            headers.Write(Header(header, TypeAt, Short(header, TypeAt) & ~Packed));
        }
        headers.Write(new byte[HeaderSize]);
        return (waves.ToArray(), headers.ToArray());
    }

    static short[] Decode(ReadOnlySpan<byte> header)
    {
        // For packed recordings, start and end are byte positions in the chunk, not sample
        // numbers.
        using var reader = new VorbisReader(new MemoryStream(Table("smpl")[Int(header, StartAt)..Int(header, EndAt)].ToArray()));
        // Never request more than the total: at the end of some recordings the decoder would loop for ever.
        var samples = new float[reader.TotalSamples];
        for (int done = 0, count; done < samples.Length && (count = reader.ReadSamples(samples, done, samples.Length - done)) > 0;) done += count;
        // Decoded peaks can exceed 1. Clamping turns 1.2 into 32,767, where a plain cast of 39,320
        // would wrap to a negative value.
        return Array.ConvertAll(samples, x => (short)Math.Clamp(MathF.Round(x * short.MaxValue), short.MinValue, short.MaxValue));
    }

    static Dictionary<string, ReadOnlyMemory<byte>> ReadChunks(byte[] file)
    {
        var parts = new Dictionary<string, ReadOnlyMemory<byte>>();
        for (var at = 12; at + 8 <= file.Length;)
        {
            var name = Encoding.ASCII.GetString(file, at, 4);
            var size = Int(file, at + 4);
            if (name == "LIST")
            {
                // Skips only the name, size and kind of the list, so that its inner chunks are
                // read next and end up in the same flat dictionary.
                at += 12;
                continue;
            }
            parts[name] = file.AsMemory(at + 8, size);
            at += 8 + size;
            // Most programs pad chunks of odd length with a zero, but the one that wrote this file doesn't.
            if (size % 2 == 1 && at < file.Length && file[at] == 0) at++;
        }
        return parts;
    }

    static ReadOnlyMemory<byte> Table(string name) => file.Value[name];
    static int Short(ReadOnlyMemory<byte> from, int at) => BinaryPrimitives.ReadUInt16LittleEndian(from.Span[at..]);
    static int Int(ReadOnlySpan<byte> from, int at) => BinaryPrimitives.ReadInt32LittleEndian(from[at..]);
    static byte[] Bytes<T>(List<T> records, T last) where T : struct => MemoryMarshal.AsBytes<T>([.. records, last]).ToArray();

    static byte[] Header(ReadOnlySpan<byte> old, int at, int value)
    {
        var header = old.ToArray();
        BinaryPrimitives.WriteUInt16LittleEndian(header.AsSpan(at), (ushort)value);
        return header;
    }

    static byte[] Chunk(string name, ReadOnlySpan<byte> kind, params byte[][] parts) => Chunk(name, [.. kind, .. parts.SelectMany(part => part)]);

    static byte[] Chunk(string name, ReadOnlySpan<byte> content)
    {
        // Odd content gets a padding byte that the size field doesn't count: 5 bytes make a chunk
        // of 14 with size 5.
        var chunk = new byte[8 + content.Length + content.Length % 2];
        Encoding.ASCII.GetBytes(name, chunk);
        BinaryPrimitives.WriteInt32LittleEndian(chunk.AsSpan(4), content.Length);
        content.CopyTo(chunk.AsSpan(8));
        return chunk;
    }
}
