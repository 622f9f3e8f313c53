namespace MirelQuorin;

/// <summary>The troupe before the old projector: each Style has stages of its own.</summary>
public sealed class QuestCharaListView : QuestView<QuestCharaListView>
{
    CommonCharaListView _CommonCharaListView;

    public override void Init()
    {
        ApiCommonDto._questTypeId = (int)QuestType.CHARA;
        // Without them nobody would know where a Style leads.
        if (QuestSceneManager.HoldsGroups(QuestType.CHARA))
            _CommonCharaListView.Init(LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST));
        else Call!();
    }

    public override Action? Call => UserQuestCharaApi.Instance.PostData;
}
