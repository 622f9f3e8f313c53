/*
 * Describes the equipment and orbs that a player owns. Equipment runs each piece through Describe,
 * which keeps its result on the piece and reuses it until the piece's State changes. Orbs starts
 * from the master orbs and builds its list anew at each call.
 */
namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public List<EquipmentEntity.EqInfo> Equipment() => [.. player.Equipment.Select(Describe)];

    public EquipmentEntity.EqInfo Describe(OwnedEquipment owned)
    {
        // The stored record counts only while State is equal. If a new changeable value of the
        // piece is used below, State must reflect it too, or players would see the old record.
        if (owned.CachedRecord is { } cached && cached.State == owned.State) return cached.Info;
        var eq = master.Equipment[owned.Id];
        // Each awakening raises the cap by one level: 50 with 3 awakenings gives 53. The cap also
        // limits the level found from the experience.
        var cap = master.Rules.eq_max_lv + owned.Awakenings;
        var level = master.Rules.eq_need_exp.At(owned.Exp, cap);
        var info = masterRecords.Describe(eq, level.Level);
        info.user_eq_id = owned.UserEqId;
        info.style_id = owned.Wearer ?? "0";
        info.slot_id = owned.Slot ?? "";
        info.lock_flag = Flag(owned.Locked);
        info.max_lv = Text(cap);
        info.exp = level.Exp;
        info.need_exp = level.Need;
        info.total_exp = owned.Exp;
        info.regist_date = Timestamp(owned.Since);
        owned.CachedRecord = (owned.State, info);
        return info;
    }

    /// <summary>Free orbs come first: one of each kind, then the second ones. After a year, players have hundreds.</summary>
    public List<UserOrbDto.UserOrbInfo> Orbs() =>
    [
        .. from orb in master.Orbs
        from pieces in player.Orbs.Where(owned => owned.Id == orb.orb_id).GroupBy(owned => owned.Style != null)
        from piece in pieces.Index()
        orderby pieces.Key, piece.Index
        let owned = piece.Item
        select new UserOrbDto.UserOrbInfo
        {
            user_orb_id = owned.UserOrbId,
            orb_id = orb.orb_id,
            style_id = owned.Style ?? "0",
            skill_id = owned.Skill ?? "0",
            name = orb.name,
            cost_mp = Change(orb.cost_mp),
            add_mp = Change(orb.add_mp),
            cool_time = Change(orb.cool_time),
            effect_param = Text(orb.effect_param),
            effect_count = Text(orb.effect_count),
            effect_rate = Text(orb.effect_rate),
            sell_gold = Text(orb.sell_gold),
            description = $"{master.SkillTexts.Describe(orb)}\n{orb.description}".TrimStart(),
            image_id = orb.orb_id,
        },
    ];
}
