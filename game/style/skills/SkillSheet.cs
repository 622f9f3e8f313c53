/*
 * Fills a sheet with one skill's name, level, costs, text and icon, replacing whatever it showed
 * before.
 */
namespace MirelQuorin;

/// <summary>Shows all details of one skill.</summary>
public sealed class SkillSheet : Component
{
    CommonImage _Icon;
    Image _IconPaper;
    Label _Name, _LevelValue, _AddMpValue, _UseMpValue, _CtValue, _Desc;

    /// <param name="from">The piece of equipment that gives the skill, if any.</param>
    public void Show(SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from = null)
    {
        (_Name.Text, _LevelValue.Text, _Desc.Text) = (skill.skill_name, skill.skill_lv, skill.description);
        (_AddMpValue.Text, _UseMpValue.Text, _CtValue.Text) = (ValueText(skill.add_mp), ValueText(skill.cost_mp), ValueText(skill.cool_time));
        _IconPaper.Picture = SkillBackground.Of(skill, from);
        // Removes the icon of the skill shown before, so that it isn't seen beside the new texts
        // while the next one is being set.
        _Icon.Clear();
        _Icon.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
    }

    /// <summary>
    /// A value of 0 is shown as "-", and others, such as 30, as they are.
    /// </summary>
    static string ValueText(int value) => value == 0 ? "-" : $"{value}";
}
