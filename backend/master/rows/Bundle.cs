namespace MirelQuorin.Backend;

/// <summary>A name for several things, so that rewards can speak of them in one word.</summary>
public class Bundle
{
    public required string name;

    /// <summary>All of them are given, not one of them.</summary>
    public bool all;
    public required List<string> things;
}
