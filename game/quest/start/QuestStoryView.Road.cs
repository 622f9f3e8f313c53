/*
 * Lays the stages of a chapter along the curve of QuestRoad, joins them with ribbons and shows the
 * mission rewards. RefreshStoryView opens the page, lets UpdateRoad place the stages and Preselect
 * find the first choice, and scrolls there; after a short delay SetStage moves the player's Mirel
 * to it. Taps on a stage arrive in SetStage too. The choice is kept in ApiCommonDto._questId, and
 * the details and buttons are filled from Current.
 */
namespace MirelQuorin;

// The stages of a chapter along its road.
public sealed partial class QuestStoryView
{
    /// <summary>Stages that are seen before the chosen one.</summary>
    const int Before = 2;
    const float Choosing = .05f;
    const float RoadEnd = 180;

    /// <summary>How far an arrow scrolls the road, in notches of a mouse wheel.</summary>
    const float Notches = 9;

    /// <summary>How many missions in the chapter's fights each chest needs, if the server doesn't tell.</summary>
    static readonly int[] usualPoints = [10, 20, 30];

    Scroll _QuestScrollRect;
    SceneObject _RightQuestScrollArrow, _LeftQuestScrollArrow;
    Template _QuestItem, _QuestJointItem;
    SceneObject _CharaPanel;
    Figure _CharaRig;
    Button _StorySubmitButton;
    SceneObject _QuestStoryStartButton;
    Label _RewardValue;
    Gauge _RewardGauge;
    SceneObject _RewardPanel;
    List<QuestChest> _ChestList = [];
    List<QuestStoryItem> _QuestItemList = [];
    int _CharaSetStageIndex;

    void RefreshStoryView()
    {
        OpenPage(_QuestStoryPanel, _QuestDetailPanelStoryParent, Quests.quest_group_name);
        ShowBackground();
        _CharaRig.Hide();
        QuestSceneManager.LoadRig(_CharaRig, Quests.user_info.icon_image_id, Quests.user_info.icon_chara_id, true);
        _CharaPanel.Hide();
        // Drops the earlier choice, since UpdateRoad puts a ring on the stage of the current
        // quest. Preselect sets the new id afterwards.
        ApiCommonDto._questId = null;
        UpdateRoad();
        Preselect(Quests.quest_list);
        UpdateStoryQuestDetailPanel();
        // Leaves two stages in view before the chosen one: index 5 gives 186 * 3 = 558, and
        // indexes 0 to 2 give 0. Near the end of the road Reach.X is the limit. UpdateRoad comes
        // earlier because it sets the width of the content.
        _QuestScrollRect.Offset = (Math.Clamp(QuestRoad.Step * Math.Max(0, _CharaSetStageIndex - Before), 0, _QuestScrollRect.Reach.X), 0);
        UpdateSideArrow();
        After(Choosing, () =>
        {
            // An empty chapter leaves the index at 0 with no stage to choose. The list is read
            // only now, so stages that were filled again during the delay are used.
            if (_CharaSetStageIndex >= _QuestItemList.Count) return;
            SetStage(_QuestItemList[_CharaSetStageIndex]);
            // SetStage has started the ring with its animation; this shows it at once.
            _QuestItemList[_CharaSetStageIndex].SetSelectActive(true, true);
        });
    }

    /// <summary>Updates the stages. The chosen one keeps its ring.</summary>
    void UpdateRoad()
    {
        var quests = Quests.quest_list;
        var road = QuestRoad.Through(Quests.image_id);
        _QuestItemList = _QuestItem.Fill(quests.Index(), (QuestStoryItem item, (int Index, UserQuestDto.QuestInfo Quest) stage) =>
        {
            item.Object.Position = road.At(stage.Index);
            item.Init(stage.Quest, stage.Index == quests.Count - 1);
            if (stage.Quest == Current) item.SetSelectActive(true, true);
        });
        // There is one ribbon fewer than stages. Skipping the first quest makes index 0 the ribbon
        // from stage 0 to stage 1, with next.Quest at its far end, so a ribbon is sewn when the
        // stage it leads to is open.
        _QuestJointItem.Fill(quests.Skip(1).Index(), (Ribbon joint, (int Index, UserQuestDto.QuestInfo Quest) next) =>
        {
            joint.Object.State = next.Quest.status == (int)QuestStatus.NO_OPEN ? "" : "sewn";
            joint.Lay(road.At(next.Index), road.DirectionAt(next.Index), road.At(next.Index + 1), road.DirectionAt(next.Index + 1));
        });
        var content = _QuestScrollRect.Content!;
        // Ends 180 past the last stage, but is never narrower than the scroll view. With 14 stages
        // the last one is at 170 + 13 * 186 = 2588, so the road needs 2768.
        content.Size = new(Math.Max(_QuestScrollRect.Object.Width, road.At(quests.Count - 1).X + RoadEnd), content.Height);

        ShowMissionRewards(quests.Sum(quest => quest.quest_mission_count));
        UpdateStoryQuestDetailPanel();
    }

