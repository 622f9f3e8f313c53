using System.Runtime.CompilerServices;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Tests play in a folder of their own, never in that of whoever runs them, and on a machine of their own.</summary>
static class TestPlayer
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        // Not the folder that is in use at the end: by then it may be one that somebody wants to keep.
        var own = PlayerFolder.Path = Directory.CreateTempSubdirectory("mirelquorin-test-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(own, true);
    }

    /// <summary>Where a test has no server, nobody answers, and at once: the world may think for half a minute, and the next test hears its answer.</summary>
    [ModuleInitializer]
    internal static void StayHere()
    {
        foreach (var (game, content) in WireSettings.Current.Hosts.Values)
        {
            Http.Redirect(game, 1);
            Http.Redirect(content, 1);
        }
    }
}
