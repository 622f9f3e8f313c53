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
}
