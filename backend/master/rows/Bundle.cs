namespace MirelQuorin.Backend;

/// <summary>A name for several things, for use in rewards.</summary>
public class Bundle
{
    public required string name;

    /// <summary>Whether all things are given, and not just one of them.</summary>
    public bool all;
    public required List<string> things;
}
