using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A way to draw: so many at once for a price, or for nothing.</summary>
public class GachaButton
{
    public required string gacha_id;
    [Of(typeof(GachaGroup))] public required string gacha_group_id;
    public required int exec_count;
    public Reward? price;

    /// <summary>The ending of the name of its own picture; empty for the usual one.</summary>
    public string button_file = "";

    /// <summary>Only in the tutorial, once ever, or once a day.</summary>
    [AllowedValues("tutorial", "once", "daily")] public string limit = "";
}
