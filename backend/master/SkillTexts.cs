/*
 * Builds Japanese sentences from effect numbers. The wording of each effect comes from the given
 * table, completed by generated entries for ailments and resistances, and is indexed at the first
 * use. The public overloads of Describe take a skill, an orb or a single effect; the first two
 * hand their effects to the private one, which joins the parts, names a target only when it
 * changes and folds repetitions into a count.
 */
namespace MirelQuorin.Backend;

/// <summary>Describes to players what skills and formations do. The texts contain the same values that the fight uses.</summary>
public sealed class SkillTexts(IEnumerable<EffectText> words)
{
    /// <summary>
    /// From this count on, a BufRelease is described by its own words and no longer as shortening.
    /// </summary>
    const int AllTurns = 9;

    /// <summary>
    /// DistinctBy keeps the first entry, so words from the table win over generated ones. Being
    /// lazy, this may be created before the table is read.
    /// </summary>
    readonly Lazy<Dictionary<int, EffectText>> byEffect = new(() =>
        words.Concat(AilmentTexts()).DistinctBy(entry => entry.effect).ToDictionary(entry => (int)entry.effect));

    /// <summary>
    /// Lowering a resistance has the number of raising it plus 1000. The {0} is filled with the
    /// strength of the effect.
    /// </summary>
    static IEnumerable<EffectText> AilmentTexts() =>
    [
        .. Ailment.All.Select(ailment => new EffectText { effect = ailment.Type, particle = "に", text = ailment.Name }),
        .. Stat.Resistances.Select(stat => new EffectText { effect = stat.GuardUp, particle = "の", text = stat.Label + "+{0}%" }),
        .. Stat.Resistances.Select(stat => new EffectText { effect = stat.GuardUp + 1000, particle = "の", text = stat.Label + "-{0}%" }),
    ];

    public bool Has(int effect) => byEffect.Value.ContainsKey(effect);

    /// <summary>Describes a skill. Its effects are passed separately, because they grow with the skill's level.</summary>
    public string Describe(Skill skill, IEnumerable<SkillEntity.SkillEffectInfo> effects) => When(skill.trigger_type_id) + Describe(effects);

    /// <summary>Describes what an orb does to its skill, as far as the skill's own values don't show it.</summary>
    public string Describe(Orb orb)
    {
        // The sign only chooses the verb: -20 gives "20%下がる。". Callers leave out 0, which would
        // read as a decrease.
        static string Way(int percent) => $"{Math.Abs(percent)}%{(percent > 0 ? "上がる" : "下がる")}。";
        var text = "";
        if (orb.effect_param != 0) text += $"ダメージや回復などの効果が{Way(orb.effect_param)}";
        if (orb.effect_rate != 0) text += $"効果の出る確率が{Way(orb.effect_rate)}";
        if (orb.effect_count != 0) text += $"効果が{orb.effect_count}ターン長く続く。盾は{orb.effect_count}回多く防ぐ。";
        if (orb.skill_effect_list.Count > 0) text += Describe(orb.skill_effect_list) + "。";
        return text;
    }

    /// <summary>
    /// Effects without words are skipped, so they neither show up nor interrupt a repetition.
    /// </summary>
    string Describe(IEnumerable<SkillEntity.SkillEffectInfo> effects)
    {
        var parts = new List<string>();
        // These describe the parts so far: the target named last, the text of the previous effect,
        // how often it has come in a row, and the effect types already met.
        var (target, last, times, seen) = ("", "", 1, new HashSet<int>());
        foreach (var effect in effects.Where(effect => Has(effect.effect_type_id)))
        {
            var words = byEffect.Value[effect.effect_type_id];
            // An empty particle marks words that don't mention a target.
            var (named, again) = (words.particle != "", Target(effect) == target);
            var turns = Lasts(effect) ? $"（{effect.effect_count}ターン）" : "";
            var text = string.Format(Shortens(effect) ? "能力アップを{1}ターン縮める" : words.text, effect.effect_param, effect.effect_count) + turns;
            var chance = effect.effect_rate < 100 ? $"{effect.effect_rate:0.#}%で" : "";
            // An orb can have an effect that the skill already has.
            var more = seen.Add(effect.effect_type_id) ? "" : "さらに";
            var part = more + chance + (named && !again ? Target(effect) + words.particle : "") + text;
            // Compares the text without its target, since a repeated part leaves that out. Three
            // equal effects end in "×2" and then "×3": Split removes the old count before the new
            // one is added.
            if (again && text == last) parts[^1] = parts[^1].Split('×')[0] + $"×{++times}";
            else
            {
                parts.Add(part);
                times = 1;
            }
            last = text;
            // An effect without a target leaves the last one in place, so the next effect on that
            // target needn't name it again.
            if (named) target = Target(effect);
        }
        return string.Join("、", parts);
    }

    /// <summary>
    /// There is no duration here, so a {1} in the words would show 0. An unknown effect gives an
    /// empty text.
    /// </summary>
    public string Describe(int effectType, int strength) => Has(effectType) ? string.Format(byEffect.Value[effectType].text, strength, 0) : "";

    /// <summary>
    /// The arms are tried from the top, so barriers are ruled out before the wide range of boosts
    /// and ailments. Their count is the number of hits they block, not turns.
    /// </summary>
    static bool Lasts(SkillEntity.SkillEffectInfo effect) => effect.effect_count > 0 && (EffectType)effect.effect_type_id switch
    {
        >= EffectType.BarrierAttack and <= EffectType.BarrierState => false,
        >= EffectType.BarrierAttackDown and <= EffectType.BarrierStateDown => false,
        >= EffectType.BufMin and <= EffectType.BadStatusMax or EffectType.HpRecoveryAction => true,
        _ => false,
    };

    /// <summary>Whether an effect shortens boosts. With the highest count it removes them completely.</summary>
    static bool Shortens(SkillEntity.SkillEffectInfo effect) => (EffectType)effect.effect_type_id == EffectType.BufRelease && effect.effect_count < AllTurns;

    static string When(TriggerType trigger) => trigger switch
    {
        TriggerType.BATTLE => "バトルのはじめに、",
        TriggerType.WAVE => "ウェーブのはじめに、",
        TriggerType.ATTACK => "通常攻撃のとき、",
        TriggerType.DAMAGE => "通常攻撃を受けると、",
        TriggerType.DEAD => "倒れるとき、",
        _ => "",
    };

    static string Target(SkillEntity.SkillEffectInfo effect)
    {
        var (side, counter) = (TargetType)effect.target_type_id == TargetType.ALLY ? ("味方", "人") : ("敵", "体");
        // A count above 5 means the whole side: 3 enemies give "敵3体", 6 give "敵全体". For STYLE the
        // range must be 1 to 3, as it picks a letter of the string.
        return (TargetRangeType)effect.range_type_id switch
        {
            TargetRangeType.SELF => "自分",
            TargetRangeType.COUNT when effect.range_id > 5 => side + "全体",
            TargetRangeType.COUNT => $"{side}{effect.range_id}{counter}",
            TargetRangeType.STYLE => $"{"赤青緑"[effect.range_id - 1]}の{side}",
            TargetRangeType.ROLE => Role(effect.range_id) + $"の{side}",
            TargetRangeType.FORMATION => effect.range_id switch { 1 => "前", 2 => "まん中", 3 => "後ろ", _ => "どこか" } + $"の列の{side}",
            _ => side,
        };
    }

    public static string Role(int role) => role switch { 1 => "攻め役", 2 => "守り役", 3 => "支え役", 4 => "惑わし役", _ => "全員" };
}
