namespace MirelQuorin.Backend;

/// <summary>Something that is used up in a fight of an event and makes it bring more.</summary>
public class Boost
{
    [Of(typeof(Item))] public required string item_id;
    [Of(typeof(QuestEvent))] public required string quest_group_id;
    public required string boost_rate;

    /// <summary>Lessons and medals are multiplied by them.</summary>
    public int lessons = 1, medals = 1;
}
