namespace MirelQuorin.Backend;

/// <summary>A fight whose end was never reported, because the game was closed in the middle of it. It counts as given up.</summary>
sealed class AbandonedFight(ServerContext context, Account player)
{
    /// <summary>Ends the fight. Its cost isn't given back. A fight against another troupe is lost; one in the forest can begin again.</summary>
    public void End()
    {
        if (player.Fight is not { Told: "" } fight) return;
        player.Fight = null;
        if (fight.IsDuel) new Royale(context, player).End(fight.Type, false);
    }

    /// <summary>Ends the fight and returns a message about it. In the forest, the floor's card says it instead.</summary>
    public string EndWithMessage()
    {
        if (player.Fight is not { Told: "" } fight || fight.Type == BattleType.BATTLE_DUNGEON) return "";
        End();
        if (fight.IsDuel) return "前回の勝負は、途中で幕が下りたので、\n負けになりました。";
        var paid = fight.Costs(context.Master).ConvertAll(paid => $"{paid.reward_name}×{paid.reward_count:#,0}");
        return $"前回の「{context.Master.Quests.Find(fight.Quest)?.quest_name}」は、\n途中で幕が下りました。"
            + (paid.Count == 0 ? "" : $"\n\nかかったものは、戻りません。\n{string.Join("　", paid)}");
    }

    /// <summary>
    /// Cancels the fight and gives back its cost, for example when the player continues on another device: its end can't be reported any more.
    /// </summary>
    public void Cancel()
    {
        if (player.Fight is not { Told: "" } fight) return;
        player.Fight = null;
        // The challenge may have been restored over time already.
        if (fight.Type == BattleType.BATTLE_PVP) player.Royale.Challenges = Math.Min(player.Royale.Challenges + 1, context.Master.Rules.battle_max_count);
        player.Refund(fight);
        // The tables may not have these items any more.
        player.AdaptToTables(context.Master);
    }
}
