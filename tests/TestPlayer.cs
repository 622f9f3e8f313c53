using System.Runtime.CompilerServices;

namespace MirelQuorin.Tests;

/// <summary>Tests play in a folder of their own, never in that of whoever runs them.</summary>
static class TestPlayer
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        // Not the folder that is in use at the end: by then it may be one that somebody wants to keep.
        var own = PlayerFolder.Path = Directory.CreateTempSubdirectory("mirelquorin-test-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(own, true);
    }
}
