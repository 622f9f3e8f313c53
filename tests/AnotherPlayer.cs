using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>
/// Somebody else plays for a while, in a folder of their own. All of the game knows one player, so only the thread may change that on which
/// everything is drawn: there one test waits for the other.
/// </summary>
sealed class AnotherPlayer : IDisposable
{
    readonly (string Folder, Settings Settings, string Id) before = (PlayerFolder.Path, Settings.Player, HttpManager._userId);

    /// <summary>They may also have another build.</summary>
    readonly (EnvType Environment, PlatformType Platform) build = (EnvironmentManager.Environment, EnvironmentManager.PlatformId);

    /// <summary>What the game knows of the player, and what they have chosen: now, and before anybody has played.</summary>
    readonly List<(FieldInfo Field, object? Value)> known = Known();
    static List<(FieldInfo Field, object? Value)> nothing = [];

    [ModuleInitializer]
    internal static void Begin() => nothing = Known();

    static List<(FieldInfo Field, object? Value)> Known() =>
        [.. typeof(ApiCommonDto).GetFields().Where(field => field.IsStatic && !field.IsLiteral).Select(field => (field, field.GetValue(null)))];

    public AnotherPlayer()
    {
        Assert.True(Offscreen.IsHere || BenchWindow.IsHere);
        PlayerFolder.Path = Folder;
        // Those of the one before may hold a report that the server hasn't heard yet.
        Settings.Player = Settings.Open(Path.Combine(Folder, "settings.json"));
        foreach (var (field, value) in nothing) field.SetValue(null, value);
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("mirelquorin-player-").FullName;

    public void Dispose()
    {
        (PlayerFolder.Path, Settings.Player, HttpManager._userId) = before;
        (EnvironmentManager.Environment, EnvironmentManager.PlatformId) = build;
        foreach (var (field, value) in known) field.SetValue(null, value);
        Directory.Delete(Folder, true);
    }
}
