/*
 * Sets up the common menu, both at the start of the scene and whenever ViewType is called.
 */
namespace MirelQuorin;

/// <summary>Friends.</summary>
public sealed class FriendSceneManager : SceneManager<FriendSceneManager>
{
    protected override void Begin() => ViewType();

    public override void ViewType() => CommonView.Instance.MenuSetting();
}
