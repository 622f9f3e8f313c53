using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Something that has to be done a number of times, and its rewards.</summary>
public class Goal
{
    /// <summary>What the server counts: for some, the highest value reached; for the others, how often something was done.</summary>
    [AllowedValues("win", "login", "story", "intro", "draw", "door", "floor", "pvp", "party", "friend", "exchange", "skip", "medal",
        "strength", "awake", "revolution", "gift", "skill", "orb", "equip", "eqstrength", "eqawake", "raise", "trade", "daily", "weekly", "cell",
        "rank", "styles", "lv", "giftlv", "act", "hard", "forest", "royale")]
    public required string counted;
    public required int complete_count;

    /// <summary>Where its button leads.</summary>
    public int link_type_id;
    public required List<Reward> rewards;
}
