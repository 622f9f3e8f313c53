/*
 * Answers with the doors for the daily type, and with posters for the other types that the request
 * may name. Posters puts the open events between the fixed posters.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the posters of all kinds of quests, or the seven doors.</summary>
sealed class UserQuestEvent : Call
{
    /// <summary>Number of posters before those of the events.</summary>
    const int First = 2;

    public override string Name => ApiConstants.API_USER_QUEST_EVENT;

    public override object Answer(Account player, Request request)
    {
        var type = (QuestType)request.Number(ApiConstants.QUEST_TYPE_ID, (int)QuestType.EVENT, (int)QuestType.DAILY);
        var records = RecordsOf(player);
        return new UserQuestDto.UserQuestMainInfo
        {
            quest_group_list = type == QuestType.DAILY ? [.. records.Book.Groups(type).Select(records.Describe)] : [.. Posters(records)],
        };
    }

    /// <summary>
    /// Events come in reverse order of the book, and closed ones are left out. With fixed posters
    /// K1 to K4 and open events E1 and E2, the result is K1, K2, E2, E1, K3, K4.
    /// </summary>
    IEnumerable<UserQuestDto.QuestGroupInfo> Posters(PlayerRecords records)
    {
        var kinds = Context.Master.QuestPosters.Select(records.Describe).ToList();
        var events = records.Book.Groups(QuestType.EVENT).Where(records.Book.IsOpen).Reverse().Select(records.Describe);
        return [.. kinds.Take(First), .. events, .. kinds.Skip(First)];
    }
}
