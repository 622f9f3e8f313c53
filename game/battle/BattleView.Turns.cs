namespace MirelQuorin;

// The order of turns. Each step starts exactly one action, and that action calls BattleAction when it is over.
public sealed partial class BattleView
{
    const int MostReserved = 3;
    const float VictoryDelay = 1, VictoryPoseSeconds = 2;

    /// <summary>One turn with a normal attack.</summary>
    public sealed record ActionInfo(BattleStyle instance, float actionTime)
    {
        public int instanceId => instance.InstanceId;
        public string styleId { get; } = instance.battleParamater.styleId;
        public int agi { get; } = instance.battleParamater.Agi;
    }

    /// <summary>A skill slot, or a reservation of its skill.</summary>
    public sealed record SkillReserveInfo(BattleStyleSkill battleStyleSkill, int skillNo, string skillId, SceneObject reserveNoObj)
    {
        public string styleId => battleStyleSkill._battleStyle.battleParamater.styleId;

        /// <summary>The skill's place in its owner's list, which may change during the fight; -1 if SkillBreak has disabled it.</summary>
        public int skillKey => battleStyleSkill._battleStyle.skillList.FindIndex(skill => skill.skill_id == skillId);
    }

    int _partyTotalAgi, _enemyTotalAgi;
    List<ActionInfo> _actionOrderList = [];
    bool _reserveSkip = true, _battleAbility = true, _waveAbility = true;
    int _enemySkillSkipCount = 1, _actionCount;
    string _lastStyleId = "";

    /// <summary>Whether a counter-attack is running. It can't be countered itself.</summary>
    public bool _activeCounter;

    public readonly List<SkillReserveInfo> _ReserveObjList = [];
    readonly List<SkillReserveInfo> _skillReserveList = [];

    /// <summary>stepping: a step is running. due: another one was requested, and runs as soon as that one has ended.</summary>
    bool due, stepping;

    /// <summary>Whether the first step has run. Skills can't be reserved before.</summary>
    public bool HasBegun => !_battleAbility;

    /// <summary>The fighter who has the next turn.</summary>
    public BattleStyle? Next => _actionOrderList.Find(Acts)?.instance;

    static bool Acts(ActionInfo turn) => turn.instance is { InBattle: true, Hp: > 0 };

    /// <summary>Builds the turns of a round from the agility of all fighters.</summary>
    public void CreateActionOrder() => _actionOrderList = Order(_battleMemberList, _partyTotalAgi / 10 + _enemyTotalAgi / 10);

    static List<ActionInfo> Order(List<BattleStyle> members, int sumAgi)
    {
        var turns = new List<ActionInfo>();
        foreach (var member in members.Where(member => member.Hp > 0))
        {
            var (count, interval) = TurnsOf(member.battleParamater.Agi, members.Count, sumAgi);
            for (var i = 1; i <= count; i++) turns.Add(new(member, interval * i + Dice.Percent() / 100));
        }
        return [.. turns.OrderBy(turn => turn.actionTime)];
    }

    /// <summary>
    /// How often a fighter acts in a round, and at which interval. It must be calculated with floats: their rounding decides borderline cases.
    /// </summary>
    public static (int Count, float Interval) TurnsOf(int agi, int members, int sumAgi)
    {
        var part = (float)(agi / 10f) / sumAgi;
        var interval = 100f / (part * members);
        var turns = sumAgi / interval;
        return (float.IsFinite(turns) ? (int)turns : 0, interval);
    }

    /// <summary>Runs the next step of the fight.</summary>
    public void BattleAction()
    {
        due = true;
        if (stepping) return;
        (stepping, hasStartedSkill) = (true, false);
        try
        {
            while (due)
            {
                due = false;
                Step();
            }
        }
        finally
        {
            stepping = false;
        }
        if (!hasStartedSkill) BlackoutFade.Play();
    }

    void Step()
    {
        TriggerBeginnings();
        if (Hud.isRetire) return;
        if (_battleMemberRightList.TrueForAll(enemy => enemy.Hp <= 0))
        {
            WaveCleared();
            return;
        }
        var fallen = _battleMemberLeftList.Find(member => member is { InBattle: true, Hp: 0 });
        var waiting = fallen == null ? null : _battleMemberLeftList.Find(member => member is { InBattle: false, Hp: > 0 });
        _activeCounter = false;
        if (waiting != null)
        {
            Hud.AutoChangeStyle(waiting.PosNo, fallen!.PosNo);
            return;
        }
        if (_battleMemberLeftList.TrueForAll(member => !member.InBattle || member.Hp <= 0))
        {
            Defeated();
            return;
        }
        if (Hud.isChange && Hud.OnChangeStyle()) return;
        if (_actionOrderList.Count == 0) CreateActionOrder();
        if (BattleSceneManager.IsTutorial && Scene.TryShowExplanation(++_actionCount)) return;
        if (PartySkill()) return;
        _reserveSkip = false;
        if (!EnemySkill()) NormalAttack();
    }

    void TriggerBeginnings()
    {
        if (!_battleAbility && !_waveAbility) return;
        if (_battleAbility) Trigger(TriggerType.BATTLE);
        if (_waveAbility) Trigger(TriggerType.WAVE);
        (_battleAbility, _waveAbility) = (false, false);
        foreach (var member in _battleMemberList) member.OnBadStausDisplay();
    }

    void Trigger(TriggerType trigger)
    {
        foreach (var member in _battleMemberList) member.AbilityTriggerEffect((int)trigger);
    }

