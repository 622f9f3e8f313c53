/*
 * Checks which sound plays on which source, and how loudly, when pieces, scenes or speakers
 * change. Each test builds a SoundManager on the kept part of the stage, and those that play a
 * piece first wait until its sheet is ready. Source 1 carries the music and source 6 the voices.
 * Results are read from the sources, or from the list of playing sounds where two pieces may
 * overlap.
 */
using Engine;

namespace MirelQuorin.Tests;

public class MusicTests
{
    [Fact]
    public void Music_waits_for_its_sheet_whatever_else_is_heard() => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady("CS-BGM-Main") && sounds.IsReady("CS-SE-System")));
        Simulation.Pass();
        var music = sounds.GetSoundSource(1, "")!;
        sounds.PlayCue(1, "CS-BGM-Main", 1001);
        Assert.Equal(SoundState.Playing, music.State);

        // This one has no files: it becomes a sheet without sounds, so that the game doesn't wait for ever.
        sounds.RegisterCueSheet("CS-BGM-Nowhere");
        sounds.PlayCue(1, "CS-BGM-Nowhere", 7);
        // The tap sound comes while the music still waits for its sheet. It must not push the
        // waiting piece out, so cue 7 has to arrive on the music source afterwards.
        SoundManager.Tap();
        Assert.True(GameScreens.WaitFor(() => music.CueName == "7"));
    });

    [Fact]
    public void Paused_music_continues_when_any_piece_is_played() => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady("CS-BGM-Main")));
        Simulation.Pass();
        var music = sounds.GetSoundSource(1, "")!;
        sounds.PlayCue(1, "CS-BGM-Main", 1001);
        sounds.Pause(1, true, "");
        Assert.True(music.Held);
        // Asking for the piece that is already on the source must also end the pause, not only a
        // change to another piece.
        sounds.PlayCue(1, "CS-BGM-Main", 1001);
        Assert.False(music.Held);

        sounds.Pause(1, true, "");
        sounds.PlayCue(1, "CS-BGM-Main", 2001);
        Assert.False(music.Held);
    });

    /// <summary>This holds even if the previous scene played something else.</summary>
    [Theory]
    [InlineData(Scenes.Start, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Home, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Friend, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Mission, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Style, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Equipment, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Gacha, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Royale, SoundConstants.BGM_BASE)]
    [InlineData(Scenes.Quest, SoundConstants.BGM_QUEST)]
    public void Each_scene_has_its_music(string scene, int cue) => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady(SoundConstants.CUESHEET_BGM)));
        Simulation.Pass();
        // Starts with the piece that the scene doesn't want: the base music before a quest, the
        // quest music before all others. A scene that leaves the music alone would otherwise pass.
        sounds.PlayCue(1, SoundConstants.CUESHEET_BGM, cue == SoundConstants.BGM_QUEST ? SoundConstants.BGM_BASE : SoundConstants.BGM_QUEST);
        Stage.Load(scene);
        Assert.True(GameScreens.WaitFor(() => sounds.GetSoundSource(1, "")!.CueName == $"{cue}"));
    });

    /// <summary>One piece fades out for the next. After quick changes the right one plays, at the right volume.</summary>
    [Theory]
    [InlineData(.7f)]
    [InlineData(0)]
    public void Hasty_changes_end_with_the_right_music(float volume) => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady("CS-BGM-Main")));
        Simulation.Pass();
        sounds.ChangeVolume(1, volume);
        foreach (var cue in new[] { 1001, 2001, 1001, 2001, 1001 })
        {
            sounds.PlayCue(1, "CS-BGM-Main", cue);
            Simulation.Pass(.1f);
            // During a change the old and the new piece may sound together, but neither may be
            // louder than the chosen volume, which for 0 means complete silence.
            Assert.All(Heard(), sounding => Assert.True(sounding.Volume <= volume));
        }
        Simulation.Pass(.5f);
        // Half a second after the last change only the last piece may be left, at exactly the
        // chosen volume.
        Assert.Equal([(1001, volume)], Heard());

        // After the last blow of a fight the music fades out more slowly, and the fanfare begins in silence.
        sounds.FadeOutMusic(1);
        Simulation.Pass(.5f);
        // The fade takes about a second: after half of it .7 has dropped to .35, and after 1.1
        // seconds nothing is left.
        Assert.Equal(volume / 2, Assert.Single(Heard()).Volume, .05f);
        Simulation.Pass(.6f);
        Assert.Empty(Heard());
        sounds.PlayCue(1, "CS-BGM-Main", 1001);
        // No frame passes before this check, so after silence a piece must start at full volume
        // without fading in.
        Assert.Equal([(1001, volume)], Heard());

        // Looks only at the music source, so other sounds don't disturb the result. Each call
        // reads the list of playing sounds anew.
        IEnumerable<(int Cue, float Volume)> Heard() =>
            Sounds.Playing.Where(sounding => sounding.Source == sounds.GetSoundSource(1, "")).Select(sounding => (sounding.Cue.Id, sounding.Volume));
    });

    /// <summary>Stories and fights have a single button for all sounds.</summary>
    [Fact]
    public void Everything_is_silent_while_sounds_are_switched_off() => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        // Off comes first, so the second round also proves that each volume returns from zero.
        foreach (var on in new[] { false, true })
        {
            sounds.SwitchAll(on);
            Assert.All(Enum.GetValues<SoundManager.PlayType>(), type => Assert.Equal(on, sounds.GetSoundSource((int)type, "")!.Volume > 0));
        }
    });

    [Fact]
    public void Voices_stop_when_the_scene_changes() => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        Assert.True(GameScreens.WaitFor(() => sounds.IsReady("CS-BGM-Main")));
        Simulation.Pass();
        // Any cue will do here, even music, because it is the source number 6 that makes it a
        // voice.
        sounds.PlayCue(6, "CS-BGM-Main", 1001);
        Assert.True(sounds.IsVoicePlaying);
        SceneLoadManager._sceneName = Scenes.Friend;
        SceneLoadManager.ApiToLoadScene(true);
        // No time passes after the call, so the voice must stop at once instead of fading out.
        Assert.False(sounds.IsVoicePlaying);
    });

    [Fact]
    public void Twelve_speakers_have_a_source_each_and_a_thirteenth_takes_the_first() => GameScreens.Play(_ =>
    {
        var sounds = Stage.Kept.Build<SoundManager>("KeptObjects");
        var voices = Enumerable.Range(1, 12).Select(n => Speak($"speaker {n}")).ToList();
        Assert.Equal(12, voices.Distinct().Count());
        Assert.Same(voices[4], Speak("speaker 5"));
        // All twelve sources are taken by now, so the new speaker gets the one of speaker 1,
        // although speaker 5 has just been asked for again.
        Assert.Same(voices[0], Speak("speaker 13"));

        SoundSource Speak(string sheet)
        {
            var voice = sounds.GetSoundSource(6, sheet)!;
            // A speaker is recognised by the sheet on the source, so it must be set before the
            // next one asks. This is how speaker 5 gets the same source again.
            voice.CueSheet = sheet;
            return voice;
        }
    });
}
