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
    /// <param name="IsRequired">Whether the field has no initial value, so that the record can't be used without it.</param>
    sealed record Field(string Name, NullabilityInfo Kind, bool IsRequired);

    static readonly ConcurrentDictionary<Type, List<Field>> known = [];

    /// <summary>The values that were removed, such as "Styles[3].Exp".</summary>
    public List<string> Lost { get; } = [];

    /// <summary>Throws a <see cref="JsonException"/> if nothing can be read.</summary>
    public T Read<T>(ReadOnlySpan<byte> text) where T : class
    {
        try
        {
            var before = Lost.Count;
            if (JsonNode.Parse(text) is not JsonObject json) throw new JsonException("The file contains no JSON object.");
            Repair(json, typeof(T), "");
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
    bool Repair(JsonObject record, Type type, string path)
    {
        var (whole, fields) = (true, FieldsOf(type));
        Rename(record, fields, path);
        foreach (var field in fields)
        {
            if (record.TryGetPropertyValue(field.Name, out var value) && !Repair(value, field.Kind, path + field.Name)) record.Remove(field.Name);
            whole &= !field.IsRequired || record.ContainsKey(field.Name);
        }
        return whole;
    }

    /// <summary>Corrects field names with one wrong letter. Otherwise the value would be taken for a field of a newer version, and lost.</summary>
    void Rename(JsonObject record, List<Field> fields, string path)
    {
        foreach (var name in record.Select(field => field.Key).Where(name => !fields.Exists(field => field.Name == name)).ToList())
        {
            if (fields.Find(field => IsTypo(field.Name, name) && !record.ContainsKey(field.Name)) is not { } meant) continue;
            var value = record[name];
            record.Remove(name);
            record[meant.Name] = value;
            Lost.Add(path + name);
        }
    }

    static bool IsTypo(string name, string other) =>
        name.Length == other.Length && name.Zip(other).Count(letters => letters.First != letters.Second) == 1;

    bool Repair(JsonNode? value, NullabilityInfo kind, string path)
    {
        var whole = false;
        try
        {
            whole = RepairValue(value, kind, path);
        }
        catch (Exception fault) when (IsDamage(fault))
        {
            Log.Warn($"{path}: {fault.Message}");
        }
        if (!whole) Lost.Add(path);
        return whole;
    }

    bool RepairValue(JsonNode? value, NullabilityInfo kind, string path)
    {
        var of = kind.ElementType ?? kind.GenericTypeArguments.LastOrDefault();
        return value switch
        {
            null => kind.WriteState == NullabilityState.Nullable,
            JsonObject table when typeof(IDictionary).IsAssignableFrom(kind.Type) => Repair(table, of!, path),
            JsonObject record when of == null && kind.Type.IsClass && kind.Type != typeof(string) => Repair(record, kind.Type, path + "."),
            JsonArray list when of != null && !typeof(IDictionary).IsAssignableFrom(kind.Type) => Repair(list, kind.Type.IsArray, of, path),
            JsonValue plain when of == null => Fits(plain, kind.Type),
            _ => false,
        };
    }

    bool Repair(JsonObject table, NullabilityInfo of, string path)
    {
        foreach (var (key, value) in table.ToList())
            if (!Repair(value, of, $"{path}.{key}")) table.Remove(key);
        return true;
    }

    /// <param name="keepsPlaces">Whether unreadable elements become null, so that the others keep their positions.</param>
    bool Repair(JsonArray list, bool keepsPlaces, NullabilityInfo of, string path)
    {
        for (var i = list.Count - 1; i >= 0; i--)
            if (Repair(list[i], of, $"{path}[{i}]")) continue;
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

    static List<Field> FieldsOf(Type type) => known.GetOrAdd(type, static type =>
    {
        var (first, nullability) = (Activator.CreateInstance(type), new NullabilityInfoContext());
        return
        [
            .. from field in type.GetFields(BindingFlags.Public | BindingFlags.Instance)
               let kind = nullability.Create(field)
               select new Field(field.Name, kind, kind.WriteState != NullabilityState.Nullable && field.GetValue(first) == null),
        ];
    });
}
