using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>How much more or less damage a colour does to the others, in percent.</summary>
public class Colour
{
    [RegularExpression("[1-3]")] public required string style_type_id;
    public required int on_red, on_blue, on_green;

    /// <summary>Whether red beats green, green beats blue, and blue beats red.</summary>
    public bool FollowsCycle => style_type_id switch
    {
        "1" => this is { on_green: > 0, on_blue: < 0 },
        "2" => this is { on_red: > 0, on_green: < 0 },
        _ => this is { on_blue: > 0, on_red: < 0 },
    };
}
