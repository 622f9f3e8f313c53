/*
 * Draws the running climb from ApiCommonDto.userDungeonInfo, which must be set before Init is
 * called. Init throws away the old floors, restarts the countdown, builds the floors anew and then
 * sets scroll position, background and player figure to the current one. Tapping a floor leads to
 * OnSelect, which stores the quest id and opens the details; OnDungeonStart later reads that id
 * and leaves for the battle scene. The countdown runs beside this on a one-second timer, and
 * OnPause sets it right against the stored end time.
 */
namespace MirelQuorin;

/// <summary>A climb through the dungeon, floor by floor, with a time limit. The background is painted up to the current floor.</summary>
public sealed partial class DungeonQuestView : SingletonComponentFast<DungeonQuestView>
{
    const float ScrollFactor = 1.2f, BackgroundReach = 1280;

    DungeonQuestInfoView _DungeonQuestInfoView;
    DungeonPartytView _DungeonPartytView;
    SceneObject _Background, _End, _ReturnButton;
    Scroll _QuestScrollView;
    SceneObject _QuestContent;
    Template _QuestContentA, _QuestContentB;
    Label _Timer, _DungeonTitle, _FloorCount, _PartyCount;
    Figure _StyleRig;
    List<DungeonQuestContent> _dungeonList = [];
    string _targetQuestId = "";
    Timer? _limitObject;
    /// <summary>
    /// Seconds left on the countdown. A correction after a pause can make it negative, so ShowTime
    /// clamps it and the checks elsewhere use "&lt; 1".
    /// </summary>
    int _limitLastTime;

    /// <summary>The end of the time limit, by the server's clock.</summary>
    DateTime end;
    bool isDone;

    static UserQuestDto.UserDungeonInfo Info => ApiCommonDto.userDungeonInfo!;

    /// <summary>Whether no Style has any HP left.</summary>
    public static bool HaveAllFallen => Info.quest_style_list.TrueForAll(style => style.hp < 1);

    /// <summary>
    /// Empty when the group isn't in the list; Init then leaves the title label as it is.
    /// </summary>
    static string Title => Info.quest_group_list.Find(group => group.quest_group_id == Info.quest_group_id)?.quest_group_name ?? "";

    public void Init()
    {
        // The figure stands on a floor that is destroyed now.
        _StyleRig.Object.MoveTo(Object);
        _StyleRig.Hide();
        foreach (var floor in _dungeonList) floor.Object.Destroy();
        _dungeonList.Clear();
        _DungeonQuestInfoView.Hide();
        _DungeonPartytView.Hide();

        // The order matters: the end time is computed from the seconds that CountFrom stores, and
        // ShowTime needs isDone. ShowTime also comes after the first ShowEndReason, so a climb
        // that is out of time shows "time" even if its Styles have fallen.
        CountFrom(Info.last_play_time);
        end = ServerClock.Utc.AddSeconds(_limitLastTime);
        isDone = Info.result_flag == "1";
        ShowEndReason(!isDone && HaveAllFallen ? "fallen" : "");
        ShowTime();
        if (Title != "") _DungeonTitle.Text = Title;
        // Floors count from 1, and the last opened one is current. If the first two of five quests
        // are open, FindLastIndex gives 1 and current is 2. With none open it gives −1, which
        // Math.Max lifts to floor 1.
        var current = Math.Max(1, Info.quest_list.FindLastIndex(quest => quest.status != (int)QuestStatus.NO_OPEN) + 1);
        BuildFloors();
        _FloorCount.Text = $"{current} / {_dungeonList.Count}";
        _PartyCount.Text = $"{Info.quest_style_list.Count(style => style.hp > 0)} / {Info.quest_style_list.Count}";
        PaintUpTo(current);
        // Floor 1 gives 0, the start of the scroll range. Of 10 floors, the 6th gives 5 × 1.2 / 10
        // = 0.6, while the 10th would give 1.08 and is clamped to 1.
        _QuestScrollView.NormalizedPosition = new(0, Math.Clamp((current - 1) * ScrollFactor / _dungeonList.Count, 0, 1));
        UpdateBackground();
        // With no opened floor, current is only the fallback 1, so the figure stays hidden.
        if (Info.quest_list.Exists(quest => quest.status != (int)QuestStatus.NO_OPEN)) PlacePlayer(current);
        _CompleteRig.Hide();
        if (isDone) StageCompletion();
    }

