namespace MirelQuorin;

/// <summary>Characters and their Styles.</summary>
public static class StyleEntity
{
    public class CharaInfo
    {
        public string chara_id;
        public string chara_name;
        public string lv;
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
        public string story_text;
        public BaseParamInfo base_param_info;
        public BaseParamInfo add_param_info;
    }

    public class StyleInfo
    {
        public string user_id;
        public string chara_id;
        public string style_id;

        /// <summary>"0" for the Style itself; any other number for a further copy.</summary>
        public string user_style_id;
        public string image_id;

        /// <summary>A <see cref="StyleType"/>.</summary>
        public int style_type_id;
        public int style_role_id;
        public int rarity;
        public int base_rarity;
        public string style_name;
        public string chara_name;

        /// <summary>The highest level after all awakenings.</summary>
        public string comp_lv;

        /// <summary>The highest level at present.</summary>
        public string max_lv;
        public string lv;
        public int exp;
        public int need_exp;
        public int total_exp;
        public string gift_lv;
        public int gift_exp;
        public int gift_need_exp;
        public string total_score;
        public string total_mp;
        public BaseParamInfo base_param_info;
        public TotalParamInfo total_param_info;
        public List<SkillEntity.SkillInfo> skill_list;
        public List<string> gift_item_list;

        /// <summary>Pages are separated by an empty line.</summary>
        public string first_text;
        public string story_text;
        public string story_id;

        /// <summary>"1" if an event trains this Style, so that the player can't raise it.</summary>
        public string grow_flag;

        /// <summary>"1" for a copy that can only pass on its skill, and is left out of most lists.</summary>
        public string skill_flag;
        public int regist_date;
        public string revo_flag;
        public string max_rarity;
    }

    /// <summary>A fighter on either side.</summary>
    public class BattleStyleInfo
    {
        public string user_id;
        public string chara_id;
        public string style_id;
        public string image_id;
        public int style_type_id;
        public int style_role_id;
        public int rarity;
        public string style_name;
        public string chara_name;
        public string lv;
        public int total_mp;
        public int max_hp;

        /// <summary>Remaining HP; -1 for full HP.</summary>
        public int hp_now = -1;
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
        public float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;
        public List<string> effect_type_list;
        public List<SkillEntity.SkillInfo> skill_list;
    }

    /// <summary>A Style at one of its levels.</summary>
    public class StyleLvInfo
    {
        public string style_id;
        public string lv;
        public int need_exp;
        public int total_exp;
        public int total_next_exp;
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
        public SkillEntity.SkillInfo? skill_info;
    }

    /// <summary>The cost and the result of one awakening.</summary>
    public class StyleAwakeInfo
    {
        public string style_id;
        public string max_lv;
        public int use_gold;
        public int item_count;
        public SkillEntity.SkillInfo? skill_info;
    }

    public class BaseParamInfo
    {
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
    }

    public class TotalParamInfo
    {
        public int hp, atk, def, skt, agi;
        public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
        public float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;
    }

    /// <summary>The state of a Style in the forest.</summary>
    public class QuestStyleInfo
    {
        public string user_id;
        public string style_id;
        public int hp;
        public int max_hp;
        public int rarity;
        public int total_score;
        public string chara_id;
    }

    /// <summary>The position of a Style in a fight in the forest.</summary>
    public class QuestStylePosInfo
    {
        public string style_id;
        public int pos_id;
    }
}
