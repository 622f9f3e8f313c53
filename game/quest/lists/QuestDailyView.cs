namespace MirelQuorin;

/// <summary>The seven doors on a revolving stage, and the quests behind one of them. Each door opens on its day, or with a key.</summary>
public sealed class QuestDailyView : QuestView<QuestDailyView>
{
    /// <summary>How far the cog turns from one door to the next.</summary>
    const float CogStep = 54;

    readonly DailyReload day = new();

    CommonQuestEventView _CommonQuestEventView;
    SceneObject _Cog;
    CommonImage _KeyIcon;
    Label _KeyCountText;
    Figure _Mechanic;
    List<UserQuestDto.QuestGroupInfo> _ShowQuestGroupList = [];

    /// <summary>The door that a key is opening.</summary>
    public static string UnlockItemQuestId { get; set; } = "";

    public List<UserQuestDto.QuestGroupInfo> ShowQuestGroupList => _ShowQuestGroupList;
    public int SelectedIndex => _CommonQuestEventView.SelectScrollIndex;
    public void SelectCell(int index) => _CommonQuestEventView.SelectCell(index);

    protected override void OnCreate()
    {
        _Mechanic.Load("08000010", "08");
        _KeyIcon.SetImage((int)RewardType.ITEM, CommonConstants.ITEM_QUEST_OPEN_ID, FileConstants.FILE_OPTION_S, true);
    }

    public override void Init()
    {
        if (QuestSceneManager.HasGroups(QuestType.DAILY)) RefreshViewBack();
        else RequestDoors();
    }

    static void RequestDoors() => UserQuestEventApi.Instance.PostData($"{(int)QuestType.DAILY}");

    /// <summary>The request for what is shown: the doors, or the quests behind one of them.</summary>
    public override Action? Load => _CommonQuestEventView._ActiveQuestList ? RequestDoors : base.Load;

    public override void Renew()
    {
        var wasOpen = IsOpen(SelectedIndex);
        RefreshView();
        // If the door in front was closed at midnight, turn to today's door.
        if (wasOpen && !IsOpen(SelectedIndex)) SelectCell(Today);
    }

    bool IsOpen(int door) => _ShowQuestGroupList.ElementAtOrDefault(door)?.open_flag == "1";

    int Today => Math.Max(0, _ShowQuestGroupList.FindIndex(group => group.open_flag == "1"));

    public void RefreshView()
    {
        ApiCommonDto._questTypeId = (int)QuestType.DAILY;
        day.MarkLoaded();
        _ShowQuestGroupList = [.. ApiCommonDto.userQuestMainInfo!.quest_group_list];
        ShowKeyCount();
        _CommonQuestEventView.Init(_ShowQuestGroupList.Count);
    }

    void ShowKeyCount() =>
        _KeyCountText.Text = $"{Possessions.AmountOf(CommonConstants.ITEM_QUEST_OPEN_ID):#,0}";

    /// <summary>
    /// Opens the view when the doors have been loaded. During the same visit it looks as the player has left it. In a new scene, for example after a
    /// fight, the last opened door is opened again; if there is none, today's door is in front.
    /// </summary>
    public void RefreshViewBack()
    {
        var built = QuestSceneManager.Instance.DoInitDailyView;
        RefreshView();
        if (built) return;
        var last = _ShowQuestGroupList.FindIndex(group => group.quest_group_id == ApiCommonDto._questGroupId && group.open_flag == "1");
        _CommonQuestEventView.JumpTo(last >= 0 ? last : Today);
        if (last >= 0) base.Load!();
    }

    /// <summary>Called when a door isn't as it was shown, because a new day has begun or a key has opened it already.</summary>
    public void ReloadDoors()
    {
        ApiCommonDto._questGroupId = "";
        QuestSceneManager.Instance.ResetDoInitView();
        RequestDoors();
    }

    /// <summary>Called when the quests of the door have been loaded.</summary>
    public void OpenQuestList() => _CommonQuestEventView.OpenQuestList();

    /// <summary>Called when a key has opened the door.</summary>
    public void OnQuestUnclok()
    {
        // Midnight has passed while the player was asked about the key, so other doors have opened and closed, too.
        if (day.IsDue())
        {
            Renew();
            return;
        }
        ShowKeyCount();
        var opened = ApiCommonDto.userQuestMainInfo?.quest_group_list.Find(group => group.quest_group_id == UnlockItemQuestId);
        foreach (var group in _ShowQuestGroupList.Where(group => group.quest_group_id == UnlockItemQuestId))
            (group.open_flag, group.open_schedule, group.header_type_id, group.header_text) =
                ("1", opened?.open_schedule ?? group.open_schedule, opened?.header_type_id ?? 0, opened?.header_text ?? "");
        _CommonQuestEventView.OnQuestUnclok();
    }

    public override void RefreshStamina() => _CommonQuestEventView.RefreshStamina();

    /// <summary>Turns the cog together with the stage.</summary>
    protected override void OnAnimate() => _Cog.Turn = _CommonQuestEventView.CarouselPosition * CogStep;

    public override bool OnButtonBack()
    {
        _CommonQuestEventView.OnButtonBack();
        return true;
    }
}
