using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The audio device. It may be connected or removed while the game runs, and its sound server may restart.</summary>
static partial class SoundDevice
{
    const string Library = "openal";

    static readonly TimeSpan pause = TimeSpan.FromSeconds(3);

    /// <summary>Watches the device while the game runs. Must run on a background thread, since a sound server that is starting blocks the call.</summary>
    /// <param name="found">Called when a device has been found. Nothing may be played before that, since the framework looks for a device only once.</param>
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

    /// <summary>If the device is gone, switches to the current default device. Sounds wait until there is one.</summary>
    static unsafe void FindAgain()
    {
        var device = DeviceOf(Current());
        var (stops, connects, reopen) = FindExtensions(device);
        if (device == 0 || stops == 0 || connects == 0 || reopen == 0) return;
        Disable(stops);
        var connected = 1;
        GetInteger(device, connects, 1, ref connected);
        if (connected == 0) ((delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)reopen)(device, 0, 0);
    }

    /// <summary>What is needed to detect a lost device and to reopen it; 0 if the library doesn't support it.</summary>
    internal static (int Stops, int Connects, nint Reopen) FindExtensions(nint device) =>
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
    private static partial void GetInteger(nint device, int what, int size, ref int answer);

    [LibraryImport(Library, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Find(nint device, string name);

    [LibraryImport(Library, EntryPoint = "alDisable")]
    private static partial void Disable(int what);
}
