namespace MirelQuorin;

/// <summary>Friends.</summary>
public sealed class FriendSceneManager : SceneManager<FriendSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
