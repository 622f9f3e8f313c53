/*
 * Looks up an event and lets EventRanking describe its ranking for this player.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the ranking of an event.</summary>
sealed class UserQuestEventRanking : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_EVENT_RANKING;

    public override object Answer(Account player, Request request)
    {
        var questEvent = Context.Master.Events.Find(request.Text(ApiConstants.QUEST_GROUP_ID));
        // The pattern also refuses an unknown event, which is null. An event with a ranking needs
        // at least one summon item, as the first is read below.
        if (questEvent is not { HasRanking: true }) throw new RefusedException("このイベントに、ランキングはありません。");
        return new EventRanking(Context, player, questEvent).Describe(RecordsOf(player).Header(), player.UserId,
            Context.Master.Items[questEvent.summon_items[0]]);
    }
}
