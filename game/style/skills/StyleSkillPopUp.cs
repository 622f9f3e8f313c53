namespace MirelQuorin;

/// <summary>A popup with the details of a skill, for any scene. On the page of a Style it also leads to the skill's orb.</summary>
public sealed class StyleSkillPopUp : SingletonComponentFast<StyleSkillPopUp>
{
    SceneObject _Panel;
    SkillSheet _Sheet;
    SceneObject? _jewelEquipmentButton, _JewelIconObject, _JewelIconOn, _JewelIconOff;
    Label? _JewelName;
    SkillEntity.SkillInfo? _skillInfo;

    /// <summary>Opens over everything in the scene. Creates the popup if the scene has none.</summary>
    public static void OpenOnTop(SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from = null)
    {
        SoundManager.Tap();
        var popup = Exists ? Instance : Resources.Load("StyleSkillPopUp")!.Copy<StyleSkillPopUp>(Stage.Scene);
        popup.Object.MoveTo(Stage.Scene);
        popup.Show();
        popup.Open(skill, from);
    }

    /// <param name="from">The piece of equipment that gives the skill, if any.</param>
    /// <param name="hasOrb">Whether to show the button to the skill's orb.</param>
    public void Open(SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from = null, bool hasOrb = false)
    {
        _skillInfo = skill;
        _Panel.Show();
        _Sheet.Show(skill, from);
        var showsOrb = hasOrb && skill.orb_display_flag == "1";
        _jewelEquipmentButton.Show(showsOrb);
        _JewelIconObject.Show(showsOrb);
        _JewelIconOn.Show(skill.orb_flag == "1");
        _JewelIconOff.Show(skill.orb_flag != "1");
        _JewelName.SetText(SkillJewelView.OrbOf(skill)?.name ?? "宝珠なし");
    }

    public void OnButtonClose()
    {
        SoundManager.Tap();
        _Panel.Hide();
    }

    public void OnJewelPanelEquipmentOpen()
    {
        OnButtonClose();
        SkillJewelView._currentSkillInfo = _skillInfo;
        SkillJewelView.Instance.OpenEquipmentPanel();
    }
}
