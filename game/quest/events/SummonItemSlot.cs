/*
 * Keeps one summoning item with its icon, button and remaining number. Init sets up a slot for an
 * owned item by calling Fill and then storing the real count. Fill on its own suits a chosen item,
 * which counts as one, and Clear empties the slot and hides it.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>A slot for an item that summons bosses: one that the player owns, with its number, or one that was chosen.</summary>
public sealed class SummonItemSlot : Component
{
    CommonImage _Icon;
    Label? _CountText;
    Image _Button;
    Image? _CountBack;
    int left;

    public string ItemId { get; private set; } = "";

    public int Remaining
    {
        get => left;
        // Label and state follow the number, so 0 or less puts the slot into "none".
        set
        {
            left = value;
            if (_CountText) _CountText!.Text = $"x{value:#,0}";
            Object.State = value > 0 ? "" : "none";
        }
    }

    public void Init(ItemEntity.EventItemInfo item, Archive? archive)
    {
        Fill(item.item_id, item.item_type_id, archive, FILE_OPTION_BTN_ADD);
        if (_CountBack) EventPicture.Show(_CountBack!, archive, ApiCommonDto._questGroupId + FILE_OPTION_ITEM_NUMBER_BG);
        // This must come after Fill, which sets the number to 1 directly and leaves label and
        // state alone.
        Remaining = item.item_count;
    }

    public void Fill(string item, int type, Archive? archive, string button)
    {
        (ItemId, left) = (item, 1);
        _Icon.SetImage((int)FileType.Item, item, $"{type}", FILE_OPTION_S, true);
        EventPicture.Show(_Button, archive, ApiCommonDto._questGroupId + button);
        Show();
    }

    public void Clear()
    {
        ItemId = "";
        Hide();
    }
}
