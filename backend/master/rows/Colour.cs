using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>How much more or less, in percent, one colour does to the others.</summary>
public class Colour
{
    [RegularExpression("[1-3]")] public required string style_type_id;
    public required int on_red, on_blue, on_green;
}
