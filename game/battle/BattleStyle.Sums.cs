using static MirelQuorin.EffectType;

namespace MirelQuorin;

// Sums of one type of effect over abilities, lasting effects, formations and skills.
public sealed partial class BattleStyle
{
    /// <summary>ATTACK abilities count only for normal attacks. DAMAGE abilities never count here, because they act after the blow.</summary>
    public float AbilityEffectParamFloat(int effectTypeId, int triggerTypeId, BattleAction battleAction, BattleStyle holder)
    {
        if (IsStateEffect(AbilityNone, this) || triggerTypeId == (int)TriggerType.DAMAGE) return 0;
        if (triggerTypeId == (int)TriggerType.ATTACK && battleAction != BattleAction.ATTACK) return 0;
        float sum = 0;
        foreach (var ability in holder.abilityList)
            if (ability.trigger_type_id == triggerTypeId)
                foreach (var effect in ability.skill_effect_list)
                    if (effect.effect_type_id == effectTypeId && Dice.Succeeds(effect.effect_rate)) sum += effect.effect_param;
        return sum;
    }

    /// <summary>The same as a whole number.</summary>
    public int AbilityEffectParamInt(int effectTypeId, int triggerTypeId, BattleAction battleAction, BattleStyle holder) =>
        (int)AbilityEffectParamFloat(effectTypeId, triggerTypeId, battleAction, holder);

    public static int StateEffectParamInt(int effectTypeId, BattleStyle holder)
    {
        var sum = 0;
        foreach (var status in holder.effectStatusList)
            if (status.effectTypeId == effectTypeId) sum += status.effectParam;
        return sum;
    }

    public static float StateEffectParamFloat(int effectTypeId, BattleStyle holder) => StateEffectParamInt(effectTypeId, holder);

    public static int FormationEffectParamInt(int effectTypeId, BattleStyle holder)
    {
        var sum = 0;
        foreach (var place in holder.IsParty ? View.formationEffectLeftList : View.formationEffectRightList)
            if (place.pos_no.ToInt() == holder.PosNo)
                foreach (var effect in place.party_effect_list ?? [])
                    if (effect.effect_type_id == effectTypeId
                        && (effect.style_role_id == UserPartyDto.PartyEffectInfo.EveryRole || effect.style_role_id == holder.battleParamater.styleRoleId))
                        sum += effect.effect_param;
        return sum;
    }

    public static float FormationEffectParamFloat(int effectTypeId, BattleStyle holder) => FormationEffectParamInt(effectTypeId, holder);

    /// <summary>Sums up an effect over all skills of the holder, not only the one in use. AttackSkillAdd grows as the holder loses HP.</summary>
    public static int SkillEffectParamInt(int effectTypeId, BattleStyle holder)
    {
        var sum = 0;
        foreach (var skill in holder.skillList)
            foreach (var effect in skill.skill_effect_list ?? [])
                if (effect.effect_type_id == effectTypeId && Dice.Succeeds(effect.effect_rate))
                    sum += effect.effect_param * (effectTypeId == (int)AttackSkillAdd ? holder.LostHpFactor : 1);
        return sum;
    }

    int LostHpFactor => ((float)Hp / battleParamater.MaxHp) switch { > .75f => 0, > .5f => 1, > .25f => 2, _ => 3 };

    /// <summary>Returns the holder's resistance to an ailment, in percent.</summary>
    public static float RegistParam(SkillEntity.SkillEffectInfo effectInfo, BattleStyle holder)
    {
        if (Ailment.Of(effectInfo.effect_type_id)?.Resistance is not { } figure) return 0;
        var guard = (int)figure.GuardUp;
        return figure.Read(holder.battleParamater) + StateEffectParamFloat(guard, holder) - StateEffectParamFloat(guard + 1000, holder);
    }
}
