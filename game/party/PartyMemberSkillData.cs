namespace MirelQuorin;

/// <summary>The skills of a Style by where they come from.</summary>
sealed class PartyMemberSkillData
{
    /// <summary>Where a skill names its origin, this stands for the weapon.</summary>
    const string OfWeapon = "1", OfProtector = "2";

    public readonly SkillEntity.SkillInfo? styleInitialSkill, styleOpenSkill, styleSuccessionSkill, styleWeaponSkill, styleProtectorAbility;

    public PartyMemberSkillData(StyleEntity.StyleInfo style)
    {
        foreach (var skill in style.skill_list ?? [])
            if (skill?.skill_org_id is null or "") continue;
            else if (skill.skill_org_id == OfProtector) styleProtectorAbility = skill;
            else if (skill.skill_org_id == OfWeapon) styleWeaponSkill = skill;
            else if (skill.skill_type_id != (int)SkillType.SKILL) continue;
            else if (skill.skill_org_id != style.style_id) styleSuccessionSkill = skill;
            else if (styleInitialSkill == null) styleInitialSkill = skill;
            else styleOpenSkill = skill;
    }
}
