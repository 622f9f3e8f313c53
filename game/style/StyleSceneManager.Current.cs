namespace MirelQuorin;

// The Style that all views of the scene show, and its equipment.
public sealed partial class StyleSceneManager
{
    /// <summary>The equipment slot that is being filled.</summary>
    public SlotType SlotType = SlotType.WEAPON_A;

    /// <summary>Which copy of the current Style is meant; "0" is the Style itself.</summary>
    public string userStyleId = "0";

    public string? CurrentStyleId { get => ApiCommonDto._styleId; set => ApiCommonDto._styleId = value; }
    public string CurrentUserStyleId { get => userStyleId; set => userStyleId = value; }

    static List<StyleEntity.StyleInfo> Owned => ApiCommonDto.userStyleInfo?.style_list ?? [];
    static List<EquipmentEntity.EqInfo> Pieces => ApiCommonDto.userStyleInfo?.eq_list ?? [];

    public static StyleEntity.StyleInfo? CurrentStyleInfo
    {
        get
        {
            var (id, copy) = (ApiCommonDto._styleId, Exists ? Instance.userStyleId : "0");
            if (id == null) return Owned.FirstOrDefault();
            // Other scenes set only the id of the Style, so any copy of it will do.
            return Owned.Find(style => style.style_id == id && style.user_style_id == copy) ?? Owned.Find(style => style.style_id == id);
        }
        set
        {
            if (value == null) return;
            ApiCommonDto._styleId = value.style_id;
            if (Exists) Instance.userStyleId = value.user_style_id;
        }
    }

    public static List<EquipmentEntity.EqInfo> CurrentStyleEquipList =>
        CurrentStyleInfo is { } style ? Pieces.FindAll(piece => piece.style_id == style.style_id) : [];

    public static EquipmentEntity.EqInfo? GetEqData(string styleId, int slotType) =>
        Pieces.Find(piece => piece.style_id == styleId && !string.IsNullOrEmpty(piece.slot_id) && piece.slot_id.ToInt() == slotType);

    /// <summary>The sort order of the current view's list.</summary>
    public int GetSortIndex() => StyleSorting.Of(CurrentStyleViewType).SelectedIndex;
    public void SetSortIndex(int value) => StyleSorting.Of(CurrentStyleViewType).SelectedIndex = value;

    /// <summary>A colour filter that is saved for the current view. The lists don't read it: at first they show all colours.</summary>
    public int GetFilterIndex() => Settings.Player.Get(StyleSorting.FilterSettingOf(CurrentStyleViewType), 0);
    public void SetFilterIndex(int value) => Settings.Player.Set(StyleSorting.FilterSettingOf(CurrentStyleViewType), value);

    public static string ConvertParam(int value) => value == 0 ? "-" : $"{value}";
    public static string ConvertParam(float value) => value == 0 ? "-" : value.ToString("F1", System.Globalization.CultureInfo.InvariantCulture);
}
