/*
 * Replaces the offered opponents with newly found ones and returns them with their parties. The
 * limit is checked after CatchUp and before anything is counted, so a refused request uses up no
 * refresh.
 */
namespace MirelQuorin.Backend;

/// <summary>Offers other opponents, a few times a day.</summary>
sealed class UserBattlePlayer : Call
{
    public override string Name => ApiConstants.API_USER_BATTLE_PLAYER;

    public override object Answer(Account player, Request request)
    {
        var royale = new Royale(Context, player);
        royale.CatchUp();
        if (royale.RefreshesLeft < 1) throw new RefusedException("今日はもう、\n相手を変えられません。");
        // Counted before the answer is built, since update_count reads RefreshesLeft again below.
        player.CountAction("refresh");
        royale.FindOpponents();
        var opponents = royale.State.Opponents.ConvertAll(id => Context.Master.Players[id]);
        return new UserBattleDto.UserBattlePlayerInfo
        {
            update_count = royale.RefreshesLeft,
            update_max_count = Context.Master.Rules.update_max_count,
            battle_user_list = opponents.ConvertAll(new RivalRecords(Context, royale).Describe),
            battle_style_list = [.. opponents.SelectMany(other => Context.Records.Party(other).Styles)],
        };
    }
}
