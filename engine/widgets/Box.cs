namespace Engine;

/// <summary>An empty widget that only holds other objects.</summary>
public sealed class Box : Component;
