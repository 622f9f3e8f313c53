/*
 * Three calls open, enter and leave the forest, and their answers have the same type. Each answer
 * passes through StoreDungeon, which replaces the shared record in ApiCommonDto. The opening call
 * does no more than that in Store. The other two use UpdateDungeon, which also lets the dungeon
 * scene initialise itself again, so they need that scene to be there already.
 */
namespace MirelQuorin;

/// <summary>Opens the forest.</summary>
public sealed class UserQuestDungeonApi : SceneEndpoint<UserQuestDungeonApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON;
    protected override string ActionName => "";

    public void PostData() => Post();

    protected override void Store(UserQuestDto.UserDungeonInfo record) => StoreDungeon(record);

    /// <summary>Adds the list of Styles from this machine, which is too large for every answer.</summary>
    internal static void StoreDungeon(UserQuestDto.UserDungeonInfo record)
    {
        ApiCommonDto.userDungeonInfo = record;
        // The list is read from the local file again for each answer, so Styles saved since the
        // last one are included.
        record.style_list = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST);
    }

    internal static void UpdateDungeon(UserQuestDto.UserDungeonInfo record)
    {
        // LoadInit takes no argument, so the new record has to be in ApiCommonDto before it runs.
        StoreDungeon(record);
        DungeonSceneManager.Instance.LoadInit();
    }
}

/// <summary>Enters one of the forests.</summary>
public sealed class UserQuestDungeonStartApi : Endpoint<UserQuestDungeonStartApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON_START;
    protected override string ActionName => "森への出発";

    public void PostData(string questGroupId) => Post((ApiConstants.QUEST_GROUP_ID, questGroupId));

    protected override void OnAnswer(UserQuestDto.UserDungeonInfo record) => UserQuestDungeonApi.UpdateDungeon(record);
}

/// <summary>Leaves the forest.</summary>
public sealed class UserQuestDungeonReturnApi : Endpoint<UserQuestDungeonReturnApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON_RETURN;
    protected override string ActionName => "";

    public void PostData() => Post();

    protected override void OnAnswer(UserQuestDto.UserDungeonInfo record) => UserQuestDungeonApi.UpdateDungeon(record);
}
