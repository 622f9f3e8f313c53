/*
 * Turns master skills into client records, and merges in the values of an orb when one is given.
 * Skills goes through a Style's skill ids, calls Describe with a neutral strength, and then
 * replaces the placeholder ids and the open flag. Describe finishes the effect list first, since
 * the description and add_mp are both worked out from that list.
 */
namespace MirelQuorin.Backend;

public sealed partial class MasterRecords
{
    /// <summary>
    /// Effects whose value is multiplied by the strength passed to Describe. Other types grow only
    /// with the level and the orb.
    /// </summary>
    static readonly HashSet<EffectType> DamageEffects =
        [EffectType.ParamDamage, EffectType.ThroughDamage, EffectType.NoGuardDamage, EffectType.UnAvoidDamage];

    /// <summary>Returns the skills of a Style at a level, without awakenings.</summary>
    List<SkillEntity.SkillInfo> Skills(Style style, int level) => style.skill_ids.ConvertAll(id =>
    {
        var info = Describe(master.Skills[id], level, 1);
        info.style_id = info.skill_org_id = style.style_id;
        // Describe marks a skill as open, so the flag is set again here. A skill opens at exactly
        // its open_lv: with open_lv 10, level 9 is closed and level 10 is open.
        info.open_flag = Flag(level >= master.Skills[id].open_lv);
        return info;
    });

    /// <summary>Describes a skill at its user's level. The values of its orb are added.</summary>
    public SkillEntity.SkillInfo Describe(Skill skill, int level, float strength, Orb? orb = null)
    {
        // A count of 0 and a rate of 100 are kept as they are, whatever the orb adds. Other rates
        // are capped: 80 with an orb's 30 gives 100, not 110.
        var effects = skill.skill_effect_list.Select(effect => new SkillEntity.SkillEffectInfo
        {
            effect_type_id = effect.effect_type_id,
            effect_param = Param(effect),
            effect_count = effect.effect_count == 0 ? 0 : effect.effect_count + (orb?.effect_count ?? 0),
            effect_rate = effect.effect_rate == 100 ? 100 : Math.Min(100, effect.effect_rate + (orb?.effect_rate ?? 0)),
            target_type_id = effect.target_type_id,
            range_type_id = effect.range_type_id,
            range_id = effect.range_id,
        }).ToList();
        // The orb's own effects join after Param has run, so level, strength and the orb's
        // percentage don't change them.
        if (orb != null) effects.AddRange(orb.skill_effect_list);
        // Screens show add_mp, but the fight reads only the effects.
        if (orb is { add_mp: > 0 })
            effects.Add(new()
            {
                effect_type_id = (int)EffectType.MpRecovery,
                effect_param = orb.add_mp,
                effect_rate = 100,
                target_type_id = (int)TargetType.ALLY,
                range_type_id = (int)TargetRangeType.SELF,
            });
        // add_mp sums the recovery effects of the skill and the orb, including the one made from
        // orb.add_mp above, so adding orb.add_mp here would count it twice.
        return new()
        {
            style_id = "0",
            user_style_id = "0",
            skill_id = skill.skill_id,
            skill_type_id = (int)skill.Type,
            skill_lv = "1",
            skill_org_id = "0",
            max_lv = "1",
            orb_display_flag = "0",
            orb_flag = Flag(orb != null),
            skill_name = skill.skill_name,
            description = master.SkillTexts.Describe(skill, effects),
            cost_mp = skill.cost_mp + (orb?.cost_mp ?? 0),
            add_mp = effects.Where(effect => effect.effect_type_id == (int)EffectType.MpRecovery).Sum(effect => effect.effect_param),
            cool_time = Math.Max(0, skill.cool_time + (orb?.cool_time ?? 0)),
            trigger_type_id = (int)skill.trigger_type_id,
            open_flag = "1",
            open_lv = Text(skill.open_lv),
            effect_id = skill.AnimationKind,
            icon_id = skill.Icon,
            skill_effect_list = effects,
        };

        // Adds the level's share, then strength for damage, then the orb's percentage, and cuts
        // off the fraction. With effect_param 100, param_per_lv 2, level 10, strength 1.5 and an
        // orb of 10: 120, 180, 198.
        int Param(SkillEntity.SkillEffectInfo effect)
        {
            var param = effect.effect_param + skill.param_per_lv * level;
            if (DamageEffects.Contains((EffectType)effect.effect_type_id)) param *= strength;
            return (int)(param * (100 + (orb?.effect_param ?? 0)) / 100);
        }
    }
}
