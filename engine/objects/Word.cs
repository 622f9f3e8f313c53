namespace Engine;

/// <summary>The name of a member in screen files, if it differs from the name in code.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event)]
public sealed class WordAttribute(string word) : Attribute
{
    public string Word { get; } = word;
}
