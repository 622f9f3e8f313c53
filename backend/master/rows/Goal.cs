using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Something to do so many times, and what it brings.</summary>
public class Goal
{
    /// <summary>What the server counts. Some are the highest value reached, the others how often a thing was done.</summary>
    [AllowedValues("win", "login", "story", "intro", "draw", "door", "floor", "pvp", "party", "friend", "exchange", "skip", "medal",
        "strength", "awake", "revolution", "gift", "skill", "orb", "equip", "eqstrength", "eqawake", "daily", "weekly", "cell",
        "rank", "styles", "lv", "giftlv", "act", "hard", "forest", "royale")]
    public required string counted;
    public required int complete_count;

    /// <summary>Where its button leads.</summary>
    public int link_type_id;
    public required List<Reward> rewards;
}
