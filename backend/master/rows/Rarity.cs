using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>What a rarity means for a Style or a piece of equipment, and what it costs to raise them.</summary>
public class Rarity
{
    [RegularExpression("[3-6]")] public required string rarity;

    /// <summary>Factor for the stats of a Style.</summary>
    public required float factor;

    /// <summary>The highest level, without awakenings and after all of them.</summary>
    public required int max_lv, comp_lv;

    /// <summary>Price of each awakening of a Style.</summary>
    [Length(4, 4)] public required List<int> use_gold, item_count;

    /// <summary>What a Style is exchanged for if the player already has it.</summary>
    public required Reward change;

    /// <summary>The price of a Style of this rarity in ticket stubs.</summary>
    public required int stubs;

    /// <summary>
    /// A piece of equipment as material: the experience that it gives to a piece of another colour and of its own colour, and the cost. The last field
    /// is its price when it is sold.
    /// </summary>
    public required int eq_exp_default, eq_exp_add, eq_exp_gold, eq_sell_gold;

    /// <summary>Price of the first awakening of equipment; the n-th costs n times as much.</summary>
    public required int eq_use_gold;

    /// <summary>The chance in percent that a piece of this rarity awakens another one: below level 40, and from level 40 on.</summary>
    [Length(2, 2)] public required List<int> same_colour, other_colour;
}
