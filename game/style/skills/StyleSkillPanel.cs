/*
 * Fills the labels and pictures of one skill and keeps that skill, so that OnSkillPopOpen can hand
 * it to StyleSkillPopUp when the panel is tapped.
 */
namespace MirelQuorin;

/// <summary>A skill with its values, for screens that present a Style. A tap opens its details.</summary>
public sealed class StyleSkillPanel : Component
{
    CommonImage? _iconImageObject;
    Image? _iconPaper;
    Label? _levelText, _skillNameText, _mpText, _useMpText, _ctText, _descriptionText;
    SkillEntity.SkillInfo? _info;

    public void Init(SkillEntity.SkillInfo? info, bool isLvText)
    {
        // Stored before the null check, so that after Init(null) a tap opens nothing, even if the
        // panel showed a skill before.
        _info = info;
        if (info == null) return;
        _levelText.SetText(isLvText ? $"Lv.{info.skill_lv}" : info.skill_lv);
        _skillNameText.SetText(info.skill_name);
        _mpText.SetText($"{info.add_mp}");
        _useMpText.SetText($"{info.cost_mp}");
        _ctText.SetText($"{info.cool_time}");
        _descriptionText.SetText(info.description);
        if (_iconPaper) _iconPaper!.Picture = SkillBackground.Of(info);
        if (_iconImageObject) _iconImageObject!.SetImage((int)FileType.Skill, info.icon_id, $"{info.skill_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    public void OnSkillPopOpen()
    {
        if (_info != null) StyleSkillPopUp.OpenOnTop(_info);
    }
}
