namespace MirelQuorin;

/// <summary>An entry in a list of equipment: a piece, or a single item that can be used as material.</summary>
public sealed class EqPanelData
{
    public EquipmentEntity.EqInfo? eqinfo;
    public ItemEntity.ItemInfo? iteminfo;

    /// <summary>The index among several equal items.</summary>
    public int item_number;

    public int rarity => eqinfo?.rarity ?? iteminfo?.rarity ?? -1;
    public string lv => eqinfo?.lv ?? "1";
    public int Level => lv.ToInt();
    public int Colour => eqinfo?.style_type_id ?? iteminfo?.style_type_id ?? 0;

    /// <summary>Identifies the same thing in another list.</summary>
    public object Id => (eqinfo?.user_eq_id, iteminfo?.item_id, item_number);
    public bool IsWorn => eqinfo != null && EqLists.IsWorn(eqinfo);
}
