using System.Collections.Concurrent;

namespace Engine;

/// <summary>Description of one object, read from a screen file with styles merged and included files inserted. It can be built any number of times.</summary>
sealed class Plan
{
    public required string File;
    public required int Line;
    public required Type Class;
    public string? Name, Template;
    public readonly List<Attribute> Attributes = [];
    public readonly List<Plan> Components = [];
    public readonly List<Plan> Children = [];

    public string Where => $"{File}:{Line}";

    /// <summary>One attribute. Instances are shared, since most come from the theme and the same ones occur in thousands of plans.</summary>
    public sealed class Attribute(Type component, string name, string? state, string value)
    {
        static readonly ConcurrentDictionary<(Type Component, string Name, string Value), Attribute> cache = [];

        /// <param name="name">May end in the state in which it applies: <c>alpha.off</c>.</param>
        public static Attribute Of(Type component, string name, string value) => cache.GetOrAdd((component, name, value), static word =>
            word.Name.IndexOf('.') is var dot and >= 0 ? new(word.Component, word.Name[..dot], word.Name[(dot + 1)..], word.Value)
                : new(word.Component, word.Name, null, word.Value));

        /// <summary>Must be called when the theme changes: colours and pictures may have new values.</summary>
        public static void ClearCache() => cache.Clear();

        public readonly string Name = name;
        public readonly string? State = state;
        public readonly string Value = value;

        /// <summary>The converted value, cached at the first build.</summary>
        public object? Converted;

        Member? member;

        /// <summary>The member that gets the value: one of the object, unless the component has an event of that name.</summary>
        public Member? Member => member ??= Engine.Member.Of(typeof(SceneObject), Name) is { } own && component != typeof(SceneObject)
            && Engine.Member.Of(component, Name) is not { IsEvent: true } ? own : Engine.Member.Of(component, Name);
    }

    /// <summary>Looks up the members of all attributes in advance.</summary>
    public void ResolveMembers()
    {
        foreach (var word in Attributes) _ = word.Member;
        foreach (var plan in Components) plan.ResolveMembers();
        foreach (var plan in Children) plan.ResolveMembers();
    }

    public void Set(string name, string value)
    {
        var word = Attribute.Of(Class, name, value);
        Attributes.RemoveAll(w => w.Name == word.Name && w.State == word.State);
        Attributes.Add(word);
    }
}
