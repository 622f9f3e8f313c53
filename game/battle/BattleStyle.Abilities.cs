using static MirelQuorin.EffectType;

namespace MirelQuorin;

// Abilities. Unlike skills they are triggered by events of the fight.
public sealed partial class BattleStyle
{
    const float HealsAfter = .3f;

    static readonly EffectType[] curable =
    [
        AtkDown, DefDown, AgiDown, SktDown, AvdDown, CriRateDown, CriDamageDown, GuardRateDown, GuardDamageDown,
        .. Stat.Resistances.Select(stat => stat.GuardUp + 1000),
    ];

    static readonly EffectType[] ailments = [.. Ailment.All.Select(ailment => ailment.Type)];
    static readonly EffectType[] boosts = [.. Enumerable.Range((int)AtkUp, 12).Select(type => (EffectType)type)];

    /// <summary>Applies the abilities that have this trigger.</summary>
    public void AbilityTriggerEffect(int triggerTypeId)
    {
        if (IsStateEffect(AbilityNone, this)) return;
        foreach (var ability in abilityList.Where(ability => ability.trigger_type_id == triggerTypeId).ToArray())
            foreach (var effect in ability.skill_effect_list.ToArray())
            {
                var draw = Dice.Percent();
                if (draw > effect.effect_rate) continue;
                foreach (var target in GetTargetList(effect)) ApplyAbility(ability, effect, target, draw);
            }
    }

    void ApplyAbility(SkillEntity.SkillInfo ability, SkillEntity.SkillEffectInfo effect, BattleStyle target, float draw)
    {
        var type = (EffectType)effect.effect_type_id;
        if (type == Endurence)
        {
            // This effect works only once in a fight.
            battleParamater.Hp = 1;
            ShowHp();
            ability.skill_effect_list.Remove(effect);
            return;
        }
        if (target.Hp < 1) return;
        switch (type)
        {
            case HpRecoveryRate or HpRecoveryAction:
                var percent = target.LessRecovery(effect.effect_param);
                var heal = new BattleEntity.ActionInfo
                {
                    targetObj = target.Object, battleAction = BattleAction.SKILL, isMotion = false, isRecovary = true,
                    recovaryParam = (int)(percent / 100 * target.battleParamater.MaxHp),
                };
                After(HealsAfter, () => target.UpdateHp(this, heal, false));
                if (type == HpRecoveryAction) target.AddEffectStatus(type, effect.effect_param, effect.effect_count - 1);
                break;
            case DebufRecovery: target.Cure(curable); break;
            case StateRecovery: target.Cure(ailments); break;
            case MpRecovery: RecoverMp(effect, effect.target_type_id); break;
            case >= BufMin and <= BufMax:
                target.AddEffectStatus(effect);
                if (IsBarrier(type)) target.EffectTypeBarrierActivate((int)type);
                break;
            case >= DeBufMin and <= DeBufMax: target.ApplyDebuff(effect, succeeds: true); break;
            case >= BadStatusMin and <= BadStatusMax: target.ApplyAilment(effect, draw); break;
            case BufRelease:
                foreach (var boost in boosts) target.SubEffectStatus((int)boost, effect.effect_count);
                break;
        }
    }

    /// <summary>Reduces a recovery (in percent) by the fighter's RecoveryDown.</summary>
    float LessRecovery(float percent) =>
        StateEffectParamInt((int)RecoveryDown, this) is > 0 and var less ? Math.Max(0, (100f - less) / 100 * percent) : percent;

    void Cure(EffectType[] types)
    {
        foreach (var type in types) SubEffectStatus((int)type, -1);
    }

    /// <summary>Gives skill points to a side. It is called once for each target.</summary>
    void RecoverMp(SkillEntity.SkillEffectInfo effect, int side)
    {
        if (side == (int)TargetType.ALL) return;
        if (IsParty == (side == (int)TargetType.ALLY)) BattleUIView.Instance.UpdatePartyMp(effect.effect_param, false);
        else BattleUIView.Instance.UpdateEnemyMp(effect.effect_param, false);
    }

    /// <summary>Applies a debuff, unless a barrier blocks it. Debuffs against barriers reduce the barrier's hits.</summary>
    /// <param name="succeeds">Whether the debuff succeeds by its own chance. If not, it still uses up a hit of the barrier.</param>
    bool ApplyDebuff(SkillEntity.SkillEffectInfo effect, bool succeeds)
    {
        var type = (EffectType)effect.effect_type_id;
        if (IsStateEffect(BarrierState, this))
        {
            SubEffectStatus((int)BarrierState, 1);
            if (type != BarrierStateDown) return false;
        }
        if (!succeeds) return false;
        if (type is >= BarrierAttackDown and <= BarrierStateDown) SubEffectStatus((int)type - 1000, effect.effect_param);
        else AddEffectStatus(effect);
        return true;
    }

    /// <summary>Applies an ailment, unless a barrier or the fighter's resistance prevents it.</summary>
    bool ApplyAilment(SkillEntity.SkillEffectInfo effect, float draw)
    {
        if (IsStateEffect(BarrierState, this))
        {
            SubEffectStatus((int)BarrierState, 1);
            return false;
        }
        if (draw >= effect.effect_rate - RegistParam(effect, this)) return false;
        AddEffectStatus(effect);
        OnBadStausDisplay();
        return true;
    }

    /// <summary>Returns the effect of an ability that counters or reflects this blow; null if none does.</summary>
    public SkillEntity.SkillEffectInfo? AbilityTriggerEffect(int triggerTypeId, EffectType asked)
    {
        if (IsStateEffect(AbilityNone, this)) return null;
        SkillEntity.SkillEffectInfo? answer = null;
        foreach (var effect in abilityList.Where(ability => ability.trigger_type_id == triggerTypeId).SelectMany(ability => ability.skill_effect_list))
        {
            var draw = Dice.Percent();
            var rate = effect.effect_rate;
            // A barrier makes a counter-attack more likely.
            if ((EffectType)effect.effect_type_id == CounterAttack && effect.effect_param >= 1
                && (IsStateEffect(BarrierAttack, this) || IsStateEffect(BarrierDamage, this))) rate += effect.effect_param;
            if ((draw < rate || effect.effect_rate == 100) && effect.target_type_id == (int)TargetType.ALLY
                && (EffectType)effect.effect_type_id == asked && GetTargetList(effect).Count > 0) answer = effect;
        }
        return answer;
    }
}
