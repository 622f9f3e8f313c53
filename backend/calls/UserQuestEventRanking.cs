namespace MirelQuorin.Backend;

/// <summary>Returns the ranking of an event.</summary>
sealed class UserQuestEventRanking : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_EVENT_RANKING;

    public override object Answer(Account player, Request request)
    {
        var happening = World.Master.Events.Find(request.Text(ApiConstants.QUEST_GROUP_ID));
        if (happening is not { HasRanking: true }) throw new Refusal("このイベントに、ランキングはありません。");
        return new EventRanking(World, player, happening).Describe(RecordsOf(player).Header(), player.UserId, World.Master.Items[happening.summon_items[0]]);
    }
}
