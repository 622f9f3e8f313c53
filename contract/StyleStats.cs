namespace MirelQuorin;

/// <summary>
/// Computes the stats of a Style with its character and its equipment. Screens and server use the same code, so a total that was sent always
/// equals one that was computed.
/// </summary>
public static class StyleStats
{
    /// <param name="own">Whether the Style's own stats are included.</param>
    public static StyleEntity.TotalParamInfo Total(
        StyleEntity.StyleInfo style, StyleEntity.CharaInfo? chara, IEnumerable<EquipmentEntity.EqInfo> worn, float styleTypeRate, bool own = true)
    {
        var total = new StyleEntity.TotalParamInfo();
        var pieces = worn.Select(eq => (eq, GetFactors(eq, style, styleTypeRate))).ToList();
        foreach (var stat in Stat.All)
        {
            var value = (own ? stat.Read(style.base_param_info) : 0) + (chara == null ? 0 : stat.Read(chara));
            foreach (var (eq, worth) in pieces) value += GetBonus(stat, eq, worth);
            stat.Write(total, value);
        }
        return total;
    }

    /// <summary>Returns the factors of a piece for the Style that it was made for, and for a Style of its own colour.</summary>
    public static (float Target, float Type) GetFactors(EquipmentEntity.EqInfo eq, StyleEntity.StyleInfo style, float styleTypeRate) => (
        eq.style_target_id == style.image_id ? eq.style_target_rate : 1, eq.style_type_id == style.style_type_id ? styleTypeRate : 1);

    /// <summary>Describes the factor of a piece for the Style that it was made for. The text is shown after the name of that Style.</summary>
    public static string DescribeFactor(EquipmentEntity.EqInfo eq) =>
        eq.style_target_rate < 0 ? "が着けると、逆になる" : $"が着けると、{eq.style_target_rate:0.#}倍";

    /// <summary>Returns what a piece adds to one stat of its wearer.</summary>
    public static float GetBonus(Stat stat, EquipmentEntity.EqInfo eq, (float Target, float Type) worth)
    {
        var value = stat.Read(eq) * worth.Target * worth.Type;
        return stat.IsWhole ? (int)value : value;
    }

    /// <summary>
    /// Returns the power of a Style. Multiplying by 8000 and dividing by 100 isn't the same as multiplying by 80, because some sums are rounded
    /// differently.
    /// </summary>
    public static int Score(StyleEntity.TotalParamInfo total)
    {
        var rates = total.avd + total.cri_rate + total.cri_dmg + total.guard_rate + total.guard_dmg;
        return total.hp + total.atk + total.def + total.skt + total.agi + (int)(rates * 8000 / 100);
    }
}
