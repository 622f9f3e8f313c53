namespace MirelQuorin.Backend;

/// <summary>A payment at a storefront.</summary>
public class Payment
{
    /// <summary>The storefront's id of the payment.</summary>
    public string Id;

    /// <summary>The shop product, or the draw, that was paid for.</summary>
    public string Sold;
    public int Price;
    public PlatformType Platform;
    public DateTime Since;

    /// <summary>Whether the payment was lower than the price when the storefront reported it.</summary>
    public bool TooLittle;

    /// <summary>Whether the player has received what was paid for.</summary>
    public bool Delivered;
}
