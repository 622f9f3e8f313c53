/*
 * Carries out one skill turn: BattleSkill settles the fighter's lasting effects, pays the MP,
 * resolves every effect against its targets and then hands over to Perform. Resolving fills
 * _actionList with an entry for each pair of effect and target. Status changes, MP recovery and
 * skill breaks take hold at once, while damage and healing are only recorded there and reach the
 * HP when SkillHit plays the list. The list must therefore be complete before Perform starts.
 */
using static MirelQuorin.EffectType;

namespace MirelQuorin;

// Skills. All effects are worked out first, then the skill is shown.
public sealed partial class BattleStyle
{
    Timer? _AcSkill1TimeEnemy, _AcSkill2TimeEnemy;

    /// <summary>Whether a skill has begun and hasn't struck yet.</summary>
    bool _isSkillOn;

    /// <summary>Uses a skill by its place in the list.</summary>
    public void BattleSkill(int skillKey)
    {
        // Recovery and poison come first. If poison fells the fighter, the turn ends here and no
        // MP is spent.
        if (!OnEffectStatus())
        {
            OnDeadAction();
            return;
        }
        // SkillBreak shortens the list, so the key may lie past its end: with two skills left, key
        // 3 picks index 1.
        var skill = skillList[Math.Min(skillKey, skillList.Count - 1)];
        if (IsParty) BattleUIView.Instance.UpdatePartyMp(skill.cost_mp, true);
        else
        {
            BattleUIView.Instance.UpdateEnemyMp(skill.cost_mp, true);
            CoolDown(skill, skillKey);
        }
        // One roll for the whole skill, so all its damage effects share the same boost. A failed
        // roll gives 0.
        var up = skill.skill_effect_list.Find(effect => effect.effect_type_id == (int)AttackSkillUp) is { } boost && Dice.Succeeds(boost.effect_rate)
            ? boost.effect_param : 0;
        // The last living opponent on the field who holds BarrierBlock, or null.
        var blocker = (IsParty ? View._battleMemberRightList : View._battleMemberLeftList)
            .FindLast(member => member.InBattle && member.Hp > 0 && IsStateEffect(BarrierBlock, member));
        _actionList = [];
        // While this is set, OnBadStausDisplay and EffectTypeBarrierActivate return at once, so
        // the signs don't give away the outcome before the blow. The finally block resets it even
        // after an exception; otherwise the signs would stay frozen.
        View.isResolving = true;
        try
        {
            Resolve(skill, up, blocker);
        }
        finally
        {
            View.isResolving = false;
        }
        // The user's own entry has no effectInfo. SkillHit only takes the sound of the blow from
        // it, and Perform ignores it when it looks for opponents among the targets.
        _actionList.Add(new() { targetObj = Object, battleAction = BattleAction.SKILL, isMyData = true, effectId = skill.effect_id });
        CountAction();
        ShowTargetMarks(true);
        Perform(skill, skillKey);
    }

    /// <summary>Starts the cooldown of an enemy's skill. Only the first two skills become ready again before the next wave.</summary>
    void CoolDown(SkillEntity.SkillInfo skill, int skillKey)
    {
        // The timer callbacks hold the skill itself and not its index, so they still reach the
        // right one after SkillBreak has shifted the list.
        skill.waitTime = skill.cool_time;
        if (skillKey == 0) _AcSkill1TimeEnemy = After(skill.cool_time, () => skill.waitTime = 0);
        else if (skillKey == 1) _AcSkill2TimeEnemy = After(skill.cool_time, () => skill.waitTime = 0);
    }

    void Resolve(SkillEntity.SkillInfo skill, int up, BattleStyle? blocker)
    {
        var reached = new Dictionary<(int, int, int), List<BattleStyle>>();
        var charmed = IsStateEffect(Enchant, this);
        foreach (var effect in skill.skill_effect_list)
        {
            var type = (EffectType)effect.effect_type_id;
            if (type is AttackSkillUp or AttackSkillAdd) continue;
            // Enchant swaps the sides: damage meant for ENEMY goes to ALLY, so the blocker doesn't
            // draw it. Other target types stay as they are.
            var side = !charmed ? effect.target_type_id : (TargetType)effect.target_type_id switch
            {
                TargetType.ALLY => (int)TargetType.ENEMY,
                TargetType.ENEMY => (int)TargetType.ALLY,
                _ => effect.target_type_id,
            };
            // Effects with the same range reach the same targets. A fighter with BarrierBlock takes all damage.
            var aim = (side, effect.range_type_id, effect.range_id);
            // The blocker replaces the stored targets, so a later effect with the same aim, such
            // as a debuff, reaches only the blocker too. A debuff listed before the damage still
            // reaches the normal targets.
            if (blocker != null && side == (int)TargetType.ENEMY && IsDamage(type)) reached[aim] = [blocker];
            else if (!reached.ContainsKey(aim)) reached[aim] = GetTargetList(effect, side);
            foreach (var target in reached[aim]) _actionList!.Add(Resolve(effect, type, side, target, up, target == blocker));
        }
    }

