namespace MirelQuorin.Tests;

/// <summary>
/// <c>./bench fights [QUEST] [TIMES] [LEVEL]</c>: how often random parties win the quests whose numbers begin with QUEST, and how long it takes them, on auto
/// and played by a player who thinks. Without LEVEL they have the level that the quest is made for. <c>./bench fights royale TIMES [RANK]</c> and
/// <c>forest TIMES [NUMBER]</c> do the same there.
/// </summary>
static class FightTable
{
    public static int Run(string[] words)
    {
        var only = words.ElementAtOrDefault(0) ?? "1";
        var times = words.Length > 1 ? int.Parse(words[1]) : 100;
        int? third = words.Length > 2 ? int.Parse(words[2]) : null;
        _ = BenchWindow.Canvas;
        using var stage = new FightStage();
        switch (only)
        {
            case "royale": new RoyaleTable(stage, times).Print(third); break;
            case "forest": new ForestTable(stage, times).Print(third); break;
            default: Quests(stage, only, times, third); break;
        }
        return 0;
    }

    static void Quests(FightStage stage, string only, int times, int? level)
    {
        Console.WriteLine($"{"quest",-10}{"level",6}{"auto",12}{"thinking",14}{"aim",7}");
        foreach (var quest in stage.Master.Quests.Where(quest => quest.IsFight && quest.quest_id.StartsWith(only)))
        {
            var (auto, thinking) = CompareModes(times, (i, thinks) => stage.Fight(quest, stage.Draw(i, level ?? quest.party_lv), i, thinks));
            Console.WriteLine($"{quest.quest_id,-10}{level ?? quest.party_lv,6}{auto}{thinking}{quest.seconds,5} s  {quest.quest_name}");
        }
    }

    /// <summary>Returns how often the fight was won and how long that took, on auto and by thinking.</summary>
    public static (string Auto, string Thinking) CompareModes(int times, Func<int, bool, FightStage.Outcome> fight)
    {
        string Row(bool thinks)
        {
            var outcomes = Enumerable.Range(0, times).Select(i => fight(i, thinks)).ToList();
            var won = outcomes.Where(outcome => outcome.Won).ToList();
            return $"{100 * won.Count / times,5} %{(won.Count == 0 ? 0 : won.Average(outcome => outcome.Seconds)),5:0} s";
        }
        return (Row(false), Row(true));
    }
}
