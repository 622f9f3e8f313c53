/*
 * Checks sounds from the encoded wave up to the source that plays them. Write makes a small sheet
 * with known lengths, and Source registers it, waits until it is loaded and returns a source for
 * it. Tests of playing run inside Offscreen.Do and move the time with Sounds.Update, so no real
 * waiting is needed. Others read waves or tables directly and compare bytes or errors.
 */
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using MirelQuorin.Artist;

using File = System.IO.File;

namespace MirelQuorin.Tests;

public sealed class CueSheetTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("sound").FullName;
    /// <summary>
    /// Sheets are registered by name for the whole process, so each test uses its own.
    /// </summary>
    readonly string name = Guid.NewGuid().ToString("N");

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The pitch rises slightly from sample to sample. With an even tone, a loop that is wrong by
    /// whole periods would give the same samples and go unnoticed.
    /// </summary>
    static Wave Tone(float seconds, float pitch = 440)
    {
        var samples = new float[(int)(seconds * Sound.Rate)];
        for (var i = 0; i < samples.Length; i++) samples[i] = MathF.Sin(i * pitch * MathF.Tau / Sound.Rate * (1 + i * 1e-6f)) * .5f;
        return new(Vorbis.Encode([samples, samples], .4f));
    }

    /// <summary>Writes a sheet with music (1), an effect of half a second in two variants (2) and a voice of one second (3).</summary>
    string Write()
    {
        var path = Path.Combine(folder, name);
        CueSheetFile.Write(path,
        [
            new() { Id = 1, Name = "theme", Category = SoundCategory.Music, Waves = [Tone(3)], Loop = (44100, 88200) },
            new() { Id = 2, Waves = [Tone(.5f), Tone(.5f, 660)], Loudness = -3 },
            new() { Id = 3, Category = SoundCategory.Voice, Waves = [Tone(1)] },
        ]);
        return path;
    }

    /// <summary>
    /// Without a path it writes the usual sheet first. Loading goes on in the background, so it
    /// waits here, or Play could come too early.
    /// </summary>
    SoundSource Source(string? path = null)
    {
        path ??= Write();
        CueSheet.Register(name, path + ".acb", path + ".awb");
        FrameLoop.RunUntil(() => CueSheet.Find(name) is { Loading: false });
        return new() { CueSheet = name };
    }

    [Fact]
    public void A_loop_goes_on_at_its_start_to_the_sample()
    {
        var wave = Tone(3);
        // A sample takes 4 bytes, 2 for each of two channels. The second array holds five seconds,
        // more than the wave has.
        byte[] straight = new byte[wave.Samples * 4], round = new byte[44100 * 4 * 5];
        using (var reader = new WaveReader(wave, null)) Assert.Equal(straight.Length, reader.Read(straight));
        // Reads 60 pieces of 14700 bytes. Each must be full, since a wave with a loop doesn't run
        // out.
        using (var reader = new WaveReader(wave, (44100, 88200)))
            for (var i = 0; i < round.Length; i += 14700) Assert.Equal(14700, reader.Read(round.AsSpan(i, 14700)));

        Assert.Equal(3 * Sound.Rate, wave.Samples);
        Assert.Equal(straight[..352800], round[..352800]);
        // One second is 176400 bytes. The loop covers the second from 1 to 2, so seconds 2, 3 and
        // 4 must repeat it byte for byte.
        for (var i = 2; i < 5; i++) Assert.Equal(straight[176400..352800], round[(i * 176400)..((i + 1) * 176400)]);
    }

    [Theory]
    [InlineData("\"size\":\\d+", "\"size\":100")]
    [InlineData("\"waves\":\\[0,\\d+", "\"waves\":[0,99999999")]
    [InlineData("\"waves\":\\[0,\\d+", "\"waves\":[0,17")]
    [InlineData("\"waves\":\\[1,2\\]", "\"waves\":[1,9]")]
    [InlineData("\"loop\":\\[44100,88200\\]", "\"loop\":[44100,44100]")]
    [InlineData("\"loop\":\\[44100,88200\\]", "\"loop\":[44100,999999999]")]
    [InlineData("\"loudness\":-3", "\"loudness\":300")]
    [InlineData("}$", "")]
    public void Refuses_a_table_with_wrong_values(string place, string lie)
    {
        var path = Write();
        var table = File.ReadAllText(path + ".acb");
        var lying = Regex.Replace(table, place, lie);
        // Makes sure that the pattern was found. An unchanged table would test nothing.
        Assert.NotEqual(table, lying);
        Assert.Throws<InvalidDataException>(() => CueSheetFile.Read(Encoding.UTF8.GetBytes(lying), File.ReadAllBytes(path + ".awb")));
    }

    [Fact]
    public void Damaged_waves_neither_stop_nor_hang_the_game()
    {
        var good = Tone(.5f).Bytes.ToArray();
        var random = new Random(3);
        for (var round = 0; round < 60; round++)
        {
            var bad = (byte[])good.Clone();
            // Even rounds damage any place, also the beginning. Odd ones spare the first 4000
            // bytes, so that the reader more often gets as far as the sound itself. The fixed seed
            // repeats the same damage in each run.
            for (var i = 0; i < 5; i++) bad[random.Next(round % 2 == 0 ? 0 : 4000, bad.Length)] = (byte)random.Next(256);
            // InvalidDataException is an allowed answer, and so is reading on. Any other exception
            // fails the test.
            try
            {
                using var reader = new WaveReader(new(bad), null);
                reader.Read(new byte[44100]);
            }
            catch (InvalidDataException) { }
        }
    }

    [Fact]
    public void Sounds_take_their_time_whether_heard_or_not()
    {
        var source = Source();
        var ends = 0;
        source.Ended += () => ends++;
        Offscreen.Do(_ =>
        {
            source.Play(2);
            Sounds.Update(.4f);
            // Replaces the effect .1 before its end. The replaced sound mustn't raise Ended, so
            // the count stays at 0 until the voice is over.
            source.Play(3);
            Sounds.Update(.2f);
            Assert.Equal(SoundState.Playing, source.State);
            source.Paused = true;
            // Five seconds in a pause don't count. The voice has had .2 before, .9 after the next
            // update and 1.1 after the last, so it ends just there.
            Sounds.Update(5);
            source.Paused = false;
            // The first frame after a pause can take no time. The sound must continue nevertheless.
            Sounds.FrameSeconds = 0;
            Sounds.Update(.7f);
            // FrameSeconds is static, so the limit is lifted again for what follows.
            Sounds.FrameSeconds = float.PositiveInfinity;
            Assert.Equal((SoundState.Playing, 0), (source.State, ends));
            Sounds.Update(.2f);
            Assert.Equal((SoundState.Ended, 1), (source.State, ends));
        });
    }

    [Fact]
    public void Removing_a_sheet_stops_its_music_but_not_its_last_effect()
    {
        SoundSource music = Source(), effect = new() { CueSheet = name };
        Offscreen.Do(_ =>
        {
            music.Play(1);
            effect.Play(2);
            // The effect of half a second is over by now, while the music goes on in its loop
            // beyond its three seconds.
            Sounds.Update(10);
            effect.Play(2);
            Sounds.Update(.1f);
            Assert.Equal(SoundState.Playing, music.State);
            // The effect has played .1 and may finish. It is still heard at .2 and has ended at
            // .6.
            CueSheet.Remove(name);
            Sounds.Update(.1f);
            Assert.Equal((SoundState.Stopped, SoundState.Playing), (music.State, effect.State));
            Sounds.Update(.4f);
            Assert.Equal(SoundState.Ended, effect.State);
        });
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("sheet.json")]
    public void A_missing_sound_ends_in_the_next_frame(string file)
    {
        // A table without content and an empty file for the waves. The other case has no files at
        // all.
        File.WriteAllText(Path.Combine(folder, "sheet.json.acb"), "{}");
        File.WriteAllText(Path.Combine(folder, "sheet.json.awb"), "");
        var source = Source(Path.Combine(folder, file));
        var ended = false;
        source.Ended += () => ended = true;
        Offscreen.Do(_ =>
        {
            source.Play(5);
            // The end is posted and not raised inside Play, so a caller that subscribes right
            // after Play still hears it.
            Assert.False(ended);
            Frame.RunPosted();
            Assert.True(ended);
        });
    }

    /// <summary>
    /// Lists what really sounds for a source, which can be more than its State tells: a stopped
    /// sound stays here while it fades.
    /// </summary>
    static IEnumerable<(int Cue, float Volume)> Heard(SoundSource source) =>
        Sounds.Playing.Where(sounding => sounding.Source == source).Select(sounding => (sounding.Cue.Id, MathF.Round(sounding.Volume, 2)));

    [Fact]
    public void A_stopped_sound_fades_out_while_the_next_one_plays()
    {
        var path = Write();
        SoundSource source = new() { CueSheet = Source(path).CueSheet, Fade = 1 };
        Offscreen.Do(_ =>
        {
            source.Play(1);
            source.Stop();
            // The state changes at once, though the music fades for a second. That leaves the
            // source free for the next sound.
            Assert.Equal(SoundState.Stopped, source.State);
            source.Play(3);
            Sounds.Update(.25f);
            // A quarter of the fade is over. The new sound begins at full volume.
            Assert.Equal([(1, .75f), (3, 1)], Heard(source));
            // The player turns the sound off: a fade must not turn it on again.
            source.Volume = 0;
            Sounds.Update(.25f);
            // The fade goes on unheard, and half of it is over after this update.
            Assert.Equal([(1, 0), (3, 0)], Heard(source));
            source.Volume = 1;
            // After a slow frame several updates follow at once. Hardly any real time passes between them.
            Sounds.FrameSeconds = 0;
            Sounds.Update(.1f);
            // No real time has passed, so the fade stays at .5 in spite of the .1 seconds.
            Assert.Equal([(1, .5f), (3, 1)], Heard(source));
            Sounds.FrameSeconds = float.PositiveInfinity;
            Sounds.Update(.39f);
            // .5 less .39 is .11, and the next .12 take the rest.
            Assert.Equal([(1, .11f), (3, 1)], Heard(source));
            Sounds.Update(.12f);
            Assert.Equal([(3, 1)], Heard(source));
            // The voice has had 1.11 seconds and counts as ended, though it is still in the list
            // above.
            Assert.Equal(SoundState.Ended, source.State);
        });
    }

    [Fact]
    public void Held_music_fades_out_and_in_and_stays_silent_when_it_is_stopped()
    {
        var path = Write();
        SoundSource source = new() { CueSheet = Source(path).CueSheet, Fade = 1 };
        Offscreen.Do(_ =>
        {
            source.Play(1);
            // Holding takes the music from 1 to 0 in .12 seconds. Letting go is slower: .1 seconds
            // bring .25, so the full volume takes .4.
            Hold(true, .06f, .5f);
            Hold(true, .06f, 0);
            Hold(true, 5, 0);
            Hold(false, .1f, .25f);
            // The window is left for a moment, while the music is held before and after.
            Hold(true, 1, 0);
            // Pausing and going on must not bring the held music back.
            source.Paused = true;
            source.Paused = false;
            Hold(true, 1, 0);
            Hold(false, .2f, .5f);
            Hold(false, 1, 1);
            Hold(true, 1, 0);
            // Held music is silent already, so there is nothing to fade and it leaves the list at
            // once. The voice is heard in full although the source is still held.
            source.Stop();
            source.Play(3);
            Sounds.Update(.1f);
            Assert.Equal([(3, 1)], Heard(source));
        });

        // Sets the state, lets the time pass in one update and compares the volume of the music.
        void Hold(bool held, float seconds, float volume)
        {
            source.Held = held;
            Sounds.Update(seconds);
            Assert.Equal([(1, volume)], Heard(source));
        }
    }

    /// <summary>The device plays a single channel more softly than two, which would make voices quieter than all music.</summary>
    [Fact]
    public void A_single_track_is_played_on_both_sides()
    {
        float[] tone = [.. Enumerable.Range(0, Sound.Rate).Select(i => MathF.Sin(i * .05f) * .5f)];
        var bytes = new byte[tone.Length * 4];
        using var reader = new WaveReader(new(Vorbis.Encode([tone], .1f)), null);
        // The wave has one channel, but four bytes come for each sample, as with two.
        Assert.Equal(bytes.Length, reader.Read(bytes));
        var samples = MemoryMarshal.Cast<byte, (short Left, short Right)>(bytes).ToArray();
        Assert.All(samples, sample => Assert.Equal(sample.Left, sample.Right));
        // The peak must stay near the .5 of the tone, neither halved nor doubled. The encoding
        // loses a little, hence the tolerance.
        Assert.Equal(.5, samples.Max(sample => sample.Left) / (double)short.MaxValue, .05);
    }
}
