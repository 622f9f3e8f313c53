namespace MirelQuorin;

/// <summary>The player's Styles, in front of the old projector. Each Style has quests of its own.</summary>
public sealed class QuestCharaListView : QuestView<QuestCharaListView>
{
    CommonCharaListView _CommonCharaListView;

    public override void Init()
    {
        ApiCommonDto._questTypeId = (int)QuestType.CHARA;
        // The groups are needed to know which quests belong to a Style.
        if (QuestSceneManager.HasGroups(QuestType.CHARA))
            _CommonCharaListView.Init(LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST));
        else Load!();
    }

    public override Action? Load => UserQuestCharaApi.Instance.PostData;
}
