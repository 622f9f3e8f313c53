namespace MirelQuorin;

/// <summary>Weapons, protectors and accessories.</summary>
public static class EquipmentEntity
{
    /// <summary>One piece.</summary>
    public class EqInfo
    {
        public string eq_id;
        public string user_eq_id;
        public int eq_type_id;
        public int style_type_id;

        /// <summary>The Style that wears it; "0" or empty if nobody does.</summary>
        public string style_id;
        public string slot_id;
        public string lock_flag;
        public string image_id;
        public int rarity;
        public string eq_name;
        public string comp_lv;
        public string max_lv;
        public string lv;
        public int exp;
        public int need_exp;
        public int total_exp;
        public int sell_gold;

        /// <summary>The cost of using it as material.</summary>
        public int exp_gold;
        public int exp_default;

        /// <summary>Experience for a piece of the same colour.</summary>
        public int exp_add;
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
        public float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;

        /// <summary>Picture id of the Style on which the piece has higher stats.</summary>
        public string style_target_id;
        public float style_target_rate;
        public int regist_date;
        public List<SkillEntity.SkillInfo> skill_list;
    }

    /// <summary>A piece at one of its levels.</summary>
    public class EqLvInfo
    {
        public string eq_id;
        public string lv;
        public int need_exp;
        public int total_exp;
        public int total_next_exp;
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
        public float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;
    }

    public class EqAwakeInfo
    {
        public string eq_id;
        public string max_lv;
        public int use_gold;
        public SkillEntity.SkillInfo? skill_info;
    }

    /// <summary>Chances that a material of one rarity awakens a piece.</summary>
    public class EqAwakeRateInfo
    {
        public string rarity;
        public AwakeRateInfo style_same_info;
        public AwakeRateInfo style_other_info;
    }

    /// <summary>Chances in percent.</summary>
    public class AwakeRateInfo
    {
        public string default_rate;

        /// <summary>For a material at its highest level, and for items.</summary>
        public string max_rate;
    }
}
