namespace MirelQuorin;

/// <summary>A place on the shelf where nothing stands.</summary>
public sealed class FreePlace : Component;
