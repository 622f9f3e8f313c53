using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Process settings for native libraries. These read their own copy of the environment variables, which .NET doesn't change.</summary>
static partial class NativeEnvironment
{
    public static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        _ = SetNative(name, value, 1);
    }

    /// <summary>Makes freed blocks of a megabyte and more return to the system at once, since pictures are loaded and freed all the time.</summary>
    public static void ReleaseFreedMemory()
    {
        const int threshold = -3;
        _ = SetMallocOption(threshold, 1 << 20);
    }

    /// <summary>Returns this thread's processor time. Unlike a clock it doesn't count the time that other programs take.</summary>
    public static TimeSpan GetThreadTime()
    {
        const int thread = 3;
        _ = ReadClock(thread, out var time);
        return TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1e3);
    }

    /// <summary>
    /// Silences the system's sound libraries, which would fill the terminal with messages on a machine without a sound card. Also prefers
    /// the PulseAudio driver, since the default one doesn't report that the sound server has stopped.
    /// </summary>
    public static unsafe void PrepareSoundLibraries()
    {
        foreach (var (name, value) in new[] { ("ALSOFT_LOGLEVEL", "0"), ("PIPEWIRE_DEBUG", "0"), ("ALSOFT_DRIVERS", "pulse,") })
            if (Environment.GetEnvironmentVariable(name) == null) Set(name, value);
        try
        {
            _ = SetSoundErrorHandler(&IgnoreSoundError);
        }
        catch (DllNotFoundException)
        {
            // Without this library there are no messages to silence.
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void IgnoreSoundError(byte* file, int line, byte* function, int fault, byte* text) { }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static unsafe partial int SetSoundErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> hear);

    struct ClockTime
    {
        public long Seconds, Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out ClockTime time);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetMallocOption(int what, int value);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNative(string name, string value, int overwrite);
}
