namespace MirelQuorin.Backend;

/// <summary>A fight whose end nobody has told counts as given up: the game was closed in the middle of it.</summary>
sealed class AbandonedFight(World world, Account player)
{
    /// <summary>What it has cost stays spent. Between troupes it is lost, in the forest it can begin anew.</summary>
    public void Settle()
    {
        if (player.Fight is not { Told: "" } fight) return;
        player.Fight = null;
        if (fight.IsDuel) new Royale(world, player).End(fight.Type, false);
    }

    /// <summary>Settles it, and says so. In the forest the card of its floor does that.</summary>
    public string Tell()
    {
        if (player.Fight is not { Told: "" } fight || fight.Type == BattleType.BATTLE_DUNGEON) return "";
        Settle();
        if (fight.IsDuel) return "前回の勝負は、途中で幕が下りたので、\n負けになりました。";
        var paid = fight.Costs(world.Master).ConvertAll(paid => $"{paid.reward_name}×{paid.reward_count:#,0}");
        return $"前回の「{world.Master.Quests.Find(fight.Quest)?.quest_name}」は、\n途中で幕が下りました。"
            + (paid.Count == 0 ? "" : $"\n\nかかったものは、戻りません。\n{string.Join("　", paid)}");
    }

    /// <summary>The player goes on at another device. Nobody will tell how it ended there, so it never took place.</summary>
    public void CallOff()
    {
        if (player.Fight is not { Told: "" } fight) return;
        player.Fight = null;
        // Time may have brought it back already.
        if (fight.Type == BattleType.BATTLE_PVP) player.Royale.Challenges = Math.Min(player.Royale.Challenges + 1, world.Master.Rules.battle_max_count);
        player.TakeBack(fight);
        // The tables may lack it by now.
        player.Settle(world.Master);
    }
}
