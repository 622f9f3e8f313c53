/*
 * Turns the text of a link attribute into something a member of the wanted type can hold. Find
 * lets One follow the path, and Held converts the result if it isn't of that type yet. One
 * resolves the first word with Begin, outwards from the starting object, and the remaining words
 * with Field. Nothing is logged here: null tells the caller that the text led nowhere.
 */
namespace Engine;

/// <summary>Finds the object that a screen file refers to: among the parents first, then inside, beside and farther away.</summary>
static class Links
{
    public static object? Find(SceneObject from, string text, Type wanted)
    {
        // A generic type is taken as a list, with names separated by spaces. One name that leads
        // nowhere makes the whole result null, so a half-filled list isn't returned.
        if (wanted.IsGenericType)
        {
            var item = wanted.GetGenericArguments()[0];
            var list = (System.Collections.IList)Activator.CreateInstance(wanted)!;
            foreach (var name in text.Split(' '))
                if (Find(from, name, item) is { } found) list.Add(found);
                else return null;
            return list;
        }
        return One(from, text) is { } one ? wanted.IsInstanceOfType(one) ? one : Held(one, wanted) : null;
    }

    static object? Held(object one, Type wanted)
    {
        var thing = one as SceneObject ?? (one as Component)?.Object;
        return wanted == typeof(SceneObject) ? thing : thing?.Get(wanted) ?? thing?.FindClass(wanted);
    }

    /// <summary>Finds an object by a path such as <c>_SkillViewList[1]._Icon</c>, by name or by class.</summary>
    public static object? One(SceneObject from, string path)
    {
        var words = path.Split('.');
        var found = Begin(from, words[0]);
        foreach (var word in words.Skip(1)) found = found == null ? null : Field(found, word);
        return found;
    }

    /// <summary>
    /// Each loop climbs to the outermost parent before the next begins, so a field on a distant
    /// parent wins over an object name close by.
    /// </summary>
    static object? Begin(SceneObject from, string word)
    {
        for (var at = from; at != null; at = at.Parent)
            if (Field(at, word) is { } value) return value;
        var name = word.Split('[')[0];
        for (var at = from; at != null; at = at.Parent)
            if (at.Find(name) is { } named) return named;
        if (Screens.ClassOf(word) is not { } type) return null;
        for (var at = from; at != null; at = at.Parent)
            if (at.Get(type) is { } around) return around;
        // FindClass searches downwards, so each step up also takes in what lies beside the path.
        for (var at = from; at != null; at = at.Parent)
            if (at.FindClass(type) is { } farther) return farther;
        return null;
    }

    /// <summary>
    /// The first component with such a member decides: for _Icon[2], an index outside its list
    /// gives null and no further component is asked.
    /// </summary>
    static object? Field(object on, string word)
    {
        var parts = word.TrimEnd(']').Split('[');
        var components = on is SceneObject thing ? thing.Components : on is Component one ? [one] : [];
        foreach (var component in components)
        {
            if (Member.Of(component.GetType(), parts[0]) is not { IsEvent: false } member) continue;
            var value = member.Get(component);
            if (parts.Length == 1) return value;
            return value is System.Collections.IList list && int.TryParse(parts[1], out var place) && place >= 0 && place < list.Count ? list[place] : null;
        }
        return null;
    }
}
