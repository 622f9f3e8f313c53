namespace MirelQuorin;

public static class SkillEntity
{
    /// <summary>A skill, or an ability, which takes effect without being chosen.</summary>
    public class SkillInfo
    {
        public string style_id;
        public string user_style_id;
        public string skill_id;
        public int skill_type_id;
        public string skill_lv;

        /// <summary>The Style that the skill comes from.</summary>
        public string skill_org_id;
        public string max_lv;
        public string orb_display_flag;
        public string orb_flag;
        public string skill_name;
        public string description;
        public int cost_mp;
        public int add_mp;

        /// <summary>Seconds.</summary>
        public int cool_time;
        public int max_count;
        public int trigger_type_id;
        public string open_flag;
        public string open_lv;
        public int effect_id;
        public string icon_id;
        public List<SkillEffectInfo> skill_effect_list;

        /// <summary>Used by the fight to count the time until an enemy can use the skill again.</summary>
        public int waitTime;
    }

    public class SkillEffectInfo
    {
        /// <summary>An <see cref="EffectType"/>.</summary>
        public int effect_type_id;
        public int effect_param;
        public int effect_count;

        /// <summary>Chance in percent.</summary>
        public float effect_rate;
        public int target_type_id;
        public int range_type_id;

        /// <summary>The number, colour, role or line of the targets: see <see cref="TargetRangeType"/>.</summary>
        public int range_id;
    }
}
