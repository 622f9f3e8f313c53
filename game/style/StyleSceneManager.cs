namespace MirelQuorin;

/// <summary>The troupe and its Styles.</summary>
public sealed class StyleSceneManager : SceneManager<StyleSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
