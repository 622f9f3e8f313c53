/*
 * Levels joins the experience curve, the master stats and the skills that open on the way, for the
 * Style's current rarity. Books lists the items of type STYLE_STR with their experience and gold
 * values. Awakenings turns the cost tables of the rarity into steps with the level cap that each
 * one leads to.
 */
namespace MirelQuorin.Backend;

// Lists that help players to plan how they raise a Style.
public sealed partial class PlayerRecords
{
    /// <summary>Returns every level that a Style can reach now.</summary>
    public List<StyleEntity.StyleLvInfo> Levels(OwnedStyle owned)
    {
        var (style, rarity, growth) = (master.Styles[owned.Id], master.Rarities[owned.Rarity], master.Rules.style_need_exp);
        // The second argument of Range is a count, so a cap of 50 gives levels 1 to 50.
        return [.. Enumerable.Range(1, owned.LevelCap(rarity)).Select(Level)];

        StyleEntity.StyleLvInfo Level(int level)
        {
            // skill_info is set only at a level where a skill opens, and is null at the others.
            var info = new StyleEntity.StyleLvInfo
            {
                style_id = style.style_id,
                lv = Text(level),
                need_exp = growth.ValueAt(level),
                total_exp = growth.Total(level),
                total_next_exp = growth.Total(level + 1),
                skill_info = style.skill_ids.Find(id => master.Skills[id].open_lv == level) is { } opened
                    ? Describe(master.Skills[opened], owned, level, SkillAwakenings(owned)) : null,
            };
            var stats = masterRecords.Describe(style, level, rarity).base_param_info;
            // Copies only the first ten entries of Stat.All, so the order of that list matters
            // here.
            foreach (var stat in Stat.All.Take(10)) stat.Write(info, stat.Read(stats));
            return info;
        }
    }

    public List<ItemEntity.MaterialItemInfo> Books() =>
    [
        .. from item in master.Items
        where item.item_type_id == (int)ItemType.STYLE_STR
        select new ItemEntity.MaterialItemInfo
        {
            item_id = item.item_id,
            item_type_id = item.item_type_id,
            eq_type_id = "0",
            style_type_id = item.style_type_id,
            exp_gold = item.exp_gold,
            exp_default = item.exp_default,
            exp_add = item.exp_add,
        },
    ];

    /// <summary>Returns all awakenings of a Style, past and future ones.</summary>
    public List<StyleEntity.StyleAwakeInfo> Awakenings(OwnedStyle owned)
    {
        var rarity = master.Rarities[owned.Rarity];
        // Steps count from 0, so step 0 shows the cap after one awakening; the temporary
        // OwnedStyle only serves to ask for it. item_count needs an entry for each one in
        // use_gold.
        return
        [
            .. rarity.use_gold.Select((gold, step) => new StyleEntity.StyleAwakeInfo
            {
                style_id = owned.Id,
                max_lv = Text(new OwnedStyle { Awakenings = step + 1 }.LevelCap(rarity)),
                use_gold = gold,
                item_count = rarity.item_count[step],
            }),
        ];
    }
}
