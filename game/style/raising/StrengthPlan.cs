namespace MirelQuorin;

/// <summary>The level that a Style reaches with some added experience. Calculated from the server's own table, so the result is the same there.</summary>
public sealed class StrengthPlan
{
    public required StyleEntity.StyleLvInfo Level { get; init; }

    /// <summary>Whether the highest level is reached, so that more experience has no effect.</summary>
    public required bool IsFull { get; init; }

    /// <summary>The experience gathered within the level, and what the whole level takes; both 0 at the highest level.</summary>
    public required int Exp { get; init; }
    public required int ExpOfLevel { get; init; }

    /// <summary>The skills that are unlocked on the way.</summary>
    public required List<SkillEntity.SkillInfo> Skills { get; init; }

    public float Progress => IsFull || ExpOfLevel == 0 ? 1 : (float)Exp / ExpOfLevel;

    public static StrengthPlan Of(StyleEntity.StyleInfo style, List<StyleEntity.StyleLvInfo> levels, long added)
    {
        var total = style.total_exp + added;
        var (from, cap) = (style.lv.ToInt(), style.max_lv.ToInt());
        var ahead = levels.FindAll(level => level.lv.ToInt() >= from && level.lv.ToInt() <= cap);
        var reached = ahead.Find(level => level.lv.ToInt() == cap || total < level.total_next_exp) ?? ahead[^1];
        var full = reached.lv.ToInt() == cap;
        return new()
        {
            Level = reached,
            IsFull = full,
            Exp = full ? 0 : (int)(total - reached.total_exp),
            ExpOfLevel = full ? 0 : reached.need_exp,
            Skills = [.. ahead.TakeWhile(level => level != reached).Append(reached).Select(level => level.skill_info).OfType<SkillEntity.SkillInfo>()],
        };
    }

    /// <summary>The experience that a Style of this colour gets from one piece of a material.</summary>
    public static int ExpOf(ItemEntity.MaterialItemInfo material, int styleTypeId) =>
        material.style_type_id == styleTypeId ? material.exp_add : material.exp_default;

    /// <summary>
    /// Chooses how many of each material to use for the highest level: those of the Style's own colour first, and the rarer ones before the others.
    /// </summary>
    public static Dictionary<string, int> ChooseMaterials(StyleEntity.StyleInfo style, List<StyleEntity.StyleLvInfo> levels,
        List<ItemEntity.MaterialItemInfo> materials, List<ItemEntity.ItemInfo> items)
    {
        var cap = style.max_lv.ToInt();
        var last = levels.FindLast(level => level.lv.ToInt() < cap);
        long missing = (last?.total_next_exp ?? 0) - style.total_exp;
        var chosen = new Dictionary<string, int>();
        foreach (var item in items.OrderBy(item => item.style_type_id == style.style_type_id ? 0 : 1).ThenByDescending(item => item.rarity))
        {
            if (missing <= 0) break;
            if (materials.Find(material => material.item_id == item.item_id) is not { } material
                || ExpOf(material, style.style_type_id) is not (> 0 and var worth)) continue;
            var count = (int)Math.Min(item.item_count, (missing + worth - 1) / worth);
            chosen[item.item_id] = count;
            missing -= (long)count * worth;
        }
        return chosen;
    }
}