    static bool IsDamage(EffectType type) => type is >= ParamDamage and <= UnAvoidDamage;

    BattleEntity.ActionInfo Resolve(SkillEntity.SkillEffectInfo effect, EffectType type, int side, BattleStyle target, int up, bool blocked)
    {
        var entry = new BattleEntity.ActionInfo { targetObj = target.Object, battleAction = BattleAction.SKILL, effectInfo = effect };
        switch (type)
        {
            // Takes effect_param as it is; the boost only enters through CalcDamage.
            case FixDamage:
                (entry.isDamage, entry.damageParam, entry.isBlock) = (true, effect.effect_param, blocked);
                break;
            case >= ParamDamage and <= UnAvoidDamage:
                (entry.isDamage, entry.isBlock) = (true, blocked);
                CalcDamage(entry, effect, up);
                break;
            case HpRecoveryRate:
                (entry.isRecovary, entry.recovaryParam) = (true, (int)(target.LessRecovery(effect.effect_param) / 100 * target.battleParamater.MaxHp));
                break;
            case HpRecoveryAction:
                (entry.isRecovary, entry.recovaryParam) = (true, PartOf(target.battleParamater.MaxHp, effect.effect_param));
                // The user's own effect loses a turn when this action ends, so it gets one more. Fighters with the same style id get it as well.
                var turns = effect.effect_count - (target.battleParamater.styleId == battleParamater.styleId ? 0 : 1);
                // The healing recorded above counts as the first turn. With effect_count 3,
                // another fighter gets 2 more turns and the user 3, one of which goes when this
                // turn ends.
                if (effect.effect_count >= 1) target.AddEffectStatus(type, effect.effect_param, turns);
                break;
            case DebufRecovery:
                // Marks the entry as healing, so that EffectOf picks the healing effect. Recover
                // leaves the HP alone for this type.
                entry.isRecovary = true;
                target.Cure(curable);
                break;
            case StateRecovery:
                entry.isRecovary = true;
                target.Cure(ailments);
                break;
            case MpRecovery:
                entry.isRecovary = true;
                RecoverMp(effect, side);
                break;
            case BarrierBlock or >= BufMin and <= BufMax:
                entry.onEffect = Dice.Succeeds(effect.effect_rate);
                // Without onEffect, ShowStatus shows no sign for a buff, whereas a failed debuff
                // shows a miss.
                if (!entry.onEffect) break;
                target.AddEffectStatus(effect);
                break;
            case >= DeBufMin and <= DeBufMax: entry.onEffect = target.ApplyDebuff(effect, Dice.Succeeds(effect.effect_rate)); break;
            case >= BadStatusMin and <= BadStatusMax: entry.onEffect = target.ApplyAilment(effect, Dice.Percent()); break;
            // If the roll fails, no case applies and onEffect stays false.
            case BufRelease when Dice.Succeeds(effect.effect_rate):
                // Takes effect_count off each entry of these types: 2 off 3 leaves 1, and -1
                // removes them entirely.
                foreach (var boost in boosts) target.SubEffectStatus((int)boost, effect.effect_count);
                break;
            case EffectType.SkillBreak when Dice.Succeeds(effect.effect_rate):
                target.SkillBreak();
                entry.onEffect = true;
                break;
        }
        return entry;
    }

    /// <summary>Disables a random skill until the next wave. The last one of the list is safe, unless it is the only one.</summary>
    public void SkillBreak()
    {
        if (skillList.Count == 0) return;
        var skill = skillList[Dice.Below(Math.Max(1, skillList.Count - 1))];
        _SkillView?.SkillBreakActive(skill.skill_id, false);
        skillList.Remove(skill);
    }

    public void SkillBreakWaveReturn()
    {
        // The filter runs during the loop but walks the backup list, so adding to skillList
        // doesn't disturb it.
        foreach (var skill in skillListBackup.Where(skill => !skillList.Contains(skill)))
        {
            skillList.Add(skill);
            _SkillView?.SkillBreakActive(skill.skill_id, true);
        }
    }
}
