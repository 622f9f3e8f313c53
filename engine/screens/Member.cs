using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>The property, field or event that an attribute of a screen file stands for.</summary>
sealed class Member(MemberInfo info)
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<(Type, string), Member?> known = [];

    /// <summary>Members that a class itself declares, without its bases: by their <see cref="XmlNameAttribute"/> and by their names.</summary>
    static readonly ConcurrentDictionary<Type, (Dictionary<string, MemberInfo> Claimed, Dictionary<string, MemberInfo> Named)> added = [];

    public readonly Type Type = info switch
    {
        PropertyInfo property => property.PropertyType,
        FieldInfo field => field.FieldType,
        _ => ((EventInfo)info).EventHandlerType!,
    };

    public Type Owner => info.DeclaringType!;
    public string Name => info.Name;
    public bool IsEvent => info is EventInfo;
    public bool IsLink => Links(Type) || Type.IsGenericType && Type.GetGenericTypeDefinition() == typeof(List<>) && Links(Type.GetGenericArguments()[0]);

    static bool Links(Type type) => type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type);

    /// <summary>Searches a class and its bases for a <see cref="XmlNameAttribute"/>, then for the name with a capital, then for the name as written.</summary>
    public static Member? Of(Type type, string word)
    {
        if (known.TryGetValue((type, word), out var found)) return found;
        var capital = char.ToUpperInvariant(word[0]) + word[1..];
        for (var at = type; at != null && at != typeof(object) && found == null; at = at.BaseType)
        {
            var (claimed, named) = added.GetOrAdd(at, Read);
            if (claimed.TryGetValue(word, out var info) || named.TryGetValue(capital, out info) || named.TryGetValue(word, out info)) found = new(info);
        }
        return known[(type, word)] = found;
    }

    static (Dictionary<string, MemberInfo> Claimed, Dictionary<string, MemberInfo> Named) Read(Type type)
    {
        var (claimed, named) = (new Dictionary<string, MemberInfo>(), new Dictionary<string, MemberInfo>());
        foreach (var member in type.GetMembers(Own).Where(member => member is FieldInfo or PropertyInfo or EventInfo))
            if (member.GetCustomAttribute<XmlNameAttribute>() is { } claim) claimed.TryAdd(claim.Name, member);
            else if (member is FieldInfo { IsInitOnly: false } or PropertyInfo { CanWrite: true } or EventInfo) named.TryAdd(member.Name, member);
        return (claimed, named);
    }

    public object? Get(object of) => info is FieldInfo field ? field.GetValue(of) : ((PropertyInfo)info).GetValue(of);

    public void Set(object of, object? value)
    {
        if (info is FieldInfo field) field.SetValue(of, value);
        else ((PropertyInfo)info).SetValue(of, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    public void Subscribe(object of, Delegate handler) => ((EventInfo)info).GetAddMethod(true)!.Invoke(of, [handler]);

    /// <summary>Converts an attribute's text. An empty text becomes null if the type allows it: it removes a picture or other value set by a style.</summary>
    public static object? Convert(string text, Type type)
    {
        if (type == typeof(string)) return text;
        if (text == "" && (!type.IsValueType || Nullable.GetUnderlyingType(type) != null)) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return Enum.Parse(type, text, true);
        if (type == typeof(Vector2))
        {
            var numbers = text.Split(' ');
            return new Vector2(Layout.ParseNumber(numbers[0]), Layout.ParseNumber(numbers[^1]));
        }
        if (type.IsPrimitive) return System.Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        var parse = type.GetMethod("Parse", [typeof(string)]) ?? throw new FormatException($"a {type.Name} can't be written in a screen");
        return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
    }

    /// <summary>Sets the field, or an element if it is a list.</summary>
    public bool Fill(object of, object thing, int? place, bool append)
    {
        var list = place != null || append;
        var wanted = !list ? Type : Type.IsArray ? Type.GetElementType()! : Type.IsGenericType ? Type.GetGenericArguments()[0] : null;
        if (wanted == null || As(thing, wanted) is not { } value) return false;
        if (!list)
        {
            Set(of, value);
            return true;
        }
        if (Get(of) is not IList items) Set(of, items = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(wanted))!);
        while (items.Count <= place) items.Add(null);
        if (append) items.Add(value);
        else items[place!.Value] = value;
        return true;
    }

    /// <summary>Returns the object itself, or its component of this type.</summary>
    static object? As(object thing, Type type) =>
        type.IsInstanceOfType(thing) ? thing : thing is SceneObject found ? found.Get(type) ?? found.FindClass(type) : null;
}
