using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>An invented player: a friend, a helper, or an opponent in ミレルロワイヤル.</summary>
public class Player
{
    [RegularExpression("[1-9][0-9]{0,7}")] public required string player_id;
    [StringLength(12)] public required string user_name;
    public required int player_lv;

    /// <summary>The player's rank in ミレルロワイヤル, and whether this is the opponent in the fight for the next rank.</summary>
    public required int battle_rank;
    public bool guard;

    /// <summary>The party, in the order of the formation's positions. The first Style is also the player's icon, and the one that is lent.</summary>
    public required int style_lv;
    [IdOf(typeof(Formation))] public required string formation_id;
    [IdOf(typeof(Style)), Length(1, 5)] public required List<string> style_ids;

    /// <summary>The hour at which the player usually plays, and the number of fights per day.</summary>
    [Range(0, 23)] public required int hour;
    public required int fights;
}
