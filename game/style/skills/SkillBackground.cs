namespace MirelQuorin;

/// <summary>The background of a skill's icon, in the colour of the Style or equipment that gives the skill. Abilities have a colour of their own.</summary>
static class SkillBackground
{
    public static Picture? Of(SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from = null)
    {
        var colour = from?.style_type_id ?? StyleColour.OfStyle(skill.skill_org_id);
        return skill.skill_type_id == (int)SkillType.ABILITY || colour == 0
            ? Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTS, "skill_ability") : StyleColour.PictureOf("skill", colour);
    }
}
