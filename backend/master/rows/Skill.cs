using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A skill or an ability. An ability has a trigger instead of a price.</summary>
public class Skill
{
    public required string skill_id;
    [StringLength(10)] public required string skill_name;
    public int cost_mp, cool_time;
    public TriggerType trigger_type_id;

    /// <summary>The level of a Style at which it becomes available.</summary>
    public int open_lv;
    public required List<SkillEntity.SkillEffectInfo> skill_effect_list;

    /// <summary>Added to the strength of its effects for each level of its user.</summary>
    public float param_per_lv;

    /// <summary>Its picture. If empty, the skill's own id is used.</summary>
    public string icon_id = "";

    public SkillType Type => trigger_type_id == 0 ? SkillType.SKILL : SkillType.ABILITY;

    public string Icon => icon_id == "" ? skill_id : icon_id;

    /// <summary>The kind of its animation and sound: 1 attack, 2 healing, 3 strengthening, 4 weakening, 5 ailment.</summary>
    public int AnimationKind => skill_effect_list.Select(effect => effect.effect_type_id / 1000).Where(kind => kind < 6).DefaultIfEmpty(3).Min();
}
