using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>A rank in the fights against other troupes.</summary>
public class BattleRank
{
    [RegularExpression("[1-9][0-9]?")] public required string battle_rank;

    /// <summary>Points to the next rank.</summary>
    public required int battle_need_max_exp;

    /// <summary>The lowest level that each Style of the party needs.</summary>
    public required int style_lv;

    /// <summary>Where its fights take place.</summary>
    [AllowedValues("harbour", "festival", "forest", "cave", "snow", "library")] public required string place;
    public required Reward reward;
}
