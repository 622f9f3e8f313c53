/*
 * Fills the cell of one skill from its present state and, if the chosen books would change it,
 * from its later state; a null destination means no change.
 */
namespace MirelQuorin;

/// <summary>A skill of a Style that is being strengthened, before and after.</summary>
public sealed class StyleStrengthSkill : Component
{
    SceneObject _DefaultPanel, _LevelUp, _LockImage, _NewIcon;
    Image _IconPaper;
    CommonImage _IconImage;
    Label _LevelValue;

    public void Init(SkillEntity.SkillInfo source, SkillEntity.SkillInfo? destination)
    {
        // A skill with a destination counts as open, so the preview shows a locked one as
        // unlocked.
        var open = destination != null || source.open_flag == "1";
        (_DefaultPanel.Shown, _LockImage.Shown) = (open, !open);
        _NewIcon.Shown = destination != null && source.open_flag == "0";
        // The levels are texts and are compared as numbers, or "10" would rank below "9".
        _LevelUp.Shown = destination != null && destination.skill_lv.ToInt() > source.skill_lv.ToInt();
        if (!open) return;
        _LevelValue.Text = (destination ?? source).skill_lv;
        _IconPaper.Picture = SkillBackground.Of(source);
        _IconImage.SetImage((int)FileType.Skill, source.icon_id, $"{source.skill_type_id}", FileConstants.FILE_OPTION_S, true);
    }
}
