using Engine;
using MirelQuorin.Artist.Stories;
using MirelQuorin.Desktop;
using MirelQuorin.Stories;

namespace MirelQuorin.Tests;

/// <summary>The story scene, in which tests play their own scripts. It needs a window.</summary>
sealed class StoryStage : IDisposable
{
    public StoryStage()
    {
        Simulation.ClearStage();
        GameSpeed.Reset();
        if (!Pictures.Has("story_window"))
            foreach (var archive in Directory.GetFiles(Path.Combine(Installation.Content, "ui"), "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = Installation.Content;
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly);
        SceneObjectManager.Reset();
        // Without an answer of the server the scene loads no story.
        (ApiCommonDto.userStoryInfo, ApiCommonDto._storyToSceneName) = (null, null);
        Stage.Load(Scenes.Story);
        Frame.Step(1 / 30f, default);
        ApiCommonDto.userStoryInfo = new() { story_id = "test", user_info = new() { user_name = "<size=90>月見" } };
    }

    public void Dispose()
    {
        Stage.Clear();
        SceneObjectManager.Reset();
        ApiCommonDto.userStoryInfo = null;
    }

    public static StoryViewManager Player => StoryViewManager.Instance;

    /// <summary>Plays a scene in the format that writers use.</summary>
    public static void Play(string text) => Play([.. StoryText.Read("test", text).Commands]);
    public static void Play(params ScriptBaseData[] commands) => Player.StorySceneStartLoadBinary(ScriptFile.Write(commands));
}
