namespace MirelQuorin;

/// <summary>The effect of an orb on a skill, shown in a box of the theatre.</summary>
public sealed class SkillJewelParameterList : Component
{
    CommonImage _jewelIcon, _skillIcon, _waitingIcon;
    Label _jewelName, _skillDescription, _skillName, _waitingName;
    Image _skillPaper, _waitingPaper;
    ComparedValue _mp, _UseMp, _CT;
    SceneObject _activePanel, _waitingPanel;
    UserOrbDto.UserOrbInfo? _data;

    /// <summary>Whether this panel shows the new choice, which is lit.</summary>
    public bool _lit;

    public void Init(UserOrbDto.UserOrbInfo? orbInfo, SkillEntity.SkillInfo? skillInfo, bool isOpen = false)
    {
        _data = orbInfo;
        var light = _lit ? "lit" : "open";
        Object.State = orbInfo != null ? light : isOpen ? "empty" : "closed";
        _activePanel.Shown = orbInfo != null;
        // A skill without an orb is shown in front of the closed curtain.
        _waitingPanel.Shown = orbInfo == null && skillInfo != null && !_lit;
        if (_waitingPanel.Shown) Show(skillInfo!, _waitingPaper, _waitingIcon, _waitingName);
        if (orbInfo == null) return;
        _jewelIcon.SetImage((int)RewardType.SKILL_ORB, orbInfo.image_id, FileConstants.FILE_OPTION_S, true);
        (_jewelName.Text, _skillDescription.Text) = (orbInfo.name, orbInfo.description.BreakSentences());
        Show(_mp, orbInfo.add_mp, 1);
        Show(_UseMp, orbInfo.cost_mp, -1);
        Show(_CT, orbInfo.cool_time, -1);
        _skillPaper.Object.Shown = _skillName.Shown = skillInfo != null;
        if (skillInfo != null) Show(skillInfo, _skillPaper, _skillIcon, _skillName);
    }

    public string? GetUserOrbID() => _data?.user_orb_id;

    static void Show(SkillEntity.SkillInfo skill, Image paper, CommonImage icon, Label name)
    {
        paper.Picture = SkillBackground.Of(skill);
        icon.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
        name.Text = skill.skill_name;
    }

    /// <param name="better">1 if an increase is good for the player, -1 if it is bad.</param>
    static void Show(ComparedValue figure, string change, int better)
    {
        figure.Text = change;
        var gain = change.ToInt() * better;
        figure.Object.State = gain == 0 ? "none" : gain > 0 ? "up" : "down";
    }
}
