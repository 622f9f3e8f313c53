namespace MirelQuorin;

/// <summary>A skill of somebody in a party, or a word about why there is none.</summary>
public sealed class PartyMemberSkillPanel : Component
{
    CommonImage _Icon;
    Label _LvText, _MaxMpText, _SkillNotSetText;

    public void Init(SkillEntity.SkillInfo? skillInfo, StyleEntity.StyleInfo style, bool isEqSkill, bool isSuccessionSkill)
    {
        var open = skillInfo != null && skillInfo.open_flag != "0";
        _SkillNotSetText.Text = open ? "" : isEqSkill ? "装備スキルなし" : isSuccessionSkill ? "継承スキルは設定されていません"
            : skillInfo == null ? "" : $"イデア Lv{skillInfo.open_lv}で解放";
        _Icon.Shown = open;
        Object.State = open ? $"colour{Colour(skillInfo!, style)}" : "";
        (_LvText.Text, _MaxMpText.Text) = open ? ($"Lv.{skillInfo!.skill_lv}", $"+MP {skillInfo.add_mp}") : ("", "");
        if (open) _Icon.SetImage((int)FileType.Skill, skillInfo!.icon_id, $"{skillInfo.skill_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    /// <summary>That of the Style or the weapon which brought it.</summary>
    static int Colour(SkillEntity.SkillInfo skill, StyleEntity.StyleInfo style) =>
        skill.skill_org_id == style.style_id ? style.style_type_id
        : ApiCommonDto.userPartyInfo?.style_list.Find(one => one.style_id == skill.skill_org_id)?.style_type_id
            ?? MemberFigures.Worn(style.style_id)[0]?.style_type_id ?? style.style_type_id;
}
