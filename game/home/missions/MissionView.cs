/*
 * Shows the missions held in ApiCommonDto, one tab at a time, and requests their rewards. Each
 * change of tab goes through Init, which stores the tab and rebuilds badges, buttons and tickets
 * from the shared data. A request for one or for all rewards first notes the mission ids.
 * InitGetRewardPanel uses these ids to tear off the matching stubs, then rebuilds the list and
 * opens the reward panel.
 */
namespace MirelQuorin;

/// <summary>Missions in four tabs, shown as tickets. The stub is torn off when the reward is received.</summary>
public sealed class MissionView : SingletonComponentFast<MissionView>
{
    const int RewardsPerRow = 4;

    /// <summary>The delay from one stub to the next, and the longest delay of all, in seconds.</summary>
    const float StubDelay = .05f, MaxStubDelay = .2f;

    static readonly Rgba WarningColor = Rgba.Parse(CommonConstants.COLORCODE_DARKRED), NormalColor = Rgba.Parse(CommonConstants.COLORCODE_WHITESMOKE);

    List<SceneObject> _buttonOnSelectObjects, _badgeList;
    SceneObject _AllReceiveButton, _GetRewardPanel;
    Label _MissionRewardText, _NoListDataText;
    Scroll _MissionScroll, _RewardScroll;
    Grid _rewardPanelGrid;
    Template _missionPanelItemBase, _rewardPanelItemBase;

    /// <summary>The missions whose rewards are requested.</summary>
    List<string> _missionIdApiSendList = [];

    static List<UserMissionDto.MissionTypeInfo>? Tabs => ApiCommonDto.userMissionInfo?.mission_type_list;

    /// <summary>
    /// If no data is loaded, Tabs?.Count is null and the comparison is false, so the result is
    /// null, just as for an index out of range.
    /// </summary>
    static List<UserMissionDto.MissionInfo>? MissionsOf(int tab) => tab >= 0 && tab < Tabs?.Count ? Tabs[tab].mission_list : null;

    /// <summary>
    /// A missing tab gives an empty list, so callers can count or enumerate the result without a
    /// null check.
    /// </summary>
    static List<UserMissionDto.MissionInfo> MissionsWith(MissionStatus status, int tab) =>
        MissionsOf(tab)?.FindAll(mission => mission.mission_status == (int)status) ?? [];

    static List<UserMissionDto.MissionInfo> ReceivableMissions(int tab) => MissionsWith(MissionStatus.RECEIVE, tab);

    static int OpenTab => (int)ApiCommonDto._missionViewType;

    public void Init() => Init(OpenTab);

    public void Init(int nextViewType)
    {
        // Without data for the requested tab, the old tickets are removed and the stored tab stays
        // as it was.
        if (MissionsOf(nextViewType) == null)
        {
            _missionPanelItemBase.Clear();
            ShowMessage("ミッションデータ取得に失敗しました。", WarningColor);
            return;
        }
        // Must come before InitMissionPanel, which takes its missions from OpenTab and not from a
        // parameter.
        ApiCommonDto._missionViewType = (MissionViewType)nextViewType;
        SelectButtonObjectSet(nextViewType);
        RefreshPresentBadge();
        _AllReceiveButton.Shown = ReceivableMissions(nextViewType).Count > 0;
        // An earlier tab may have left its message on the screen.
        _NoListDataText.Hide();
        if (InitMissionPanel() == 0)
            ShowMessage("挑戦可能なミッションはありません", ApiCommonDto._missionViewType <= MissionViewType.WEEKLY ? WarningColor : NormalColor);
    }

    void ShowMessage(string text, Rgba color)
    {
        (_NoListDataText.Text, _NoListDataText.Color) = (text, color);
        _NoListDataText.Show();
    }

    public void SelectButtonObjectSet(int id)
    {
        for (var i = 0; i < _buttonOnSelectObjects.Count; i++) _buttonOnSelectObjects[i].Shown = i == id;
    }

    public void RefreshPresentBadge()
    {
        // The index of a badge is also the index of its tab. A badge without a tab is hidden,
        // because its list of missions is empty.
        for (var i = 0; i < _badgeList.Count; i++) _badgeList[i].Shown = ReceivableMissions(i).Count > 0;
    }

