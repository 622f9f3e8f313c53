/*
 * Yields one unit of work for each login calendar and each mission card. The table rows are read
 * and checked against their id while the list is walked; drawing waits until a unit is run with
 * its folder.
 */
namespace MirelQuorin.Artist;

/// <summary>Rewards for returning players: login calendars and mission cards.</summary>
static class CalendarWork
{
    public static IEnumerable<Work> All()
    {
        foreach (var (id, fixedPresents) in new[] { ("3001", true), ("1001", false), ("2001", false) }) yield return LoginCalendar(id, fixedPresents);
        for (var card = 1; card <= 3; card++) yield return Missions(card);
    }

    static Work LoginCalendar(string id, bool fixedPresents)
    {
        // Each row is one week with columns day1 to day7, so three rows make 21 days in three
        // arrays of seven. An id without rows fails at weeks[0].
        var weeks = Rows("login-bonuses", "login_bonus_id", id).ToList();
        return new("calendars/" + id, new Calendar(id, weeks[0]["login_bonus_name"], 7 * weeks.Count, fixedPresents,
            [.. weeks.Select(week => Enumerable.Range(1, 7).Select(day => week["day" + day]).ToArray())]).Save, 2);
    }

    static Work Missions(int card)
    {
        var cells = Rows("panel-cells", "panel_mission_id", $"{card}").ToList();
        return new("calendars/missions_" + card, folder => MissionCard.Save(folder, card, cells));
    }

    static IEnumerable<Dictionary<string, string>> Rows(string table, string field, string id) =>
        Sources.Rows($"data/{table}.txt").Where(row => row[field] == id);
}
