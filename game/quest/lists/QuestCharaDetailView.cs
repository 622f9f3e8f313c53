namespace MirelQuorin;

/// <summary>The details of a character. The view has only characters of whom the player owns a Style.</summary>
public sealed class QuestCharaDetailView : QuestView<QuestCharaDetailView>
{
    CommonCharaDetailView _CommonCharaDetailView;

    public override void Init()
    {
        var styles = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST);
        var known = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_USER_CHARA_LIST);
        _CommonCharaDetailView.Init(known.FindAll(chara => styles.Exists(style => style.chara_id == chara.chara_id)));
    }

    public override Action? Load => null;

    public override bool OnButtonBack() => _CommonCharaDetailView.StepBack();
}
