namespace MirelQuorin.Backend;

public class OwnedEquipment
{
    public string UserEqId = "";
    public string Id;
    public int Exp;
    public int Awakenings;
    public bool Locked;

    /// <summary>The Style that wears the piece and the slot; null if nobody wears it.</summary>
    public string? Wearer;
    public string? Slot;
    public DateTime Since;

    /// <summary>The record that was sent last, and the state that it was made from.</summary>
    internal ((int, int, bool, string?, string?) State, EquipmentEntity.EqInfo Info)? CachedRecord;

    internal (int, int, bool, string?, string?) State => (Exp, Awakenings, Locked, Wearer, Slot);
}
