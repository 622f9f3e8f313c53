namespace MirelQuorin;

/// <summary>The deep forest, floor by floor.</summary>
public sealed class DungeonSceneManager : SceneManager<DungeonSceneManager>
{
    protected override void Begin() => ViewType();

    public override void ViewType() => CommonView.Instance.MenuSetting();
}
