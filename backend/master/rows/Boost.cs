namespace MirelQuorin.Backend;

/// <summary>An item that can be used up in a fight of an event to increase its rewards.</summary>
public class Boost
{
    [IdOf(typeof(Item))] public required string item_id;
    [IdOf(typeof(QuestEvent))] public required string quest_group_id;
    public required string boost_rate;

    /// <summary>Factors for the lessons and the medals of the fight.</summary>
    public int lessons = 1, medals = 1;
}
