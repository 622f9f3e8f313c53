using Engine;

namespace MirelQuorin.Tests;

/// <summary>
/// Somebody else plays for a while, in a folder of their own. All of the game knows one player, so only the thread may change that on which
/// everything is drawn: there one test waits for the other.
/// </summary>
sealed class AnotherPlayer : IDisposable
{
    readonly (string Folder, Settings Settings) before = (PlayerFolder.Path, Settings.Player);

    public AnotherPlayer()
    {
        Assert.True(Offscreen.IsHere || BenchWindow.IsHere);
        PlayerFolder.Path = Folder;
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("mirelquorin-player-").FullName;

    public void Dispose()
    {
        (PlayerFolder.Path, Settings.Player) = before;
        Directory.Delete(Folder, true);
    }
}
