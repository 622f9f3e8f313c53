namespace MirelQuorin;

/// <summary>The choice of the kind of quest: a row of little theatres, one for each.</summary>
public sealed class QuestTypeSelectView : QuestView<QuestTypeSelectView>
{
    /// <summary>This many theatres fit on the screen without scrolling.</summary>
    const int VisibleCount = 4;

    Scroll _QuestScrollView;
    Template _QuestTypeItem;
    SceneObject _RightArrow, _LeftArrow;
    List<QuestTypeItem> _QuestItemList = [];
    int _completeCount;

    public override void Init()
    {
        (ApiCommonDto._questGroupId, ApiCommonDto._questTypeId) = ("", (int)QuestType.EVENT);
        foreach (var part in new[] { _QuestScrollView.Object, _RightArrow, _LeftArrow }) part.Hide();
        Load!();
    }

    public override Action? Load => () => UserQuestEventApi.Instance.PostData($"{(int)QuestType.EVENT}");

    public override void Renew() => QuestEventApiResult();

    /// <summary>Leaves the scene, whatever views the player has opened in it.</summary>
    public override bool OnButtonBack()
    {
        var views = NextSceneManager._beforeSceneList;
        while (views is [.., { SceneName: Scenes.Quest }]) views.RemoveAt(views.Count - 1);
        return false;
    }

    /// <summary>Called when the kinds have been loaded.</summary>
    public void QuestEventApiResult()
    {
        QuestSceneManager.Instance.ResetDoInitView();
        _QuestScrollView.Show();
        _completeCount = 0;
        _QuestItemList = _QuestTypeItem.Fill(ApiCommonDto.userQuestMainInfo?.quest_group_list,
            (QuestTypeItem item, UserQuestDto.QuestGroupInfo group) => item.Init(group));
        _QuestScrollView.Object.State = _QuestItemList.Count <= VisibleCount ? "few" : "";
    }

    /// <summary>Called for each theatre that has been loaded. After the last one, the arrows show whether the row can scroll.</summary>
    public void LoadAssetComplete()
    {
        if (++_completeCount == ApiCommonDto.userQuestMainInfo?.quest_group_list.Count) UpdateSideArrow();
    }

    public void UpdateSideArrow()
    {
        if (_QuestItemList.Count > VisibleCount && _completeCount >= _QuestItemList.Count) SideArrows.Update(_QuestScrollView, _LeftArrow, _RightArrow);
    }

    public void OnButtonScroll(int direction) => SideArrows.Scroll(_QuestScrollView, direction);

    public void OpenType(QuestType questType, string questGroupId)
    {
        (ApiCommonDto._questGroupId, ApiCommonDto._questTypeId) = (questGroupId, (int)questType);
        switch (questType)
        {
            case QuestType.STORY: OpenStory(); break;
            case QuestType.CHARA: UserQuestCharaApi.Instance.PostData(); break;
            case QuestType.EVENT: OpenEvent(questGroupId); break;
            case QuestType.DAILY: UserQuestEventApi.Instance.PostData($"{(int)QuestType.DAILY}"); break;
            case QuestType.DUNGEON:
                NextSceneManager.Instance.SaveNowView();
                NextSceneManager.Go(Scenes.Dungeon);
                break;
        }
    }

    /// <summary>Opens the chapter that was open last.</summary>
    static void OpenStory()
    {
        var latest = Settings.Player.Get(PrefsConstants.QUEST_GROUP_ID, "");
        if (latest == "")
        {
            UserQuestAreaApi.Instance.PostData();
            return;
        }
        ApiCommonDto._questGroupId = latest;
        UserQuestApi.Instance.PostData($"{(int)QuestType.STORY}", latest);
    }

    static void OpenEvent(string questGroupId)
    {
        if (ApiCommonDto.userQuestMainInfo != null) UserQuestApi.Instance.PostData($"{(int)QuestType.EVENT}", questGroupId);
        else UserQuestEventApi.Instance.PostData($"{(int)QuestType.EVENT}");
    }
}
