namespace MirelQuorin;

// The pages after a victory, in this order: the player, the troupe, the characters who have grown, the rewards, the friend who helped.
public sealed partial class BattleSceneManager
{
    const float PageTurns = .5f;
    const float Cheering = 2;
    const float Wide = 74, Narrow = 8;

    /// <summary>The members cheer one after the other, from left to right, this many seconds apart.</summary>
    const float BowsApart = .12f;

    /// <summary>The scale at which six members fit between the curtains.</summary>
    const float SixFit = .88f;

    const int Full = 6;

    Image _ResultBg;
    SceneObject _ResultStyleView;
    Row _StyleGrid;
    List<ResultStyle> _resultStyleList = [];
    ResultRewardView _ResultRewardView;
    ResultCharaView _ResultCharaView;
    SceneObject _ResultFrame;
    Label _QuestTitle;
    Rig _ResultScreen, _ResultNext, _FrontRow;
    ResultPlayerView _ResultPlayerView;
    SceneObject _ResultNextView;
    ResultFriendView _ResultFriendView;

    public SceneObject ResultStyleView => _ResultStyleView;

    /// <summary>The curtain.</summary>
    public Rig ResultScreen => _ResultScreen;

    /// <summary>Closes the curtain after a victory and reports the result to the server.</summary>
    public void BattleResult()
    {
        GameSpeed.Reset();
        Run(SoundManager.Instance.BGMRegistToPlay(SoundConstants.CUESHEET_BGM_BATTLE_CLEAR, SoundConstants.BGM_BATTLE_CLEAR));
        if (IsTutorial)
        {
            // The fight may end before the lesson does.
            animationNo = Math.Max(animationNo, ThirdTap);
            BattleTutorialPlay();
            return;
        }
        _ResultScreen.Perform("close").Then(BattleResultClose);
    }

    public void BattleSkipResult()
    {
        GameSpeed.Reset();
        BattleResultClose();
    }

    /// <summary>Called when the curtain has closed.</summary>
    public void BattleResultClose()
    {
        _ResultBg.Picture = BattleView.Instance.Background.Picture;
        _ResultBg.Show();
        TutorialBattleResult();
    }

    /// <summary>Called when the curtain has closed after the first fight, which has no result pages.</summary>
    public void TutorialBattleResult()
    {
        Stage.KeepScreenOn = false;
        _BattleView.Hide();
        _BattleUIView.Hide();
        UserQuestEndApi.Instance.PostData();
    }

    /// <summary>Opens the curtain: for the result pages, or for the fight after the player has paid to continue.</summary>
    public void OpenCurtain() => _ResultScreen.Perform("open").Then(_ResultScreen.Hide);

    public void BattleEndApiFinish()
    {
        if (ApiCommonDto._questSkipCount > 0)
        {
            ApiCommonDto._questSkipCount = 0;
            CommonLoading.Instance._isRankingBattle = false;
            CommonLoading.Instance.BlackoutToScreenManial();
        }
        _QuestTitle.Text = ApiCommonDto.userQuestEndInfo!.quest_result_info.battle_name;
        _ResultFrame.Show();
        OpenCurtain();
        _ResultPlayerView.Show();
        _ResultPlayerView.Init();
        _ResultNextView.Show();
    }

    /// <summary>Lets the front row cheer for a moment, because the player or a member has a new level.</summary>
    public void Cheer()
    {
        if (_FrontRow.State.Playing(0)?.Clip == "cheer") return;
        _FrontRow.State.Play(0, "cheer", true);
        After(Cheering, () => _FrontRow.State.Play(0, "wave", true, .4f));
    }

    public void OnResultNextRig()
    {
        SoundManager.Tap();
        _ResultNext.Perform("next_in");
    }

    public void OnResultNextView()
    {
        if (!ClickManager.TryTap()) return;
        // Players who tap before the ticket has turned over would never see their new rank.
        if (_ResultPlayerView.Shown && _ResultPlayerView.TryTurn()) return;
        _ResultNext.Perform("next_out");
        if (_ResultPlayerView.Shown)
        {
            _ResultPlayerView.Hide();
            _ResultStyleView.Show();
            ShowStyles();
            After(PageTurns, OnResultNextRig);
        }
        else if (_ResultStyleView.Shown && _ResultCharaView.totalCount > 0)
        {
            _ResultCharaView.Show();
            _ResultCharaView.FeedIn();
        }
        else if (_ResultCharaView.Shown && _ResultCharaView.charaCount < _ResultCharaView.totalCount) _ResultCharaView.OnClickNext();
        else if (_ResultStyleView.Shown || _ResultCharaView.Shown) ShowRewards();
        else if (_ResultRewardView.Shown) Finish();
    }

    /// <summary>Shows the members with what they have gained. A lent member is left out, except in an event of type GROW.</summary>
    void ShowStyles()
    {
        var (fight, gains) = (ApiCommonDto.userQuestStartInfo!, ApiCommonDto.userQuestEndInfo!.party_exp_list);
        var all = fight is { quest_type_id: (int)QuestType.EVENT, event_type_id: (int)QuestEventType.GROW };
        var members = BattleView.Instance._battleMemberLeftList.Where(member => all || !member.IsFriend).ToList();
        (_StyleGrid.Gap, _StyleGrid.Object.Scale) = members.Count < Full ? (Wide, Vector2.One) : (Narrow, new(SixFit));
        foreach (var (i, (panel, member)) in _resultStyleList.Zip(members).Index())
        {
            // All look to the middle.
            panel.StyleRig.Flip = 2 * i < members.Count;
            panel.SetStyleRig(member.StyleRig.Data);
            if (gains.Find(gain => gain.style_id == member.battleParamater.styleId) is { } gain) panel.Init(gain);
            panel.Show();
            panel.After(BowsApart * i, panel.StyleRig.PlayVictory);
        }
        _ResultCharaView.totalCount = gains.Count(ResultCharaView.HasGrown);
    }

    void ShowRewards()
    {
        _ResultStyleView.Hide();
        _ResultCharaView.Hide();
        HttpManager.MarkAnswerShown();
        if (ApiCommonDto.userQuestEndInfo!.quest_reward_list.Count == 0)
        {
            Finish();
            return;
        }
        _ResultRewardView.Show();
        _ResultRewardView.Init();
        After(PageTurns, OnResultNextRig);
    }

    void Finish()
    {
        _ResultRewardView.Hide();
        if (ApiCommonDto.userQuestEndInfo!.quest_result_info.friend_apply_flag == "1")
        {
            _ResultNextView.Hide();
            _ResultFriendView.Show();
            _ResultFriendView.Init();
            return;
        }
        Leave();
    }
}
