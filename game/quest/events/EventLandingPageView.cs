/*
 * Shows an event's front page from the quest data in ApiCommonDto and the pictures in the event's
 * archive. Entering starts a wait for the quests, then Init blanks the page and opens the archive,
 * and RefreshView fills in texts, items and pictures before it fades the page in. The explanation
 * pages are left to EventPages, the scene to EventStage, and missions and ranking popups to
 * QuestLandingPageView. Buttons that lead to another view go through Leave.
 */
using System.Collections;
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>A plain front page for any event, which only developers see. Players see <see cref="QuestLandingPageView"/>.</summary>
public sealed class EventLandingPageView : DeveloperPage<EventLandingPageView>
{
    SceneObject _MainPanel, _EventRankingButton, _EventRankingDetailButton, _EventDetailButton, _ShopButton;
    Image _LpImage, _QuestEventButton, _BossEventButton;
    Label _RankingNumText, _PointText;
    List<Label> _MiraggeItemList = [];
    List<QuestEventMedalItem> _MedalItemList = [];
    EventStage _Stage;
    EventPages _EventDetailPanel;

    /// <summary>
    /// Must not be read before the quests are there, since the null check is suppressed.
    /// WaitForQuests sees to that by calling Init last.
    /// </summary>
    static UserQuestDto.UserQuestInfo Info => ApiCommonDto.userQuestInfo!;
    static string Group => ApiCommonDto._questGroupId ?? "";

    protected override void Enter()
    {
        Show();
        Run(WaitForQuests(), Clock.Real);
    }

    /// <summary>Waits for the quests, which the scene has already requested.</summary>
    IEnumerator WaitForQuests()
    {
        while (!QuestSceneManager.HasQuests(QuestType.EVENT, Group)) yield return null;
        Init();
    }

    public void Init()
    {
        // The panel is made transparent until RefreshView replays its Fade, so half-filled content
        // isn't seen while the archive opens.
        _MainPanel.Alpha = 0;
        foreach (var part in new[] { _EventRankingButton, _EventRankingDetailButton, _RankingNumText.Object, _PointText.Object }) part.Hide();
        Archives.Open(this, EventPicture.Archive(Group), RefreshView);
    }

    void RefreshView(Archive? archive)
    {
        // The archive can be null. The pictures then stay empty, while the texts below still come
        // from Info.
        LoadAsset(archive);
        foreach (var part in new[] { _EventRankingButton, _EventRankingDetailButton, _RankingNumText.Object, _PointText.Object })
            part.Shown = Info.ranking_flag == "1";
        (_RankingNumText.Text, _PointText.Text) = (QuestLandingPageView.Rank(Info.rank_no), $"{Info.point:#,0}");
        // Passing use 0 when the flag is off gives Fill an empty list, which hides every slot.
        // With the flag on, 2 items in 4 slots show the first two and hide the rest.
        EventItems.Fill(_MedalItemList, Info.exchange_flag == "1" ? EventUse.QUEST : 0, (slot, item) => slot.Init(item));
        EventItems.Fill(_MiraggeItemList, Info.boss_flag == "1" ? EventUse.BOSS : 0, (slot, item) => slot.Text = $"x{item.item_count:#,0}");
        _MainPanel.Get<Fade>()!.Replay();
    }

    void LoadAsset(Archive? archive)
    {
        if (EventPicture.Show(_LpImage, archive, Group + FILE_OPTION_LP)) _LpImage.Show();
        // The event time picks the foreground: with "2", the picture ending in _front_2 is tried
        // before the one ending in _front.
        _Stage.Init(archive, Group, Info.event_time);
        EventPicture.Show(_QuestEventButton, archive, Group + FILE_OPTION_BTN_QUEST);
        EventPicture.Show(_BossEventButton, archive, Group + FILE_OPTION_BTN_BOSS);
        // The flag decides whether the button is there, not the picture, so the button's parent is
        // switched and a missing picture doesn't remove it.
        _BossEventButton.Object.Parent!.Shown = Info.boss_flag == "1";
        _ShopButton.Shown = Info.exchange_flag == "1";
        // Read has to come before HasPages is asked, as it fills the page list. It may also open
        // the panel by itself.
        _EventDetailPanel.Read(archive, Group);
        _EventDetailButton.Shown = _EventDetailPanel.HasPages;
    }

    public void OnButtonBack() => Leave(QuestViewType.QUEST_TYPE_SELECT);
    public void OnButtonQuestEvent() => Leave(QuestViewType.EVENT_LIST);
    public void OnButtonQuestBossEvent() => Leave(QuestViewType.EVENT_BOSS);
    public void OnButtonOpenShop() => Leave(QuestViewType.QUEST_SHOP);

    void Leave(QuestViewType view)
    {
        SoundManager.Tap();
        Hide();
        QuestSceneManager.Instance.OpenView(view);
    }

    public void OnButtonMisson() => QuestLandingPageView.OpenMissions();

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

    public void OnButtonOpenEventRankingPopup() => QuestLandingPageView.ShowRanking(QuestEventRankingPopupPanel.PANEL_STATE_ID.RANKING);
    public void OnButtonOpenEventRewardPopup() => QuestLandingPageView.ShowRanking(QuestEventRankingPopupPanel.PANEL_STATE_ID.RANKING_REWARD);
}
