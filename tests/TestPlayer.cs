using System.Runtime.CompilerServices;

namespace MirelQuorin.Tests;

/// <summary>Tests play in a folder of their own, never in that of whoever runs them.</summary>
static class TestPlayer
{
    [ModuleInitializer]
    internal static void UseOwnFolder()
    {
        PlayerFolder.Path = Directory.CreateTempSubdirectory("mirelquorin-test-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(PlayerFolder.Path, true);
    }
}
