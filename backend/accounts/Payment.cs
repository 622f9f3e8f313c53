namespace MirelQuorin.Backend;

/// <summary>Something that was paid at a storefront.</summary>
public class Payment
{
    /// <summary>The storefront's own number of it.</summary>
    public string Id;

    /// <summary>The product of the shop, or the draw, that was paid for.</summary>
    public string Sold;
    public int Price;
    public PlatformType Platform;
    public DateTime Since;

    /// <summary>Whether it was less than the price at the time when the storefront told of it.</summary>
    public bool TooLittle;

    /// <summary>The player has what was paid for.</summary>
    public bool Delivered;
}
