using System.Runtime.CompilerServices;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Keeps tests away from the developer's own player folder, and from real servers.</summary>
static class TestPlayer
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        // Don't delete PlayerFolder.Path itself: at the end it may be a folder that must be kept.
        var own = PlayerFolder.Path = Directory.CreateTempSubdirectory("mirelquorin-test-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(own, true);
    }

    /// <summary>
    /// Calls fail at once in tests without a server. A real address could take half a minute to answer, and its answer would reach the next test.
    /// </summary>
    [ModuleInitializer]
    internal static void BlockNetwork()
    {
        foreach (var (game, content) in SharedSettings.Current.Hosts.Values)
        {
            Http.Redirect(game, 1);
            Http.Redirect(content, 1);
        }
    }
}
