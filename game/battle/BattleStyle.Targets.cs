using static MirelQuorin.EffectType;

namespace MirelQuorin;

// The targets of an effect, and the choice of a skill for enemies and in auto mode.
public sealed partial class BattleStyle
{
    /// <summary>Returns the targets of an effect. <paramref name="side"/> overrides the effect's own side.</summary>
    public List<BattleStyle> GetTargetList(SkillEntity.SkillEffectInfo effect, int? side = null)
    {
        var type = (EffectType)effect.effect_type_id;
        var candidates = View.AttackTarget(IsParty, side ?? effect.target_type_id, type == Endurence);
        if (candidates.Count == 0) return candidates;
        switch ((TargetRangeType)effect.range_type_id)
        {
            case TargetRangeType.SELF: return [this];
            case TargetRangeType.COUNT:
                var order = type is HpRecoveryRate or HpRecoveryAction ? candidates.OrderBy(candidate => candidate.Hp) : candidates.AsEnumerable();
                return [.. order.Take(effect.range_id)];
            case TargetRangeType.STYLE: return candidates.FindAll(candidate => candidate.battleParamater.styleTypeId == effect.range_id);
            case TargetRangeType.ROLE: return candidates.FindAll(candidate => candidate.battleParamater.styleRoleId == effect.range_id);
            case TargetRangeType.FORMATION: return candidates.FindAll(candidate => IsIn(candidate.PosNo, effect.range_id));
            default: return [];
        }
    }

    /// <summary>1 to 3 are the lines from the front to the back, 4 to 6 the lanes across them.</summary>
    public static bool IsIn(int posNo, int line) => posNo is >= 1 and <= 9
        && (line is >= 1 and <= 3 && (posNo - 1) / 3 == line - 1 || line is >= 4 and <= 6 && (posNo - 1) % 3 == line - 4);

    /// <summary>Chooses a skill at random from those that make sense now. Returns its index in the list, or -1.</summary>
    public int IsSkillAction(BattleEntity.MpInfo mpInfo)
    {
        var fitting = new List<int>();
        for (var i = 0; i < skillList.Count; i++)
            if (skillList[i] is { waitTime: 0 } skill && skill.cost_mp < mpInfo.mpIntTotal && MakesSense(skill, mpInfo)) fitting.Add(i);
        return fitting.Count == 0 ? -1 : fitting[Dice.Below(fitting.Count)];
    }

    bool MakesSense(SkillEntity.SkillInfo skill, BattleEntity.MpInfo mpInfo)
    {
        if (skill.skill_effect_list is not { Count: > 0 } effects)
        {
            Log.Error("skill effectがない！！");
            return false;
        }
        var side = IsParty ? View._battleMemberLeftList : View._battleMemberRightList;
        var sense = true;
        foreach (var effect in effects)
        {
            var alone = effect.range_type_id == (int)TargetRangeType.SELF;
            bool Anyone(Predicate<BattleStyle> has) => alone ? has(this) : side.Exists(has);
            static Predicate<BattleStyle> Has(EffectType from, EffectType to) =>
                who => who.effectStatusList.Exists(status => status.effectTypeId >= (int)from && status.effectTypeId <= (int)to);
            sense = (EffectType)effect.effect_type_id switch
            {
                HpRecoveryRate or HpRecoveryAction => (sense || !alone) && Anyone(who => who.Hp < who.battleParamater.MaxHp),
                DebufRecovery => Anyone(Has(DeBufMin, DeBufMax)),
                StateRecovery => Anyone(Has(BadStatusMin, BadStatusMax)),
                // Each blow uses up a hit of every BarrierBlock that the fighter holds, so a second one would be useless.
                BarrierBlock => sense && !IsStateEffect(BarrierBlock, this),
                MpRecovery => sense && mpInfo.mpMaxTotal - mpInfo.mpIntTotal >= effect.effect_param,
                _ => sense,
            };
        }
        return sense;
    }
}
