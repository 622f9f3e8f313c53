using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>A single playback of a cue. It is timed by the frames, so that it ends at the same moment on every machine, even without a sound device.</summary>
sealed class PlayingSound
{
    // The device is slightly behind: an instance that was disposed exactly at the end would lose its last samples.
    const float Tail = .25f;

    // Paused sounds fade out and in again: a sudden cut would sound like a lost connection.
    const float FadeOutSeconds = .12f, FadeInSeconds = .4f;

    readonly Wave wave;
    readonly float loudness, pitch, length;
    SoundEffectInstance? instance;
    WaveFeed? feed;
    float played, fade = 1, fading;
    bool started, ended, stopsAfterFade, held, paused;

    public PlayingSound(SoundSource source, CueSheet sheet, Cue cue)
    {
        (Source, Sheet, Cue) = (source, sheet, cue);
        wave = cue.Choose();
        loudness = MathF.Pow(10, (cue.Loudness + Spread(cue.LoudnessSpread)) / 20);
        var speed = 1 + Spread(cue.PitchSpread);
        pitch = MathF.Log2(speed);
        length = cue.Loop == null ? wave.Seconds / speed : float.PositiveInfinity;
        paused = source.Paused;
        Start();
    }

    public SoundSource Source { get; }
    public CueSheet Sheet { get; }
    public Cue Cue { get; }
    public bool HasEnded { get; private set; }

    /// <summary>The current volume from 0 to 1.</summary>
    public float Volume => Math.Clamp(Source.Volume * loudness * fade, 0, 1);

    bool Waits => paused || held && fade == 0;

    static float Spread(float most) => most == 0 ? 0 : (SoundSource.Random.NextSingle() * 2 - 1) * most;

    public void Update(float seconds)
    {
        if (ended)
        {
            played += seconds;
            if (played >= length + Tail) Release();
            return;
        }
        if (Waits) return;
        if (!started) Start();
        if (fading < 0 || fade < 1)
        {
            fade = Math.Clamp(fade + fading * Math.Min(seconds, Sounds.FrameSeconds), 0, 1);
            ChangeVolume();
            // The first frame after a pause can take no time: a fade-in is then still at 0.
            if (fade == 0 && fading < 0)
            {
                if (stopsAfterFade) Stop();
                else instance?.Pause();
                return;
            }
        }
        feed?.Refill();
        played += seconds;
        if (played < length) return;
        ended = true;
        Source.Remove(this);
    }

    // A short wave may still be decoding: it then starts in a later frame.
    void Start()
    {
        Sounds.Try(() =>
        {
            if (wave.IsShort && Cue.Loop == null)
            {
                if (wave.Effect is not { } effect) return;
                instance = effect.CreateInstance();
                instance.Pitch = pitch;
            }
            else
            {
                feed = new WaveFeed(wave, Cue.Loop);
                instance = feed.Instance;
            }
            started = true;
            ChangeVolume();
            instance.Play();
            if (paused) instance.Pause();
        });
    }

    public void ChangeVolume()
    {
        if (instance != null) instance.Volume = Volume;
    }

    /// <summary>Pauses or resumes with a fade.</summary>
    public void Hold(bool now)
    {
        if (held == now) return;
        held = now;
        fading = held ? -1 / FadeOutSeconds : 1 / FadeInSeconds;
        if (!paused) instance?.Resume();
    }

    /// <summary>Pauses at once, since no frames run while the player is away.</summary>
    public void Pause(bool now)
    {
        if (paused == now) return;
        paused = now;
        if (paused) instance?.Pause();
        else if (!Waits)
        {
            if (!stopsAfterFade && !held) (fade, fading) = (0, 1 / FadeInSeconds);
            ChangeVolume();
            instance?.Resume();
        }
    }

    /// <summary>Fades out and ends. A sound that is paused ends at once: a fade would make it audible again.</summary>
    public void FadeOut(float seconds)
    {
        stopsAfterFade = true;
        if (seconds <= 0 || Waits) Stop();
        else if (!held) fading = -1 / seconds;
    }

    void Stop()
    {
        ended = true;
        Release();
        Source.Remove(this);
    }

    void Release()
    {
        HasEnded = true;
        instance?.Stop();
        instance?.Dispose();
        feed?.Dispose();
    }
}
