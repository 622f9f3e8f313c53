namespace Engine;

/// <summary>The name of a member in screen files, if it differs from the name in code.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Event)]
public sealed class XmlNameAttribute(string word) : Attribute
{
    public string Name { get; } = word;
}
