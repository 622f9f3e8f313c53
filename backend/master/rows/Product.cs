using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Something that a shop sells.</summary>
public class Product
{
    public required string shop_id;
    [Of(typeof(ShopGroup))] public required string shop_group_id;

    /// <summary>Without one it is called what is sold.</summary>
    public string item_name = "";
    public List<Reward> sold = [];
    public required int price;

    /// <summary>How many of it.</summary>
    public int count => sold.Count > 0 ? sold[0].Count : 0;

    /// <summary>How many free gems come with a pack of them.</summary>
    public int bonus => sold.Count > 1 ? sold[1].Count : 0;

    /// <summary>So many can be bought each day or week, or ever. What is left over may stay for the next one.</summary>
    public int limit_count;
    [AllowedValues("day", "week")] public string limit_every = "";
    public bool limit_keeps;

    /// <summary>Its name in a platform's store.</summary>
    public string product_id = "";

    /// <summary>A pass lets so many runs be skipped at once, for so many days.</summary>
    public int pass_days, pass_skips;
    public string description = "";
}
