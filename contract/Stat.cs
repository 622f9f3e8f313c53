using System.Globalization;
using System.Reflection;

namespace MirelQuorin;

/// <summary>
/// One of the 19 figures that Styles, equipment and enemies have. Records of all kinds carry them in fields of the same names; one that
/// lacks a field has 0 there.
/// </summary>
public sealed class Stat
{
    readonly Dictionary<Type, MemberInfo?> members = [];

    Stat(string field, string label, bool whole) => (Field, Label, IsWhole) = (field, label, whole);

    /// <summary>The field's name in records: "cri_rate".</summary>
    public string Field { get; }
    public string Label { get; }

    /// <summary>Counted in ones; all others are percents with one decimal place.</summary>
    public bool IsWhole { get; }

    /// <summary>In the order in which panels show them.</summary>
    public static readonly IReadOnlyList<Stat> All =
    [
        new("hp", "HP", true), new("atk", "ATK", true), new("def", "DEF", true), new("skt", "SKT", true), new("agi", "AGI", true),
        new("avd", "回避", false), new("cri_rate", "会心率", false), new("cri_dmg", "会心威力", false),
        new("guard_rate", "ガード率", false), new("guard_dmg", "ガード威力", false),
        .. Ailment.All.Where(ailment => ailment.Figure != null).DistinctBy(ailment => ailment.Figure)
            .Select(ailment => new Stat(ailment.Figure!, ailment.Name + "耐性", false)),
    ];

    /// <summary>HP to AGI.</summary>
    public static readonly IReadOnlyList<Stat> Whole = [.. All.Where(stat => stat.IsWhole)];

    public bool IsResistance => Resistances.Contains(this);

    /// <summary>What keeps ailments away.</summary>
    public static readonly IReadOnlyList<Stat> Resistances = [.. All.Skip(10)];

    /// <summary>The effect that strengthens a resistance for a while; the one that weakens it is 1000 higher.</summary>
    public EffectType GuardUp => EffectType.PoisonGuardUp + Resistances.TakeWhile(stat => stat != this).Count();

    public static Stat Of(string field) => All.First(stat => stat.Field == field);

    /// <summary>As screens write it: <c>of="cri_rate"</c>.</summary>
    public static Stat Parse(string field) => All.FirstOrDefault(stat => stat.Field == field) ?? throw new FormatException($"no figure {field}");

    public float Read(object record) => MemberOf(record) switch
    {
        FieldInfo field => ToNumber(field.GetValue(record)!),
        PropertyInfo property => ToNumber(property.GetValue(record)!),
        _ => 0,
    };

    static float ToNumber(object value) => value is int whole ? whole : (float)value;

    public void Write(object record, float value)
    {
        var boxed = IsWhole ? (object)(int)value : value;
        if (MemberOf(record) is FieldInfo field) field.SetValue(record, boxed);
        else if (MemberOf(record) is PropertyInfo property) property.SetValue(record, boxed);
    }

    MemberInfo? MemberOf(object record)
    {
        var type = record.GetType();
        lock (members)
            return members.TryGetValue(type, out var known) ? known
                : members[type] = (MemberInfo?)type.GetField(Field) ?? type.GetProperty(Property);
    }

    /// <summary>Whoever protects a figure has it as a property: "CriRate".</summary>
    string Property => string.Concat(Field.Split('_').Select(word => char.ToUpperInvariant(word[0]) + word[1..]));

    public string Text(float value) =>
        IsWhole ? ((int)value).ToString("#,0", CultureInfo.InvariantCulture) : value == 0 ? "-" : value.ToString("F1", CultureInfo.InvariantCulture);
}
