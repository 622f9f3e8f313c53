namespace MirelQuorin;

/// <summary>
/// What a Style is worth with its character behind it and its equipment on. Screens and server count alike, to the last digit,
/// so a total that was sent and one that was worked out always agree.
/// </summary>
public static class StyleFigures
{
    public static StyleEntity.TotalParamInfo Total(
        StyleEntity.StyleInfo style, StyleEntity.CharaInfo? chara, IEnumerable<EquipmentEntity.EqInfo> worn, float styleTypeRate)
    {
        var own = style.base_param_info;
        var total = new StyleEntity.TotalParamInfo
        {
            hp = own.hp + (chara?.hp ?? 0),
            atk = own.atk + (chara?.atk ?? 0),
            def = own.def + (chara?.def ?? 0),
            skt = own.skt + (chara?.skt ?? 0),
            agi = own.agi + (chara?.agi ?? 0),
            avd = own.avd + (chara?.avd ?? 0),
            cri_rate = own.cri_rate + (chara?.cri_rate ?? 0),
            cri_dmg = own.cri_dmg + (chara?.cri_dmg ?? 0),
            guard_rate = own.guard_rate + (chara?.guard_rate ?? 0),
            guard_dmg = own.guard_dmg + (chara?.guard_dmg ?? 0),
        };
        foreach (var eq in worn)
        {
            var type = eq.style_type_id == style.style_type_id ? styleTypeRate : 1;
            var target = eq.style_target_id == style.image_id ? eq.style_target_rate : 1;
            int Whole(int value) => (int)(value * target * type);
            float Exact(float value) => value * target * type;
            total.hp += Whole(eq.hp);
            total.atk += Whole(eq.atk);
            total.def += Whole(eq.def);
            total.skt += Whole(eq.skt);
            total.agi += Whole(eq.agi);
            total.avd += Exact(eq.avd);
            total.cri_rate += Exact(eq.cri_rate);
            total.cri_dmg += Exact(eq.cri_dmg);
            total.guard_rate += Exact(eq.guard_rate);
            total.guard_dmg += Exact(eq.guard_dmg);
            total.poison += Exact(eq.poison);
            total.paralysis += Exact(eq.paralysis);
            total.sleep += Exact(eq.sleep);
            total.confusion += Exact(eq.confusion);
            total.seal += Exact(eq.seal);
            total.darkness += Exact(eq.darkness);
            total.curse += Exact(eq.curse);
            total.enchant += Exact(eq.enchant);
            total.silence += Exact(eq.silence);
        }
        return total;
    }

    /// <summary>The power figure. The two steps of the second half are not the same as one factor of 80: some sums round apart.</summary>
    public static int Score(StyleEntity.TotalParamInfo total)
    {
        var rates = total.avd + total.cri_rate + total.cri_dmg + total.guard_rate + total.guard_dmg;
        return total.hp + total.atk + total.def + total.skt + total.agi + (int)(rates * 8000 / 100);
    }
}
