namespace MirelQuorin;

/// <summary>The bag.</summary>
public sealed class ItemView : Overlay<ItemView>;
