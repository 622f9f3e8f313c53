namespace MirelQuorin;

/// <summary>The UI around the field: wave, clock, boss gauge, buttons, and the skill points of both sides.</summary>
public sealed partial class BattleUIView : SingletonComponentFast<BattleUIView>
{
    SceneObject _StatusBar, _QuestGroup;
    Label _WaveNo, _QuestTitle, _BattleTime;
    SceneObject _BossGauge;
    Gauge _BossHpGauge;
    CommonImage _BossIcon;
    Label _BossName;
    Button _RetireButton, _AutoOn, _AutoOff, _SpeedTwo, _SpeedOne;
    SceneObject _SoundOn, _SoundOff;
    SceneObject _RetireView, _PvPRetireView, _RankupRetireView;
    Label _RetireBody;
    SceneObject _PauseButton;
    List<BattleStyleSkill?> _SkillViewList = [];

    /// <summary>Whether the clock, the skill points and the countdown to the next change of members are stopped.</summary>
    public bool timePaose;
    public bool isRetire;

    /// <summary>Whether the pause button has stopped the fight. Closing a dialog doesn't end this pause.</summary>
    bool isStopped;

    int _battleTime;

    /// <summary>How long the fight has lasted so far.</summary>
    public int Seconds => _battleTime;

    Timer? _battleTimeObject, _mpTimeObject;

    public SceneObject QuestGroup => _QuestGroup;

    /// <summary>The members' panels, by their place in the party.</summary>
    public IReadOnlyList<BattleStyleSkill?> SkillViewList => _SkillViewList;

    static UserQuestDto.UserQuestStartInfo Start => ApiCommonDto.userQuestStartInfo!;
    static BattleSceneManager Scene => BattleSceneManager.Instance;

    public void InitSettings()
    {
        // The UI must stay hidden until now: gauges take new values without animation only until they are drawn for the first time.
        Show();
        (timePaose, isRetire, isStopped) = (false, false, false);
        ShowSound(SoundManager.Instance is { _soundSwitchBgm: 1 } or { _soundSwitchSE: 1 } or { _soundSwitchVoice: 1 });
        Scene.battleAuto = !BattleSceneManager.IsTutorial && Settings.Player.Get(PrefsConstants.BATTLE_AUTO, 0) == 1;
        Scene.battleSpeed = BattleSceneManager.IsTutorial ? 2 : Math.Clamp(Settings.Player.Get(PrefsConstants.BATTLE_SPEED, 2f), 1, 2);
        _AutoOn.Shown = Scene.battleAuto;
        _SpeedTwo.Shown = Scene.battleSpeed != 1;
        InitChange();
        if (BattleSceneManager.IsTutorial)
            foreach (var button in new[] { _RetireButton, _AutoOn, _AutoOff, _SpeedTwo, _SpeedOne }) button.Hide();
        _PauseButton.Shown = EnvironmentManager.Environment == EnvType.Development;
        SetButtonEnable(false);
    }

    public void SetWaveNo() => _WaveNo.Text = $"<size=70>{BattleView.Instance.waveNo}</size>/{Start.battle_step_list.Count}";
    public void SetQuestTitle() => _QuestTitle.Text = Start.battle_info.battle_name;

    /// <summary>Moves the signs above the field out of the way of a cut-in at the left, or back.</summary>
    public void MoveStatusBarUp(bool up)
    {
        var move = _StatusBar.Get<Move>()!;
        if (up) move.Play();
        else move.PlayBack();
    }

    public void SetBossGauge(string charaId, string styleId, string name = "")
    {
        _BossHpGauge.Fill = 1;
        _BossName.Text = name;
        _BossGauge.Show();
        _BossIcon.SetImage((int)FileType.Unit, styleId, charaId, FileConstants.FILE_OPTION_ICON, true);
    }

    /// <summary>Called for each wave, because not every wave has a boss.</summary>
    public void HideBossGauge() => _BossGauge.Hide();

