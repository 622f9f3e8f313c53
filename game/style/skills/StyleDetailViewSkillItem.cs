/*
 * Fills one row from a skill, or empties it if there is none, and passes taps on to the action set
 * in OnSelect. Init chooses between Fill and Clear, so the same row can be used again for another
 * skill. The parts are nullable, so a layout may leave some out; code that reads or sets a part's
 * own properties checks it first.
 */
namespace MirelQuorin;

/// <summary>A row for one skill: its name, its cost, where it comes from, and whether it is unlocked.</summary>
public sealed class StyleDetailViewSkillItem : Component
{
    Image? _BackGround, _IconPaper;
    Picture? _BgSkill, _BgAbillity;
    Label? _LevelValue, _SkillName, _Desc, _AddMpValue, _UseMpValue, _CtValue, _LockReleaseDesc;
    CommonImage? ThumbnailRawImage, _EqIcon;
    SceneObject? _Figures, _Costs, _InUse, _LockImage, _SuccessionButtton, _SkillOnly, _JewelIconObject, _JewelIconOn, _JewelIconOff;
    Action? _OnSelect;

    public Action? OnSelect { set => _OnSelect = value; }

    public void Init(SkillEntity.SkillInfo? skillInfo) => Init(skillInfo, null, false);

    /// <param name="equipInfo">The piece of equipment that gives the skill, if any.</param>
    public void Init(SkillEntity.SkillInfo? skillInfo, EquipmentEntity.EqInfo? equipInfo, bool IsSuccessionSkill)
    {
        if (skillInfo == null) Clear();
        else Fill(skillInfo, equipInfo);
        // Set for an empty row too, so that a skill can be chosen for it.
        _SuccessionButtton.Show(IsSuccessionSkill);
    }

    void Clear()
    {
        foreach (var label in new[] { _LevelValue, _SkillName, _Desc, _AddMpValue, _UseMpValue, _CtValue }) label.SetText("");
        _LockImage.Show(false);
        ThumbnailRawImage.Show(false);
        _EqIcon.Show(false);
        _SkillOnly.Show(false);
    }

    void Fill(SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from)
    {
        // Any value but "0" counts as unlocked.
        var open = skill.open_flag != "0";
        var isAbility = skill.skill_type_id == (int)SkillType.ABILITY;
        // A locked skill has no level to show yet, so it gets "-".
        _LevelValue.SetText(open ? skill.skill_lv : "-");
        SetTextWithEllipsis(_SkillName, skill.skill_name);
        SetTextWithEllipsis(_Desc, skill.description);
        _Figures.Show(open);
        _Costs.Show(!isAbility);
        // Abilities have their costs hidden above, so the labels need no new values.
        if (!isAbility)
        {
            _AddMpValue.SetText($"{skill.add_mp}");
            _UseMpValue.SetText($"{skill.cost_mp}");
            _CtValue.SetText($"{skill.cool_time}");
        }
        _LockImage.Show(!open);
        _LockReleaseDesc.SetText($"イデアLv{skill.open_lv}で解放");
        // The background changes only if the row has one and a picture for this kind of skill is
        // set; otherwise it stays as it is.
        if (_BackGround && (isAbility ? _BgAbillity : _BgSkill) is { } paper) _BackGround!.Picture = paper;
        if (_IconPaper) _IconPaper!.Picture = SkillBackground.Of(skill, from);
        if (ThumbnailRawImage)
        {
            ThumbnailRawImage!.Show();
            // A locked skill keeps its picture, but in grey.
            ThumbnailRawImage.Object.Grey = !open;
            ThumbnailRawImage.SetImage((int)FileType.Skill, skill.icon_id, $"{skill.skill_type_id}", FileConstants.FILE_OPTION_S, true);
        }
        _EqIcon.Show(from != null);
        // The icon is shown only for a skill that comes from equipment, and loaded only if the row
        // has a place for it.
        if (from != null && _EqIcon)
            _EqIcon!.SetImage((int)FileType.Equipment, from.image_id, $"{from.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        _SkillOnly.Show(skill.user_style_id != "0");
        _JewelIconObject.Show(skill.orb_display_flag == "1");
        // Exactly one of the two icons is switched on, depending on orb_flag.
        _JewelIconOn.Show(skill.orb_flag == "1");
        _JewelIconOff.Show(skill.orb_flag != "1");
    }

    public void SetInUse(bool inUse) => _InUse.Show(inUse);

    /// <summary>Shows a text. If it is too long, the dots take the place of the last letter that would fit.</summary>
    public static void SetTextWithEllipsis(Label? textComponent, string? value)
    {
        if (!textComponent) return;
        var fitting = textComponent!.CountFitting(value ??= "");
        // With "abcdefgh" and 5 letters that fit, 4 are kept and the result is "abcd...". A text
        // that fits is left whole, and so is one for which the count is 0, as there would be no
        // letter to replace. Null is treated as an empty text.
        textComponent.Text = fitting >= 1 && fitting < value.Length ? value[..(fitting - 1)] + "..." : value;
    }

    public void OnButtonSelect()
    {
        SoundManager.Tap();
        // Without an action the tap only makes its sound.
        _OnSelect?.Invoke();
    }

    public void OnButtonSelectNoSkill() => OnButtonSelect();
}
