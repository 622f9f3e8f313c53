using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A piece of equipment, with its stats at level 40.</summary>
public class Eq : Stats
{
    [RegularExpression(@"[1-3]\d{3}")] public required string eq_id;
    [StringLength(10)] public required string eq_name;
    [Range(1, 3)] public required int eq_type_id;
    [Range(1, 3)] public required int style_type_id;
    [Range(3, 6)] public required int rarity;

    /// <summary>The skill that a weapon gives to its wearer.</summary>
    [IdOf(typeof(Skill))] public string skill_id = "";

    /// <summary>The Style that it was made for, and the factor for its stats on that Style. Draws don't give such a piece.</summary>
    [IdOf(typeof(Style))] public string style_target_id = "";
    public float style_target_rate = 1;
}
