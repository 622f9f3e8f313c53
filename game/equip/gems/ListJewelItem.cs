/*
 * Shows an orb, or the entry that takes one off, and hands a tap to SkillJewelView, which keeps
 * the choice; the cell only displays it.
 */
namespace MirelQuorin;

/// <summary>A cell for an orb, shown on a seat of the theatre.</summary>
public sealed class ListJewelItem : Component
{
    CommonImage _image, _equipmentStyleIcon;
    Label _NameText;
    SceneObject _foldedSeat;
    UserOrbDto.UserOrbInfo? _data;

    public void Init(UserOrbDto.UserOrbInfo orb, bool isChosen = false)
    {
        _data = orb;
        // An empty orb id means the removal entry, which gets the folded seat and no picture.
        // Style "0" means that no Style wears the orb, so its icon stays hidden.
        var (sits, isWorn) = (orb.user_orb_id != "", orb.style_id != "0");
        (_image.Shown, _foldedSeat.Shown, _equipmentStyleIcon.Shown) = (sits, !sits, isWorn);
        if (sits) _image.SetImage((int)RewardType.SKILL_ORB, orb.image_id, FileConstants.FILE_OPTION_S, true);
        if (isWorn) _equipmentStyleIcon.SetImage((int)RewardType.STYLE, orb.style_id, FileConstants.FILE_OPTION_SS, true);
        _NameText.Text = orb.name;
        SelectImageActive(isChosen);
    }

    public void SelectImageActive(bool isActive) => Object.State = isActive ? "chosen" : "";

    public UserOrbDto.UserOrbInfo? GetData() => _data;

    public void OnButtonSelect()
    {
        if (_data != null) SkillJewelView.Instance.Choose(_data);
    }
}
