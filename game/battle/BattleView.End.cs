namespace MirelQuorin;

// The end of a wave and of the fight.
public sealed partial class BattleView
{
    const float BackOnStage = 2.5f;

    BattleStatus _battleStatus;
    Rig? _battleResutRig;

    /// <summary>Whether all enemies of the last wave have fallen.</summary>
    public bool IsWon => waveNo >= Start.battle_step_list.Count && _battleMemberRightList is not [] && _battleMemberRightList.All(member => member.Hp <= 0);

    void WaveCleared()
    {
        Hud.OnChangeCanceForward();
        if (waveNo < Start.battle_step_list.Count)
        {
            After(VictoryDelay, () => _BattleWave.Perform("wavechange").Then(WaveAction));
            return;
        }
        EndFight();
        After(VictoryDelay, () =>
        {
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE,
                SoundConstants.CUESHEET_UNIT_BATTLE + _lastStyleId, SoundConstants.STYLE_BATTLE_CLEAR);
            foreach (var member in _battleMemberLeftList.Where(member => member.Hp > 0)) member.ActionWin();
            After(VictoryPoseSeconds, () =>
            {
                if (IsDuel) BattleFinish();
                else Finish();
            });
        });
    }

    static IFightReport Report => Type switch
    {
        BattleType.BATTLE_PVP => UserBattleEndApi.Instance,
        BattleType.BATTLE_RANKUP => UserBattleRankupEndApi.Instance,
        _ => UserQuestEndApi.Instance,
    };

    /// <summary>Called when the fight is decided. The result is stored at once, and from now on the player can neither lose nor leave the fight.</summary>
    public void StoreResult()
    {
        BlackoutFade.Play();
        Hud.SetButtonEnable(false);
        SumUp();
        battleLog.clear_time = Hud.Seconds;
        Report.Save();
    }

    void EndFight()
    {
        Hud.BattleTimeFinish();
        StoreResult();
        // The music stops before the fanfare. A duel has no fanfare, so its music goes on.
        if (!IsDuel) SoundManager.Instance.FadeOutMusic(VictoryDelay);
    }

    void Finish() => _BattleFinish.Perform("bt_finish").Then(() =>
    {
        _BattleFinish.Hide();
        SumUp();
        Scene.BattleResult();
    });

    void SumUp()
    {
        var standing = _battleMemberLeftList.Where(member => member.Hp > 0).ToList();
        (battleLog.alive_count, battleLog.total_last_hp) = (standing.Count, standing.Sum(member => member.Hp));
        battleLog.clear_time = Scene.finishTime;
    }

    void Defeated()
    {
        Hud.timePaose = true;
        (GameSpeed.Chosen, GameSpeed.Slowed) = (1, null);
        if (Start.battle_info.continue_flag == "1") OfferContinue();
        else if (Start.event_type_id == (int)QuestEventType.ENDLESS && !IsDuel)
        {
            EndFight();
            After(VictoryDelay, Finish);
        }
        else GameOverView();
    }

    void OfferContinue()
    {
        _MoneyCount.Text = $"{Start.user_info.total_money:#,0}";
        _ContinuePrice.Text = $"{Start.battle_info.continue_price:#,0}";
        _ContinuePrice.Object.State = Start.user_info.total_money < Start.battle_info.continue_price ? "poor" : "";
        Hud.Hide();
        _ContinueView.Show();
        // The figures kneel in pairs on both sides of the middle; the middle one is the last of the list. Fewer figures are shown larger.
        var troupe = _battleMemberLeftList.Where(member => member.InBattle).ToList();
        _ContinueView.State = troupe.Count switch { < 4 => "few", 4 => "four", _ => "" };
        var (middle, paired) = (_FallenList.Count - 1, troupe.Count / 2 * 2);
        var next = 0;
        foreach (var (i, figure) in _FallenList.Index())
        {
            figure.Shown = i == middle ? troupe.Count > paired : i >= middle - paired;
            if (!figure.Shown) continue;
            var fallen = troupe[next++];
            // They look at each other.
            figure.Flip = i % 2 == 0;
            figure.Data = fallen.StyleRig.Data;
            figure.Initialize();
            figure.State.Play(0, CommonConstants.STYLE_ACTION_DOWN);
        }
        _ContinueView.Get<Fade>()!.Replay();
    }

    public void OnContinue()
    {
        if (ClickManager.TryTap()) UserQuestContinueApi.Instance.PostData();
    }

    public void OnGameOver()
    {
        if (!ClickManager.TryTap()) return;
        _ContinueView.Hide();
        GameOverView();
    }

    /// <summary>Called when the player has paid to continue: revives everybody and resumes the fight.</summary>
    public void ContinueComplete()
    {
        battleLog.continue_count++;
        foreach (var member in _battleMemberLeftList)
        {
            member.Revive();
            if (member.InBattle) member.BattleInRetry();
        }
        Hud.Show();
        Hud.ShowSupport();
        _ContinueView.Hide();
        Scene.OpenCurtain();
        CreateActionOrder();
        After(BackOnStage, () =>
        {
            Hud.timePaose = false;
            GameSpeed.Chosen = Scene.battleSpeed;
            BattleAction();
        });
    }

    public void GameOverView()
    {
        // The fight is over, so its buttons have no use any more.
        Hud.SetButtonEnable(false);
        _GameOrverView.Show();
        if (IsDuel) EndDuel(BattleStatus.LOSE);
        else _DefeatBanner.Perform("pvp_lose").Then(() => UserQuestRetireApi.Instance.PostData((int)QuestStatus.GAMEORVER));
    }

    /// <summary>Ends a duel that the player has won.</summary>
    public void BattleFinish()
    {
        GameSpeed.Reset();
        SumUp();
        EndDuel(BattleStatus.WIN);
    }

    void EndDuel(BattleStatus status)
    {
        Stage.KeepScreenOn = false;
        (_battleStatus, _battleResutRig) = (status, status == BattleStatus.WIN ? _PvPWinView : _PvPLoseView);
        if (Type == BattleType.BATTLE_PVP) UserBattleEndApi.Instance.PostData((int)status);
        else UserBattleRankupEndApi.Instance.PostData((int)status);
    }

    /// <summary>Shows the result of a duel after the server has answered.</summary>
    public void BattleResult()
    {
        Hud.Hide();
        _PvPBackground.State = _battleStatus == BattleStatus.WIN ? "" : "lost";
        _PvPBackground.Show();
        if (Type == BattleType.BATTLE_RANKUP && _battleStatus == BattleStatus.WIN && Start.party_info.party_style_list.FirstOrDefault() is { } leader)
            _PromotedLeader.Load(leader.image_id, leader.chara_id, worn =>
            {
                _PromotedLeader.Shown = worn;
                if (worn) _PromotedLeader.PlayVictory();
            });
        _battleResutRig!.Perform(_battleStatus == BattleStatus.WIN ? "pvp_win" : "pvp_lose").Then(BattleResultView);
    }

    void BattleResultView()
    {
        _PvPResultView.Show();
        HttpManager.MarkAnswerShown();
        _PvPResultView.Get<PvPResultView>()!.Init();
    }

    public void OnBattleResultView()
    {
        if (!ClickManager.TryTap()) return;
        BattleSceneManager.DeleteVoices();
        if (ApiCommonDto.userBattleEndInfo?.rankup_flag != "1")
        {
            NextSceneManager.Go(Scenes.Royale);
            return;
        }
        ApiCommonDto._battlePvpPartyIndex = Start.party_info.party_id;
        NextSceneManager.Go(Scenes.Battle);
    }
}
