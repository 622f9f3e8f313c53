using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Native libraries read their own copy of the environment, which .NET doesn't change.</summary>
static partial class NativeEnvironment
{
    public static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        if (!OperatingSystem.IsWindows()) _ = SetNative(name, value, 1);
    }

    /// <summary>Lets blocks of a megabyte and more return to the system as soon as they are free: pictures come and go.</summary>
    public static void ReturnMemory()
    {
        const int threshold = -3;
        if (OperatingSystem.IsLinux()) _ = Tune(threshold, 1 << 20);
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Tune(int what, int value);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetNative(string name, string value, int overwrite);
}
