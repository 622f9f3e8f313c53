using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A draw, and how likely each rarity is. Within a rarity all entries are alike.</summary>
public class GachaGroup
{
    public required string gacha_group_id;

    /// <summary>"0", or the one under whose label it is listed.</summary>
    public required string tab_id;
    public required int gacha_type_id;
    public required string gacha_title;

    /// <summary>What can be drawn: Styles, equipment, or the prizes of its own table.</summary>
    [AllowedValues("styles", "equipment", "prizes")] public required string pool;

    /// <summary>Only Styles of this colour.</summary>
    [Range(1, 3)] public int style_type_id;

    /// <summary>Percent.</summary>
    public required float star3, star4, star5, star6;

    /// <summary>Once a day it costs half.</summary>
    public bool half_price;
    public List<Reward> pickup = [];

    /// <summary>The ending of the name of a picture that hangs before its stage, and those that explain it one after another.</summary>
    public string option_image = "";
    public List<string> banner_list = [];
    public required string description;

    public IEnumerable<(int Rarity, float Rate)> Rates => [(3, star3), (4, star4), (5, star5), (6, star6)];

    /// <summary>The fewest stars that it brings.</summary>
    public int lowest => Rates.FirstOrDefault(rate => rate.Rate > 0).Rarity;
}
