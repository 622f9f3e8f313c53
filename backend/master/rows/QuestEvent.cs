using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>What an event has beyond its quests.</summary>
public class QuestEvent
{
    [Of(typeof(QuestGroup))] public required string quest_group_id;

    /// <summary>2 with bosses that items call, 3 raises somebody, 5 a story in two halves.</summary>
    [AllowedValues(2, 3, 5)] public required int event_type_id;

    /// <summary>What its page counts: its money, and what calls its bosses.</summary>
    [Of(typeof(Item))] public List<string> medals = [], summon_items = [];

    /// <summary>Its bosses bring points: for one ranking, or for one of each half of the season as well.</summary>
    [AllowedValues("season", "halves")] public string ranking = "";
    [Of(typeof(GachaGroup))] public string gacha_group_id = "";

    /// <summary>For reading it to the end.</summary>
    public string reward_title = "";
    public List<Reward> rewards = [];

    public bool HasRanking => ranking != "";
    public bool HasHalves => ranking == "halves";
}
