using System.Diagnostics;

namespace MirelQuorin.Tests;

/// <summary>
/// <c>./bench fights [QUEST] [TIMES]</c>: how often chance parties on auto win the fights of the main story at the level they are made for,
/// and how long it takes them.
/// </summary>
static class FightTable
{
    public static int Run(string[] words)
    {
        var only = words.ElementAtOrDefault(0) ?? "1";
        var times = words.Length > 1 ? int.Parse(words[1]) : 100;
        _ = BenchWindow.Canvas;
        using var stage = new FightStage();
        Console.WriteLine($"{"quest",-10}{"level",6}{"won",8}{"seconds",10}{"aim",6}");
        foreach (var quest in stage.Master.Quests.Where(quest => quest.IsFight && quest.quest_id.StartsWith(only)))
        {
            var clock = Stopwatch.StartNew();
            var outcomes = Enumerable.Range(0, times).Select(i => stage.Fight(quest, stage.Draw(i, quest.party_lv), i)).ToList();
            var won = outcomes.Where(outcome => outcome.Won).ToList();
            var seconds = won.Count == 0 ? 0 : won.Average(outcome => outcome.Seconds);
            Console.WriteLine($"{quest.quest_id,-10}{quest.party_lv,6}{100 * won.Count / times,6} %{seconds,8:0} s{quest.seconds,6}  {quest.quest_name}   ({clock.Elapsed.TotalSeconds / times:0.00} s)");
        }
        return 0;
    }
}
