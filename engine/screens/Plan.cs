using System.Collections.Concurrent;

namespace Engine;

/// <summary>What a screen file says about one object, with looks merged and parts put in: ready to be built as often as asked.</summary>
sealed class Plan
{
    public required string File;
    public required int Line;
    public required Type Class;
    public string? Name, Template;
    public readonly List<Word> Words = [];
    public readonly List<Plan> Components = [];
    public readonly List<Plan> Children = [];

    public string Where => $"{File}:{Line}";

    /// <summary>What screens say of a class. Most of it comes from the theme, so that the same words stand in thousands of plans.</summary>
    public sealed class Word(Type component, string name, string? state, string value)
    {
        static readonly ConcurrentDictionary<(Type Component, string Name, string Value), Word> said = [];

        /// <param name="name">With the state in which it counts: <c>alpha.off</c>.</param>
        public static Word Of(Type component, string name, string value) => said.GetOrAdd((component, name, value), static word =>
            word.Name.IndexOf('.') is var dot and >= 0 ? new(word.Component, word.Name[..dot], word.Name[(dot + 1)..], word.Value)
                : new(word.Component, word.Name, null, word.Value));

        /// <summary>Colours and pictures may mean something else from now on.</summary>
        public static void Forget() => said.Clear();

        public readonly string Name = name;
        public readonly string? State = state;
        public readonly string Value = value;

        /// <summary>The value as it is set, kept from the first build.</summary>
        public object? Ready;

        Member? member;

        /// <summary>Where the value goes. A word belongs to the object itself unless the component has an event of that name.</summary>
        public Member? Member => member ??= Engine.Member.Of(typeof(SceneObject), Name) is { } own && component != typeof(SceneObject)
            && Engine.Member.Of(component, Name) is not { IsEvent: true } ? own : Engine.Member.Of(component, Name);
    }

    /// <summary>Looks up where all its words go.</summary>
    public void Settle()
    {
        foreach (var word in Words) _ = word.Member;
        foreach (var plan in Components) plan.Settle();
        foreach (var plan in Children) plan.Settle();
    }

    public void Set(string name, string value)
    {
        var word = Word.Of(Class, name, value);
        Words.RemoveAll(w => w.Name == word.Name && w.State == word.State);
        Words.Add(word);
    }
}
