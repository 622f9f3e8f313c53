namespace MirelQuorin;

/// <summary>All that can be played: the story, events, the doors of the day.</summary>
public sealed class QuestSceneManager : SceneManager<QuestSceneManager>
{
    /// <summary>Views that choose among quests have their own way back.</summary>
    SceneObject _SelectBack;

    protected override void Begin() => ViewType();

    public override void ViewType()
    {
        _SelectBack.Shown = ApiCommonDto._questViewType is QuestViewType.QUEST_TYPE_SELECT or QuestViewType.CHARA_LIST
            or QuestViewType.STYLE_LIST or QuestViewType.EVENT_LIST or QuestViewType.EVENT_BOSS or QuestViewType.DAILY_GROUPLIST
            or QuestViewType.LANDING_PAGE;
        CommonView.Instance.MenuSetting();
    }

    /// <summary>A Style of the player, by its id.</summary>
    public static StyleEntity.StyleInfo? GetStyleInfo(string styleId) => ApiCommonDto.userQuestInfo?.style_list?.Find(style => style.style_id == styleId);
}
