using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>An orb, which can be put on a skill. Its values are added to those of the skill.</summary>
public class Orb
{
    public required string orb_id;
    [StringLength(10)] public required string name;
    public int cost_mp, add_mp, cool_time;

    /// <summary>In percent of the skill's own strength.</summary>
    public int effect_param;
    public int effect_count, effect_rate;

    /// <summary>Additional effects of the skill.</summary>
    public List<SkillEntity.SkillEffectInfo> skill_effect_list = [];
    public required int sell_gold;
    public required string description;
}
