namespace Engine;

/// <summary>The word by which the screens know a property whose name in code says more.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event)]
public sealed class WordAttribute(string word) : Attribute
{
    public string Word { get; } = word;
}
