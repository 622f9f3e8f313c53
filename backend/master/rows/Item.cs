using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class Item
{
    [RegularExpression(@"\d{6}")] public required string item_id;
    [StringLength(10)] public required string item_name;
    public required int item_type_id;
    [Range(1, 6)] public required int rarity;

    /// <summary>The colour for which it works best; 0 if it works equally for all.</summary>
    [Range(0, 3)] public int style_type_id;

    /// <summary>The type of equipment that it is for.</summary>
    [Range(1, 3)] public int eq_type_id;

    /// <summary>The character whose favourite present it is.</summary>
    [IdOf(typeof(Chara))] public string chara_id = "";
    public required int max_count;
    public int exp_default, exp_add, exp_gold, sell_gold;
    public required string description;
}
