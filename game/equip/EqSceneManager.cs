namespace MirelQuorin;

/// <summary>Weapons, protectors, accessories.</summary>
public sealed class EqSceneManager : SceneManager<EqSceneManager>
{
    protected override void Begin() => CommonView.Instance.MenuSetting();
}
