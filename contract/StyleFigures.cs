namespace MirelQuorin;

/// <summary>
/// What a Style is worth with its character behind it and its equipment on. Screens and server count alike, to the last digit,
/// so a total that was sent and one that was worked out always agree.
/// </summary>
public static class StyleFigures
{
    /// <param name="own">Whether the Style's own figures count.</param>
    public static StyleEntity.TotalParamInfo Total(
        StyleEntity.StyleInfo style, StyleEntity.CharaInfo? chara, IEnumerable<EquipmentEntity.EqInfo> worn, float styleTypeRate, bool own = true)
    {
        var total = new StyleEntity.TotalParamInfo();
        var pieces = worn.Select(eq => (eq, Worth(eq, style, styleTypeRate))).ToList();
        foreach (var stat in Stat.All)
        {
            var value = (own ? stat.Read(style.base_param_info) : 0) + (chara == null ? 0 : stat.Read(chara));
            foreach (var (eq, worth) in pieces) value += Worn(stat, eq, worth);
            stat.Write(total, value);
        }
        return total;
    }

    /// <summary>How much more a piece gives to a Style of its own colour, and to the one that it was made for.</summary>
    public static (float Target, float Type) Worth(EquipmentEntity.EqInfo eq, StyleEntity.StyleInfo style, float styleTypeRate) => (
        eq.style_target_id == style.image_id ? eq.style_target_rate : 1, eq.style_type_id == style.style_type_id ? styleTypeRate : 1);

    /// <summary>The same for the one it was made for, in words that follow the name.</summary>
    public static string Suits(EquipmentEntity.EqInfo eq) =>
        eq.style_target_rate < 0 ? "が着けると、逆になる" : FormattableString.Invariant($"が着けると、{eq.style_target_rate:0.#}倍");

    /// <summary>What a piece adds to one figure of its wearer.</summary>
    public static float Worn(Stat stat, EquipmentEntity.EqInfo eq, (float Target, float Type) worth)
    {
        var value = stat.Read(eq) * worth.Target * worth.Type;
        return stat.IsWhole ? (int)value : value;
    }

    /// <summary>The power figure. The two steps of the second half are not the same as one factor of 80: some sums round apart.</summary>
    public static int Score(StyleEntity.TotalParamInfo total)
    {
        var rates = total.avd + total.cri_rate + total.cri_dmg + total.guard_rate + total.guard_dmg;
        return total.hp + total.atk + total.def + total.skt + total.agi + (int)(rates * 8000 / 100);
    }
}
