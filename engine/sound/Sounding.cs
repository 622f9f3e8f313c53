using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>One playing of a cue. Its time is that of the frames, so that it ends at the same moment on every machine, heard or not.</summary>
sealed class Sounding
{
    // The device is a little behind: an instance that is dropped at the very end would lose its last sounds.
    const float Tail = .25f;

    readonly Wave wave;
    readonly float loudness, pitch, length;
    SoundEffectInstance? instance;
    WaveFeed? feed;
    float played, fade = 1, fadeStep;
    bool started, ended;

    public Sounding(SoundSource source, CueSheet sheet, Cue cue, float fadeIn)
    {
        (Source, Sheet, Cue) = (source, sheet, cue);
        wave = cue.Choose();
        loudness = MathF.Pow(10, (cue.Loudness + Spread(cue.LoudnessSpread)) / 20);
        var speed = 1 + Spread(cue.PitchSpread);
        pitch = MathF.Log2(speed);
        length = cue.Loop == null ? wave.Seconds / speed : float.PositiveInfinity;
        if (fadeIn > 0) (fade, fadeStep) = (0, 1 / fadeIn);
        Start();
    }

    public SoundSource Source { get; }
    public CueSheet Sheet { get; }
    public Cue Cue { get; }
    public bool Over { get; private set; }

    static float Spread(float most) => most == 0 ? 0 : (SoundSource.Chance.NextSingle() * 2 - 1) * most;

    public void Update(float seconds)
    {
        if (ended)
        {
            played += seconds;
            if (played >= length + Tail) Release();
            return;
        }
        if (Source.Rests) return;
        if (!started) Start();
        if (fadeStep != 0)
        {
            fade = Math.Clamp(fade + fadeStep * seconds, 0, 1);
            if (fade == 1) fadeStep = 0;
            ChangeVolume();
        }
        feed?.Refill();
        played += seconds;
        if (played >= length)
        {
            ended = true;
            Source.Forget(this, true);
        }
        else if (fade == 0 && fadeStep < 0) Stop();
    }

    // A short wave may still be decoding: then it begins a frame later.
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
            if (Source.Rests) instance.Pause();
        });
    }

    public void ChangeVolume()
    {
        if (instance != null) instance.Volume = Math.Clamp(Source.Volume * loudness * fade, 0, 1);
    }

    public void Pause(bool paused)
    {
        if (paused) instance?.Pause();
        else instance?.Resume();
    }

    public void FadeOut(float seconds) => fadeStep = -1 / seconds;

    public void Stop()
    {
        ended = true;
        Release();
        Source.Forget(this, false);
    }

    void Release()
    {
        Over = true;
        instance?.Stop();
        instance?.Dispose();
        feed?.Dispose();
    }
}
