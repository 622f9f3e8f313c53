using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What all is heard on. It may be plugged in or pulled out while the game plays, and its server may start anew.</summary>
static partial class SoundDevice
{
    const string Library = "openal";

    static readonly TimeSpan pause = TimeSpan.FromSeconds(3);

    /// <summary>For a thread of its own: a server that is about to start lets whoever asks it wait.</summary>
    /// <param name="found">There is one. The framework looks for it only once, so nothing may sound before.</param>
    public static async Task Watch(Action found)
    {
        try
        {
            if (!Exists())
            {
                Log.Info("no sound device: the game plays silently until there is one");
                do await Task.Delay(pause); while (!Exists());
            }
            found();
            for (; ; await Task.Delay(pause)) FindAgain();
        }
        catch (Exception fault) when (fault is DllNotFoundException or EntryPointNotFoundException)
        {
            Log.Info($"the game plays silently: {fault.Message}");
        }
    }

    static bool Exists() => Open(0) is var device and not 0 && Close(device) != 0;

    /// <summary>Whatever there is now takes over, and what sounds waits for it.</summary>
    static unsafe void FindAgain()
    {
        var device = DeviceOf(Current());
        var (stops, connects, reopen) = Known(device);
        if (device == 0 || stops == 0 || connects == 0 || reopen == 0) return;
        Disable(stops);
        var connected = 1;
        Ask(device, connects, 1, ref connected);
        if (connected == 0) ((delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)reopen)(device, 0, 0);
    }

    /// <summary>What it takes to notice that the device is gone, and to have it again: 0 where a library can't.</summary>
    internal static (int Stops, int Connects, nint Reopen) Known(nint device) =>
        (Number("AL_STOP_SOURCES_ON_DISCONNECT_SOFT"), Number(device, "ALC_CONNECTED"), Find(device, "alcReopenDeviceSOFT"));

    [LibraryImport(Library, EntryPoint = "alcOpenDevice")]
    private static partial nint Open(nint name);

    [LibraryImport(Library, EntryPoint = "alcCloseDevice")]
    private static partial byte Close(nint device);

    [LibraryImport(Library, EntryPoint = "alcGetCurrentContext")]
    private static partial nint Current();

    [LibraryImport(Library, EntryPoint = "alcGetContextsDevice")]
    private static partial nint DeviceOf(nint context);

    [LibraryImport(Library, EntryPoint = "alcGetEnumValue", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Number(nint device, string name);

    [LibraryImport(Library, EntryPoint = "alGetEnumValue", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Number(string name);

    [LibraryImport(Library, EntryPoint = "alcGetIntegerv")]
    private static partial void Ask(nint device, int what, int size, ref int answer);

    [LibraryImport(Library, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Find(nint device, string name);

    [LibraryImport(Library, EntryPoint = "alDisable")]
    private static partial void Disable(int what);
}
