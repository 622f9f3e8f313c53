namespace MirelQuorin.Backend;

/// <summary>A poster that leads to all quests of a kind. Events have posters of their own.</summary>
public class QuestPoster
{
    public required string banner_id;
    public required int quest_type_id;

    public QuestType Type => (QuestType)quest_type_id;
}
