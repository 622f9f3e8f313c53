using static MirelQuorin.EffectType;

namespace MirelQuorin;

// Normal attacks, and the end of every action: ActionComplete must be called once for each entry of _actionList.
public sealed partial class BattleStyle
{
    const float ActionPause = .3f;

    /// <summary>The entries of the running action; null between actions.</summary>
    List<BattleEntity.ActionInfo>? _actionList;

    /// <summary>The fighter who acts on this one, and whose ActionComplete must be called afterwards.</summary>
    BattleStyle? _actionObj;

    /// <summary>Takes a turn with a normal attack.</summary>
    public void BattleAttack()
    {
        if (Hp < 1)
        {
            Log.Info("BattleAttack HP:0");
            View.BattleAction();
            return;
        }
        if (!OnEffectStatus())
        {
            OnDeadAction();
            return;
        }
        if (!IsAction(false, -1, false))
        {
            Log.Info("BattleAttack 状態異常 : " + battleParamater.styleId);
            Pass();
            return;
        }
        AbilityTriggerEffect((int)TriggerType.ATTACK);
        var side = IsStateEffect(Confusion, this) ? TargetType.ALL : IsStateEffect(Enchant, this) ? TargetType.ALLY : TargetType.ENEMY;
        var candidates = View.AttackTarget(IsParty, (int)side, false);
        if (candidates.Count == 0)
        {
            Log.Info("攻撃対象がいないぞ!!");
            Pass();
            return;
        }
        Strike(candidates);
    }

    void Pass()
    {
        SubEffectStatus();
        View.BattleAction();
    }

    void Strike(List<BattleStyle> candidates)
    {
        var blocker = candidates.Find(candidate => IsStateEffect(BarrierBlock, candidate));
        if (blocker != null) Log.Info("ブロック発動");
        var target = blocker ?? candidates[0];
        var blow = CalcDamage(new()
        {
            targetObj = target.Object, battleAction = BattleAction.ATTACK, isDamage = true, isBlock = blocker != null,
        }, null);
        var own = new BattleEntity.ActionInfo { targetObj = Object, battleAction = BattleAction.ATTACK, isMyData = true };
        if (target.AbilityTriggerEffect((int)TriggerType.DAMAGE, ReflectAttack) is { } mirror)
            (own.isDamage, own.isMotion, own.damageParam, own.effectInfo) = (true, false, PartOf(blow.damageParam, mirror.effect_param), mirror);
        _actionList = [blow, own];
        ShowTargetMarks(true);
        CountAction();
        if (View._activeCounter) Announce("反撃");
        Speak(SoundConstants.STYLE_ATTACK);
        SoundBlow(_StyleRig.Data?.Clips.GetValueOrDefault(CommonConstants.STYLE_ACTION_ATTACK)?.Events.FirstOrDefault().Time ?? 0);
        var struck = false;
        PlayAction(CommonConstants.STYLE_ACTION_ATTACK, () =>
        {
            Hit();
            AttackAction();
        }).On(_ => Hit());

        // A blow hits exactly once, whether the animation has one event for it, several or none.
        void Hit()
        {
            if (struck) return;
            struck = true;
            AttackHit();
        }
    }

    /// <summary>Shows or hides the rings on the floor that mark the targets.</summary>
    void ShowTargetMarks(bool visible)
    {
        foreach (var action in _actionList ?? [])
            if (!action.isMyData) TargetOf(action)._Aim.Shown = visible;
    }

    void CountAction()
    {
        if (IsParty) View.battleLog.party_action_count++;
        else View.battleLog.enemy_action_count++;
    }

    /// <summary>Returns a percentage of a value, without overflow for the very high HP of bosses.</summary>
    static int PartOf(int figure, int percent) => (int)Math.Clamp((long)figure * percent / 100f, 0, int.MaxValue);

    void AttackAction()
    {
        if (!IsDown) PlayIdle();
        ActionComplete(InstanceId, true);
    }

    /// <summary>Marks an entry of the running action as done. After the last one a target may counter-attack; then the fight goes on.</summary>
    /// <param name="instanceId">The <see cref="InstanceId"/> of the entry's target.</param>
    public void ActionComplete(int instanceId, bool isMyData)
    {
        if (_actionList is not { } actions)
        {
            Log.Debug($"ActionComplete already : @{instanceId} thisID:{InstanceId}");
            return;
        }
        Log.Debug($"ActionComplete : {actions.Count}@{instanceId} thisID:{InstanceId}");
        var entry = actions.Find(action => !action.actionComplete && action.targetObj.InstanceId == instanceId && action.isMyData == isMyData);
        if (entry != null) entry.actionComplete = true;
        if (actions.Find(action => !action.actionComplete) is { } open)
        {
            Log.Debug($"未完了 @{open.targetObj.Name}\nid:{TargetOf(open).InstanceId}\nthisID:{InstanceId}\nAction:{open.battleAction}"
                + $"\ndamageParam:{open.damageParam}\nrecovaryParam:{open.recovaryParam}\nisMotion:{open.isMotion}");
            return;
        }
        if (Hp < 1)
        {
            OnDeadAction();
            return;
        }
        GameSpeed.Slowed = null;
        _SkillNameBg.Hide();
        SubEffectStatus();
        _actionList = null;
        if (!View._activeCounter && actions.Exists(action => action.battleAction == BattleAction.ATTACK))
            foreach (var struck in actions.Where(action => !action.isMyData).Select(action => TargetOf(action)))
                if (struck.Hp > 0 && struck.AbilityTriggerEffect((int)TriggerType.DAMAGE, CounterAttack) != null)
                {
                    View._activeCounter = true;
                    struck.BattleAttack();
                    return;
                }
        After(ActionPause, View.BattleAction);
    }

    static BattleStyle TargetOf(BattleEntity.ActionInfo action) => action.targetObj.Get<BattleStyle>()!;

    /// <summary>Whether no ailment keeps the fighter from acting.</summary>
    /// <param name="skillNo">The number of the skill's slot: Seal blocks the third.</param>
    public bool IsAction(bool isSkill, int skillNo, bool isReserve) => FindBlockingAilment(isSkill, skillNo, isReserve) == None;

    /// <summary>Returns the first ailment that prevents the action; <see cref="None"/> if there is none.</summary>
    public EffectType FindBlockingAilment(bool isSkill, int skillNo, bool isReserve)
    {
        foreach (var status in effectStatusList)
            if ((EffectType)status.effectTypeId is var type && type switch
            {
                Paralysis or Sleep => true,
                Confusion or Silence => isSkill,
                Seal => isSkill && skillNo == 3,
                Enchant => isSkill && isReserve,
                Curse => !isSkill,
                _ => false,
            }) return type;
        return None;
    }
}