    /// <summary>Lists missions with a reward to receive first, and those already received last. Returns their number.</summary>
    public int InitMissionPanel() => _missionPanelItemBase.FillGradually(
        new[] { MissionStatus.RECEIVE, MissionStatus.NONE, MissionStatus.RECEIVED }.SelectMany(status => MissionsWith(status, OpenTab)),
        (MissionPanel row, UserMissionDto.MissionInfo mission) => row.Init(mission));

    public void OnDailyButton() => SelectTab(MissionViewType.DAILY);
    public void OnWeeklyButton() => SelectTab(MissionViewType.WEEKLY);
    public void OnSpecialButton() => SelectTab(MissionViewType.SPECIAL);
    public void OnEventButton() => SelectTab(MissionViewType.EVENT);

    void SelectTab(MissionViewType tab)
    {
        SoundManager.Tap();
        _MissionScroll.ToBeginning();
        Init((int)tab);
    }

    public void GetMissionReward(UserMissionDto.MissionInfo mission)
    {
        // The ids must stay unchanged until InitGetRewardPanel has looked up the tickets.
        _missionIdApiSendList = [mission.mission_id];
        MissionRewardApiSend();
    }

    public void OnGetMissionRewardAll()
    {
        if (!ClickManager.TryTap()) return;
        _missionIdApiSendList = ReceivableMissions(OpenTab).ConvertAll(mission => mission.mission_id);
        if (_missionIdApiSendList.Count > 0) MissionRewardApiSend();
        else CommonLoading.Instance.SystemPopup("確認", "受取り可能な報酬がありません。", null);
    }

    /// <summary>
    /// Needs loaded mission data and a valid open tab, because neither is checked here. Both
    /// callers set the list of ids first.
    /// </summary>
    public void MissionRewardApiSend() => UserMissionRewardApi.Instance.PostData(Tabs![OpenTab].mission_type_id, _missionIdApiSendList);

    /// <summary>Called when the rewards are received. Tears off the stubs, then shows the rewards.</summary>
    public void InitGetRewardPanel()
    {
        // The stubs start at 0, 0.05, 0.1, 0.15 and 0.2 seconds; from the fifth on, they all fall
        // together, so a long list doesn't keep the player waiting.
        var delay = 0f;
        foreach (var ticket in _MissionScroll.Object.FindAll<MissionPanel>().Where(ticket => ticket.IsOneOf(_missionIdApiSendList)))
        {
            ticket.TearOff(delay);
            delay = Math.Min(delay + StubDelay, MaxStubDelay);
        }
        // The delay is already that of a next stub, so the wait covers the last animation: one
        // ticket gives 0.05 + 0.3 = 0.35 seconds, five or more give 0.5.
        CommonLoading.Instance.BlockTapsFor(this, delay + MissionPanel.TearSeconds, () =>
        {
            // Rebuilding the list replaces the tickets, so it has to wait until their animation is
            // over.
            Init();
            InitMissionRewardPanel();
        });
    }

    public void InitMissionRewardPanel()
    {
        var rewards = ApiCommonDto.userMissionReward?.reward_list ?? [];
        _GetRewardPanel.Show();
        // Up to four rewards fit in one row and use the small panel; a fifth needs a second row.
        _GetRewardPanel.State = rewards.Count > RewardsPerRow ? "" : "small";
        _RewardScroll.ToBeginning();
        // Fewer than four rewards get only as many columns as there are rewards.
        _rewardPanelGrid.Columns = Math.Min(rewards.Count, RewardsPerRow);
        _rewardPanelItemBase.Fill(rewards, (RewardIcon cell, RewardEntity.RewardInfo reward) => cell.Init(reward));
        (_MissionRewardText.Text, _MissionRewardText.Color) = rewards.Count > 0
            ? ("ミッション達成報酬を受け取りました。", NormalColor) : ("受け取れたミッション達成報酬がありませんでした。", WarningColor);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_REWARD);
    }

    public void OnMissionRewardOKButton()
    {
        SoundManager.Tap();
        _GetRewardPanel.Hide();
    }
}