    void BuildFloors()
    {
        foreach (var quest in Info.quest_list)
        {
            // Odd floors copy template A, even ones B. Each copy is moved up from its template's
            // own position, so floor 3 lies two FloorRise higher.
            var number = _dungeonList.Count + 1;
            var floor = (number % 2 == 1 ? _QuestContentA : _QuestContentB).Copy<DungeonQuestContent>();
            floor.Object.Position += new Vector2(0, (number - 1) * FloorRise);
            _dungeonList.Add(floor);
            floor.Init(quest, number % 2 == 1, number);
        }
        _QuestContent.Size = new(_QuestContent.Size.X, FirstFloor + (_dungeonList.Count - 1) * FloorRise + AboveLastFloor);
    }

    /// <summary>Places the player's own Style on the next floor.</summary>
    void PlacePlayer(int current)
    {
        var floor = _dungeonList[current - 1];
        floor.SelectObject.Show();
        _StyleRig.Object.MoveTo(floor.CharaParent);
        _StyleRig.Object.Position = new(0, -100);
        _StyleRig.Flip = current == 1 || current % 2 == 0;
        var player = Info.user_info;
        // The figure appears only once its pictures have loaded; after a failed load it stays
        // hidden.
        _StyleRig.Load(player.icon_image_id, player.icon_chara_id, worn =>
        {
            _StyleRig.Shown = worn;
            if (worn) _StyleRig.State.Play(0, CommonConstants.STYLE_ACTION_WAIT, true);
        });
    }

    /// <summary>Starts the countdown. It counts full seconds from now on, so it never ends before the server's.</summary>
    void CountFrom(int seconds)
    {
        _limitLastTime = seconds;
        // Without this, the earlier timer would go on ticking after another Init or a pause, and
        // each second would be subtracted twice.
        _limitObject?.Stop();
        _limitObject = Every(1, UpdateCountDown, Clock.Real);
    }

    public void UpdateCountDown()
    {
        // The tick that reaches zero has already shown it; the following tick stops the timer.
        if (_limitLastTime < 1)
        {
            ShowTime();
            _limitObject?.Stop();
            return;
        }
        _limitLastTime--;
        ShowTime();
    }

    /// <summary>Corrects the countdown after a pause. It never gets longer, even if the clock was set back.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused || !Shown) return;
        // Rounds up, so 62.3 remaining seconds become 63. If the end passed during the pause, the
        // result is zero or less and ShowTime reports the time as over.
        CountFrom(Math.Min(_limitLastTime, (int)Math.Ceiling((end - ServerClock.Utc).TotalSeconds)));
        ShowTime();
    }

    void ShowTime()
    {
        var left = Math.Max(0, _limitLastTime);
        _Timer.Object.State = left == 0 ? "over" : "";
        // For example, 3725 seconds are shown as 01:02:05.
        _Timer.Text = $"{left / 3600:D2}:{left % 3600 / 60:D2}:{left % 60:D2}";
        if (left == 0 && !isDone) ShowEndReason("time");
    }

    /// <summary>Shows why the climb is over. Only the button to return is left.</summary>
    void ShowEndReason(string why)
    {
        (_End.State, _End.Shown) = (why, why != "");
        _ReturnButton.State = why == "" ? "" : "only";
    }

    public void OnSelect(string questId)
    {
        if (_limitLastTime < 1)
        {
            CommonLoading.Instance.SystemPopup("確認", "制限時間切れのため帰還します。", OnReturn);
            return;
        }
        _targetQuestId = questId;
        if (Info.quest_list.Find(quest => quest.quest_id == questId) is not { } quest) return;
        _DungeonQuestInfoView.Show();
        _DungeonQuestInfoView.Init(quest);
    }

    public void OnPartyView()
    {
        _DungeonPartytView.Show();
        _DungeonPartytView.Init();
    }

    /// <summary>Starts the fight on the floor whose details were opened last.</summary>
    public void OnDungeonStart()
    {
        // DungeonPartytView.OnQuestStart calls this after it has put formation and party into
        // ApiCommonDto; only the quest is added here.
        if (Info.quest_list.Find(quest => quest.quest_id == _targetQuestId) is not { } quest) return;
        (ApiCommonDto._questId, ApiCommonDto._totalQuestCount) = (quest.quest_id, quest.total_quest_count);
        Leave(Scenes.Battle);
    }

    public void OnReload()
    {
        SoundManager.Tap();
        Leave(Scenes.Dungeon);
    }

    static void Leave(string scene)
    {
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(scene);
    }

    public void OnReturnConfirm()
    {
        SoundManager.Tap();
        CommonLoading.Instance.FinalQuestion(
            "帰還しますか？\n\n" + SystemPopup.SmallPrint(34, "※再挑戦する場合は、最初からのスタートになります。\n※これまでに獲得した報酬は失われません。"),
            OnReturn, ApiCommonDto.PopupCancel);
    }

    public void OnReturn()
    {
        if (ClickManager.TryTap()) UserQuestDungeonReturnApi.Instance.PostData();
    }
}
