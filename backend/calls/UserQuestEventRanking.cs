namespace MirelQuorin.Backend;

/// <summary>How the players of an event stand.</summary>
sealed class UserQuestEventRanking : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_EVENT_RANKING;

    public override object Answer(Account player, Request request)
    {
        var happening = World.Master.Events.Find(request.Text(ApiConstants.QUEST_GROUP_ID));
        if (happening is not { ranking: true }) throw new Refusal("このイベントに、ランキングはありません。");
        var group = World.Master.QuestGroups[happening.quest_group_id];
        return new EventRanking(World, player, group).Describe(RecordsOf(player).Header(), player.UserId, World.Master.Items[happening.summon_items[0]]);
    }
}
