using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>An invented player: a friend, a helper, or an opponent behind the mirror.</summary>
public class Player
{
    public required string player_id;
    [StringLength(12)] public required string user_name;
    public required int player_lv, style_lv;

    /// <summary>The party. The first one is also the icon, and the one that is lent.</summary>
    [Of(typeof(Style)), Length(5, 5)] public required List<string> style_ids;
}
