namespace MirelQuorin;

/// <summary>Where things are exchanged for things.</summary>
public sealed class ShopView : Overlay<ShopView>
{
    /// <summary>The next visit begins at the first tab.</summary>
    public void ResetSelection() { }
}
