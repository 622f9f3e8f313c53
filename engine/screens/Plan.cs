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

    public sealed class Word(string name, string? state, string value)
    {
        public readonly string Name = name;
        public readonly string? State = state;
        public readonly string Value = value;
        /// <summary>Kept from the first build: where the value goes, and the value.</summary>
        public Member? Member;
        public object? Ready;
    }

    public void Set(string name, string value)
    {
        var dot = name.IndexOf('.');
        var word = dot < 0 ? new Word(name, null, value) : new Word(name[..dot], name[(dot + 1)..], value);
        Words.RemoveAll(w => w.Name == word.Name && w.State == word.State);
        Words.Add(word);
    }
}
