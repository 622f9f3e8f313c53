using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>One of the thirteen characters. Its resistances, and what it gains with each level, apply to all its Styles.</summary>
public class Chara : Resistances
{
    [RegularExpression("[0-9A-F]{2}")] public required string chara_id;
    public required string chara_name;
    public required int hp, atk, skt;
    public required string story_text;
}
