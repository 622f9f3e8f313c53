namespace MirelQuorin.Artist;

/// <summary>A finished piece, with the samples between which it loops.</summary>
public sealed record Music(Sound Sound, (int Start, int End)? Loop);

/// <summary>Plays a score in the hall. Each player is measured and brought to the loudness that the score specifies.</summary>
public static class ScoreRenderer
{
    const double ReverbTail = 3.2;

    public static Music Render(Score score)
    {
        var performance = new ScorePerformance(score);
        var loops = score.LoopFrom >= 0;
        var length = Sound.Samples(performance.Seconds + ScorePerformance.Upbeat + (loops ? ScorePerformance.Overlap + .5 : ReverbTail));
        Sound dry = new(length), room = new(length);
        // Players are rendered in parallel but mixed in order, since only the same sums in the same order give the same bytes.
        foreach (var (player, track) in score.Players.Values.AsParallel().AsOrdered().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(player => (player, Render(player, performance.Play(player), length))))
        {
            if (track == null) continue;
            dry.Add(track, 1, player.Pan);
            room.Add(track, Sound.Gain(player.Room), player.Pan * .5f);
        }
        dry.Add(Room.Hall.Echo(room));
        var sound = Mastering.Finish(dry, score.Loudness, score.Bright);
        if (!loops) return new(sound.FadeOut(1), null);
        var start = Sound.Samples(performance.LoopStart + ScorePerformance.Overlap) / 64 * 64;
        var end = start + Sound.Samples(performance.LoopLength);
        // A little longer than the loop, since the encoder damages the very end of a sound.
        return new(sound.Part(0, Math.Min(length, end + Sound.Rate / 10)), (start, end));
    }

    static float[]? Render(Player player, List<Tone> tones, int length)
    {
        if (tones.Count == 0) return null;
        var track = Instrument.Of(player.Program, player.Bank, player.Drum > 0).Play(tones, length);
        Filter.HighPass(player.Low).Run(track);
        if (player.Air != 0) Filter.HighShelf(player.AirAt, player.Air).Run(track);
        var gain = Sound.Gain(player.Level - Loudness.Of(track));
        for (var i = 0; i < length; i++) track[i] *= gain;
        return track;
    }
}
