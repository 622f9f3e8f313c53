namespace MirelQuorin;

/// <summary>Data for a fight, and the report about it. The game uses them through <c>BattleEntity</c>.</summary>
public abstract class BattleRecords
{
    public class BattleInfo
    {
        public int battle_count;
        public string continue_flag;

        /// <summary>Price in ジェム for going on after a defeat.</summary>
        public int continue_price;
        public string battle_name;
        public string story_id;
        public string bg_image_id;
        public string bg_image_folder;
        public int clear_count;
    }

    /// <summary>A wave of enemies.</summary>
    public class BattleStepInfo
    {
        public int battle_step;
        public string formation_id;

        /// <summary>The ending of the name of the cue sheet with its music.</summary>
        public string bgm_no;
        public string total_mp;
        public int total_agi;
        public List<UserPartyDto.PartyStyleInfo> quest_monster_list;
    }

    /// <summary>How much damage one colour does to another.</summary>
    public class StyleTypeInfo
    {
        public int style_type_id;
        public List<ParamInfo> param_list;
    }

    public class ParamInfo
    {
        public int style_type_id;

        /// <summary>Percentage that is added to the damage.</summary>
        public int effect_param;
    }

    /// <summary>What the player or a party member has gained by a fight.</summary>
    public class ExpInfo
    {
        public string user_id;
        public string chara_id;
        public string chara_name;
        public string style_id;
        public string style_name;
        public string image_id;
        public string add_exp;
        public int before_lv;

        /// <summary>Experience within the level, like all values of this kind.</summary>
        public int before_exp;
        public int before_need_exp;
        public int before_stamina;
        public int before_stamina_max;
        public int after_lv;
        public int after_exp;
        public int after_need_exp;
        public int after_stamina;
        public int after_stamina_max;
        public StyleEntity.CharaInfo? chara_info;
        public List<string> message_list;
    }

    /// <summary>The client's report of a fight.</summary>
    public class BattleLog
    {
        public int battle_step;

        /// <summary>Seconds; 0 if the fight was lost.</summary>
        public int clear_time;
        public int alive_count;
        public int continue_count;
        public int party_action_count;
        public int enemy_action_count;
        public int total_party_hp;
        public int total_enemy_hp;
        public int total_last_hp;
        public int total_attack;
        public int total_damage;

        /// <summary>Healing of the enemies only.</summary>
        public int total_recovery;
    }

    /// <summary>The HP that a fighter has left after a fight in the forest.</summary>
    public class BattleParamLog
    {
        public string style_id;
        public int hp;
        public int max_hp;
        public string pos_id;
    }
}
