using System.Runtime.CompilerServices;
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>The game's own screens on an empty stage, without a server.</summary>
static class GameScreens
{
    public static void Play(Action<SceneObject> test) => Offscreen.Do(_ =>
    {
        using var player = new AnotherPlayer();
        foreach (var archive in Directory.GetFiles(Path.Combine(Installation.Content, "ui"), "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = Installation.Content;
        Simulation.ClearStage();
        SceneObjectManager.Reset();
        TestPlayer.BlockNetwork();
        Possessions.Update(new UserInfoEntity.UserInfo());
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly);
        try
        {
            test(Stage.Scene);
            Assert.Empty(Legibility.Faults());
        }
        finally
        {
            Stage.Clear();
            // The title may have set a folder, but the next player has another one.
            AppAssetsHelper.downloadPath = "";
        }
    });

    public static T Build<T>(this SceneObject stage, string screen) where T : class => Screens.Build(screen, stage)!.Find<T>()!;

    /// <summary>All visible objects below this one.</summary>
    public static IEnumerable<SceneObject> VisibleDescendants(this SceneObject thing) =>
        thing.Children.Where(child => child.Shown).SelectMany(child => child.VisibleDescendants().Prepend(child));

    /// <summary>Lets frames pass until a condition holds that depends on another thread. The failure names the condition.</summary>
    public static bool WaitFor(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string words = "")
    {
        for (var deadline = new Deadline(20); !condition() && !deadline.IsOver;)
        {
            Thread.Sleep(2);
            Pictures.Update();
            Simulation.Pass();
        }
        Assert.True(condition(), $"This condition was never met: {words}");
        return true;
    }
}
