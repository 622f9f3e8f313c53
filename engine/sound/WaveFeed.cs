/*
 * Streams a wave to the device in pieces. A background task decodes them into a queue; Refill,
 * called regularly while the sound plays, submits them to the instance and starts decoding
 * replacements. Whoever creates the feed also plays and disposes the instance.
 */
using System.Collections.Concurrent;
using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>Music that is decoded in the background while it plays, two seconds ahead, so that a long frame doesn't interrupt it.</summary>
sealed class WaveFeed : IDisposable
{
    const int Ahead = 8;

    readonly WaveReader reader;
    readonly ConcurrentQueue<byte[]> ready = new();
    readonly int piece;
    /// <summary>
    /// 1 while a task is decoding, so that a second one can't start.
    /// </summary>
    int decoding;
    volatile bool ended;

    public WaveFeed(Wave wave, (int Start, int End)? loop)
    {
        reader = new(wave, loop);
        // A quarter of a second in 16-bit stereo: 44,100 bytes at 44,100 Hz.
        piece = wave.Rate / 4 * WaveReader.OutputChannels * 2;
        Instance = new(wave.Rate, AudioChannels.Stereo);
        Decode(Ahead);
    }

    public DynamicSoundEffectInstance Instance { get; }

    /// <summary>Passes decoded pieces to the device and starts decoding more.</summary>
    public void Refill()
    {
        while (Instance.PendingBufferCount < Ahead && ready.TryDequeue(out var bytes)) Instance.SubmitBuffer(bytes);
        // With 5 pieces pending and 1 queued, 2 more are decoded.
        Decode(Ahead - Instance.PendingBufferCount - ready.Count);
    }

    void Decode(int pieces)
    {
        if (pieces <= 0 || ended || Interlocked.Exchange(ref decoding, 1) == 1) return;
        Task.Run(() =>
        {
            try
            {
                lock (reader)
                {
                    for (var i = 0; i < pieces && !ended; i++)
                    {
                        var bytes = new byte[piece];
                        var count = reader.Read(bytes);
                        // A short read marks the end; its remainder is still queued.
                        if (count < piece) ended = true;
                        if (count > 0) ready.Enqueue(bytes[..count]);
                    }
                }
            }
            catch (InvalidDataException fault)
            {
                ended = true;
                Log.ErrorOnce(fault.Message);
            }
            decoding = 0;
        });
    }

    public void Dispose()
    {
        // Set before locking, so that a running task stops after its current piece.
        ended = true;
        lock (reader) reader.Dispose();
    }
}
