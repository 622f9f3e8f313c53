namespace MirelQuorin;

/// <summary>A call that loads groups of quests. A subclass opens the view that shows them.</summary>
public abstract class QuestGroupsCall<T> : Endpoint<T, UserQuestDto.UserQuestMainInfo> where T : QuestGroupsCall<T>
{
    protected abstract void ShowGroups();

    protected sealed override void OnAnswer(UserQuestDto.UserQuestMainInfo record)
    {
        ApiCommonDto.userQuestMainInfo = record;
        SceneLoadManager.ContinueAfterCall(true, ShowGroups);
    }

    protected override void AfterError()
    {
        SceneLoadManager.ApiToLoadScene(false);
        QuestSceneManager.LeaveIfEmpty();
    }
}
