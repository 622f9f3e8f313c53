using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>An enemy with its stats at level 80, and the factors of its stronger forms.</summary>
public class Enemy : Stats
{
    [RegularExpression("[1-9][0-9]{0,2}")] public required string enemy_id;
    [StringLength(10)] public required string style_name;
    [StringLength(10)] public required string strong_name;
    [Range(1, 3)] public required int style_type_id;
    [Range(1, 4)] public required int style_role_id;
    public required int total_mp;

    /// <summary>Its size on the field, compared with a member of the troupe.</summary>
    public required float size, boss_size;

    /// <summary>The music of a wave that it leads. Most enemies have no music of their own.</summary>
    [AllowedValues("01", "02", "03")] public string boss_music = "";

    /// <summary>Factors of a boss: for its hp, and for its atk and skt.</summary>
    public required float boss_hp, boss_atk;

    /// <summary>Factors of the strong form, for hp, atk, def and skt: compared with the plain enemy, and with the plain boss.</summary>
    public required float strong, strong_boss;
    [IdOf(typeof(Skill))] public required List<string> skill_ids;

    /// <summary>Skills that only the strong form has.</summary>
    [IdOf(typeof(Skill))] public required List<string> strong_skill_ids;
}
