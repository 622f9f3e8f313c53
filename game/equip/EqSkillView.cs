namespace MirelQuorin;

/// <summary>The skill of a weapon, or the ability of a protector.</summary>
public sealed class EqSkillView : Component
{
    Image _SkillPaper;
    CommonImage _skillIcon;
    Label _skillNameText, _skillLvText, _skillAddMPText, _skillCostMPText, _skillCoolTimeText, _skillDescriptionText;
    Label? _SkillMaxLvText;

    /// <summary>The number of letters that fit into a line.</summary>
    const int LineLength = 24;

    public void Init(SkillEntity.SkillInfo? skill, EquipmentEntity.EqInfo from)
    {
        Object.Shown = skill != null;
        if (skill == null) return;
        Object.State = skill.skill_type_id == (int)SkillType.ABILITY ? "ability" : "";
        _SkillPaper.Picture = SkillBackground.Of(skill, from);
        _skillIcon.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
        (_skillNameText.Text, _skillLvText.Text, _skillDescriptionText.Text) = (skill.skill_name, $"Lv.{skill.skill_lv}", skill.description.BreakInTwo(LineLength));
        _SkillMaxLvText.SetText($"/ {skill.max_lv}");
        (_skillAddMPText.Text, _skillCostMPText.Text, _skillCoolTimeText.Text) = ($"+{skill.add_mp}", $"{skill.cost_mp}", $"{skill.cool_time}");
    }
}
