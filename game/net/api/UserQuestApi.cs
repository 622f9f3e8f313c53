namespace MirelQuorin;

/// <summary>Requests the quests of one group. Where they are shown depends on the current view.</summary>
public sealed class UserQuestApi : Endpoint<UserQuestApi, UserQuestDto.UserQuestInfo>
{
    string type = "";

    protected override string ApiName => ApiConstants.API_USER_QUEST;

    public void PostData(string quest_type_id, string quest_group_id)
    {
        type = quest_type_id;
        List<(string, string)> keys = [(ApiConstants.QUEST_TYPE_ID, type), (ApiConstants.QUEST_GROUP_ID, quest_group_id)];
        if (ApiCommonDto._questDebug) keys.Add((ApiConstants.WEB_DEBUG, "1"));
        ApiCommonDto._questDebug = false;
        Post([.. keys]);
    }

    protected override void OnAnswer(UserQuestDto.UserQuestInfo record)
    {
        ApiCommonDto.userQuestInfo = record;
        record.style_list = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST);
        SceneLoadManager.ContinueAfterCall(true, ShowQuests);
    }

    void ShowQuests()
    {
        switch ((QuestType)ApiCommonDto._questTypeId, ApiCommonDto._questViewType)
        {
            case (QuestType.STORY, QuestViewType.STORY) when ApiCommonDto._nextMapFlag == "1": ShowNextMap(); break;
            case (QuestType.STORY, QuestViewType.STORY or QuestViewType.MAP):
                Open(QuestViewType.STORY);
                SaveGroup(ApiCommonDto.userQuestInfo!.quest_group_id);
                break;
            case (QuestType.STORY, QuestViewType.QUEST_TYPE_SELECT): Open(QuestViewType.STORY); break;
            case (QuestType.EVENT, QuestViewType.QUEST_TYPE_SELECT): Open(QuestViewType.LANDING_PAGE); break;
            case (QuestType.CHARA, QuestViewType.CHARA_LIST): Open(QuestViewType.STYLE_LIST); break;
            case (QuestType.CHARA, QuestViewType.STYLE_LIST): QuestStyleListView.Instance.RefreshView(); break;
            case (QuestType.EVENT, QuestViewType.LANDING_PAGE):
                if (Stage.SceneName != Scenes.Quest) SceneLoadManager.ApiToLoadScene(true);
                else Open(QuestViewType.LANDING_PAGE);
                break;
            case (QuestType.EVENT, QuestViewType.EVENT_LIST): QuestEventView.Instance.RefreshView(); break;
            case (QuestType.EVENT, QuestViewType.EVENT_BOSS): QuestEventBossView.Instance.RefreshView(); break;
            case (_, QuestViewType.PARTY_LIST): QuestStoryView.Instance.Renew(); break;
            case (QuestType.DAILY, _): QuestDailyView.Instance.OpenQuestList(); break;
        }
    }

    static void Open(QuestViewType view) => QuestSceneManager.Instance.OpenView(view);

    static void SaveGroup(string group)
    {
        Settings.Player.Set(PrefsConstants.QUEST_GROUP_ID, group);
        Settings.Player.Save();
    }

    /// <summary>Stores the notice of a new chapter for the next list of quests. If the game is closed before that, the map shows the chapter.</summary>
    internal static void SaveNextMap(string flag, string text)
    {
        (ApiCommonDto._nextMapFlag, ApiCommonDto._nextMapText) = (flag, text);
        if (flag == "1") SaveGroup("");
    }

    /// <summary>The same for the answer to a won fight that came too late for its screen.</summary>
    internal static void SaveNextMap(string record)
    {
        if (Json.ReadOrNull<UserQuestDto.UserQuestEndInfo>(record)?.quest_result_info is { next_map_flag: "1" }) SaveGroup("");
    }

    /// <summary>Tells the player that the last quest has opened a new chapter.</summary>
    void ShowNextMap()
    {
        QuestStoryView.Instance.Init();
        SaveGroup("");
        CommonLoading.Instance.SuddenPopup("確認", ApiCommonDto._nextMapText, CallbackRestartToMap);
        (ApiCommonDto._nextMapFlag, ApiCommonDto._nextMapText) = ("", "");
    }

    public void CallbackRestartToMap()
    {
        if (ClickManager.TryTap()) UserQuestAreaApi.Instance.PostData();
    }

    /// <summary>Forgets a refused chapter: the quest screen would request it again each time, and never show the others.</summary>
    protected override void AfterError()
    {
        if (WasRefused && type == $"{(int)QuestType.STORY}") SaveGroup("");
        SceneLoadManager.ApiToLoadScene(false);
        if (!QuestSceneManager.Exists) return;
        if (WasRefused && type == $"{(int)QuestType.EVENT}") Open(QuestViewType.QUEST_TYPE_SELECT);
        else if (WasRefused && type == $"{(int)QuestType.DAILY}") QuestDailyView.Instance.ReloadDoors();
        else QuestSceneManager.LeaveIfEmpty();
    }
}
