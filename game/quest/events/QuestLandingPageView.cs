/*
 * Builds the front page of an event and leads from it to the quests, bosses, shop, missions, gacha
 * and ranking. Init hides the layouts, then loads the quests or calls Renew, which opens the
 * picture archive and passes it to SetEventTypeView. That method fills the shared parts, has one
 * layout filled according to event_type_id and starts the fade. Info and Group read the static
 * ApiCommonDto on each access, so the layout methods follow whichever event is current there.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>
/// The front page of an event. Its scene fills two thirds. The column beside it has a layout for events with bosses to summon
/// (QuestLandingPageView.Round.cs), with a Style that is raised (.Grow.cs) or with a story in two halves (.Story.cs).
/// </summary>
public sealed partial class QuestLandingPageView : QuestView<QuestLandingPageView>
{
    SceneObject _MainPanel, _EventType2, _EventType3, _EventType4;
    Image _LpImage;
    EventStage _Stage;
    SceneObject _MissionScore;
    Label _ScoreText, _TotalScoreText, _ScoreTitleText, _TotalScoreTitleText;
    QuestEventRewardPanel _EventRewardPanel;
    EventPages _EventDetailPanel;
    List<SceneObject> _EventDetailButton;

    /// <summary>
    /// This is null until quest data has been set, so whatever reads its members belongs after
    /// loading. Init checks HasQuests before it goes on to Renew.
    /// </summary>
    static UserQuestDto.UserQuestInfo Info => ApiCommonDto.userQuestInfo!;
    static string Group => ApiCommonDto._questGroupId ?? "";

    public override void Init()
    {
        // SetEventTypeView shows one layout but hides none, so the layout of the event visited
        // before would otherwise stay beside the new one.
        foreach (var layout in new[] { _EventType2, _EventType3, _EventType4, _EventDetailPanel.Object }) layout.Hide();
        _MainPanel.Get<Fade>()!.Restart();
        // SetEventTypeView can only turn this panel off. Showing it here gives every new visit a
        // chance to see the rewards, while a mere Renew respects that the player closed them.
        _EventRewardPanel.Show();
        ApiCommonDto._questTypeId = (int)QuestType.EVENT;
        if (QuestSceneManager.HasQuests(QuestType.EVENT, Group)) Renew();
        else Load!();
    }

    public override void Renew()
    {
        var group = Group;
        Archives.Open(this, EventPicture.Archive(group), archive =>
        {
            // The archive may arrive after the player has left or opened another event. The group
            // noted before opening must still be current, or pictures and data would belong to
            // different events.
            if (group == Group && Active) SetEventTypeView(archive);
        });
    }

    /// <summary>Without an archive the page has plain buttons and no scene, but everything on it works.</summary>
    void SetEventTypeView(Archive? archive)
    {
        Log.Info($"SetAssetView : {Info.event_type_id}");
        Object.State = archive == null ? "plain" : "";
        // ShowScore brings this back if the event has a score. The GROW layout does not call it,
        // nor does a ROUND event with a ranking, so there it stays hidden.
        _MissionScore.Hide();
        EventPicture.Show(_LpImage, archive, $"{Group}_lp_{Info.event_time}", Group + FILE_OPTION_LP);
        _Stage.Init(archive, Group, Info.event_time);

        // It stays closed if the player has closed it.
        _EventRewardPanel.Shown &= !string.IsNullOrEmpty(Info.event_reward_title) && Info.event_reward_list?.Count > 0;
        // A panel still shown here has a title and at least one reward, so the branch for a
        // missing list in its Init is not reached.
        if (_EventRewardPanel.Shown) _EventRewardPanel.Init(Info.event_reward_title, Info.event_reward_list);

        // An event type other than these three gets no layout, only the shared parts of the page.
        switch ((QuestEventType)Info.event_type_id)
        {
            case QuestEventType.ROUND: SetRoundView(archive); break;
            case QuestEventType.GROW: SetGrowView(archive); break;
            case QuestEventType.QUEST: SetEventView(archive); break;
        }
        // The pages are read before the buttons are set, because HasPages has to answer for this
        // event and not for the one before.
        _EventDetailPanel.Read(archive, Group);
        foreach (var button in _EventDetailButton) button.Shown = _EventDetailPanel.HasPages;
        _MainPanel.Get<Fade>()!.Play();
    }

    void ShowScore()
    {
        // SetEventTypeView has already hidden the score, so returning here leaves it out.
        if (Info.score_mission_flag != "1") return;
        (_ScoreText.Text, _TotalScoreText.Text) = ($"{Info.score:#,0}", $"{Info.total_score:#,0}");
        (_ScoreTitleText.Text, _TotalScoreTitleText.Text) = (Info.score_title ?? "", Info.total_score_title ?? "");
        _MissionScore.Show();
    }

    /// <summary>Shows the sign for what brings more than usual today; 0 for nothing.</summary>
    static void ShowChance(SceneObject group, List<SceneObject> signs, int chance)
    {
        group.Shown = chance != 0;
        // The chance is itself the index: 2 shows signs[2] alone. For 0 the whole group is hidden,
        // so signs[0] is not seen, and a number beyond the list shows the group without a sign.
        for (var i = 0; i < signs.Count; i++) signs[i].Shown = i == chance;
    }

    /// <summary>
    /// The Button and the grey look belong to the parent of the image, and both are set together so
    /// that a button that looks grey also refuses taps.
    /// </summary>
    static void Enable(Image button, bool can)
    {
        var ticket = button.Object.Parent!;
        ticket.Get<Button>()!.Enabled = can;
        ticket.Grey = !can;
    }

    public override bool OnButtonBack()
    {
        // An open explanation takes the first press; the next one leaves for the choice of quest
        // types.
        if (_EventDetailPanel.Shown) _EventDetailPanel.Hide();
        else QuestSceneManager.Instance.OpenView(QuestViewType.QUEST_TYPE_SELECT);
        return true;
    }

    public void OnButtonOpenEventDetail()
    {
        SoundManager.Tap();
        OpenEventDetailPanel();
    }

    public void OpenEventDetailPanel() => _EventDetailPanel.OpenEventDetailPanel();
    public void OpenEventDetailPanelOneTime() => _EventDetailPanel.OpenEventDetailPanelOneTime();
    public void OnButtonCloseEventDetail() => _EventDetailPanel.OnButtonCloseEventDetail();
    public void OnButtonNextEventDetail() => _EventDetailPanel.OnButtonNextEventDetail();
    public void OnButtonPreviewEventDetail() => _EventDetailPanel.OnButtonPreviewEventDetail();

    /// <param name="eventGroupId">Which quests of the event are listed.</param>
    public void OnButtonQuestEvent(int eventGroupId)
    {
        SoundManager.Tap();
        // The list filters its quests by this number, so it is set before the view opens. With 0,
        // CommonQuestEventView takes the group of the current quest, or EventUse.QUEST if there is
        // none.
        ApiCommonDto._eventGroupId = eventGroupId;
        QuestSceneManager.Instance.OpenView(QuestViewType.EVENT_LIST);
    }

    public void OnButtonQuestBossEvent() => Open(QuestViewType.EVENT_BOSS);
    public void OnButtonOpenShop() => Open(QuestViewType.QUEST_SHOP);

    static void Open(QuestViewType view)
    {
        SoundManager.Tap();
        QuestSceneManager.Instance.OpenView(view);
    }

    public void OnButtonMisson() => OpenMissions();

    public static void OpenMissions()
    {
        SoundManager.Tap();
        ApiCommonDto._missionViewType = MissionViewType.EVENT;
        // The view is saved while it is still the current one, before Go starts the change of
        // scene.
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(Scenes.Mission);
    }

    public void OnButtonGacha()
    {
        // A refused tap ends here, before anything is saved or the scene changes.
        if (!ClickManager.TryTap()) return;
        // An event without a gacha of its own leaves the group chosen earlier untouched.
        if (HasGacha) GachaView._gachaGroupId = Info.gacha_group_id;
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(Scenes.Gacha);
    }

    public void OnButtonOpenEventRankingPopup() => ShowRanking(QuestEventRankingPopupPanel.PANEL_STATE_ID.RANKING);
    public void OnButtonOpenEventRewardPopup() => ShowRanking(QuestEventRankingPopupPanel.PANEL_STATE_ID.RANKING_REWARD);

    /// <summary>
    /// Both ranking buttons end here and differ only in the tab they ask for; the popup is told the
    /// current group as well.
    /// </summary>
    public static void ShowRanking(QuestEventRankingPopupPanel.PANEL_STATE_ID tab)
    {
        SoundManager.Tap();
        QuestSceneManager.Instance.ShowEventRankingPopupPanel((int)tab, Group);
    }
}
