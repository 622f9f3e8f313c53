namespace MirelQuorin;

/// <summary>Something in a list of equipment: a piece, or one of several equal items that serve as material.</summary>
public sealed class EqPanelData
{
    public EquipmentEntity.EqInfo? eqinfo;
    public ItemEntity.ItemInfo? iteminfo;

    /// <summary>Which of several equal items it is.</summary>
    public int item_number;

    public int rarity => eqinfo?.rarity ?? iteminfo?.rarity ?? -1;
    public int Level => eqinfo == null ? 1 : eqinfo.lv.Number();
    public int Colour => eqinfo?.style_type_id ?? iteminfo?.style_type_id ?? 0;

    /// <summary>Equal for the same thing in another list.</summary>
    public object Id => (eqinfo?.user_eq_id, iteminfo?.item_id, item_number);
    public bool IsWorn => eqinfo != null && EqLists.IsWorn(eqinfo);
}
