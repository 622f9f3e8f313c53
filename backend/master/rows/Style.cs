using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A role that a character can take, with its stats at level 80 and rarity 3.</summary>
public class Style : Stats
{
    [RegularExpression("[0-9A-F]{2}[0-9]{4}[1-3]0")] public required string style_id;
    [StringLength(9)] public required string style_name;
    [IdOf(typeof(Chara))] public required string chara_id;
    [Range(1, 3)] public required int style_type_id;
    [Range(1, 4)] public required int style_role_id;
    [Range(3, 6)] public required int rarity;
    public required int total_mp;

    /// <summary>Its own skill, that of its role, and its ability.</summary>
    [IdOf(typeof(Skill))] public required List<string> skill_ids;

    /// <summary>A story for players who are close to this Style.</summary>
    [IdOf(typeof(Story))] public string story_id = "";
    public required string first_text;
    public required string story_text;
}
