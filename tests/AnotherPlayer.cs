using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>
/// Plays as another player, in a temporary folder, until disposed. The player is global state, so it may only be changed on the thread that draws, where tests
/// run one after the other.
/// </summary>
sealed class AnotherPlayer : IDisposable
{
    readonly (string Folder, Settings Settings, string Id) before = (PlayerFolder.Path, Settings.Player, HttpManager._userId);

    /// <summary>A test may also change the build.</summary>
    readonly (EnvType Environment, PlatformType Platform) build = (EnvironmentManager.Environment, EnvironmentManager.PlatformId);

    /// <summary>The data and choices of the player before this one. <see cref="initialData"/> has the values from before any player.</summary>
    readonly List<(FieldInfo Field, object? Value)> previousData = ReadData();
    static List<(FieldInfo Field, object? Value)> initialData = [];

    [ModuleInitializer]
    internal static void SaveInitialData() => initialData = ReadData();

    static List<(FieldInfo Field, object? Value)> ReadData() =>
        [.. typeof(ApiCommonDto).GetFields().Where(field => field.IsStatic && !field.IsLiteral).Select(field => (field, field.GetValue(null)))];

    public AnotherPlayer()
    {
        Assert.True(Offscreen.IsCurrentThread || BenchWindow.IsOpen);
        (PlayerFolder.Path, HttpManager._userId) = (Folder, "");
        // The last player's settings may hold a report that the server hasn't received yet.
        Settings.Player = Settings.Open(Path.Combine(Folder, "settings.json"));
        // The report of the last player's payment may still be open. Its answer saves the payments in the current folder.
        PaymentLedger.Read();
        foreach (var (field, value) in initialData) field.SetValue(null, value);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("mirelquorin-player-").FullName;

    public void Dispose()
    {
        (PlayerFolder.Path, Settings.Player, HttpManager._userId) = before;
        PaymentLedger.Read();
        (EnvironmentManager.Environment, EnvironmentManager.PlatformId) = build;
        foreach (var (field, value) in previousData) field.SetValue(null, value);
        Directory.Delete(Folder, true);
    }
}
