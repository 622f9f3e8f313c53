namespace MirelQuorin.Backend;

/// <summary>Ends a fight that was given up or lost. Its cost isn't given back.</summary>
sealed class UserQuestRetire : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_RETIRE;

    public override object Answer(Account player, Request request)
    {
        if (player.Fight is { Told: "" } fight && fight.Quest == request.Text(ApiConstants.QUEST_ID))
        {
            player.Fight = null;
            if (fight.Type == BattleType.BATTLE_DUNGEON)
                new ForestFight(Context, player).GiveUp(fight, request.Read<List<BattleRecords.BattleParamLog>>(ApiConstants.PARAM_LIST));
        }
        return new ApiRecords.BaseInfo();
    }
}
