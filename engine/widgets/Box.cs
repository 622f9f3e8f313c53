namespace Engine;

/// <summary>Only a place for other things.</summary>
public sealed class Box : Component;
