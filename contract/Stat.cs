using System.Globalization;
using System.Reflection;

namespace MirelQuorin;

/// <summary>
/// One of the 19 stats of Styles, equipment and enemies. All kinds of records have fields of the same names for them. A field that a record lacks
/// counts as 0.
/// </summary>
public sealed class Stat
{
    readonly Dictionary<Type, MemberInfo?> members = [];

    Stat(string field, string label, bool whole) => (Field, Label, IsWhole) = (field, label, whole);

    /// <summary>The name of the field in records: "cri_rate".</summary>
    public string Field { get; }
    public string Label { get; }

    /// <summary>Whether it is a whole number. All others are percentages with one decimal place.</summary>
    public bool IsWhole { get; }

    /// <summary>All stats, in the order in which panels show them.</summary>
    public static readonly IReadOnlyList<Stat> All =
    [
        new("hp", "HP", true), new("atk", "ATK", true), new("def", "DEF", true), new("skt", "SKT", true), new("agi", "AGI", true),
        new("avd", "回避", false), new("cri_rate", "会心率", false), new("cri_dmg", "会心威力", false),
        new("guard_rate", "ガード率", false), new("guard_dmg", "ガード威力", false),
        .. Ailment.All.Where(ailment => ailment.ResistanceField != null).DistinctBy(ailment => ailment.ResistanceField)
            .Select(ailment => new Stat(ailment.ResistanceField!, ailment.Name + "耐性", false)),
    ];

    /// <summary>The whole numbers, from HP to AGI.</summary>
    public static readonly IReadOnlyList<Stat> Whole = [.. All.Where(stat => stat.IsWhole)];

    public bool IsResistance => Resistances.Contains(this);

    /// <summary>The resistances against ailments.</summary>
    public static readonly IReadOnlyList<Stat> Resistances = [.. All.Skip(10)];

    /// <summary>The effect that raises a resistance for a while. The number of the effect that lowers it is 1000 higher.</summary>
    public EffectType GuardUp => EffectType.PoisonGuardUp + Resistances.TakeWhile(stat => stat != this).Count();

    public static Stat Of(string field) => All.First(stat => stat.Field == field);

    /// <summary>Reads the name of a stat in a screen file: <c>of="cri_rate"</c>.</summary>
    public static Stat Parse(string field) => All.FirstOrDefault(stat => stat.Field == field) ?? throw new FormatException($"there is no stat {field}");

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

    /// <summary>The name for classes that have a property instead of a field: "CriRate".</summary>
    string Property => string.Concat(Field.Split('_').Select(word => char.ToUpperInvariant(word[0]) + word[1..]));

    public string Text(float value) =>
        IsWhole ? ((int)value).ToString("#,0", CultureInfo.InvariantCulture) : value == 0 ? "-" : value.ToString("F1", CultureInfo.InvariantCulture);
}
