using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace MirelQuorin;

/// <summary>What the server is told about this device.</summary>
public static class DeviceHelper
{
    static AndroidBridge? _player;
    static AndroidBridge? _activity;

    public static void InitAndroidJava()
    {
        _player ??= new AndroidBridge();
        _activity ??= _player.currentActivity;
    }

    /// <summary>Returns 32 hexadecimal digits that stay the same as long as the platform reports the same id.</summary>
    public static string Udid()
    {
        InitAndroidJava();
        return CalcMd5(_activity!.getString("android_id"));
    }

    public static string Uiid() => Udid();

    public static string CalcMd5(string srcStr) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(srcStr)));

    public static string GetFilesDir()
    {
        InitAndroidJava();
        return _player!.currentActivity.getFilesDir();
    }

    /// <summary>The processor architecture and the name of the machine.</summary>
    public static string Model() => $"{System.Runtime.InteropServices.RuntimeInformation.OSArchitecture}:{Environment.MachineName}";

    public static string AppVersion() => Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";
}
