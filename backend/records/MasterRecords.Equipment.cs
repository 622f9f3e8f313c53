/*
 * Turns a row of equipment into the record that the client shows, at a chosen level. Five main
 * stats grow with the level, while rates, resistances and the bonus for a target Style stay as
 * they are in the row. The result belongs to nobody and is worn by nobody; code that equips it
 * fills in style_id and slot_id afterwards.
 */
namespace MirelQuorin.Backend;

public sealed partial class MasterRecords
{
    // Where a skill in a Style's list comes from, when it isn't the Style's own.
    const string OfWeapon = "1";
    /// <summary>
    /// Also used for the skill of an accessory, since only weapons are told apart. FightRecords
    /// sorts skills by these values.
    /// </summary>
    const string OfProtector = "2";

    /// <summary>Describes a piece of equipment at a level, without any player's changes.</summary>
    public EquipmentEntity.EqInfo Describe(Eq eq, int level)
    {
        var rarity = master.Rarities[eq.rarity];
        // Accessories can't be strengthened, so they have their full stats from the start.
        var factor = eq.eq_type_id == (int)EqType.ACCESSORY ? 1 : master.Rules.eq_figures.FactorAt(level);
        // The casts cut off fractions: 55 hp with a factor of 1.5 give 82. Every call creates a
        // new record, so a caller may change it.
        var info = new EquipmentEntity.EqInfo
        {
            eq_id = eq.eq_id,
            user_eq_id = "0",
            eq_type_id = eq.eq_type_id,
            style_type_id = eq.style_type_id,
            style_id = "0",
            slot_id = "",
            lock_flag = "0",
            image_id = eq.eq_id,
            rarity = eq.rarity,
            eq_name = eq.eq_name,
            comp_lv = Text(master.Rules.eq_comp_lv),
            max_lv = Text(master.Rules.eq_comp_lv),
            lv = Text(level),
            sell_gold = rarity.eq_sell_gold,
            exp_gold = rarity.eq_exp_gold,
            exp_default = rarity.eq_exp_default,
            exp_add = rarity.eq_exp_add,
            hp = (int)(eq.hp * factor),
            atk = (int)(eq.atk * factor),
            def = (int)(eq.def * factor),
            skt = (int)(eq.skt * factor),
            agi = (int)(eq.agi * factor),
            avd = eq.avd,
            cri_rate = eq.cri_rate,
            cri_dmg = eq.cri_dmg,
            guard_rate = eq.guard_rate,
            guard_dmg = eq.guard_dmg,
            poison = eq.poison,
            paralysis = eq.paralysis,
            sleep = eq.sleep,
            confusion = eq.confusion,
            seal = eq.seal,
            darkness = eq.darkness,
            curse = eq.curse,
            enchant = eq.enchant,
            silence = eq.silence,
            style_target_id = eq.style_target_id,
            style_target_rate = eq.style_target_rate,
            skill_list = [],
        };
        // A piece without a known skill keeps an empty list.
        if (master.Skills.Find(eq.skill_id) is { } skill)
        {
            var described = Describe(skill, level, 1);
            described.skill_org_id = eq.eq_type_id == (int)EqType.WEAPON ? OfWeapon : OfProtector;
            info.skill_list.Add(described);
        }
        return info;
    }
}
