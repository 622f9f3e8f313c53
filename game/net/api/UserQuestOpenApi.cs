/*
 * Sends the type and group of a door and, if the list of doors is still the current view when the
 * answer comes, lets it show the opened door.
 */
namespace MirelQuorin;

/// <summary>Opens one of the daily doors on another day than its own.</summary>
public sealed class UserQuestOpenApi : QuestGroupsCall<UserQuestOpenApi>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_OPEN;
    protected override string ActionName => "扉の鍵あけ";
    protected override int Retries => 1;

    public void PostData(string quest_type_id, string quest_group_id) =>
        Post((ApiConstants.QUEST_TYPE_ID, quest_type_id), (ApiConstants.QUEST_GROUP_ID, quest_group_id));

    protected override void ShowGroups()
    {
        if (ApiCommonDto._questViewType == QuestViewType.DAILY_GROUPLIST) QuestDailyView.Instance.OnQuestUnclok();
    }

    protected override void AfterError()
    {
        base.AfterError();
        // A refusal can mean that the shown doors are outdated, so they are loaded again. After
        // other errors they stay as they are.
        if (WasRefused && ApiCommonDto._questViewType == QuestViewType.DAILY_GROUPLIST) QuestDailyView.Instance.ReloadDoors();
    }
}
