namespace MirelQuorin.Artist;

/// <summary>What greets players who come back: presents for visits, cards of missions.</summary>
static class CalendarWork
{
    static readonly string fingerprint = Sources.Fingerprint("calendars/", "stages/scenery/", "posters/Rewards", "things/", "effects/", "figures/", "sheets/");

    static IEnumerable<Calendar> Calendars =>
        [new("3001", "はじめの七夜", 7, true), new("1001", "七夜", 7, false), new("2001", "二十八夜", 28, false)];

    public static IEnumerable<Work> All()
    {
        foreach (var calendar in Calendars) yield return new("calendars/" + calendar.Id, fingerprint + Shown("login-bonuses", "login_bonus_id", calendar.Id), calendar.Save, 2);
        for (var card = 1; card <= 3; card++)
        {
            var number = card;
            yield return new("calendars/missions_" + number, fingerprint + Shown("panel-cells", "panel_mission_id", $"{number}"), folder => MissionCard.Save(folder, number));
        }
    }

    static string Shown(string table, string field, string id) => Sources.FingerprintOfShown(
        Sources.Rows($"data/{table}.txt").Where(row => row[field] == id).Select(row => string.Join('|', row.Values)));
}
