namespace MirelQuorin;

/// <summary>The troupe and its Styles.</summary>
public sealed partial class StyleSceneManager : SceneManager<StyleSceneManager>
{
    SceneObject _CharaListView;

    protected override void Begin() => ViewType();

    public void OpenSkillSuccession() { }

    public override void ViewType()
    {
        _CharaListView.Shown = ApiCommonDto._styleViewType == StyleViewType.CHARA_LIST;
        CommonView.Instance.MenuSetting();
    }
}
