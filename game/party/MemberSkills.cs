namespace MirelQuorin;

/// <summary>The skills of a Style by where they come from.</summary>
sealed class MemberSkills
{
    /// <summary>Where a skill names its origin, this stands for the weapon.</summary>
    const string OfWeapon = "1", OfProtector = "2";

    public readonly SkillEntity.SkillInfo? Initial, Open, Succession, Weapon;

    public MemberSkills(StyleEntity.StyleInfo style)
    {
        foreach (var skill in style.skill_list ?? [])
            if (skill?.skill_org_id is null or "" or OfProtector) continue;
            else if (skill.skill_org_id == OfWeapon) Weapon = skill;
            else if (skill.skill_type_id != (int)SkillType.SKILL) continue;
            else if (skill.skill_org_id != style.style_id) Succession = skill;
            else if (Initial == null) Initial = skill;
            else Open = skill;
    }
}
