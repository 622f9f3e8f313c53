using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>Something to do so many times, and what it brings.</summary>
public class Goal
{
    /// <summary>What the server counts. Some are the highest value reached, the others how often a thing was done.</summary>
    [AllowedValues("win", "login", "story", "strength", "draw", "daily", "weekly", "door", "gift", "floor", "pvp", "rank", "styles", "lv", "awake",
        "revolution", "giftlv", "act", "hard", "intro", "medal", "party", "equip", "eqstrength", "eqawake", "friend", "exchange", "skip", "skill", "orb",
        "forest", "royale", "cell")]
    public required string counted;
    public required int complete_count;

    /// <summary>Where its button leads.</summary>
    public int link_type_id;
    public required List<Reward> rewards;
}
