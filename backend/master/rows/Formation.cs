using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class Formation
{
    public required string formation_id;
    [StringLength(10)] public required string formation_name;

    /// <summary>Whether every player has it from the start.</summary>
    public bool owned;

    /// <summary>The cells of the five places, in their order.</summary>
    [Length(5, 5)] public required List<int> pos_no;
    public required List<FormationEffect> effects;
    public required string description;
}
