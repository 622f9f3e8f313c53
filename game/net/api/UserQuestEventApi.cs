/*
 * Requests the quest groups of one type and passes them on to the screen the player is on.
 * ShowGroups picks that screen by the view type and quest type in ApiCommonDto, not by the type
 * that was sent. After an error the player goes to the home screen.
 */
namespace MirelQuorin;

/// <summary>Requests all kinds of quests, or the seven daily doors.</summary>
public sealed class UserQuestEventApi : QuestGroupsCall<UserQuestEventApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_EVENT;

    public void PostData(string quest_type_id) => Post((ApiConstants.QUEST_TYPE_ID, quest_type_id));

    protected override void ShowGroups()
    {
        var scene = QuestSceneManager.Instance;
        switch (ApiCommonDto._questViewType)
        {
            // The order of the first two cases matters: open doors are refreshed, while any other
            // view with the type DAILY opens them. The cases below are therefore reached only by
            // other quest types, and a view type without a case changes nothing.
            case QuestViewType.DAILY_GROUPLIST when ApiCommonDto._questTypeId == (int)QuestType.DAILY: QuestDailyView.Instance.RefreshViewBack(); break;
            case var _ when ApiCommonDto._questTypeId == (int)QuestType.DAILY: scene.OpenView(QuestViewType.DAILY_GROUPLIST); break;
            case QuestViewType.QUEST_TYPE_SELECT: QuestTypeSelectView.Instance.QuestEventApiResult(); break;
            case QuestViewType.EVENT_LIST: QuestEventView.Instance.Init(); break;
            case QuestViewType.EVENT_BOSS: QuestEventBossView.Instance.InitQuestInfo(); break;
            case QuestViewType.LANDING_PAGE: scene.OpenView(QuestViewType.LANDING_PAGE); break;
        }
    }

    protected override void AfterError() => SceneLoadManager.ContinueAfterCall(false, () => NextSceneManager.Go(Scenes.Home));
}
