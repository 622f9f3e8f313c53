namespace MirelQuorin;

// Whose turn it is. One step starts exactly one thing, and whatever it started calls for the next step when it is over.
public sealed partial class BattleView
{
    const int MostReserved = 3;
    const float Victory = 1, Bow = 2;

    /// <summary>One turn of a normal attack.</summary>
    public sealed record ActionInfo(BattleStyle instance, float actionTime);

    /// <summary>A skill slot, or a tap on it that waits to be carried out.</summary>
    public sealed record SkillReserveInfo(BattleStyleSkill battleStyleSkill, int skillNo, string skillId, SceneObject reserveNoObj);

    int _partyTotalAgi, _enemyTotalAgi;
    List<ActionInfo> _actionOrderList = [];
    bool _reserveSkip = true, _battleAbility = true, _waveAbility = true;
    int _enemySkillSkipCount = 1, _actionCount;
    string _lastStyleId = "";

    /// <summary>Somebody strikes back; that blow isn't answered.</summary>
    public bool _activeCounter;

    public readonly List<SkillReserveInfo> _ReserveObjList = [];
    readonly List<SkillReserveInfo> _skillReserveList = [];

    /// <summary>A step was asked for; it is taken when the one that runs has ended.</summary>
    bool due, stepping;

    /// <summary>The first step was taken: from then on skills can be called for.</summary>
    public bool HasBegun => !_battleAbility;

    /// <summary>Who comes next by the queue.</summary>
    public BattleStyle? Next => _actionOrderList.Find(Acts)?.instance;

    static bool Acts(ActionInfo turn) => turn.instance is { InBattle: true, Hp: > 0 };

    /// <summary>Builds the turns of a round from everybody's quickness.</summary>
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

    /// <summary>How often somebody acts in a round, and after how long each time. The steps are those of a float, and decide at the borders.</summary>
    public static (int Count, float Interval) TurnsOf(int agi, int members, int sumAgi)
    {
        var part = (float)(agi / 10f) / sumAgi;
        var interval = 100f / (part * members);
        var turns = sumAgi / interval;
        return (float.IsFinite(turns) ? (int)turns : 0, interval);
    }

    /// <summary>The next step of the fight.</summary>
    public void BattleAction()
    {
        due = true;
        if (stepping) return;
        (stepping, isDark) = (true, false);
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
        if (!isDark) Dark.Play();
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
        if (waiting != null && Hud.AutoChangeStyle(waiting.PosNo, fallen!.PosNo)) return;
        if (_battleMemberLeftList.TrueForAll(member => !member.InBattle || member.Hp <= 0))
        {
            Defeated();
            return;
        }
        if (Hud.isChange && Hud.OnChangeStyle()) return;
        if (_actionOrderList.Count == 0) CreateActionOrder();
        if (BattleSceneManager.Teaches && Scene.Interrupts(++_actionCount)) return;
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

    /// <summary>What the player has called for comes first, then what the troupe thinks of by itself. Two skills never follow each other.</summary>
    bool PartySkill()
    {
        if (_reserveSkip) return false;
        if (_skillReserveList.Count > 0)
        {
            var first = _skillReserveList[0];
            if (!first.battleStyleSkill._battleStyle.IsAction(true, first.skillNo, true) || !first.battleStyleSkill.IsSkillState(first.skillNo)) return false;
            _skillReserveList.RemoveAt(0);
            UpdateReserveNo();
            return Use(first.battleStyleSkill._battleStyle, first.skillNo, first.skillId);
        }
        if (!Scene.battleAuto) return false;
        foreach (var member in Dice.Shuffled(_battleMemberLeftList.Where(member => member is { Hp: > 0, InBattle: true } && member.IsAction(true, -1, false))))
        {
            if (member.IsSkillAction(Hud._partyMpInfo) is not (>= 0 and var key) || member.SkillView is not { } panel) continue;
            var number = panel.GetSkillNo(member.skillList[key].skill_id);
            if (panel.IsSkillState(number) && member.IsAction(true, number, false)) return Use(member, number, member.skillList[key].skill_id);
        }
        return false;
    }

    /// <summary>The skill is found by its name: others of the list may have been broken since it was called for.</summary>
    bool Use(BattleStyle member, int skillNo, string skillId)
    {
        var key = member.skillList.FindIndex(skill => skill.skill_id == skillId);
        if (key < 0) return false;
        // The first evening shows how one follows the other.
        _reserveSkip = !BattleSceneManager.Teaches;
        _lastStyleId = member.battleParamater.imageId;
        member.SkillView!.OnSkill(skillNo);
        member.BattleSkill(key);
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
        // Whoever sits on the bench lets their turn pass.
        _actionOrderList = [.. _actionOrderList.SkipWhile(turn => !Acts(turn))];
        if (_actionOrderList.Count == 0) CreateActionOrder();
        // All may be too slow to have a turn: then each gets one, the quickest first.
        if (!_actionOrderList.Exists(Acts)) _actionOrderList = [.. _battleMemberList.Where(member => member is { InBattle: true, Hp: > 0 })
            .OrderByDescending(member => member.battleParamater.Agi).Select((member, i) => new ActionInfo(member, i))];
        if (_actionOrderList.Find(Acts) is not { } turn) return;
        _actionOrderList.RemoveRange(0, _actionOrderList.IndexOf(turn) + 1);
        var next = turn.instance;
        if (next.IsParty) _lastStyleId = next.battleParamater.imageId;
        _enemySkillSkipCount--;
        next.BattleAttack();
    }

    /// <summary>Whoever has fallen has no more turns.</summary>
    public void BattleActionDelete(BattleStyle fallen) => _actionOrderList.RemoveAll(turn => turn.instance == fallen);

    /// <summary>Whom somebody could reach, in any order.</summary>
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

    /// <summary>A tap on a skill calls for it, a second one takes that back. A fourth pushes the first one out.</summary>
    public void SkillReserve(SkillReserveInfo reserveInfo)
    {
        if (_skillReserveList.RemoveAll(reserved => reserved.reserveNoObj == reserveInfo.reserveNoObj) == 0)
        {
            if (_skillReserveList.Count >= MostReserved) _skillReserveList.RemoveAt(0);
            _skillReserveList.Add(reserveInfo);
        }
        UpdateReserveNo();
    }

    public void SkillReserveDelete(SceneObject reserveNoObj)
    {
        if (_skillReserveList.RemoveAll(reserved => reserved.reserveNoObj == reserveNoObj) > 0) UpdateReserveNo();
    }

    public void UpdateReserveNo()
    {
        foreach (var slot in _ReserveObjList)
            slot.battleStyleSkill.UpdateReserveText(slot.skillNo, _skillReserveList.FindIndex(reserved => reserved.reserveNoObj == slot.reserveNoObj) + 1);
    }
}
