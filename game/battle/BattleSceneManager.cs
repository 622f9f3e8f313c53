namespace MirelQuorin;

/// <summary>A fight.</summary>
public sealed class BattleSceneManager : SceneManager<BattleSceneManager>
{
    protected override void Begin()
    {
        CommonView.Instance.MenuSetting();
        CommonLoading.Instance.BlackoutToScreenManial();
    }
}
