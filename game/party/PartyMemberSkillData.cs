/*
 * Sorts a Style's skill_list into one field per origin, in a single pass of the constructor. A
 * field stays null if no entry fits, and callers must expect that.
 */
namespace MirelQuorin;

/// <summary>The skills of a Style, separated by their origin.</summary>
public sealed class PartyMemberSkillData
{
    /// <summary>Values of skill_org_id for skills that come from equipment.</summary>
    const string OfWeapon = "1", OfProtector = "2";

    public readonly SkillEntity.SkillInfo? styleInitialSkill, styleInitialAbility, styleOpenSkill, styleOpenAbility, styleWeaponSkill, styleProtectorAbility,
        styleSuccessionSkill;

    public PartyMemberSkillData(StyleEntity.StyleInfo style)
    {
        // Equipment is tested before the type, so whatever a weapon or protector gives goes to its
        // own field. Abilities that come from another Style are dropped.
        foreach (var skill in style.skill_list ?? [])
            if (skill?.skill_org_id is null or "") continue;
            else if (skill.skill_org_id == OfProtector) styleProtectorAbility = skill;
            else if (skill.skill_org_id == OfWeapon) styleWeaponSkill = skill;
            else if (skill.skill_type_id == (int)SkillType.SKILL)
            {
                // List order matters: the first own skill is the initial one, and later ones
                // overwrite the open one. Own skills A, B, C give initial A and open C.
                if (skill.skill_org_id != style.style_id) styleSuccessionSkill = skill;
                else if (styleInitialSkill == null) styleInitialSkill = skill;
                else styleOpenSkill = skill;
            }
            else if (skill.skill_type_id != (int)SkillType.ABILITY || skill.skill_org_id != style.style_id) continue;
            else if (styleInitialAbility == null) styleInitialAbility = skill;
            else styleOpenAbility = skill;
    }
}