    /// <summary>Uses a reserved skill or, in auto mode, one that makes sense. Returns false if there is none, or right after another skill.</summary>
    bool PartySkill()
    {
        if (_reserveSkip) return false;
        if (_skillReserveList.Count > 0)
        {
            var first = _skillReserveList[0];
            if (!first.battleStyleSkill._battleStyle.IsAction(true, first.skillNo, true) || !first.battleStyleSkill.IsSkillState(first.skillNo)) return false;
            _skillReserveList.RemoveAt(0);
            UpdateReserveNo();
            return Use(first.battleStyleSkill._battleStyle, first.skillNo, first.skillKey);
        }
        if (!Scene.battleAuto) return false;
        foreach (var member in Dice.Shuffled(_battleMemberLeftList.Where(member => member is { Hp: > 0, InBattle: true } && member.IsAction(true, -1, false))))
        {
            if (member.IsSkillAction(Hud._partyMpInfo) is not (>= 0 and var key)) continue;
            var number = member.SkillView!.GetSkillNo(key);
            if (member.SkillView.IsSkillState(number) && member.IsAction(true, number, false)) return Use(member, number, key);
        }
        return false;
    }

    /// <summary>Uses a skill. Returns false if it was disabled after the player had reserved it.</summary>
    bool Use(BattleStyle member, int skillNo, int skillKey)
    {
        if (skillKey < 0) return false;
        // Only in the tutorial can the troupe use two skills in a row.
        _reserveSkip = !BattleSceneManager.IsTutorial;
        _lastStyleId = member.battleParamater.imageId;
        member.SkillView!.OnSkill(skillNo);
        member.BattleSkill(skillKey);
        return true;
    }

    bool EnemySkill()
    {
        if (_enemySkillSkipCount > 0) return false;
        foreach (var enemy in Dice.Shuffled(_battleMemberRightList.Where(enemy => enemy.Hp > 0 && enemy.IsAction(true, -1, false))))
            if (enemy.IsSkillAction(Hud._enemyMpInfo) is >= 0 and var key)
            {
                _enemySkillSkipCount = IsDuel ? 1 : 2;
                enemy.BattleSkill(key);
                return true;
            }
        return false;
    }

    void NormalAttack()
    {
        // Skips the turns of fighters who have fallen or sit on the bench.
        _actionOrderList = [.. _actionOrderList.SkipWhile(turn => !Acts(turn))];
        if (_actionOrderList.Count == 0)
        {
            Log.Debug("行動するやつがいない!?そんあわけあるはずが。。。");
            CreateActionOrder();
        }
        // If all fighters are too slow to get a turn, each gets one, the quickest first.
        if (!_actionOrderList.Exists(Acts))
        {
            Log.Info("行動するやつがいないぞ！！");
            _actionOrderList = [.. _battleMemberList.Where(member => member is { InBattle: true, Hp: > 0 })
                .OrderByDescending(member => member.battleParamater.Agi).Select((member, i) => new ActionInfo(member, i))];
        }
        if (_actionOrderList.Find(Acts) is not { } turn) return;
        _actionOrderList.RemoveRange(0, _actionOrderList.IndexOf(turn) + 1);
        var next = turn.instance;
        if (next.IsParty) _lastStyleId = next.battleParamater.imageId;
        _enemySkillSkipCount--;
        next.BattleAttack();
    }

    /// <summary>Removes the remaining turns of a fighter who has fallen.</summary>
    public void BattleActionDelete(int instanceId) => _actionOrderList.RemoveAll(turn => turn.instanceId == instanceId);

    /// <summary>Returns the fighters that an attack or effect could reach, in random order.</summary>
    public List<BattleStyle> AttackTarget(bool isParty, int targetTypeId, bool isDead)
    {
        var least = isDead ? 0 : 1;
        var all = targetTypeId == (int)TargetType.ALL;
        var found = new List<BattleStyle>();
        if (all || isParty == (targetTypeId == (int)TargetType.ENEMY)) found.AddRange(_battleMemberRightList.Where(enemy => enemy.Hp >= least));
        if (all || isParty == (targetTypeId == (int)TargetType.ALLY))
            found.AddRange(_battleMemberLeftList.Where(member => member.InBattle && member.Hp >= least));
        return Dice.Shuffled(found);
    }

    /// <summary>Reserves a skill, or cancels it if it was reserved already. A fourth reservation replaces the oldest one.</summary>
    public void SkillReserve(SkillReserveInfo reserveInfo)
    {
        if (_skillReserveList.RemoveAll(reserved => reserved.reserveNoObj == reserveInfo.reserveNoObj) == 0)
        {
            if (_skillReserveList.Count >= MostReserved) _skillReserveList.RemoveAt(0);
            _skillReserveList.Add(reserveInfo);
        }
        UpdateReserveNo();
    }

    /// <param name="getInstanceID">The InstanceId of the skill's slot.</param>
    public void SkillReserveDelete(int getInstanceID)
    {
        if (_skillReserveList.RemoveAll(reserved => reserved.reserveNoObj.InstanceId == getInstanceID) > 0) UpdateReserveNo();
    }

    public void UpdateReserveNo()
    {
        foreach (var slot in _ReserveObjList)
            slot.battleStyleSkill.UpdateReserveText(slot.skillNo, _skillReserveList.FindIndex(reserved => reserved.reserveNoObj == slot.reserveNoObj) + 1);
    }
}
