/*
 * Sets up the common menu through ViewType, which also runs when the scene begins.
 */
namespace MirelQuorin;

/// <summary>Missions and their rewards.</summary>
public sealed class MissionSceneManager : SceneManager<MissionSceneManager>
{
    protected override void Begin() => ViewType();

    public override void ViewType() => CommonView.Instance.MenuSetting();
}
