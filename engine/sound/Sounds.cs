using Microsoft.Xna.Framework.Audio;

namespace Engine;

/// <summary>All that sounds now. Without a sound device everything takes the same time, silently.</summary>
static class Sounds
{
    static readonly List<Sounding> now = [];
    static readonly List<CueSheet> leaving = [];

    /// <summary>There is something to hear it on.</summary>
    public static bool Audible { get; private set; }

    static Sounds()
    {
        NativeEnvironment.PrepareSoundLibraries();
        Task.Run(() => SoundDevice.Watch(() => Frame.Post(() => Audible = true)));
    }

    public static IReadOnlyList<Sounding> Now => now;

    /// <summary>
    /// Seconds that the device has played since the last frame, if they are known. A slow frame is followed by several at once:
    /// a fade that went by them would be a cut.
    /// </summary>
    public static float Passed { get; set; } = float.PositiveInfinity;

    public static void Add(Sounding sounding) => now.Add(sounding);

    public static void Leave(CueSheet sheet)
    {
        foreach (var sounding in now)
            if (sounding.Sheet == sheet && sounding.Cue.Category == SoundCategory.Music) sounding.Source.Drop(sounding, sounding.Source.Fade);
        leaving.Add(sheet);
    }

    /// <summary>Once a frame.</summary>
    public static void Update(float seconds)
    {
        // Those that end may start others.
        for (var i = now.Count - 1; i >= 0; i--) now[i].Update(seconds);
        now.RemoveAll(static sounding => sounding.Over);
        for (var i = leaving.Count - 1; i >= 0; i--)
        {
            var sheet = leaving[i];
            if (now.Exists(sounding => sounding.Sheet == sheet)) continue;
            sheet.Release();
            leaving.RemoveAt(i);
        }
    }

    /// <summary>Does something that needs the device.</summary>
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
