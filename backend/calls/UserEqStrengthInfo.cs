/*
 * Builds a table of a kind of equipment at every level, with the experience each level needs, and
 * lists the strengthening items. It works from the kind's id alone, so the player's own piece and
 * its awakenings play no part.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the stats of a piece at each level, and the items that can raise it.</summary>
sealed class UserEqStrengthInfo : Call
{
    public override string Name => ApiConstants.API_USER_EQ_STRENGTH_INFO;

    public override object Answer(Account player, Request request)
    {
        var (master, needs) = (Context.Master, Context.Master.Rules.eq_need_exp);
        var kind = master.Equipment.Find(request.Text(ApiConstants.EQ_ID)) ?? throw new RefusedException("この装備品は見つかりません。");
        // The rows run from level 1 to eq_comp_lv, the highest level that awakenings can allow,
        // and not just to the current limit of a piece.
        return new UserEqDto.UserEqStrengthInfo
        {
            eq_id = kind.eq_id,
            eq_lv_list = [.. Enumerable.Range(1, master.Rules.eq_comp_lv).Select(level => Level(Context.Records.Describe(kind, level), needs, level))],
            material_item_list =
            [
                .. from item in master.Items
                where item.item_type_id == (int)ItemType.EQ_STR
                select new ItemEntity.MaterialItemInfo
                {
                    item_id = item.item_id, item_type_id = item.item_type_id, eq_type_id = Text(item.eq_type_id), style_type_id = item.style_type_id,
                    exp_gold = item.exp_gold, exp_default = item.exp_default, exp_add = item.exp_add,
                },
            ],
        };
    }

    /// <summary>
    /// Turns a kind described at one level into a row of the table. Level 4 gets the growth value
    /// at 4, the total at 4 and the total at 5. The last row also asks for the total one level
    /// above the highest, so Growth must be able to answer that.
    /// </summary>
    static EquipmentEntity.EqLvInfo Level(EquipmentEntity.EqInfo piece, Growth needs, int level)
    {
        var info = new EquipmentEntity.EqLvInfo
        {
            eq_id = piece.eq_id, lv = Text(level), need_exp = needs.ValueAt(level), total_exp = needs.Total(level), total_next_exp = needs.Total(level + 1),
        };
        // The two records share no copying code, so each Stat reads its value from one and writes
        // it to the other. A stat missing from Stat.All would be missing from the row.
        foreach (var stat in Stat.All) stat.Write(info, stat.Read(piece));
        return info;
    }
}
