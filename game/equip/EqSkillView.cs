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

    /// <param name="before">The skills of the piece before it is awakened. What would change has another colour.</param>
    public void Init(SkillEntity.SkillInfo? skill, EquipmentEntity.EqInfo from, List<SkillEntity.SkillInfo>? before = null)
    {
        Object.Shown = skill != null;
        if (skill == null) return;
        Object.State = skill.skill_type_id == (int)SkillType.ABILITY ? "ability" : "";
        _SkillPaper.Picture = SkillBackground.Of(skill, from);
        _skillIcon.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
        (_skillNameText.Text, _skillLvText.Text, _skillDescriptionText.Text) = (skill.skill_name, $"Lv.{skill.skill_lv}", skill.description.BreakInTwo(LineLength));
        _SkillMaxLvText.SetText($"/ {skill.max_lv}");
        (_skillAddMPText.Text, _skillCostMPText.Text, _skillCoolTimeText.Text) = ($"+{skill.add_mp}", $"{skill.cost_mp}", $"{skill.cool_time}");
        var old = before?.Find(one => one.skill_id == skill.skill_id);
        Mark(_skillLvText, one => one.skill_lv);
        if (_SkillMaxLvText) Mark(_SkillMaxLvText!, one => one.max_lv);
        Mark(_skillAddMPText, one => $"{one.add_mp}");
        Mark(_skillCostMPText, one => $"{one.cost_mp}");
        Mark(_skillCoolTimeText, one => $"{one.cool_time}");

        void Mark(Label text, Func<SkillEntity.SkillInfo, string> read) =>
            text.Object.State = before != null && (old == null || read(old) != read(skill)) ? "changed" : "";
    }
}
