/*
 * Lists the groups of the main story in the order of the quest book, each turned into a client
 * record by PlayerRecords.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the map of the main story.</summary>
sealed class UserQuestArea : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_AREA;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        return new UserQuestDto.UserQuestMainInfo { quest_group_list = [.. records.Book.Groups(QuestType.STORY).Select(records.Describe)] };
    }
}
