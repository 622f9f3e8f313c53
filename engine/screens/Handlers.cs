/*
 * Parses handler texts such as Shop.Buy(3, 'sword') and subscribes a delegate that finds and calls
 * the method by reflection. Bind reads the text and lets Exists check it, so a wrong name is
 * logged when it is bound. The delegate keeps just the names and words; Call looks for the object
 * again at each event, so it meets the scene as it is then. Both searches choose the overload
 * through Method, which reads a cache shared by all bindings.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Connects events to the methods that screen files name.</summary>
static class Handlers
{
    const BindingFlags Callable = BindingFlags.Instance | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// Filled on first use of a type, so that reflection lists its methods once rather than at each
    /// event.
    /// </summary>
    static readonly ConcurrentDictionary<Type, ILookup<string, (MethodInfo Method, ParameterInfo[] Wanted)>> methods = [];

    public static void Bind(Member member, object on, SceneObject thing, string text, string where)
    {
        if (Read(text) is not var (target, method, words) || !Exists(thing, target, method, words, member.Type))
        {
            Screens.LogError(where, $"no handler {text}");
            return;
        }
        var given = member.Type.GetGenericArguments();
        // The event needs a delegate of its exact type, and its argument type is known only at run
        // time, so Typed is closed over that type by reflection.
        member.Subscribe(on, given.Length == 0
            ? () => Call(thing, target, method, words, null, where)
            : (Delegate)typeof(Handlers).GetMethod(nameof(Typed), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(given[0])
                .Invoke(null, [thing, target, method, words, where])!);
    }

    static Action<T> Typed<T>(SceneObject thing, string target, string method, string[] words, string where) =>
        value => Call(thing, target, method, words, value, where);

    /// <summary>
    /// Returns null for an empty path or an open bracket without a closing one at the end. The last
    /// dot parts target and method, so a.b.Buy has the target a.b. Words are split at commas before
    /// their quotes are removed, so a word can't contain a comma.
    /// </summary>
    static (string Target, string Method, string[] Words)? Read(string text)
    {
        var open = text.IndexOf('(');
        var path = (open < 0 ? text : text[..open]).Trim();
        if (path == "" || open >= 0 && !text.EndsWith(')')) return null;
        var words = open < 0 || text[(open + 1)..^1].Trim() == "" ? [] : text[(open + 1)..^1].Split(',').Select(w => w.Trim().Trim('\'')).ToArray();
        var dot = path.LastIndexOf('.');
        return (dot < 0 ? "" : path[..dot], path[(dot + 1)..], words);
    }

    static bool Exists(SceneObject thing, string target, string method, string[] words, Type handler)
    {
        var given = handler.GetGenericArguments().FirstOrDefault();
        if (target == "") return Nearest(thing, method, words, given) != null;
        if (Links.One(thing, target) is { } found) return Owners(found).Any(o => Method(o.GetType(), method, words, given) != null);
        // The object may not be there yet, so the class alone is checked; Call searches for the
        // instance later.
        return Screens.ClassOf(target) is { } type && Method(type, method, words, given) != null;
    }

    static void Call(SceneObject thing, string target, string method, string[] words, object? value, string where)
    {
        var given = value?.GetType();
        var owner = target == "" ? Nearest(thing, method, words, given)
            : (Links.One(thing, target) ?? (Screens.ClassOf(target) is { } type ? Stage.Root.FindClass(type) : null)) is { } found
            ? Owners(found).FirstOrDefault(o => Method(o.GetType(), method, words, given) != null) : null;
        if (owner == null || Method(owner.GetType(), method, words, given) is not { } call)
        {
            Log.Error($"{where}: found no object with the method {target}.{method}");
            return;
        }
        var wanted = call.GetParameters();
        var values = new object?[wanted.Length];
        // Words fill the first parameters, converted to their types. Method allows at most one
        // parameter more, and that one gets the event's value.
        for (var i = 0; i < wanted.Length; i++) values[i] = i < words.Length ? Member.Convert(words[i], wanted[i].ParameterType) : value;
        // Without this flag, an exception from the handler would arrive wrapped in a
        // TargetInvocationException.
        call.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, values, null);
    }

    static IEnumerable<object> Owners(object found) =>
        found is SceneObject thing ? thing.Components.Cast<object>().Append(thing) : found is Component component ? [component, component.Object] : [];

    /// <summary>
    /// Goes from the object up through its parents and looks at their components, not at the
    /// methods of the objects themselves.
    /// </summary>
    static object? Nearest(SceneObject thing, string method, string[] words, Type? given)
    {
        for (var at = thing; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (Method(component.GetType(), method, words, given) != null) return component;
        return null;
    }

    /// <summary>
    /// An overload that also takes the event's value wins: for Buy('sword') and a float,
    /// Buy(string, float) comes before Buy(string). Words are counted here, but not checked against
    /// the parameter types.
    /// </summary>
    static MethodInfo? Method(Type type, string name, string[] words, Type? given)
    {
        MethodInfo? plain = null;
        foreach (var (method, wanted) in methods.GetOrAdd(type, Read)[name])
        {
            if (given != null && wanted.Length == words.Length + 1 && wanted[^1].ParameterType.IsAssignableFrom(given)) return method;
            if (wanted.Length == words.Length) plain = method;
        }
        return plain;
    }

    static ILookup<string, (MethodInfo Method, ParameterInfo[] Wanted)> Read(Type type) =>
        type.GetMethods(Callable).ToLookup(method => method.Name, method => (method, method.GetParameters()));
}
