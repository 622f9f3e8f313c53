/*
 * Builds the fighting record of an enemy from its row, its form (normal or strong, boss or not),
 * its level and the attack factor of the quest. Factors for level and form are multiplied first,
 * then applied to each stat, and skills and ailment warnings are collected from the same list.
 * FightRecords uses the result as an entry of its monster list.
 */
namespace MirelQuorin.Backend;

public sealed partial class MasterRecords
{
    /// <summary>Describes an enemy in one of its forms.</summary>
    public StyleEntity.BattleStyleInfo Describe(EnemyWave.Foe foe, int level, float attack = 1)
    {
        var enemy = master.Enemies[foe.Enemy];
        // A strong boss uses strong_boss instead of strong, not both. With a level factor of 2 and
        // strong at 1.5, growth is 3.
        var growth = master.Rules.style_figures.FactorAt(level) * (!foe.Strong ? 1 : foe.Boss ? enemy.strong_boss : enemy.strong);
        // Applies to atk and skt only; def and hp don't depend on the quest's attack factor.
        var attackFactor = growth * attack * (foe.Boss ? enemy.boss_atk : 1);
        var hp = (int)(enemy.hp * growth * (foe.Boss ? enemy.boss_hp : 1));
        // The strong form keeps the normal skills and adds its own after them.
        var ids = foe.Strong ? [.. enemy.skill_ids, .. enemy.strong_skill_ids] : enemy.skill_ids;
        var skills = ids.ConvertAll(id => master.Skills[id]);
        var rules = master.Rules;
        // Agility follows its own level curve and ignores strength. It is cut to a whole number
        // before this factor: 10.7 doubled for a boss gives 20, not 21.
        var (agiFactor, mpFactor) = foe.Boss ? (rules.boss_agi, rules.boss_total_mp) : (1, 1);
        // Added to the enemy's own resistances, not multiplied: 50 for bosses and 20 of its own
        // make 70. Poison has a separate bonus.
        var (poisonResistance, resistance) = foe.Boss ? (rules.boss_poison, rules.boss_ailments) : (0, 0);
        return new()
        {
            user_id = "0",
            chara_id = CommonConstants.CHARA_FF_MONSTER,
            style_id = foe.StyleId,
            image_id = foe.ImageId,
            style_type_id = enemy.style_type_id,
            style_role_id = enemy.style_role_id,
            rarity = (int)RarityType.R,
            style_name = foe.Strong ? enemy.strong_name : enemy.style_name,
            chara_name = foe.Strong ? enemy.strong_name : enemy.style_name,
            lv = Text(level),
            total_mp = enemy.total_mp * mpFactor,
            max_hp = hp,
            hp = hp,
            atk = (int)(enemy.atk * attackFactor),
            def = (int)(enemy.def * growth),
            skt = (int)(enemy.skt * attackFactor),
            agi = (int)(enemy.agi * master.Rules.style_agi.FactorAt(level)) * agiFactor,
            avd = enemy.avd,
            cri_rate = enemy.cri_rate,
            cri_dmg = enemy.cri_dmg,
            guard_rate = enemy.guard_rate,
            guard_dmg = enemy.guard_dmg,
            poison = poisonResistance + enemy.poison,
            paralysis = resistance + enemy.paralysis,
            sleep = resistance + enemy.sleep,
            confusion = resistance + enemy.confusion,
            seal = resistance + enemy.seal,
            darkness = resistance + enemy.darkness,
            curse = resistance + enemy.curse,
            enchant = resistance + enemy.enchant,
            silence = resistance + enemy.silence,
            effect_type_list = [.. Ailments(skills).Select(Text)],
            skill_list = [.. skills.Select(skill => Describe(skill, level, 1))],
        };
    }

    /// <summary>Returns the ailments that skills can cause, for the icons that warn of them.</summary>
    static IEnumerable<int> Ailments(IEnumerable<Skill> skills) =>
        skills.SelectMany(skill => skill.skill_effect_list).Select(effect => effect.effect_type_id)
            .Where(type => Ailment.Of(type) is { HasWarning: true }).Distinct();
}
