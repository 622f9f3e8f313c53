namespace MirelQuorin.Backend;

/// <summary>Offers other opponents, a few times a day.</summary>
sealed class UserBattlePlayer : Call
{
    public override string Name => ApiConstants.API_USER_BATTLE_PLAYER;

    public override object Answer(Account player, Request request)
    {
        var royale = new Royale(World, player);
        royale.CatchUp();
        if (royale.RefreshesLeft < 1) throw new Refusal("今日はもう、\n相手を変えられません。");
        player.Did("refresh");
        royale.FindOpponents();
        var opponents = royale.State.Opponents.ConvertAll(id => World.Master.Players[id]);
        return new UserBattleDto.UserBattlePlayerInfo
        {
            update_count = royale.RefreshesLeft,
            update_max_count = World.Master.Rules.update_max_count,
            battle_user_list = opponents.ConvertAll(new RivalRecords(World, royale).Describe),
            battle_style_list = [.. opponents.SelectMany(other => World.Records.Party(other).Styles)],
        };
    }
}
