namespace MirelQuorin.Artist;

/// <summary>What greets players who come back: presents for visits, cards of missions.</summary>
static class CalendarWork
{
    public static IEnumerable<Work> All()
    {
        yield return Calendar("3001", "はじめの七夜", 7, true);
        yield return Calendar("1001", "七夜", 7, false);
        yield return Calendar("2001", "二十八夜", 28, false);
        for (var card = 1; card <= 3; card++) yield return Missions(card);
    }

    static Work Calendar(string id, string name, int days, bool told) => new("calendars/" + id, new Calendar(id, name, days, told,
        [.. Rows("login-bonuses", "login_bonus_id", id).Select(row => Enumerable.Range(1, 7).Select(day => row["day" + day]).ToArray())]).Save, 2);

    static Work Missions(int card)
    {
        var cells = Rows("panel-cells", "panel_mission_id", $"{card}").ToList();
        return new("calendars/missions_" + card, folder => MissionCard.Save(folder, card, cells));
    }

    static IEnumerable<Dictionary<string, string>> Rows(string table, string field, string id) =>
        Sources.Rows($"data/{table}.txt").Where(row => row[field] == id);
}
