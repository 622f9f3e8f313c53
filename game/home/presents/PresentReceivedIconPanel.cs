/*
 * Fills one entry for a received present with its picture, name and count, where a count of 1 is
 * written out too.
 */
namespace MirelQuorin;

/// <summary>Something that lay in a parcel.</summary>
public sealed class PresentReceivedIconPanel : Component
{
    CommonImage _iconImage;
    Label _nameText, _numberText;

    public void Init(UserPresentDto.PresentInfo info)
    {
        (_nameText.Text, _numberText.Text) = (info.item_name, $"×{info.reward_count}");
        _iconImage.SetImage(info.reward_type_id, info.reward_id, FileConstants.FILE_OPTION_SS, true);
    }
}
