using Manager;

namespace MirelQuorin;

/// <summary>The label of a draw in the list, shown as a ticket.</summary>
public sealed class GachaLabelObject : Component
{
    static readonly string[] tickets =
    [
        CommonConstants.ITEM_GACHA_TICKET_NORMAL_ID, CommonConstants.ITEM_GACHA_TICKET_4STAR_ID, CommonConstants.ITEM_GACHA_TICKET_5STAR_ID,
    ];

    SceneObject _labelImage;
    Label _dateText;
    SceneObject _GachaNotify, _SelectFrameImage;
    UserGachaDto.GachaGroupInfo _gachaGroupInfo;

    public UserGachaDto.GachaGroupInfo Group => _gachaGroupInfo;

    /// <summary>Whether this label is marked as chosen.</summary>
    public bool IsSelected
    {
        get => _SelectFrameImage.Shown;
        set
        {
            _SelectFrameImage.Shown = value;
            Object.State = value ? "chosen" : "";
        }
    }

    public void Init(UserGachaDto.GachaGroupInfo group)
    {
        _gachaGroupInfo = group;
        _dateText.Text = group.open_schedule;
        IsSelected = false;
        var picture = ContentPath.Picture(FileType.GachaBanner, group.gacha_group_id + FileConstants.FILE_OPTION_SS).OnThisMachine;
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, picture, _labelImage, true, null);
        UpdateGachaNotify();
    }

    /// <summary>Shows the badge on the label of draws with tickets, as long as the player has any.</summary>
    public void UpdateGachaNotify() => _GachaNotify.Shown = _gachaGroupInfo.gacha_group_id == CommonConstants.GACHA_GROUP_ID_USE_TICKET
        && ApiCommonDto.userItemList?.Exists(item => tickets.Contains(item?.item_id) && item!.item_count >= 1) == true;

    public void OnSelectGachaInfo()
    {
        SoundManager.Tap();
        GachaView.Instance.HideAllSelectFrame();
        IsSelected = true;
        GachaView.Instance.SetGachaUIInfo(_gachaGroupInfo);
    }
}
