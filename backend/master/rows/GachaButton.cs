using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A button of a draw: a number of draws for a price, or for free.</summary>
public class GachaButton
{
    public required string gacha_id;
    [IdOf(typeof(GachaGroup))] public required string gacha_group_id;
    public required int exec_count;
    public Reward? price;

    /// <summary>The ending of the file name of its own picture; empty for the usual one.</summary>
    public string button_file = "";

    /// <summary>Only in the tutorial, once ever, or once a day; empty for no limit.</summary>
    [AllowedValues("tutorial", "once", "daily")] public string limit = "";
}
