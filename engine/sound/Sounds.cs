using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>All sounds that are playing. Without a sound device they take the same time, but are silent.</summary>
static class Sounds
{
    static readonly List<PlayingSound> now = [];
    static readonly List<CueSheet> leaving = [];

    /// <summary>Whether there is a sound device.</summary>
    public static bool Audible { get; private set; }

    static Sounds()
    {
        NativeEnvironment.PrepareSoundLibraries();
        Task.Run(() => SoundDevice.Watch(() => Frame.Post(() => Audible = true)));
    }

    public static IReadOnlyList<PlayingSound> Now => now;

    /// <summary>
    /// Real seconds since the last frame, if known. A slow frame is followed by several updates at once: a fade based on the
    /// frame time of these updates would end too suddenly.
    /// </summary>
    public static float Passed { get; set; } = float.PositiveInfinity;

    public static void Add(PlayingSound sound) => now.Add(sound);

    public static void Leave(CueSheet sheet)
    {
        foreach (var sound in now)
            if (sound.Sheet == sheet && sound.Cue.Category == SoundCategory.Music) sound.Source.Drop(sound, sound.Source.Fade);
        leaving.Add(sheet);
    }

    /// <summary>Called once a frame.</summary>
    public static void Update(float seconds)
    {
        // Sounds that end may start others.
        for (var i = now.Count - 1; i >= 0; i--) now[i].Update(seconds);
        now.RemoveAll(static sound => sound.Over);
        for (var i = leaving.Count - 1; i >= 0; i--)
        {
            var sheet = leaving[i];
            if (now.Exists(sound => sound.Sheet == sheet)) continue;
            sheet.Release();
            leaving.RemoveAt(i);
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
