/*
 * Shows one slot as a row of StyleEquipView. Init keeps the piece and the slot and fills the
 * heading; UpdateView then fills the body from the kept piece, so Init must come first. The body
 * shows one of three things: the skill, a list of values, or the notice that nothing is worn.
 */
namespace MirelQuorin;

/// <summary>One equipment slot of a Style. It can show the stats of the piece, or its skill or resistances.</summary>
public sealed class StyleEquipSettingItem : Component
{
    public enum DisplayType { BaseParam = 0, SubParam = 1, Max = 2 }

    static readonly Rgba textColor = Rgba.Parse(CommonConstants.COLORCODE_WHITESMOKE);

    Label _NameText, _LevelText;
    CommonImage _Icon;
    Template _Value;
    SceneObject _Values, _NoEquipPanel;
    StyleDetailViewSkillItem _SkillFrame;
    SlotType _SlotType;
    EquipmentEntity.EqInfo? _EqInfo;

    public void Init(EquipmentEntity.EqInfo? piece, SlotType slot)
    {
        (_EqInfo, _SlotType) = (piece, slot);
        _Icon.Shown = piece != null;
        (_NameText.Text, _LevelText.Text) = (piece?.eq_name ?? "", piece == null ? "" : $"Lv.{piece.lv}");
        if (piece != null) _Icon.SetImage((int)FileType.Equipment, piece.image_id, $"{piece.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
    }

    public void UpdateView(DisplayType display)
    {
        // This comes first because the lines below read _SkillFrame.Shown. A piece without a skill
        // leaves the frame hidden, and so falls through to its resistances.
        if (display == DisplayType.SubParam) UpdateSkill();
        else _SkillFrame.Hide();
        (_NoEquipPanel.Shown, _Values.Shown) = (_EqInfo == null, _EqInfo != null && !_SkillFrame.Shown);
        if (_EqInfo == null || _SkillFrame.Shown) return;
        var worth = StyleStats.GetFactors(_EqInfo, StyleSceneManager.CurrentStyleInfo!, ApiCommonDto._styleTypeRate);
        // The raw value of the piece decides whether a stat gets a row, but the number in the row
        // is the bonus worked out with the factors for the current Style.
        var stats = (display == DisplayType.BaseParam ? Stat.All.Except(Stat.Resistances) : Stat.Resistances).Where(stat => stat.Read(_EqInfo) != 0);
        _Value.Fill(stats, (StatValueRow row, Stat stat) => row.Init(stat, StyleStats.GetBonus(stat, _EqInfo, worth), textColor));
    }

    /// <summary>Shows the first skill of the piece, if it has any.</summary>
    public void UpdateSkill()
    {
        // No piece, no list and an empty list all give null here, which hides the frame.
        var skill = _EqInfo?.skill_list?.FirstOrDefault();
        _SkillFrame.Shown = skill != null;
        if (skill == null) return;
        _SkillFrame.Init(skill, _EqInfo, false);
        _SkillFrame.OnSelect = () => StyleSkillPopUp.Instance.Open(skill, _EqInfo);
    }

    public void OnButtonSubmit() => StyleEquipView.Instance.OpenSlot(_SlotType);
}
