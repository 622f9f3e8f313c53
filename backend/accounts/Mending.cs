using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// Reads what may have suffered. What can't be read, or is null where nothing may be, is cut out and has its first value again: one
/// value costs that value, not the account.
/// </summary>
sealed class Mending
{
    /// <param name="Vital">It has no first value: without it the whole thing is nothing.</param>
    sealed record Part(string Name, NullabilityInfo Kind, bool Vital);

    static readonly ConcurrentDictionary<Type, List<Part>> known = [];

    /// <summary>What was cut out: "Styles[3].Exp".</summary>
    public List<string> Lost { get; } = [];

    /// <summary>Throws a <see cref="JsonException"/> where nothing can be made out.</summary>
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

    /// <summary>A text or a name isn't made of letters any more, or there are two of one name.</summary>
    static bool IsDamage(Exception fault) => fault is InvalidOperationException or ArgumentException;

    /// <summary>False: nothing is left of it.</summary>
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

    /// <summary>
    /// A name with one wrong letter belongs to the field that is missing. Taken for one that a newer game has added, it would cost all that stands there.
    /// </summary>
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

    /// <param name="keepsPlaces">Nobody moves up.</param>
    bool Mend(JsonArray list, bool keepsPlaces, NullabilityInfo of, string place)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            if (Mend(list[i], of, $"{place}[{i}]")) continue;
            else if (keepsPlaces) list[i] = null;
            else list.RemoveAt(i);
        return true;
    }

    /// <summary>Accounts are made of texts, moments, whole numbers and flags.</summary>
    static bool Fits(JsonValue value, Type type) => value.GetValueKind() switch
    {
        JsonValueKind.String => type == typeof(string) ? value.TryGetValue<string>(out _)
            : type == typeof(DateTime) && value.TryGetValue<DateTime>(out var time) && IsTime(time),
        JsonValueKind.Number => value.TryGetValue<int>(out var number)
            && (type == typeof(int) || type.IsEnum && (number == 0 || Enum.IsDefined(type, number))),
        _ => type == typeof(bool),
    };

    /// <summary>At either end of all time nobody can count days to and fro. The very first moment stands for "never".</summary>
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
