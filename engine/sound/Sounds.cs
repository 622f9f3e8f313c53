using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>All sounds that are playing. Without a sound device they take the same time, but are silent.</summary>
static class Sounds
{
    static readonly List<PlayingSound> playing = [];
    static readonly List<CueSheet> unloading = [];

    /// <summary>Whether there is a sound device.</summary>
    public static bool Audible { get; private set; }

    static Sounds()
    {
        NativeEnvironment.PrepareSoundLibraries();
        Task.Run(() => SoundDevice.Watch(() => Frame.Post(() => Audible = true)));
    }

    public static IReadOnlyList<PlayingSound> Playing => playing;

    /// <summary>
    /// Real seconds since the last frame, if known. A slow frame is followed by several updates at once: a fade based on the
    /// frame time of these updates would end too suddenly.
    /// </summary>
    public static float FrameSeconds { get; set; } = float.PositiveInfinity;

    public static void Add(PlayingSound sound) => playing.Add(sound);

    public static void Unload(CueSheet sheet)
    {
        foreach (var sound in playing)
            if (sound.Sheet == sheet && sound.Cue.Category == SoundCategory.Music) sound.Source.FadeOut(sound, sound.Source.Fade);
        unloading.Add(sheet);
    }

    /// <summary>Called once a frame.</summary>
    public static void Update(float seconds)
    {
        // Sounds that end may start others.
        for (var i = playing.Count - 1; i >= 0; i--) playing[i].Update(seconds);
        playing.RemoveAll(static sound => sound.HasEnded);
        for (var i = unloading.Count - 1; i >= 0; i--)
        {
            var sheet = unloading[i];
            if (playing.Exists(sound => sound.Sheet == sheet)) continue;
            sheet.Release();
            unloading.RemoveAt(i);
        }
    }

    /// <summary>Runs an action that needs the sound device.</summary>
    public static void Try(Action action)
    {
        if (!Audible) return;
        try
        {
            action();
        }
        catch (NoAudioHardwareException)
        {
            Audible = false;
            Log.Info("no sound device: the game plays on silently");
        }
        catch (InstancePlayLimitException)
        {
            Log.Debug("too many sounds at once");
        }
    }
}
