namespace MirelQuorin;

/// <summary>The list for the doors of the days and for events. It shows either the groups or the quests of the group that was opened.</summary>
public sealed class CommonQuestEventView : Component
{
    SceneObject _QuestGroupPanel, _QuestListMove, _CloseQuestListBottomButton;
    Carousel? _Carousel;
    Scroll _QuestListScrollView;
    Column _panelListContent;
    Template _QuestListItem;
    QuestDailyItem _CurrentItem;
    List<QuestDailyQuestItem> _ShowQuestList = [];
    int groups;
    bool _firstScrollPositionCheck = true;

    /// <summary>The group whose quests are listed, and which of its lists that is.</summary>
    (string? Group, int List) shownList;

    /// <summary>Whether the groups are shown. The list of quests is closed or closing then.</summary>
    public bool _ActiveQuestList { get; private set; } = true;

    /// <summary>How far the groups have been turned.</summary>
    public float CarouselPosition => _Carousel?.Position ?? 0;

    public int SelectScrollIndex => _Carousel?.SelectedIndex ?? 0;

    static QuestViewType View => ApiCommonDto._questViewType;

    protected override void OnCreate()
    {
        _QuestGroupPanel.Get<Move>()!.Ended += OnFinishQuestListOpen;
        _QuestListMove.Get<Move>()!.Returned += OnFinishQuestListClose;
    }

    public void Init(int itemCount)
    {
        if (QuestSceneManager.Instance.DoInitDailyView)
        {
            Renew();
            return;
        }
        QuestSceneManager.Instance.DoInitDailyView = true;
        groups = itemCount;
        _Carousel?.UpdateData(itemCount);
        _QuestGroupPanel.Get<Move>()!.Restart();
        _QuestListMove.Hide();
        _CurrentItem.Hide();
        _ActiveQuestList = true;
        _CloseQuestListBottomButton.Shown = View == QuestViewType.DAILY_GROUPLIST;
    }

    public void SelectCell(int index) => _Carousel?.SelectCell(index);

    /// <summary>Brings a group to the front without an animation.</summary>
    public void JumpTo(int index) => _Carousel?.JumpTo(index);

    /// <summary>Opens the list of the group in front. Its quests must have been loaded.</summary>
    public void OpenQuestList()
    {
        _CurrentItem.Show();
        _ActiveQuestList = false;
        if (View == QuestViewType.EVENT_LIST) _CurrentItem.RefreshRig(SelectScrollIndex, 0);
        else _CurrentItem.Refresh(SelectScrollIndex, QuestDailyItem.UpdateAll);
        _CurrentItem.Get<Fade>()!.Replay();
        Redraw(QuestDailyItem.HideChains);
        _QuestGroupPanel.Get<Move>()!.Play();
    }

    void Redraw(int first)
    {
        _Carousel?.UpdateData(groups, first);
        _Carousel?.UpdateData(groups);
    }

    public void OnFinishQuestListOpen()
    {
        if (_ActiveQuestList) return;
        _QuestListMove.Show();
        ShowQuests();
        if (_firstScrollPositionCheck) ScrollToLast();
        _QuestListMove.Get<Move>()!.Play();
    }

    void ShowQuests()
    {
        var quests = ApiCommonDto.userQuestInfo?.quest_list ?? [];
        if (View == QuestViewType.EVENT_LIST)
        {
            if (ApiCommonDto._eventGroupId == 0) ApiCommonDto._eventGroupId = QuestSceneManager.CurrentQuestInfo?.event_group_id ?? (int)EventUse.QUEST;
            quests = quests.FindAll(quest => quest.event_group_id == ApiCommonDto._eventGroupId);
        }
        _ShowQuestList = _QuestListItem.Fill(quests, (QuestDailyQuestItem item, UserQuestDto.QuestInfo quest) => item.Init(quest));
        var list = (ApiCommonDto.userQuestInfo?.quest_group_id, ApiCommonDto._eventGroupId);
        if (list == shownList) return;
        shownList = list;
        _QuestListScrollView.ToBeginning();
    }

    /// <summary>Updates what is shown: the groups or the quests.</summary>
    public void Renew()
    {
        if (_ActiveQuestList) _Carousel?.UpdateData(groups);
        else ShowQuests();
    }

    /// <summary>Scrolls to the quest from which the player returns, with the one before it on top. A rare quest at the top stays in sight instead.</summary>
    void ScrollToLast()
    {
        _firstScrollPositionCheck = false;
        var index = _ShowQuestList.FindIndex(item => item.QuestInfo!.quest_id == ApiCommonDto._questId);
        _QuestListScrollView.ToBeginning();
        var rare = _ShowQuestList.FirstOrDefault()?.QuestInfo?.rare_quest_flag == "1";
        if (index > 1 && !rare) _QuestListScrollView.Offset = (0, (index - 1) * (_ShowQuestList[index].Object.Size.Y + _panelListContent.Gap));
    }

    public void OnButtonCloseQuestList()
    {
        SoundManager.Tap();
        Close();
    }

    void Close()
    {
        if (View == QuestViewType.EVENT_LIST)
        {
            QuestSceneManager.Instance.OpenView(QuestViewType.LANDING_PAGE);
            return;
        }
        _ActiveQuestList = true;
        // The groups may still be moving out of the way. Then there is no list yet that could move back.
        if (_QuestListMove.Shown) _QuestListMove.Get<Move>()!.PlayBack();
        else OnFinishQuestListClose();
    }

    public void OnFinishQuestListClose()
    {
        if (!_ActiveQuestList) return;
        // No group is open any more.
        ApiCommonDto._questGroupId = "";
        _QuestListMove.Hide();
        _CurrentItem.Hide();
        _QuestGroupPanel.Get<Move>()!.PlayBack();
        Redraw(QuestDailyItem.ShowChains);
    }

    /// <summary>Called for the header's back button. An open list of quests is closed first.</summary>
    public void OnButtonBack()
    {
        if (View == QuestViewType.EVENT_LIST || !_ActiveQuestList) Close();
        else QuestSceneManager.Instance.OpenView(QuestViewType.QUEST_TYPE_SELECT);
    }

    public void RefreshStamina()
    {
        foreach (var item in _ShowQuestList) item.RefreshStamina();
    }

    /// <summary>Called when a key has opened a door.</summary>
    public void OnQuestUnclok()
    {
        if (_Carousel is not { } carousel) return;
        carousel.UpdateData(groups, QuestDailyItem.PlayUnlock);
        carousel.UpdateType = QuestDailyItem.UpdateAll;
    }
}
