namespace MirelQuorin.Backend;

/// <summary>Puts equipment on Styles and takes it off.</summary>
public sealed class Outfitter(ServerContext context, Account player)
{
    readonly PlayerRecords records = new(context, player);

    /// <summary>Puts a piece into a slot of a Style. If another Style wears the piece, it is taken from that Style. The piece "0" empties the slot.</summary>
    public void Equip(OwnedStyle style, SlotType slot, string piece)
    {
        if (!Enum.IsDefined(slot)) throw new RefusedException("ここには、装備できません。");
        var chosen = piece == "0" ? null : player.Equipment.Find(one => one.UserEqId == piece) ?? throw new RefusedException("この装備は、もう手もとにありません。");
        if (chosen != null && !Fits(chosen, slot)) throw new RefusedException("ここには、装備できません。");
        foreach (var worn in player.Equipment.Where(one => one.Wearer == style.Id && one.Slot == Text((int)slot))) (worn.Wearer, worn.Slot) = (null, null);
        if (chosen == null) return;
        (chosen.Wearer, chosen.Slot) = (style.Id, Text((int)slot));
        player.CountAction("equip");
    }

    /// <summary>The first digit of a slot's number is the type of its equipment.</summary>
    bool Fits(OwnedEquipment piece, SlotType slot) => context.Master.Equipment[piece.Id].eq_type_id == (int)slot / 10;

    /// <summary>Puts on the strongest pieces that no other Style wears. A slot stays empty if all pieces for it would make the Style weaker.</summary>
    public void EquipBest(OwnedStyle style)
    {
        var info = records.Describe(style);
        var free = player.Equipment.Where(piece => piece.Wearer == null || piece.Wearer == style.Id).OrderByDescending(piece => Worth(piece, info)).ToList();
        var useful = free.TakeWhile(piece => Worth(piece, info) >= 0).ToList();
        foreach (var piece in free) (piece.Wearer, piece.Slot) = (null, null);
        foreach (var slot in Enum.GetValues<SlotType>())
            if (useful.Find(piece => piece.Wearer == null && Fits(piece, slot)) is { } best) (best.Wearer, best.Slot) = (style.Id, Text((int)slot));
        player.CountAction("equip");
    }

    /// <summary>Returns what a piece would add to the Style's power.</summary>
    int Worth(OwnedEquipment piece, StyleEntity.StyleInfo style)
    {
        var info = records.Describe(piece);
        var worth = StyleStats.GetFactors(info, style, context.Master.Rules.style_type_rate);
        var total = new StyleEntity.TotalParamInfo();
        foreach (var stat in Stat.All) stat.Write(total, StyleStats.GetBonus(stat, info, worth));
        return StyleStats.Score(total);
    }
}
