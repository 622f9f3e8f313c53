/*
 * Measures how far troupes get in each forest, on auto and thinking, and prints for each floor how
 * many runs got past it. Print chooses the forests and calls Climb once per run and mode; Climb
 * fights floor after floor on the shared FightStage and carries HP from one fight to the next. The
 * run number is the seed, so both modes start with the same troupe.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>Runs through the forest on the day it opens. By then the player has raised five Styles, and five more partly.</summary>
sealed class ForestTable(FightStage stage, int times)
{
    const int Five = 5;
    /// <summary>
    /// One level per forest, in the order of the DUNGEON groups; Print needs an entry for each.
    /// </summary>
    static readonly int[] levels = [30, 50, 67];

    public void Print(int? only)
    {
        Console.WriteLine($"{"floor",-10}{"auto",8}{"thinking",10}   of {times} runs get past it");
        foreach (var (i, group) in stage.Master.QuestGroups.Where(group => group.quest_type_id == (int)QuestType.DUNGEON).Index())
        {
            // The forest's number counts from 1; null prints them all.
            if (only != null && only != i + 1) continue;
            var floors = stage.Master.Quests.Where(quest => quest.quest_group_id == group.quest_group_id).ToList();
            var auto = Enumerable.Range(0, times).Select(run => Climb(floors, levels[i], run, false)).ToList();
            var thinking = Enumerable.Range(0, times).Select(run => Climb(floors, levels[i], run, true)).ToList();
            foreach (var (number, floor) in floors.Index())
                Console.WriteLine($"{floor.quest_id,-10}{auto.Count(reached => reached > number),8}{thinking.Count(reached => reached > number),10}   {floor.quest_name}");
        }
    }

    /// <summary>Returns how many floors a troupe clears. After a lost fight its members are out, and the others fight the remaining enemies.</summary>
    int Climb(List<Quest> floors, int level, int seed, bool thinks)
    {
        var random = new Random(seed);
        // The first five have the full level, the others fall in steps: at level 30 they have 18,
        // 15, 12, 9 and 6.
        var troupe = stage.Master.Styles.OrderBy(_ => random.Next()).DistinctBy(style => style.chara_id).Take(2 * Five)
            .Select((style, place) => (Style: style, Level: place < Five ? level : level * (2 * Five - place + 1) / (2 * Five))).ToList();
        // Share of HP left, from 1 for unhurt to 0 for out.
        var left = troupe.ToDictionary(member => member.Style.style_id, _ => 1f);
        // A defeat keeps the floor's number, so the next party tries it again. Tired members give
        // way to rested ones: level 30 with 40% HP weighs 21, an unhurt level 18 weighs 23.4.
        for (var (number, foes) = (0, new Dictionary<string, int>()); number < floors.Count;)
        {
            // The fittest five at this moment.
            var party = troupe.Where(member => left[member.Style.style_id] > 0)
                .OrderByDescending(member => member.Level * (.3f + left[member.Style.style_id])).Take(Five).ToList();
            if (party.Count == 0) return number;
            var start = stage.Begin(floors[number], party);
            // Rounding down could give a barely living member 0 HP, hence at least 1.
            foreach (var unit in start.battle_style_list) unit.hp_now = Math.Max(1, (int)(unit.hp * left[unit.style_id]));
            // Enemies without HP carried over from a defeat get -1.
            foreach (var unit in start.monster_list) unit.hp_now = foes.GetValueOrDefault(unit.style_id, -1);
            var won = FightStage.Fight(start, seed, thinks).Won;
            // Reads the scene before the next fight replaces it; members who stayed out keep their
            // share.
            foreach (var member in BattleView.Instance._battleMemberLeftList)
                left[member.battleParamater.styleId] = (float)member.Hp / member.battleParamater.MaxHp;
            foes = won ? [] : BattleView.Instance._battleMemberRightList.ToDictionary(enemy => enemy.battleParamater.styleId, enemy => enemy.Hp);
            if (won) number++;
        }
        return floors.Count;
    }
}