    /// <summary>Chooses the last open stage or, if the player has just repeated a cleared one, that stage.</summary>
    void Preselect(List<UserQuestDto.QuestInfo> quests)
    {
        // If no stage is open, FindLastIndex gives -1, which becomes the first stage.
        _CharaSetStageIndex = Math.Max(0, quests.FindLastIndex(quest => quest.status != (int)QuestStatus.NO_OPEN));
        // For a story its story_id was saved.
        var latest = Settings.Player.Get(PrefsConstants.QUEST_LATEST_ID, "");
        // Leave saves an id only if the quest was cleared before it started. An id from another
        // chapter isn't found here and leaves the last open stage chosen.
        if (latest != "" && quests.FindIndex(quest => quest.quest_id == latest || quest.story_id == latest) is var known and >= 0) _CharaSetStageIndex = known;
        ApiCommonDto._questId = quests.ElementAtOrDefault(_CharaSetStageIndex)?.quest_id;
    }

    void ShowMissionRewards(int reached)
    {
        var aims = Quests.mission_count_info;
        var most = aims?.max_count ?? 0;
        _RewardValue.Text = $"{reached}<size=28>/{most}</size>";
        // The chests below use the same helper and the same maximum, with the panel width as the
        // full size, so that they share one scale with the gauge.
        _RewardGauge.Fill = GaugeHelper.GaugeSize(1, reached, most);
        for (var i = 0; i < _ChestList.Count; i++)
        {
            // If the list is missing, the comparison with null is false, so the usual points
            // apply, as they do for a chest past the end of a shorter list.
            var points = aims?.point_list?.Count > i ? aims.point_list[i] : usualPoints[i];
            _ChestList[i].Init(points, reached >= points);
            _ChestList[i].Object.Position = new(GaugeHelper.GaugeSize(_RewardPanel.Width, points, most), 0);
        }
    }

    /// <summary>Chooses a stage. If it is open, the player's Mirel goes there.</summary>
    public void SetStage(QuestStoryItem item)
    {
        foreach (var other in _QuestItemList) other.SetSelectActive(other == item, false);
        UpdateStoryQuestDetailPanel();
        // A locked stage still gets its ring and details, but the player's Mirel stays where it
        // was.
        if (Current is not { status: not (int)QuestStatus.NO_OPEN }) return;
        _CharaPanel.Position = item.Object.Position + item.CharaPosition;
        _CharaPanel.Show();
        _CharaPanel.Play("step");
    }

    void UpdateStoryQuestDetailPanel()
    {
        if (Current is not { } quest) return;
        _QuestDetailPanel.Init(quest);
        // Only an open story shows the start button. Each other case shows the submit button,
        // which is disabled while the stage is locked, so a locked story has a disabled button
        // with the story text.
        var open = quest.status != (int)QuestStatus.NO_OPEN;
        var story = quest.story_flag == "1";
        (_QuestStoryStartButton.Shown, _StorySubmitButton.Shown) = (open && story, !open || !story);
        (_StorySubmitButton.Text, _StorySubmitButton.Enabled) = (story ? "物語を読む" : "支度する", open);
    }

    /// <summary>Called when the road was scrolled. The ground moves with it.</summary>
    public void UpdateSideArrow()
    {
        SideArrows.Update(_QuestScrollRect, _LeftQuestScrollArrow, _RightQuestScrollArrow);
        _BackImage.Object.Position = new(-(float)_QuestScrollRect.Offset.X, 0);
    }

    public void OnButtonScroll(int direction) => SideArrows.Scroll(_QuestScrollRect, direction, Notches);

    /// <summary>Goes on to the choice of the party.</summary>
    public void OnButtonStorySubmit()
    {
        if (Current is not { } quest) return;
        if (LacksStamina(quest)) CommonView.Instance.OnStamina();
        else
        {
            SoundManager.Tap();
            QuestSceneManager.Instance.OpenView(QuestViewType.PARTY_LIST);
        }
    }

    public void OnButtonOpenMapView()
    {
        if (ClickManager.TryTap()) UserQuestAreaApi.Instance.PostData();
    }

    public void RestartToMap() => QuestSceneManager.Instance.OpenMapView();
}
