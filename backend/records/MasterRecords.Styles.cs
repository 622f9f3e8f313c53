/*
 * Builds a Style's record from the master tables and later completes its totals. Describe scales
 * the base stats for the given level and rarity, and fills the fields that depend on a player with
 * neutral values. FillTotals takes such a record, combines it with the character and the worn
 * equipment, and replaces its score and total stats.
 */
namespace MirelQuorin.Backend;

public sealed partial class MasterRecords
{
    /// <summary>Describes a Style at a level, without any player's changes.</summary>
    public StyleEntity.StyleInfo Describe(Style style, int level, Rarity rarity)
    {
        // Level and rarity multiply each other: 2 for the level and 1.5 for the rarity turn 100 hp
        // into 300. Agility has its own curve and ignores rarity, while avd and the cri and guard
        // values don't grow at all.
        var factor = master.Rules.style_figures.FactorAt(level) * rarity.factor;
        // max_lv equals comp_lv here because no awakenings are known. The casts cut off fractions,
        // so 151.5 becomes 151.
        return new()
        {
            chara_id = style.chara_id,
            style_id = style.style_id,
            user_style_id = "0",
            image_id = style.style_id,
            style_type_id = style.style_type_id,
            style_role_id = style.style_role_id,
            rarity = int.Parse(rarity.rarity),
            base_rarity = style.rarity,
            style_name = style.style_name,
            chara_name = master.Characters[style.chara_id].chara_name,
            comp_lv = Text(rarity.comp_lv),
            max_lv = Text(rarity.comp_lv),
            lv = Text(level),
            gift_lv = "0",
            total_mp = Text(style.total_mp),
            base_param_info = new()
            {
                hp = (int)(style.hp * factor),
                atk = (int)(style.atk * factor),
                def = (int)(style.def * factor),
                skt = (int)(style.skt * factor),
                agi = (int)(style.agi * master.Rules.style_agi.FactorAt(level)),
                avd = style.avd,
                cri_rate = style.cri_rate,
                cri_dmg = style.cri_dmg,
                guard_rate = style.guard_rate,
                guard_dmg = style.guard_dmg,
            },
            gift_item_list = [],
            first_text = style.first_text,
            story_text = style.story_text,
            story_id = style.story_id,
            grow_flag = "0",
            skill_flag = "0",
            revo_flag = "0",
            max_rarity = Text((int)RarityType.SSSR),
        };
    }

    /// <summary>Fills in the total stats of a Style with its character and its equipment.</summary>
    public void FillTotals(StyleEntity.StyleInfo info, StyleEntity.CharaInfo? chara, IEnumerable<EquipmentEntity.EqInfo> worn)
    {
        var total = StyleStats.Total(info, chara, worn, master.Rules.style_type_rate);
        // The score is taken before the character's values are added below, so poison to silence
        // from the character don't count in it. Moving this line down could change scores.
        info.total_score = Text(StyleStats.Score(total));
        // Read from the master table by chara_id, because the chara argument may be null.
        var own = master.Characters[info.chara_id];
        total.poison += own.poison;
        total.paralysis += own.paralysis;
        total.sleep += own.sleep;
        total.confusion += own.confusion;
        total.seal += own.seal;
        total.darkness += own.darkness;
        total.curse += own.curse;
        total.enchant += own.enchant;
        total.silence += own.silence;
        info.total_param_info = total;
    }
}
