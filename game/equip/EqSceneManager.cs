namespace MirelQuorin;

/// <summary>Weapons, protectors, accessories.</summary>
public sealed class EqSceneManager : SceneManager<EqSceneManager>
{
    protected override void Begin() => ViewType();

    public override void ViewType() => CommonView.Instance.MenuSetting();
}
