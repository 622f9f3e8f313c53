namespace MirelQuorin;

/// <summary>All that can be played: the story, events, the doors of the day.</summary>
public sealed class QuestSceneManager : SceneManager<QuestSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
