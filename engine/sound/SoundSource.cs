namespace Engine;

/// <summary>In the order that the game counts them in.</summary>
public enum SoundState { Stopped, Preparing, Playing, Ended, Failed }

/// <summary>A channel of sound with a volume of its own. Several cues may sound in it at once.</summary>
public sealed class SoundSource
{
    /// <summary>Which wave of a cue sounds, and how high: whoever wants to hear the same again sets it.</summary>
    public static Random Chance { get; set; } = new();

    // A button that is held asks for its tap in every frame.
    const double ShortestRepeat = .05;

    readonly List<Sounding> now = [], fading = [];
    float volume = 1;
    bool paused, held;
    (string, int) last;
    double lastAt = -1;

    /// <summary>Seconds in which something dies away that is stopped: cut off, it would click.</summary>
    public float Fade { get; init; }

    /// <summary>The sheet that <see cref="Play"/> takes its cues from.</summary>
    public string CueSheet { get; set; } = "";

    /// <summary>Kept for whoever wants to know what was asked for last.</summary>
    public string CueName { get; set; } = "";

    public SoundState State { get; private set; }

    /// <summary>The last cue came to its end, or turned out to be missing. Not raised by <see cref="Stop()"/>.</summary>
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
            foreach (var sounding in now.Concat(fading)) sounding.ChangeVolume();
        }
    }

    /// <summary>The player is elsewhere: all keeps its place, and what is started meanwhile waits.</summary>
    public bool Paused
    {
        get => paused;
        set
        {
            paused = value;
            foreach (var sounding in now.Concat(fading)) sounding.Pause(paused);
        }
    }

    /// <summary>What sounds now is to wait. It ends with that: whatever is started next is heard.</summary>
    public bool Held
    {
        get => held;
        set
        {
            held = value;
            foreach (var sounding in now) sounding.Hold(held);
        }
    }

    /// <summary>Starts a cue beside those that sound already. What is missing is logged once, and has ended in the next frame.</summary>
    public void Play(int cue)
    {
        if (last == (CueSheet, cue) && Frame.RealTime - lastAt < ShortestRepeat && State == SoundState.Playing) return;
        (last, lastAt) = ((CueSheet, cue), Frame.RealTime);

        State = SoundState.Playing;
        Held = false;
        if (Engine.CueSheet.Find(CueSheet) is { } sheet && sheet[cue] is { } found)
        {
            var sounding = new Sounding(this, sheet, found);
            now.Add(sounding);
            Sounds.Add(sounding);
            return;
        }
        Log.ErrorOnce($"no cue {cue} in {CueSheet}");
        Frame.Post(() => ReportEnd());
    }

    /// <summary>Ends all that sounds here. What is started next is heard at once, beside the last of it.</summary>
    public void Stop() => Stop(Fade);

    /// <summary>The same, in a time of its own.</summary>
    public void Stop(float seconds)
    {
        foreach (var sounding in now.ToList()) Drop(sounding, seconds);
        State = SoundState.Stopped;
        held = false;
    }

    /// <summary>Ends this one, and nothing else that sounds here.</summary>
    internal void Drop(Sounding sounding, float seconds)
    {
        if (!now.Remove(sounding)) return;
        if (now.Count == 0) State = SoundState.Stopped;
        fading.Add(sounding);
        sounding.Leave(seconds);
    }

    internal void Forget(Sounding sounding)
    {
        if (!fading.Remove(sounding) && now.Remove(sounding)) ReportEnd();
    }

    void ReportEnd()
    {
        if (now.Count > 0 || State != SoundState.Playing) return;
        State = SoundState.Ended;
        Ended?.Invoke();
    }
}
