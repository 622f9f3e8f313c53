namespace MirelQuorin.Backend;

/// <summary>A fight is given up, or lost. What it has cost stays spent.</summary>
sealed class UserQuestRetire : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_RETIRE;

    public override object Answer(Account player, Request request)
    {
        if (player.Fight is not { Told: "" } fight || fight.Quest != request.Text(ApiConstants.QUEST_ID)) return new ApiRecords.BaseInfo();
        player.Fight = null;
        if (fight.Type == BattleType.BATTLE_DUNGEON)
            new ForestFight(World, player).GiveUp(fight, request.Read<List<BattleRecords.BattleParamLog>>(ApiConstants.PARAM_LIST));
        var lost = fight.Type == BattleType.BATTLE_QUEST && request.Text(ApiConstants.STATUS, "") == Text((int)QuestStatus.GAMEORVER);
        return new ApiRecords.BaseInfo { message = lost ? new Casting(World, player).Advise(fight) : "" };
    }
}
