namespace MirelQuorin;

/// <summary>The deep forest, floor by floor.</summary>
public sealed class DungeonSceneManager : SceneManager<DungeonSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
