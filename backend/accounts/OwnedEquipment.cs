namespace MirelQuorin.Backend;

/// <summary>A piece of equipment that a player has.</summary>
public class OwnedEquipment
{
    public string UserEqId = "";
    public string Id;
    public int Exp;
    public int Awakenings;
    public bool Locked;

    /// <summary>The Style that wears it and the slot it is worn in; null when it lies in the box.</summary>
    public string? Wearer;
    public string? Slot;
    public DateTime Since;

    /// <summary>The record that told of it last, and what was true then.</summary>
    internal ((int, int, bool, string?, string?) State, EquipmentEntity.EqInfo Info)? Told;

    internal (int, int, bool, string?, string?) State => (Exp, Awakenings, Locked, Wearer, Slot);
}
