using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// Reads JSON that may be damaged. A value that can't be read, or is null where it mustn't be, is removed and gets its initial value. So damage
/// costs only that value, not the whole account.
/// </summary>
sealed class JsonRepair
{
    /// <param name="Vital">Whether the field has no initial value, so that the record can't be used without it.</param>
    sealed record Part(string Name, NullabilityInfo Kind, bool Vital);

    static readonly ConcurrentDictionary<Type, List<Part>> known = [];

    /// <summary>The values that were removed, such as "Styles[3].Exp".</summary>
    public List<string> Lost { get; } = [];

    /// <summary>Throws a <see cref="JsonException"/> if nothing can be read.</summary>
    public T Read<T>(ReadOnlySpan<byte> text) where T : class
    {
        try
        {
            var before = Lost.Count;
            if (JsonNode.Parse(text) is not JsonObject json) throw new JsonException("It is no record.");
            Mend(json, typeof(T), "");
            return Lost.Count == before ? Json.Read<T>(text)! : json.Deserialize<T>(Json.Options)!;
        }
        catch (Exception fault) when (IsDamage(fault))
        {
            throw new JsonException(fault.Message, fault);
        }
    }

    /// <summary>Whether an exception comes from damaged JSON: invalid characters in a text or name, or a name that occurs twice.</summary>
    static bool IsDamage(Exception fault) => fault is InvalidOperationException or ArgumentException;

    /// <summary>Returns false if the record can't be used.</summary>
    bool Mend(JsonObject record, Type type, string place)
    {
        var (whole, parts) = (true, PartsOf(type));
        Rename(record, parts, place);
        foreach (var part in parts)
        {
            if (record.TryGetPropertyValue(part.Name, out var value) && !Mend(value, part.Kind, place + part.Name)) record.Remove(part.Name);
            whole &= !part.Vital || record.ContainsKey(part.Name);
        }
        return whole;
    }

    /// <summary>Corrects field names with one wrong letter. Otherwise the value would be taken for a field of a newer version, and lost.</summary>
    void Rename(JsonObject record, List<Part> parts, string place)
    {
        foreach (var name in record.Select(field => field.Key).Where(name => !parts.Exists(part => part.Name == name)).ToList())
        {
            if (parts.Find(part => IsAlmost(part.Name, name) && !record.ContainsKey(part.Name)) is not { } meant) continue;
            var value = record[name];
            record.Remove(name);
            record[meant.Name] = value;
            Lost.Add(place + name);
        }
    }

    static bool IsAlmost(string name, string other) =>
        name.Length == other.Length && name.Zip(other).Count(letters => letters.First != letters.Second) == 1;

    bool Mend(JsonNode? value, NullabilityInfo kind, string place)
    {
        var whole = false;
        try
        {
            whole = IsWhole(value, kind, place);
        }
        catch (Exception fault) when (IsDamage(fault))
        {
            Log.Warn($"{place}: {fault.Message}");
        }
        if (!whole) Lost.Add(place);
        return whole;
    }

    bool IsWhole(JsonNode? value, NullabilityInfo kind, string place)
    {
        var of = kind.ElementType ?? kind.GenericTypeArguments.LastOrDefault();
        return value switch
        {
            null => kind.WriteState == NullabilityState.Nullable,
            JsonObject table when typeof(IDictionary).IsAssignableFrom(kind.Type) => Mend(table, of!, place),
            JsonObject record when of == null && kind.Type.IsClass && kind.Type != typeof(string) => Mend(record, kind.Type, place + "."),
            JsonArray list when of != null && !typeof(IDictionary).IsAssignableFrom(kind.Type) => Mend(list, kind.Type.IsArray, of, place),
            JsonValue plain when of == null => Fits(plain, kind.Type),
            _ => false,
        };
    }

    bool Mend(JsonObject table, NullabilityInfo of, string place)
    {
        foreach (var (key, value) in table.ToList())
            if (!Mend(value, of, $"{place}.{key}")) table.Remove(key);
        return true;
    }

    /// <param name="keepsPlaces">Whether unreadable elements become null, so that the others keep their positions.</param>
    bool Mend(JsonArray list, bool keepsPlaces, NullabilityInfo of, string place)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            if (Mend(list[i], of, $"{place}[{i}]")) continue;
            else if (keepsPlaces) list[i] = null;
            else list.RemoveAt(i);
        return true;
    }

    /// <summary>Accounts contain only texts, times, whole numbers and flags.</summary>
    static bool Fits(JsonValue value, Type type) => value.GetValueKind() switch
    {
        JsonValueKind.String => type == typeof(string) ? value.TryGetValue<string>(out _)
            : type == typeof(DateTime) && value.TryGetValue<DateTime>(out var time) && IsTime(time),
        JsonValueKind.Number => value.TryGetValue<int>(out var number)
            && (type == typeof(int) || type.IsEnum && (number == 0 || Enum.IsDefined(type, number))),
        _ => type == typeof(bool),
    };

    /// <summary>Near the limits of <see cref="DateTime"/>, adding days would fail. The default value stands for "never".</summary>
    static bool IsTime(DateTime time) => time == default || time.Year is > 1 and < 9000;

    static List<Part> PartsOf(Type type) => known.GetOrAdd(type, static type =>
    {
        var (first, nullability) = (Activator.CreateInstance(type), new NullabilityInfoContext());
        return
        [
            .. from field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)
               let kind = nullability.Create(field)
               select new Part(field.Name, kind, kind.WriteState != NullabilityState.Nullable && field.GetValue(first) == null),
        ];
    });
}