    public void UpdateBossGauge(float fillAmount) => _BossHpGauge.Fill = fillAmount;

    public void StartBattleTime()
    {
        _battleTimeObject = Every(1, () =>
        {
            if (timePaose || Scene.IsExplaining) return;
            _battleTime++;
            _BattleTime.Text = $"{_battleTime / 60:D2}:{_battleTime % 60:D2}";
        });
        _mpTimeObject = Every(1 / _mpTimeRecovery, Refill);
    }

    public void BattleTimeFinish()
    {
        Scene.finishTime = _battleTime;
        _battleTimeObject?.Stop();
        _mpTimeObject?.Stop();
    }

    public void SetButtonEnable(bool enable)
    {
        foreach (var button in new[] { _RetireButton, _AutoOn, _AutoOff, _SpeedTwo, _SpeedOne, _SupportIconFrame }) button.Enabled = enable;
    }

    public void OnPause()
    {
        SoundManager.Tap();
        isStopped = !isStopped;
        Freeze(isStopped);
    }

    void Freeze(bool now)
    {
        timePaose = GameSpeed.Paused = now;
        // After a pause the fight goes on at the chosen speed, not in slow motion.
        if (!now) GameSpeed.Slowed = null;
    }

    SceneObject RetireDialog => (BattleType)Start.battle_type_id switch
    {
        BattleType.BATTLE_PVP => _PvPRetireView,
        BattleType.BATTLE_RANKUP => _RankupRetireView,
        _ => _RetireView,
    };

    public void OnRetireButton()
    {
        SoundManager.Tap();
        _RetireBody.Text = "バトルを終了して\nクエストに戻ります。\n\n" + (Start.battle_type_id == (int)BattleType.BATTLE_DUNGEON
            ? "<size=38>※参加イデアのHPは0になります。\n※敵のHPは現在の状態を引き継ぎます。</size>" : "<size=38>※スタミナは消費します。</size>");
        RetireDialog.Show();
        Freeze(true);
    }

    public void OnRetire()
    {
        SoundManager.Tap();
        isRetire = true;
        _RetireButton.Hide();
        RetireDialog.Hide();
        if ((BattleType)Start.battle_type_id is BattleType.BATTLE_PVP or BattleType.BATTLE_RANKUP)
            UserBattleRetireApi.Instance.PostData((int)BattleStatus.RETIRE, Start.battle_type_id);
        else UserQuestRetireApi.Instance.PostData((int)QuestStatus.RETIRE);
    }

    public void OnRetireCancel()
    {
        SoundManager.Tap();
        RetireDialog.Hide();
        Freeze(isStopped);
    }

    public void OnSoundButton(bool isSound)
    {
        SoundManager.Tap();
        SoundManager.Instance.SwitchAll(isSound);
        ShowSound(isSound);
    }

    void ShowSound(bool on) => (_SoundOn.Shown, _SoundOff.Shown) = (on, !on);

    public void OnAutoButton(bool isAuto)
    {
        SoundManager.Tap();
        _AutoOn.Shown = Scene.battleAuto = isAuto;
        Settings.Player.Set(PrefsConstants.BATTLE_AUTO, isAuto ? 1 : 0);
        Settings.Player.Save();
    }

    public void OnSpeed(float speed)
    {
        SoundManager.Tap();
        _SpeedTwo.Shown = speed != 1;
        Scene.battleSpeed = speed;
        GameSpeed.Chosen = speed;
        Settings.Player.Set(PrefsConstants.BATTLE_SPEED, speed == 1 ? 1f : 2f);
        Settings.Player.Save();
    }

    /// <summary>Marks the panel of the member who acts next.</summary>
    protected override void OnUpdate()
    {
        var next = BattleView.Instance.Next;
        foreach (var panel in _SkillViewList)
            if (panel) panel!.ShowNext(next != null && panel._battleStyle == next);
    }
}
