/*
 * Shows one skill with its level, MP and icon, or an empty card with a reason. The three named
 * Init methods only set the flags that pick this reason. A locked skill isn't kept, so a tap on
 * its card does nothing.
 */
namespace MirelQuorin;

/// <summary>A skill of a party member, or a text that says why there is none.</summary>
public sealed class PartyMemberSkillPanel : Component
{
    Image _Paper;
    CommonImage _Icon;
    Label _LvText, _MaxMpText, _SkillNotSetText;
    SkillEntity.SkillInfo? _skillInfo;
    /// <summary>
    /// The piece that the skill comes from, handed on to the pop-up. Null for skills that don't
    /// come from equipment, and for other players' weapons.
    /// </summary>
    EquipmentEntity.EqInfo? giver;

    public void Init(SkillEntity.SkillInfo? skillInfo, bool isEqSkill = false, bool isSuccessionSkill = false, EquipmentEntity.EqInfo? from = null)
    {
        // Only "0" means locked; a missing flag counts as open.
        var open = skillInfo != null && skillInfo.open_flag != "0";
        // The flags are tested first, so the unlock level appears only for a Style's own skill:
        // open_lv 20 gives 「イデア Lv20で解放」. Without a skill there is no level to name, and the text
        // stays blank.
        _SkillNotSetText.Text = open ? "" : isEqSkill ? "装備スキルなし" : isSuccessionSkill ? "継承スキルは設定されていません"
            : skillInfo == null ? "" : $"イデア Lv{skillInfo.open_lv}で解放";
        _Icon.Shown = open;
        (_skillInfo, giver) = (open ? skillInfo : null, from);
        _Paper.Picture = open ? SkillBackground.Of(skillInfo!, from) : Picture.Parse("skill_off");
        (_LvText.Text, _MaxMpText.Text) = open ? ($"Lv.{skillInfo!.skill_lv}", $"+MP {skillInfo.add_mp}") : ("", "");
        if (open) _Icon.SetImage((int)FileType.Skill, skillInfo!.icon_id, $"{skillInfo.skill_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    public void InitOpenSkill(SkillEntity.SkillInfo? skillInfo) => Init(skillInfo, false, false);
    public void InitSuccessionSkill(SkillEntity.SkillInfo? skillInfo) => Init(skillInfo, false, true);
    public void InitEqSkill(SkillEntity.SkillInfo? skillInfo, EquipmentEntity.EqInfo? from = null) => Init(skillInfo, true, false, from);

    public void OnClickSkillIcon()
    {
        if (_skillInfo != null) StyleSkillPopUp.OpenOnTop(_skillInfo, giver);
    }
}
