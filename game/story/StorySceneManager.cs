namespace MirelQuorin;

/// <summary>A story is told.</summary>
public sealed class StorySceneManager : SceneManager<StorySceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
