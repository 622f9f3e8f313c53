using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What all is heard on. It may be pulled out while the game plays, or its server may start anew.</summary>
static unsafe partial class SoundDevice
{
    const int Connected = 0x313, StopSourcesOnDisconnect = 0x19ab;

    /// <summary>Whatever there is now takes over, and what sounds waits for it. To be asked now and then.</summary>
    public static void FindAgain()
    {
        var device = DeviceOf(Current());
        if (device == 0) return;
        Disable(StopSourcesOnDisconnect);
        Ask(device, Connected, 1, out var connected);
        if (connected == 0 && Find(device, "alcReopenDeviceSOFT") is var reopen and not 0)
            ((delegate* unmanaged[Cdecl]<nint, nint, nint, byte>)reopen)(device, 0, 0);
    }

    [LibraryImport("openal", EntryPoint = "alcGetCurrentContext")]
    private static partial nint Current();

    [LibraryImport("openal", EntryPoint = "alcGetContextsDevice")]
    private static partial nint DeviceOf(nint context);

    [LibraryImport("openal", EntryPoint = "alcGetIntegerv")]
    private static partial void Ask(nint device, int what, int size, out int answer);

    [LibraryImport("openal", EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Find(nint device, string name);

    [LibraryImport("openal", EntryPoint = "alDisable")]
    private static partial void Disable(int what);
}
