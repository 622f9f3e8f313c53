namespace MirelQuorin.Tests;

/// <summary>Fights each opponent in ミレルロワイヤル with an automatically selected party, at the level that the opponent's rank is made for.</summary>
sealed class RoyaleTable(FightStage stage, int times)
{
    static readonly int[] levels = [14, 22, 30, 38, 46, 54, 61, 68, 75, 80];

    public void Print(int? only)
    {
        Console.WriteLine($"{"rank",-5}{"level",6}{"auto",12}{"thinking",14}");
        foreach (var opponent in stage.Master.Players.Where(other => only == null || other.battle_rank == only))
        {
            var level = levels[opponent.battle_rank - 1];
            var (auto, thinking) = FightTable.CompareModes(times, (i, thinks) => FightStage.Fight(stage.Begin(opponent, stage.Select(i, level)), i, thinks));
            Console.WriteLine($"{opponent.battle_rank,-5}{level,6}{auto}{thinking}  {opponent.player_id} {opponent.user_name}{(opponent.guard ? "  (for the next rank)" : "")}");
        }
    }
}
