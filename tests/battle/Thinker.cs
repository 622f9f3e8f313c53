/*
 * Plays the left side of a battle: every tenth call of Look, which counts as a frame, ranks the
 * usable skill slots. Look first works out the average blow of each side, the unit in which Worth,
 * Harm and Heal express an effect as turns. Worth sums a skill over its effects and their targets,
 * and that sum divided by the price ranks the slot. The best slot goes to the battle view and
 * stays in chosen, so that the next decision can favour or replace it.
 */
using static MirelQuorin.EffectType;

namespace MirelQuorin.Tests;

/// <summary>
/// A player who thinks: compares the value of each available skill now with its price, and saves up for the best one. Values are counted in turns: of blows
/// that are dealt, healed or prevented.
/// </summary>
sealed class Thinker
{
    /// <summary>Frames between two decisions.</summary>
    const int DecisionInterval = 10;
    /// <summary>
    /// A skill is ranked by worth / (cost + Moment), so a free one divides by 15 and not by zero,
    /// and one for 25 by 40. With KeepChoiceFactor a rival must be more than 1.25 times as good to
    /// replace a waiting choice.
    /// </summary>
    const float Moment = 15, KeepChoiceFactor = 1.25f, MpPerTurn = 22, DefeatBonus = 3;

    int frames;
    BattleView.SkillReserveInfo? chosen;

    static BattleView View => BattleView.Instance;
    static IEnumerable<BattleStyle> Ours => View._battleMemberLeftList.Where(member => member is { InBattle: true, Hp: > 0 });
    static IEnumerable<BattleStyle> Theirs => View._battleMemberRightList.Where(enemy => enemy.Hp > 0);

    public void Look()
    {
        if (++frames % DecisionInterval != 0 || !Ours.Any() || !Theirs.Any()) return;
        var waiting = chosen != null && Shows(chosen, "_Chosen");
        var (ours, theirs) = (Blow(Ours, Theirs), Blow(Theirs, Ours));
        BattleView.SkillReserveInfo? best = null;
        var most = 0f;
        foreach (var slot in View._ReserveObjList)
        {
            var member = slot.battleStyleSkill._battleStyle;
            if (slot.skillId == "" || !member.InBattle || !slot.battleStyleSkill.IsUsable(slot.skillNo)
                || Shows(slot, "_WaiteTime") || !member.IsAction(true, slot.skillNo, true)) continue;
            var skill = member.skillList.Find(skill => skill.skill_id == slot.skillId);
            if (skill == null) continue;
            var worth = Worth(member, skill, ours, theirs) / (skill.cost_mp + Moment) * (waiting && slot == chosen ? KeepChoiceFactor : 1);
            // The strict comparison starts from 0, so a skill without worth is never chosen, and
            // the earlier slot wins a tie.
            if (worth > most) (best, most) = (slot, worth);
        }
        if (waiting && best == chosen) return;
        if (waiting) View.SkillReserve(chosen!);
        if (best != null) View.SkillReserve(best);
        chosen = best;
    }

    static bool Shows(BattleView.SkillReserveInfo slot, string part) => slot.reserveNoObj.Find(part)?.Shown == true;

    /// <summary>
    /// Average throws on an empty sequence, so Look leaves early when a side has nobody. The result
    /// is at least 1 because it is a divisor later.
    /// </summary>
    static float Blow(IEnumerable<BattleStyle> from, IEnumerable<BattleStyle> to) =>
        Math.Max(1, from.Average(one => to.Average(other => Blow(one.battleParamater.Atk, other.battleParamater.Def))));

    /// <summary>
    /// Strength and defence of 100 give 10000 / 200 / 2 = 25, and a defence of 0 gives 50.
    /// </summary>
    static float Blow(float strength, float defence) => strength * strength / Math.Max(1, strength + defence) / 2;

    static float Worth(BattleStyle member, SkillEntity.SkillInfo skill, float ours, float theirs)
    {
        float worth = 0;
        foreach (var effect in skill.skill_effect_list)
            worth += member.GetTargetList(effect).Sum(target => Worth(member, effect, target, ours, theirs)) * Math.Min(1, effect.effect_rate / 100);
        return worth;
    }

