using static MirelQuorin.EffectType;

namespace MirelQuorin;

// Whom an effect reaches, and which skill somebody picks who isn't told.
public sealed partial class BattleStyle
{
    /// <summary>Whom an effect reaches now, seen from this one. <paramref name="side"/> overrules the effect's own.</summary>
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

    /// <summary>The skill that this one would use by itself: its place in the list, or -1.</summary>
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
                // Every blow wears all blocks that somebody holds: more of them are no more blows.
                BarrierBlock => sense && !IsStateEffect(BarrierBlock, this),
                MpRecovery => sense && mpInfo.mpMaxTotal - mpInfo.mpIntTotal >= effect.effect_param,
                _ => sense,
            };
        }
        return sense;
    }
}
