using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A draw, and the chance of each rarity. All entries of a rarity are equally likely.</summary>
public class GachaGroup
{
    public required string gacha_group_id;

    /// <summary>"0", or the draw under whose label this one is listed.</summary>
    public required string tab_id;
    public required int gacha_type_id;
    public required string gacha_title;

    /// <summary>What can be drawn: Styles, equipment, or the prizes of its own table.</summary>
    [AllowedValues("styles", "equipment", "prizes")] public required string pool;

    /// <summary>If set, only Styles of this colour can be drawn.</summary>
    [Range(1, 3)] public int style_type_id;

    /// <summary>Chances in percent.</summary>
    public required float star3, star4, star5, star6;

    /// <summary>Whether it costs half once a day.</summary>
    public bool half_price;

    /// <summary>Endings of file names: of the picture in front of its stage, and of the pictures that explain it one after another.</summary>
    public string option_image = "";
    public List<string> banner_list = [];
    public required string description;

    public IEnumerable<(int Rarity, float Rate)> Rates => [(3, star3), (4, star4), (5, star5), (6, star6)];

    /// <summary>The lowest rarity that it can give.</summary>
    public int lowest => Rates.FirstOrDefault(rate => rate.Rate > 0).Rarity;
}
