namespace MirelQuorin;

/// <summary>The forest opens.</summary>
public sealed class UserQuestDungeonApi : SceneEndpoint<UserQuestDungeonApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON;
    protected override string Deed => "";

    public void PostData() => Post();

    protected override void Keep(UserQuestDto.UserDungeonInfo record) => KeepForest(record);

    /// <summary>The lists that are too large for every answer lie on this machine.</summary>
    internal static void KeepForest(UserQuestDto.UserDungeonInfo record)
    {
        ApiCommonDto.userDungeonInfo = record;
        (ApiCommonDto.userItemList, record.item_list) = (record.item_list, null);
        record.style_list = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST);
    }

    internal static void Change(UserQuestDto.UserDungeonInfo record)
    {
        KeepForest(record);
        CommonView.Instance.SetHeader(record.user_info);
        DungeonSceneManager.Instance.LoadInit();
    }
}

/// <summary>Into one of the forests.</summary>
public sealed class UserQuestDungeonStartApi : Endpoint<UserQuestDungeonStartApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON_START;
    protected override string Deed => "森への出発";

    public void PostData(string questGroupId) => Post((ApiConstants.QUEST_GROUP_ID, questGroupId));

    protected override void Take(UserQuestDto.UserDungeonInfo record) => UserQuestDungeonApi.Change(record);
}

/// <summary>Out of it again.</summary>
public sealed class UserQuestDungeonReturnApi : Endpoint<UserQuestDungeonReturnApi, UserQuestDto.UserDungeonInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON_RETURN;
    protected override string Deed => "";

    public void PostData() => Post();

    protected override void Take(UserQuestDto.UserDungeonInfo record) => UserQuestDungeonApi.Change(record);
}

/// <summary>Asks whether all tries of the day are still used up: a new one may have begun since the scene opened.</summary>
public sealed class UserQuestDungeonAgainApi : Endpoint<UserQuestDungeonAgainApi, UserQuestDto.UserDungeonInfo>
{
    string group = "";

    protected override string ApiName => ApiConstants.API_USER_QUEST_DUNGEON;
    protected override string Deed => "";

    public void PostData(string questGroupId)
    {
        group = questGroupId;
        Post();
    }

    protected override void Take(UserQuestDto.UserDungeonInfo record)
    {
        if (record.play_count.Number() < 1)
        {
            CommonLoading.Instance.Notice("本日挑戦可能な回数は終了しました。\n挑戦回数は、毎日0時に更新されます。");
            return;
        }
        UserQuestDungeonApi.Change(record);
        DungeonSelectView.Instance.Find(group)?.Confirm();
    }
}
