namespace MirelQuorin.Backend;

/// <summary>Everything that a Style's record depends on, besides the master data.</summary>
readonly record struct StyleState(
    int Exp, int Rarity, int Awakenings, int GiftExp, (string?, string?, int) Inherited, string CharaLevel, string Orbs, EquipmentEntity.EqInfo[] Worn)
{
    // A piece's record is replaced whenever the piece changes, so the same records mean the same equipment.
    public bool Equals(StyleState other) =>
        (Exp, Rarity, Awakenings, GiftExp, Inherited, CharaLevel, Orbs)
            == (other.Exp, other.Rarity, other.Awakenings, other.GiftExp, other.Inherited, other.CharaLevel, other.Orbs)
        && Worn.AsSpan().SequenceEqual(other.Worn);

    public override int GetHashCode() => HashCode.Combine(Exp, Rarity, Awakenings, GiftExp);
}
