namespace MirelQuorin;

/// <summary>Requests the quests of the Styles, in a group for each.</summary>
public sealed class UserQuestCharaApi : QuestGroupsCall<UserQuestCharaApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_CHARA;

    public void PostData() => Post();

    protected override void ShowGroups() => QuestSceneManager.Instance.OpenView(QuestViewType.CHARA_LIST);
}
