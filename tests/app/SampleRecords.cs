using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>
/// Makes records in which each field has a value of its own, so that a text can name the fields it was made of, as "Lv.{lv}". There are two kinds: in the other
/// one all flags are off, and the order of all numbers is reversed.
/// </summary>
sealed partial class SampleRecords(bool other)
{
    /// <summary>Fields that need a valid value, in both kinds.</summary>
    static readonly Dictionary<string, (string, string)> validValues = new()
    {
        ["reward_type_id"] = ("1", "3"), ["item_type_id"] = ("1", "2"), ["eq_type_id"] = ("1", "2"), ["slot_id"] = ("11", "21"),
        ["skill_type_id"] = ("1", "2"), ["style_type_id"] = ("1", "2"), ["style_role_id"] = ("1", "2"), ["rarity"] = ("5", "4"), ["base_rarity"] = ("3", "3"),
        ["status"] = ("1", "3"), ["quest_type_id"] = ("1", "3"), ["mode_id"] = ("1", "2"), ["header_type_id"] = ("1", "2"), ["file_type_id"] = ("34", "33"),
        ["party_id"] = ("1", "1"), ["pos_id"] = ("1", "2"), ["pos_no"] = ("5", "3"), ["id"] = ("0", "1"), ["index"] = ("0", "0"),
        ["banner_type_id"] = ("1", "2"), ["orb_display_flag"] = ("1", "1"), ["orb_flag"] = ("0", "1"), ["current_style_type_id"] = ("1", "2"),
    };

    const int Min = 1001, Max = 9999;

    readonly Dictionary<string, int> numbers = [];

    public bool IsOther => other;

    /// <summary>Whether a type is an answer of the server, a part of one, or a list of these.</summary>
    public static bool IsRecord(Type type) => type.IsGenericType ? typeof(IList).IsAssignableFrom(type) && IsRecord(type.GetGenericArguments()[0])
        : type is { IsClass: true, IsAbstract: false } && type.FullName!.StartsWith("MirelQuorin.") && !typeof(Component).IsAssignableFrom(type)
            && type.GetConstructor([]) != null;

    /// <summary>Returns a value for a field or a parameter of this name. Lists get one entry.</summary>
    public object? Create(Type type, string name, params Type[] outerTypes)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return TextFields().IsMatch(name) ? $"{{{name}}}" : Number(name);
        if (type == typeof(int)) return int.Parse(Number(name));
        if (type == typeof(float)) return int.Parse(Number(name)) + .5f;
        if (type == typeof(bool)) return !other;
        if (type.IsValueType) return Activator.CreateInstance(type);
        if (!IsRecord(type) && !type.IsGenericType || outerTypes.Contains(type)) return null;
        if (typeof(IList).IsAssignableFrom(type))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            if (Create(type.GetGenericArguments()[0], name, outerTypes) is { } one) list.Add(one);
            return list;
        }
        if (type.IsGenericType) return null;
        var record = Activator.CreateInstance(type);
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (!field.IsInitOnly) field.SetValue(record, Create(field.FieldType, field.Name, [.. outerTypes, type]));
        return record;
    }

    /// <summary>Returns the same number for all fields of a name, so that records find one another by their ids.</summary>
    string Number(string name)
    {
        if (validValues.TryGetValue(name, out var known)) return other ? known.Item2 : known.Item1;
        if (name.EndsWith("_flag")) return other ? "0" : "1";
        if (!numbers.TryGetValue(name, out var number))
        {
            foreach (var letter in name) number = (number * 31 + letter) % (Max - Min);
            for (number += Min; numbers.ContainsValue(number);) number++;
            numbers[name] = number;
        }
        return $"{(other ? Min + Max - number : number)}";
    }

    /// <summary>Replaces the numbers in a text by the names of their fields; "{gold,}" where they had thousands separators.</summary>
    public string Decode(string text) => SampleNumber().Replace(text.Replace("\n", ""), figure =>
    {
        var plain = figure.Value.Replace(",", "").Replace(".5", "");
        var name = numbers.Keys.FirstOrDefault(name => Number(name) == plain);
        return name == null ? figure.Value : figure.Value.Contains(',') ? $"{{{name},}}" : $"{{{name}}}";
    });

    [GeneratedRegex("name|option|text|description|title|message|schedule|body|comment|date|url")]
    private static partial Regex TextFields();

    [GeneratedRegex(@"(?<![\d,])\d,?\d{3}(\.5)?(?![\d,])")]
    private static partial Regex SampleNumber();
}
