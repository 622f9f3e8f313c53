/*
 * Shows the tries and the item amount from the shared dungeon info, and passes a tap on the shop
 * button to the scene manager.
 */
namespace MirelQuorin;

/// <summary>The tries that are left today, the dungeon's items, and the button to the exchange.</summary>
public sealed class DungeonFrame : SingletonComponentFast<DungeonFrame>
{
    Label _PlayCount;
    CommonImage _ItemIcon;
    Label _ItemCount;

    static UserQuestDto.UserDungeonInfo Info => ApiCommonDto.userDungeonInfo!;

    public void Init()
    {
        _PlayCount.Text = $"{Info.play_count}<size=28>/{Info.max_count}</size>";
        // play_count is text, so it is compared with "0" rather than a number.
        _PlayCount.Object.State = Info.play_count == "0" ? "none" : "";
        UpdateItem();
        _ItemIcon.SetImage((int)FileType.Item, Info.item_id, "11", FileConstants.FILE_OPTION_S, true);
    }

    /// <summary>
    /// Reads the amount anew from the possessions, so it can be called alone after they change.
    /// </summary>
    public void UpdateItem() => _ItemCount.Text = $"{Possessions.AmountOf(Info.item_id):#,0}";

    public void OnShop()
    {
        if (ClickManager.TryTap()) DungeonSceneManager.Instance.OnShopOpen();
    }
}
