namespace MirelQuorin.Backend;

/// <summary>Login bonuses. They depend on a player's number of visits, not on the date, so players miss nothing by staying away.</summary>
public sealed class Calendars(ServerContext context, Account player)
{
    const int FirstWeek = 3, DaysOfWeek = 7;

    /// <summary>Marks a day whose visit has been counted.</summary>
    public const string VisitCounted = "calendar";

    // The days of a calendar, as the home screen shows them.
    const int Today = 1, Earlier = 2, Later = 3;

    /// <summary>Counts the visit, sends its bonuses and returns them. Called when the home screen first opens on a day, or else when the day is over.</summary>
    public List<UserHomeDto.LoginBonusInfo> Visit()
    {
        if (!player.Today.Paid.Add(VisitCounted)) return [];
        player.LastVisit = context.Now;
        player.Visits++;
        var calendars = context.Master.LoginBonuses.GroupBy(week => week.login_bonus_id).Select(weeks => Visit([.. weeks]));
        return [.. calendars.OfType<UserHomeDto.LoginBonusInfo>()];
    }

    UserHomeDto.LoginBonusInfo? Visit(List<LoginBonus> weeks)
    {
        var type = weeks[0].login_bonus_type_id;
        var days = weeks.SelectMany(week => week.Days).ToList();
        // New players have a calendar of their own for the first week, and the weekly one begins after it. All others begin with the second visit.
        var visit = type switch { 1 => player.Visits - DaysOfWeek, FirstWeek => player.Visits, _ => player.Visits - 1 };
        if (visit < 1 || type == FirstWeek && visit > days.Count) return null;
        var today = (visit - 1) % days.Count;

        var name = weeks[0].login_bonus_name;
        var shown = days.Select(rewards => rewards[0].Shown()).ToList();
        var given = days[today].ConvertAll(reward => reward.Draw(context.Random));
        foreach (var reward in given) player.Send(reward, $"{name}　{today + 1}日め", context.Now);
        shown[today] = given[0];
        shown[today].reward_name = JoinNames(given.ConvertAll(reward => reward.reward_name));
        return new()
        {
            login_bonus_id = weeks[0].login_bonus_id,
            login_bonus_type_id = Text(type),
            login_bonus_name = name,
            bonus_list = [.. shown.Select((reward, day) => new UserHomeDto.BonusInfo
            {
                week_count = day / DaysOfWeek + 1,
                date_count = day % DaysOfWeek + 1,
                status = day == today ? Today : day < today ? Earlier : Later,
                reward_info = reward,
            })],
        };
    }

    /// <summary>Joins names that end alike, and writes their common ending only once: 赤・青・緑の台本.</summary>
    static string JoinNames(List<string> names)
    {
        var same = names[0].Length;
        while (!names.TrueForAll(name => name.EndsWith(names[0][^same..], StringComparison.Ordinal))) same--;
        return string.Join('・', names.Select(name => name[..^same])) + names[0][^same..];
    }
}
