/*
 * Renders scores and effects into files that can be read and looked at: measurements as text,
 * spectrograms and, for a score, the encoded music. WriteScore measures each player while the
 * piece is rendered and then the finished mix, over the same sections. WriteEffects puts all
 * sounds of a sheet into one picture. Begins and Seam supply single measurements for the texts.
 */
using System.Text;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>Pages for judging sounds by eye: spectrograms and measurements of the mix.</summary>
static class SoundReport
{
    // A sample line in an average voice, with which every piece of music is compared.
    static readonly Lazy<Sound> line = new(() =>
    {
        // Made once, at the first use. Both sides are the same array, so a change to one would
        // change the other.
        var track = Artist.Voice.Speak(Speaker.Find("03")!, "こんばんは、座長。今夜の話は、どうかな？　そろそろ、幕を上げる時間です。");
        return new(track, track);
    });

    public static void WriteScore(string folder, Score score)
    {
        var performance = new ScorePerformance(score);
        // The loudness of each player by section, at the same index as in the list of sections.
        // The callback below fills it during rendering, so it may be read only after Render.
        var loudnesses = new Dictionary<string, double[]>();
        var sections = performance.Sections.ToList();
        var music = ScoreRenderer.Render(score, (player, track) => loudnesses[player.Name] = [.. sections.Select(section =>
        {
            // Section times don't include the upbeat, so it is added. The mix below must be
            // measured over the same range, or it can't be compared with the players.
            var from = Sound.Samples(section.At + ScorePerformance.Upbeat);
            return Loudness.Of(track[from..Math.Min(track.Length, from + Sound.Samples(section.Length))]);
        })]);

        var text = new StringBuilder();
        var pink = SoundAnalysis.RelativeToPinkNoise(music.Sound);
        text.AppendLine($"{score.Name,-10} {music.Sound.Seconds,5:0.0} s  {Loudness.Of(music.Sound),6:0.0} LUFS (wanted {score.Loudness})  peak {Loudness.TruePeak(music.Sound),5:0.0}"
            + $"  octaves {string.Join(" ", pink.Select(level => $"{level,4:0}"))}  seam {Seam(music)}");
        for (var i = 0; i < sections.Count; i++)
        {
            // Loudest first; players at -60 or below in this section are left out.
            var order = loudnesses.Where(player => player.Value[i] > -60).OrderByDescending(player => player.Value[i]).ToList();
            var from = Sound.Samples(sections[i].At + ScorePerformance.Upbeat);
            var mix = Loudness.Of(music.Sound.Part(from, Math.Min(music.Sound.Length, from + Sound.Samples(sections[i].Length))));
            text.AppendLine($"    {sections[i].Name,-3} {mix:0.0}: {string.Join("  ", order.Select(player => $"{player.Key} {player.Value[i]:0}"))}");
        }
        // Voice minus music, so -30 against -36 gives +6. Adding 0 turns a negative zero from
        // rounding into a plain one, which is printed as +0.
        text.AppendLine("    a voice over it: " + string.Join("  ", SoundAnalysis.Octaves.Zip(SoundAnalysis.Levels(line.Value), SoundAnalysis.Levels(music.Sound))
            .Where(octave => octave.First is >= 250 and <= 4000).Select(octave => $"{octave.First} Hz {Math.Round(octave.Second - octave.Third) + 0:+0;-0}")));
        foreach (var slip in SoundAnalysis.FindWrongNotes(score)) text.AppendLine("    ! " + slip);
        // If reports run at the same time, this lock, which WriteEffects takes too, keeps each
        // text in one piece.
        lock (Console.Out) Console.Write(text);
        File.WriteAllText(Path.Combine(folder, score.Name + ".txt"), text + ScorePrinter.Print(score));
        File.WriteAllBytes(Path.Combine(folder, score.Name + ".ogg"), Vorbis.Encode([music.Sound.Left, music.Sound.Right], .3f));
        using var picture = Spectrogram.Draw(music.Sound, 1800, music.Loop);
        File.WriteAllBytes(Path.Combine(folder, score.Name + ".png"), picture.Png());
        using var spectra = Spectrogram.Compare(music.Sound, line.Value);
        File.WriteAllBytes(Path.Combine(folder, score.Name + " under a voice.png"), spectra.Png());
    }

    /// <summary>Compares all effects of a sheet: the loudness of their loudest moment, when they become audible, and how long they last.</summary>
    public static void WriteEffects(string folder, string name, IEnumerable<(string Name, Sound Sound)> sounds)
    {
        const int width = 300, across = 6, caption = 30;
        var all = sounds.ToList();
        var text = new StringBuilder();
        using var page = new SKBitmap(new SKImageInfo(width * across,
            (all.Count + across - 1) / across * (Spectrogram.Height + caption), SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(page);
        canvas.Clear(SKColors.Black);
        for (var i = 0; i < all.Count; i++)
        {
            var (title, sound) = all[i];
            text.AppendLine($"{name,-14} {title,-28} {sound.Seconds,4:0.0} s  {Loudness.Loudest(sound),6:0.0} LUFS  peak {Loudness.TruePeak(sound),5:0.0}  heard after {Begins(sound) * 1000,3:0} ms"
                + $"  octaves {string.Join(" ", SoundAnalysis.RelativeToPinkNoise(sound).Select(level => $"{level,4:0}"))}");
            using var picture = Spectrogram.Draw(sound, width - 6);
            // Fills the page row by row: index 7 lands at x = 300, y = 510, the second column of
            // the second row.
            int x = i % across * width, y = i / across * (Spectrogram.Height + caption);
            canvas.DrawBitmap(picture, x, y + caption, new SKSamplingOptions());
            Letters.Write(canvas, title, x + 4, y + 21, 17, SKColors.White);
        }
        lock (Console.Out) Console.Write(text);
        File.WriteAllText(Path.Combine(folder, name + ".txt"), text.ToString());
        File.WriteAllBytes(Path.Combine(folder, name + ".png"), page.Png());
    }

    /// <summary>
    /// Finds the first sample on the left that reaches a tenth of that side's peak. With a peak of
    /// .5 the limit is .05; if index 441 reaches it first, the result is .01 s. Silence gives 0,
    /// since its first sample already reaches a limit of 0, and an empty sound throws.
    /// </summary>
    static double Begins(Sound sound)
    {
        var loud = sound.Left.Max(Math.Abs) * .1f;
        return (double)Array.FindIndex(sound.Left, x => Math.Abs(x) >= loud) / Sound.Rate;
    }

    // How much larger the jump at the loop's seam is than the jumps around it. Above 0 it clicks.
    static string Seam(Music music)
    {
        if (music.Loop is not { } loop) return "none";
        var track = music.Sound.Left;
        // The loop's end is exclusive, so the jump goes from the sample before it back to the
        // start. It is compared with the largest of the 499 jumps just before the end, so a loop
        // must end at sample 500 or later.
        var step = Math.Abs(track[loop.Start] - track[loop.End - 1]);
        var around = Enumerable.Range(loop.End - 500, 499).Max(i => Math.Abs(track[i + 1] - track[i]));
        return $"{Sound.Decibels(step / Math.Max(around, 1e-6)):0}";
    }
}
