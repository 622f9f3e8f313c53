using MirelQuorin.Artist.Monsters;

namespace MirelQuorin.Artist.Stages;

/// <summary>The data of quests that their pictures need, read from the game's own tables.</summary>
static class QuestList
{
    public sealed record Group(string Id, string Name, int Type, string Place, string Day, string After);

    /// <summary>The picture beside a quest's number. Enemy is 0 if there is no fight.</summary>
    public sealed record Medal(Group Group, string Ending, string Place, int Enemy, bool Strong)
    {
        /// <summary>Path below the folder of quests.</summary>
        public string File => $"{Group.Type}/{Group.Id}{Ending}";
    }

    public static readonly Lazy<Dictionary<string, Group>> Groups = new(() => Sources.Rows("data/quest-groups.txt").Select(row =>
        new Group(row["quest_group_id"], row["quest_group_name"], int.Parse(row["quest_type_id"]), row["image_id"], row["open_schedule"], row["open_name"]))
        .ToDictionary(group => group.Id));

    /// <summary>Quests of a group with the same ending share a picture. If one of them has a fight, it determines what is shown.</summary>
    public static IEnumerable<Medal> Medals() => Sources.Rows("data/quests.txt")
        .Select(row => (Row: row, Foe: Foe(row["waves"])))
        .Where(quest => Groups.Value.ContainsKey(quest.Row["quest_group_id"]))
        .GroupBy(quest => (quest.Row["quest_group_id"], quest.Row["stage_file_option"]))
        .Select(quests => quests.MaxBy(quest => quest.Foe.Enemy > 0))
        .Select(quest =>
        {
            var group = Groups.Value[quest.Row["quest_group_id"]];
            return new Medal(group, quest.Row["stage_file_option"], quest.Row["place"] is { Length: > 0 } place ? place : group.Place,
                quest.Foe.Enemy, quest.Foe.Strong);
        });

    /// <summary>Returns the boss of the last wave, or its last enemy: "1@1, 2+!@5 4@2".</summary>
    static (int Enemy, bool Strong) Foe(string waves)
    {
        var last = waves.Split(',')[^1].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (last.Length == 0) return default;
        var foe = last.FirstOrDefault(word => word.Contains('!')) ?? last[^1];
        var digits = string.Concat(foe.TakeWhile(char.IsAsciiDigit));
        // Enemies without a drawing have no face to show.
        return int.TryParse(digits, out var enemy) && enemy <= MonsterWork.Enemies.Length ? (enemy, foe.Contains('+')) : default;
    }
}
