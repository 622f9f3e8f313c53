namespace MirelQuorin;

/// <summary>Requests the chapters of the main story.</summary>
public sealed class UserQuestAreaApi : QuestGroupsCall<UserQuestAreaApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_AREA;

    public void PostData() => Post();

    protected override void ShowGroups() => QuestSceneManager.Instance.OpenView(QuestViewType.MAP);
}
