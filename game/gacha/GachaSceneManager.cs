/*
 * Has CommonView set up its menu when the scene begins.
 */
namespace MirelQuorin;

/// <summary>The draws.</summary>
public sealed class GachaSceneManager : SceneManager<GachaSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
