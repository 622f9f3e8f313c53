namespace MirelQuorin;

/// <summary>Missions in four tabs, shown as tickets. The stub is torn off when the reward is received.</summary>
public sealed class MissionView : SingletonComponentFast<MissionView>
{
    const int RewardsOfRow = 4;

    /// <summary>The delay from one stub to the next, and the longest delay of all, in seconds.</summary>
    const float BetweenStubs = .05f, LastStub = .2f;

    static readonly Rgba Warning = Rgba.Parse(CommonConstants.COLORCODE_DARKRED), Quiet = Rgba.Parse(CommonConstants.COLORCODE_WHITESMOKE);

    List<SceneObject> _buttonOnSelectObjects, _badgeList;
    SceneObject _AllReceiveButton, _GetRewardPanel;
    Label _MissionRewardText, _NoListDataText;
    Scroll _MissionScroll, _RewardScroll;
    Grid _rewardPanelGrid;
    Template _missionPanelItemBase, _rewardPanelItemBase;

    /// <summary>The missions whose rewards were requested last.</summary>
    List<string> _missionIdApiSendList = [];

    static List<UserMissionDto.MissionTypeInfo>? Tabs => ApiCommonDto.userMissionInfo?.mission_type_list;

    static List<UserMissionDto.MissionInfo>? MissionsOf(int tab) => tab >= 0 && tab < Tabs?.Count ? Tabs[tab].mission_list : null;

    static List<UserMissionDto.MissionInfo> Ready(int tab) =>
        MissionsOf(tab)?.FindAll(mission => mission.mission_status == (int)MissionStatus.RECEIVE) ?? [];

    public void Init() => Init((int)ApiCommonDto._missionViewType);

    public void Init(int nextViewType)
    {
        if (MissionsOf(nextViewType) is not { } missions)
        {
            _missionPanelItemBase.Clear();
            Say("ミッションデータ取得に失敗しました。", Warning);
            return;
        }
        ApiCommonDto._missionViewType = (MissionViewType)nextViewType;
        SelectButtonObjectSet(nextViewType);
        RefreshPresentBadge();
        _AllReceiveButton.Shown = Ready(nextViewType).Count > 0;
        _NoListDataText.Hide();
        if (InitMissionPanel(missions) == 0)
            Say("挑戦可能なミッションはありません", ApiCommonDto._missionViewType <= MissionViewType.WEEKLY ? Warning : Quiet);
    }

    void Say(string text, Rgba color)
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
        for (var i = 0; i < _badgeList.Count; i++) _badgeList[i].Shown = Ready(i).Count > 0;
    }

    /// <summary>Lists missions with a reward to receive first, and those already received last.</summary>
    int InitMissionPanel(List<UserMissionDto.MissionInfo> missions) => _missionPanelItemBase.FillGradually(
        new[] { MissionStatus.RECEIVE, MissionStatus.NONE, MissionStatus.RECEIVED }
            .SelectMany(status => missions.Where(mission => mission.mission_status == (int)status)),
        (MissionPanel row, UserMissionDto.MissionInfo mission) => row.Init(mission));

    public void OnDailyButton() => Turn(MissionViewType.DAILY);
    public void OnWeeklyButton() => Turn(MissionViewType.WEEKLY);
    public void OnSpecialButton() => Turn(MissionViewType.SPECIAL);
    public void OnEventButton() => Turn(MissionViewType.EVENT);

    void Turn(MissionViewType tab)
    {
        SoundManager.Tap();
        _MissionScroll.ToBeginning();
        Init((int)tab);
    }

    public void GetMissionReward(UserMissionDto.MissionInfo mission) => MissionRewardApiSend([mission.mission_id]);

    public void OnGetMissionRewardAll()
    {
        if (!ClickManager.TryTap()) return;
        var ready = Ready((int)ApiCommonDto._missionViewType);
        if (ready.Count > 0) MissionRewardApiSend(ready.ConvertAll(mission => mission.mission_id));
        else CommonLoading.Instance.SystemPopup("確認", "受取り可能な報酬がありません。", null);
    }

    void MissionRewardApiSend(List<string> missionIds)
    {
        _missionIdApiSendList = missionIds;
        UserMissionRewardApi.Instance.PostData(Tabs![(int)ApiCommonDto._missionViewType].mission_type_id, missionIds);
    }

    /// <summary>Called when the rewards are received. Tears off the stubs, then shows the rewards.</summary>
    public void InitGetRewardPanel()
    {
        var delay = 0f;
        foreach (var ticket in _MissionScroll.Object.FindAll<MissionPanel>().Where(ticket => ticket.IsOneOf(_missionIdApiSendList)))
        {
            ticket.TearOff(delay);
            delay = Math.Min(delay + BetweenStubs, LastStub);
        }
        CommonLoading.Instance.BlockTapsFor(this, delay + MissionPanel.TearSeconds, () =>
        {
            Init();
            InitMissionRewardPanel();
        });
    }

    void InitMissionRewardPanel()
    {
        var rewards = ApiCommonDto.userMissionReward?.reward_list ?? [];
        _GetRewardPanel.Show();
        _GetRewardPanel.State = rewards.Count > RewardsOfRow ? "" : "small";
        _RewardScroll.ToBeginning();
        _rewardPanelGrid.Columns = Math.Min(rewards.Count, RewardsOfRow);
        _rewardPanelItemBase.Fill(rewards, (RewardIcon cell, RewardEntity.RewardInfo reward) => cell.Init(reward));
        (_MissionRewardText.Text, _MissionRewardText.Color) = rewards.Count > 0
            ? ("ミッション達成報酬を受け取りました。", Quiet) : ("受け取れたミッション達成報酬がありませんでした。", Warning);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_REWARD);
    }

    public void OnMissionRewardOKButton()
    {
        SoundManager.Tap();
        _GetRewardPanel.Hide();
    }
}
