namespace MirelQuorin.Backend;

/// <summary>A name for several things, so that rewards can refer to all of them at once.</summary>
public class Bundle
{
    public required string name;

    /// <summary>Whether all things are given, and not just one of them.</summary>
    public bool all;
    public required List<string> things;
}
