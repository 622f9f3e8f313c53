/*
 * Runs a ranked fight from its start to its report or surrender, for ordinary duels and for rank
 * fights. Both start calls settle an older fight, catch up with the season, check their own
 * condition and then share Begin, which stores the new fight in player.Fight. The end calls share
 * DuelEnded, which accepts a report only if it matches that stored fight, and keeps the result in
 * the fight's Told. Retiring settles the stored fight through AbandonedFight instead.
 */
namespace MirelQuorin.Backend;

/// <summary>Begins a fight against another troupe.</summary>
abstract class DuelStart : Call
{
    /// <summary>
    /// Checks the chosen party, stores the fight and describes it for the client. The caller must
    /// have settled any older fight, because player.Fight is overwritten here.
    /// </summary>
    protected UserQuestDto.UserQuestStartInfo Begin(Account player, Request request, Royale royale, BattleType type, Player opponent)
    {
        // The client counts parties from 1 and the lists count from 0, hence the number - 1 below.
        var number = request.Number(ApiConstants.PARTY_ID, 1, player.Parties.Count);
        var records = RecordsOf(player);
        var (party, styles) = (records.Party(number - 1), records.Styles());
        // Empty places in a party are null, and OfType leaves them out. A party with only empty
        // places is refused.
        var members = player.Parties[number - 1].Styles.OfType<string>().ToList();
        if (members.Count == 0) throw new RefusedException("だれも編成されていません。");
        // One member below the rank's level is enough for a refusal: if the rank asks for level
        // 20, a party with levels 30, 25 and 19 can't enter.
        if (members.Exists(id => int.Parse(styles.Find(style => style.style_id == id)!.lv) < royale.Rank.style_lv))
            throw new RefusedException($"このランクには、\nLv{royale.Rank.style_lv}以上のイデアで挑みます。");
        // The fight is stored only after the party has passed the checks. Type and Opponent are
        // what DuelEnded later compares with the report.
        player.Fight = new() { Type = type, Opponent = opponent.player_id, Styles = members };
        var start = new FightRecords(Context, request.PlayerType).Describe(type, party, styles, opponent);
        start.battle_user_info = new RivalRecords(Context, royale).Describe(opponent);
        // The place in the offered list, from 1. IndexOf gives -1 for an opponent who isn't in it,
        // so the number is then 0.
        start.target_no = Text(royale.State.Opponents.IndexOf(opponent.player_id) + 1);
        start.rank_no = Text(royale.State.Rank);
        return start;
    }
}

/// <summary>
/// Begins a fight against one of the offered opponents, at the cost of one challenge.
/// </summary>
sealed class UserBattleStart : DuelStart
{
    public override string Name => ApiConstants.API_USER_BATTLE_START;

    public override object Answer(Account player, Request request)
    {
        new AbandonedFight(Context, player).End();
        var royale = new Royale(Context, player);
        var asked = request.Text(ApiConstants.BATTLE_USER_ID);
        // Looked up before CatchUp, against the list as it stood when the request came. Whatever
        // CatchUp does to the list then can't turn down a rival whom the player could still see.
        var offered = royale.State.Opponents.Contains(asked);
        royale.CatchUp();
        if (!offered || Context.Master.Players.Find(asked) is not { } opponent) throw new RefusedException("この相手は、もういません。\n相手を選びなおしてください。");
        // Checked after CatchUp, so the count is the current one.
        if (royale.State.Challenges < 1) throw new RefusedException($"挑戦回数がありません。\n{ChallengeHours.Next(Context.Now).Hour}時に回復します。");
        royale.State.Challenges--;
        return Begin(player, request, royale, BattleType.BATTLE_PVP, opponent);
    }
}

/// <summary>Begins the fight for the next rank, against its guard. It needs all points, or none if a season's end has cost the player that rank.</summary>
sealed class UserBattleRankupStart : DuelStart
{
    public override string Name => ApiConstants.API_USER_BATTLE_RANKUP_START;

    public override object Answer(Account player, Request request)
    {
        new AbandonedFight(Context, player).End();
        var royale = new Royale(Context, player);
        royale.CatchUp();
        // RankupIsDue is read after CatchUp, so a season that ended in the meantime counts.
        // State.Ended is still set until the scene is opened again, and it selects the message
        // that explains the refusal.
        if (!royale.RankupIsDue)
            throw new RefusedException(royale.State.Ended != null ? "シーズンが終わりました。\n昇格戦は、新しいシーズンで目指しましょう。" : "昇格戦には、まだ早いようです。");
        // Unlike an ordinary duel, this takes no challenge here. The guard is assumed to exist
        // whenever RankupIsDue holds.
        return Begin(player, request, royale, BattleType.BATTLE_RANKUP, royale.Guard!);
    }
}

/// <summary>Ends a fight against another troupe. Repeated reports count only once.</summary>
abstract class DuelEnded(BattleType type) : Call
{
    public override object Answer(Account player, Request request)
    {
        // Having no fight, another type, another opponent or a report that the fight doesn't
        // recognise all lead to the same refusal, before anything is counted.
        if (player.Fight is not { } fight || fight.Type != type || fight.Opponent != request.Text(ApiConstants.BATTLE_USER_ID) || !fight.IsReportedBy(request))
            throw new RefusedException("この戦いは、もう終わっています。", ApiConstants.ERROR_CODE_DATA_NOT_FOUND);
        // Only WIN counts as a victory; the other accepted values are passed on as a defeat.
        var status = (BattleStatus)request.Number(ApiConstants.STATUS, (int)BattleStatus.WIN, (int)BattleStatus.RETIRE);
        // An empty Told means that the result hasn't been counted yet. The first report counts it
        // and keeps the answer as JSON; a repeated one skips Royale.End and reads the same answer
        // back.
        if (fight.Told == "") fight.Told = Json.Write(new Royale(Context, player).End(type, status == BattleStatus.WIN));
        return Json.Read<UserBattleDto.UserBattleEndInfo>(fight.Told)!;
    }
}

sealed class UserBattleEnd() : DuelEnded(BattleType.BATTLE_PVP)
{
    public override string Name => ApiConstants.API_USER_BATTLE_END;
}

sealed class UserBattleRankupEnd() : DuelEnded(BattleType.BATTLE_RANKUP)
{
    public override string Name => ApiConstants.API_USER_BATTLE_RANKUP_END;
}

/// <summary>Gives up a fight, which counts as a defeat.</summary>
sealed class UserBattleRetire : Call
{
    public override string Name => ApiConstants.API_USER_BATTLE_RETIRE;

    public override object Answer(Account player, Request request)
    {
        // Only duels are settled here; a fight of another kind stays open. Without a duel the call
        // changes nothing and still answers normally.
        if (player.Fight is { IsDuel: true }) new AbandonedFight(Context, player).End();
        return new ApiRecords.BaseInfo();
    }
}
