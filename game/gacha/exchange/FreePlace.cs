namespace MirelQuorin;

/// <summary>An empty place on the shelf.</summary>
public sealed class FreePlace : Component;
