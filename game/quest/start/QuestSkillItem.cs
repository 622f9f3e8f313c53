/*
 * Fills one skill slot with the icon, the level and at most one of four frames. The frame follows
 * from skill_org_id if equipment gives the skill, otherwise from skill_type_id.
 */
namespace MirelQuorin;

/// <summary>A skill of the lent member, in the colour of the Style or equipment that gives it.</summary>
public sealed class QuestSkillItem : Component
{
    const string OfWeapon = "1", OfProtector = "2";

    CommonImage _SkillImage;
    Label _LevelValue;
    Image _SkillFrame, _AbillityFrame, _SkillFrameEquip, _AbillityFrameEquip;

    public void Init(SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from = null)
    {
        _SkillImage.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
        _LevelValue.Text = skill.skill_lv;
        var frame = skill.skill_org_id switch
        {
            OfWeapon => _SkillFrameEquip,
            OfProtector => _AbillityFrameEquip,
            _ => (SkillType)skill.skill_type_id switch { SkillType.SKILL => _SkillFrame, SkillType.ABILITY => _AbillityFrame, _ => null },
        };
        // A slot can be filled again for another member, so the frames that don't match are hidden
        // too. For an unknown skill type frame is null, and all four are hidden.
        foreach (var one in new[] { _SkillFrame, _AbillityFrame, _SkillFrameEquip, _AbillityFrameEquip }) one.Shown = one == frame;
        if (frame != null) frame.Picture = SkillBackground.Of(skill, from);
    }
}