    static float Worth(BattleStyle member, SkillEntity.SkillEffectInfo effect, BattleStyle target, float ours, float theirs)
    {
        var (param, count, type) = (effect.effect_param, effect.effect_count, (EffectType)effect.effect_type_id);
        var (me, they) = (member.battleParamater, target.battleParamater);
        switch (type)
        {
            case FixDamage: return Harm(target, param, ours);
            case >= ParamDamage and <= UnAvoidDamage:
                var defence = type == NoGuardDamage ? 0 : they.Def;
                // "% 3 + 1" leads from type 1 to 2 to 3 and back to 1. Type 3 against 1 gets .8,
                // type 2 against 1 gets 1.25, equal types get 1.
                var colour = me.styleTypeId % 3 + 1 == they.styleTypeId ? .8f : they.styleTypeId % 3 + 1 == me.styleTypeId ? 1.25f : 1;
                var darkness = BattleStyle.IsStateEffect(Darkness, member) ? .5f : 1;
                return Harm(target, (.3f * Blow(me.Atk, defence) + .7f * Blow(me.Skt, defence)) * param / 100 * colour * darkness, ours);
            case HpRecoveryRate: return Heal(target, param, theirs);
            case HpRecoveryAction: return Heal(target, param * (1 + .7f * count), theirs);
            case MpRecovery: return param / MpPerTurn;
            case StateRecovery: return target.effectStatusList.Count(status => status.effectTypeId is >= (int)Poison and <= (int)Silence) * 1.2f;
            case DebufRecovery: return target.effectStatusList.Count(status => status.effectTypeId is > (int)DeBufMin and < (int)DeBufMax) * .5f;
            case BarrierAttack or BarrierSkill or BarrierDamage or BarrierBlock: return BattleStyle.IsStateEffect(type, target) ? .2f : Math.Max(1, count);
            case BarrierState: return .6f;
            case AtkUp or SktUp or AtkDown or SktDown or DefUp or DefDown or DamageCut or AvdUp:
                return param / 100f * count * (BattleStyle.IsStateEffect(type, target) ? .4f : .9f);
            case CriRateUp or CriDamageUp: return param / 200f * count;
            case BufRelease: return target.effectStatusList.Count(status => status.effectTypeId is > (int)BufMin and < (int)BufMax) * .4f;
            // A target that already has the status fails this guard and ends in the default case,
            // worth 0.
            case >= BadStatusMin and <= BadStatusMax when !BattleStyle.IsStateEffect(type, target):
                var lands = Math.Clamp(1 - BattleStyle.RegistParam(effect, target) / 100, 0, 1);
                // Poison can't take more than the target has left: 5 percent of 1000 with a count
                // of 4 is 200, but with 150 Hp left and blows of 50 it is worth 3 turns.
                return lands * (type switch
                {
                    Poison => Math.Min(target.Hp, they.MaxHp * param / 100f * count) / ours,
                    Sleep => .6f * count,
                    Paralysis => 1f * count,
                    Confusion or Enchant => 1.3f * count,
                    Darkness => .5f * count,
                    Curse => .7f * count,
                    _ => .35f * count,
                });
            default: return 0;
        }
    }

    /// <summary>A fallen enemy no longer attacks.</summary>
    static float Harm(BattleStyle target, float damage, float ours) => Math.Min(damage, target.Hp) / ours + (damage >= target.Hp ? DefeatBonus : 0);

    /// <summary>
    /// Only missing Hp counts, so a full target yields 0. With 300 of 1000 Hp, 50 percent and blows
    /// of 100, it is 500 / 100 = 5, times 1.6 because 300 is below 350.
    /// </summary>
    static float Heal(BattleStyle target, float percent, float theirs)
    {
        var (hp, most) = (target.Hp, target.battleParamater.MaxHp);
        return Math.Min(most - hp, percent / 100 * most) / theirs * (hp < most * .35f ? 1.6f : 1);
    }
}
