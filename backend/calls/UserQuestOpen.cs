/*
 * Takes one key from the player and notes the door among today's payments, then returns all doors.
 */
namespace MirelQuorin.Backend;

/// <summary>Opens a door of another weekday with a key, until midnight.</summary>
sealed class UserQuestOpen : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_OPEN;

    public override object Answer(Account player, Request request)
    {
        var group = Context.Master.QuestGroups.Find(request.Text(ApiConstants.QUEST_GROUP_ID));
        // An unknown group is null, so it fails the type test and is refused here too, before a
        // key is taken.
        if (group?.Type != QuestType.DAILY || RecordsOf(player).Book.IsOpen(group)) throw new RefusedException("この扉は、もう開いています。");
        player.Pay(Context.Master, CommonConstants.ITEM_QUEST_OPEN_ID, 1);
        player.Today.Paid.Add(QuestBook.Key(group.quest_group_id));
        // The records are made after the door was noted, so that the answer shows it open.
        var records = RecordsOf(player);
        return new UserQuestDto.UserQuestMainInfo
        {
            quest_group_list = [.. records.Book.Groups(QuestType.DAILY).Select(records.Describe)],
        };
    }
}
