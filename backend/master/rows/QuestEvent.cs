using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>The data of an event, apart from its quests.</summary>
public class QuestEvent
{
    [IdOf(typeof(QuestGroup))] public required string quest_group_id;

    /// <summary>2: items call bosses. 3: a character is trained. 5: a story in two halves.</summary>
    [AllowedValues(2, 3, 5)] public required int event_type_id;

    /// <summary>Items that its page counts: its currency, and those that call its bosses.</summary>
    [IdOf(typeof(Item))] public List<string> medals = [], summon_items = [];

    /// <summary>Whether its bosses bring points for a ranking of the whole season, or also of its halves; empty for neither.</summary>
    [AllowedValues("season", "halves")] public string ranking = "";
    [IdOf(typeof(GachaGroup))] public string gacha_group_id = "";

    /// <summary>Title and rewards for reading the event to its end.</summary>
    public string reward_title = "";
    public List<Reward> rewards = [];

    public bool HasRanking => ranking != "";
    public bool HasHalves => ranking == "halves";
}
