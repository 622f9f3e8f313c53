using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Something that a shop sells.</summary>
public class Product
{
    public required string shop_id;
    [IdOf(typeof(ShopGroup))] public required string shop_group_id;

    /// <summary>If empty, the product is called like the thing that is sold.</summary>
    public string item_name = "";
    public List<Reward> sold = [];
    public required int price;

    /// <summary>How many of the thing are sold together.</summary>
    public int count => sold.Count > 0 ? sold[0].Count : 0;

    /// <summary>Number of free gems in a pack of gems.</summary>
    public int bonus => sold.Count > 1 ? sold[1].Count : 0;

    /// <summary>How many can be bought each day or week, or in all; and whether the rest can still be bought in the next period.</summary>
    public int limit_count;
    [AllowedValues("day", "week")] public string limit_every = "";
    public bool limit_keeps;

    /// <summary>Its id in a platform's store.</summary>
    public string product_id = "";

    /// <summary>How long a pass is valid, and how many runs it allows to be skipped at once.</summary>
    public int pass_days, pass_skips;
    public string description = "";
}
