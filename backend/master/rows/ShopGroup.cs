using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A tab of a shop.</summary>
public class ShopGroup
{
    public required string shop_group_id;

    /// <summary>1 for money, 2 for items.</summary>
    [Range(1, 2)] public required int buy_type_id;
    public required string shop_group_name;

    /// <summary>The item that all its products cost.</summary>
    public Reward? currency;
}
