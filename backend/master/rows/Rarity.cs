using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>What the stars of a Style or a piece of equipment are worth, and what it takes to raise it.</summary>
public class Rarity
{
    [RegularExpression("[3-6]")] public required string rarity;

    /// <summary>A Style's figures are multiplied by it.</summary>
    public required float factor;

    /// <summary>The level cap at first and after all awakenings.</summary>
    public required int max_lv, comp_lv;

    /// <summary>Price of each awakening of a Style.</summary>
    [Length(4, 4)] public required List<int> use_gold, item_count;

    /// <summary>What a Style turns into that the player has already.</summary>
    public required Reward change;

    /// <summary>Ticket stubs for which a Style of this rarity can be had by choice.</summary>
    public required int stubs;

    /// <summary>A piece of equipment as material: experience, more for its own colour, its cost; then its price when sold.</summary>
    public required int eq_exp_default, eq_exp_add, eq_exp_gold, eq_sell_gold;

    /// <summary>Price of the first awakening of equipment; the n-th costs n times as much.</summary>
    public required int eq_use_gold;

    /// <summary>Chance in percent that a piece of this rarity awakens another one: below its highest level, and at it.</summary>
    [Length(2, 2)] public required List<int> same_colour, other_colour;
}
