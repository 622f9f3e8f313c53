namespace MirelQuorin;

/// <summary>
/// A state that hinders a fighter. A new one needs only a line here, and its rule in <c>BattleStyle</c>. Texts, icons, cures, resistances and the
/// help are derived from this.
/// </summary>
/// <param name="Icon">Its icon, a line of <c>artist/sheets/icons.txt</c>.</param>
/// <param name="ResistanceField">The resistance that prevents it; several may share one. If it is null, nothing prevents it, and no icon warns of it.</param>
/// <param name="Help">What it does, as the help describes it.</param>
public sealed record Ailment(EffectType Type, string Name, string Icon, string? ResistanceField, string Help)
{
    /// <summary>New ones must be added at the end, because <see cref="Stat.GuardUp"/> depends on the order.</summary>
    public static readonly IReadOnlyList<Ailment> All =
    [
        new(EffectType.Poison, "毒", "poison", "poison", "行動するたびにHPが減る。"),
        new(EffectType.Paralysis, "まひ", "bolt", "paralysis", "行動できない。"),
        new(EffectType.Sleep, "眠り", "sleep", "sleep", "行動できない。ダメージを受けるとさめる。"),
        new(EffectType.Confusion, "混乱", "daze", "confusion", "スキルが使えず、だれを攻撃するかわからない。"),
        new(EffectType.Seal, "封印", "lock", "seal", "武器のスキルが使えない。"),
        new(EffectType.Darkness, "暗闇", "dark", "darkness", "攻撃が半分はずれる。"),
        new(EffectType.Curse, "呪い", "curse", "curse", "通常攻撃ができない。"),
        new(EffectType.Enchant, "魅了", "heart", "enchant", "味方を攻撃し、予約したスキルは使えない。"),
        new(EffectType.Silence, "沈黙", "silence", "silence", "スキルが使えない。"),
        new(EffectType.AbilityNone, "アビリティ封じ", "warn", null, "アビリティがはたらかない。"),
    ];

    public static Ailment? Of(int effectType) => All.FirstOrDefault(ailment => (int)ailment.Type == effectType);

    public Stat? Resistance => ResistanceField == null ? null : Stat.Of(ResistanceField);

    /// <summary>Whether an icon warns of it before a fight, so that players can prepare for it.</summary>
    public bool HasWarning => ResistanceField != null;
}
