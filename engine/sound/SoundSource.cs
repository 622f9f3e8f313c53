namespace Engine;

public enum SoundState { Stopped, Preparing, Playing, Ended, Failed }

/// <summary>A sound channel with its own volume. Several cues may play in it at once.</summary>
public sealed class SoundSource
{
    /// <summary>Chooses the waves of cues and their random variation. Can be replaced to make playback repeatable.</summary>
    public static Random Random { get; set; } = new();

    // A button that is held down requests its sound in every frame.
    const double ShortestRepeat = .05;

    readonly List<PlayingSound> playing = [], fading = [];
    float volume = 1;
    bool paused, held;
    (string, int) last;
    double lastAt = -1;

    /// <summary>Fade-out time of stopped sounds in seconds. A sudden end would click.</summary>
    public float Fade { get; init; }

    /// <summary>Name of the sheet that <see cref="Play"/> uses.</summary>
    public string CueSheet { get; set; } = "";

    /// <summary>Name of the last cue, stored for the game. Not used here.</summary>
    public string CueName { get; set; } = "";

    public SoundState State { get; private set; }

    /// <summary>Raised when the last cue has ended or was missing, but not after <see cref="Stop()"/>.</summary>
    public event Action? Ended;

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            value = value is >= 0 and <= 1 ? value : value > 1 ? 1 : 0;
            if (volume == value) return;
            volume = value;
            foreach (var sound in playing.Concat(fading)) sound.ChangeVolume();
        }
    }

    /// <summary>Pauses all sounds while the player is away. Sounds started meanwhile wait, too.</summary>
    public bool Paused
    {
        get => paused;
        set
        {
            paused = value;
            foreach (var sound in playing.Concat(fading)) sound.Pause(paused);
        }
    }

    /// <summary>Fades out and pauses the current sounds. Starting another cue ends this.</summary>
    public bool Held
    {
        get => held;
        set
        {
            held = value;
            foreach (var sound in playing) sound.Hold(held);
        }
    }

    /// <summary>Starts a cue in addition to those already playing. A missing cue is logged once and counts as ended in the next frame.</summary>
    public void Play(int cue)
    {
        if (last == (CueSheet, cue) && Frame.RealTime - lastAt < ShortestRepeat && State == SoundState.Playing) return;
        (last, lastAt) = ((CueSheet, cue), Frame.RealTime);

        State = SoundState.Playing;
        Held = false;
        if (Engine.CueSheet.Find(CueSheet) is { } sheet && sheet[cue] is { } found)
        {
            var sound = new PlayingSound(this, sheet, found);
            playing.Add(sound);
            Sounds.Add(sound);
            return;
        }
        Log.ErrorOnce($"no cue {cue} in {CueSheet}");
        Frame.Post(() => ReportEnd());
    }

    /// <summary>Fades out all sounds of this channel. A cue started afterwards is heard at once, even during the fade.</summary>
    public void Stop() => Stop(Fade);

    /// <summary>Does the same with another fade-out time.</summary>
    public void Stop(float seconds)
    {
        foreach (var sound in playing.ToList()) FadeOut(sound, seconds);
        State = SoundState.Stopped;
        held = false;
    }

    /// <summary>Fades out a single sound of this channel.</summary>
    internal void FadeOut(PlayingSound sound, float seconds)
    {
        if (!playing.Remove(sound)) return;
        if (playing.Count == 0) State = SoundState.Stopped;
        fading.Add(sound);
        sound.FadeOut(seconds);
    }

    internal void Remove(PlayingSound sound)
    {
        if (!fading.Remove(sound) && playing.Remove(sound)) ReportEnd();
    }

    void ReportEnd()
    {
        if (playing.Count > 0 || State != SoundState.Playing) return;
        State = SoundState.Ended;
        Ended?.Invoke();
    }
}
