using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace MirelQuorin;

/// <summary>
/// Fills in what is missing in a record that was received: texts become empty instead of null, and lists become empty and lose null entries.
/// Nullable fields stay as they are.
/// </summary>
public static class MissingValues
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> requiredFields = [];

    public static void Fill(object record)
    {
        foreach (var field in requiredFields.GetOrAdd(record.GetType(), FindRequiredFields))
        {
            var value = field.GetValue(record);
            if (value == null) field.SetValue(record, value = field.FieldType == typeof(string) ? "" : Activator.CreateInstance(field.FieldType));
            if (value is string) continue;
            if (value is not IList entries)
            {
                Fill(value!);
                continue;
            }
            for (var i = entries.Count - 1; i >= 0; i--)
                if (entries[i] is not { } entry) entries.RemoveAt(i);
                else if (entry is not string) Fill(entry);
        }
    }

    static FieldInfo[] FindRequiredFields(Type type)
    {
        var nullability = new NullabilityInfoContext();
        return [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !field.FieldType.IsValueType && nullability.Create(field).WriteState != NullabilityState.Nullable)];
    }
}
