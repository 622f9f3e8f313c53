namespace MirelQuorin.Backend;

/// <summary>How far a player has come with missions.</summary>
public sealed class MissionBook(Master master, Account player)
{
    public const int Daily = 1, Weekly = 2, Event = 4;

    public Counters Counters(Mission mission) => mission.mission_type_id switch
    {
        Daily => player.Today,
        Weekly => player.ThisWeek,
        _ => player.Ever,
    };

    public int Progress(Mission mission)
    {
        var done = mission.counted switch
        {
            "daily" => Others(Daily, mission).Count(IsReached),
            "weekly" => Others(Weekly, mission).Count(IsReached),
            _ => Progress(mission.counted, Counters(mission)),
        };
        return Math.Min(done, mission.complete_count);
    }

    public MissionStatus Status(Mission mission) =>
        Counters(mission).Paid.Contains(mission.mission_id) ? MissionStatus.RECEIVED
        : IsReached(mission) ? MissionStatus.RECEIVE
        : MissionStatus.NONE;

    /// <summary>The panel card that the player works on, with its cells; none once all are full.</summary>
    public List<PanelCell> Card()
    {
        var open = master.PanelCells.FirstOrDefault(cell => !player.Ever.Paid.Contains(cell.cell_id));
        return open == null ? [] : [.. master.PanelCells.Where(cell => cell.panel_mission_id == open.panel_mission_id)];
    }

    public bool IsReached(PanelCell cell) =>
        (cell.counted == "cell" ? Card().Count(other => other.counted != "cell" && IsReached(other)) : Progress(cell.counted, player.Ever))
        >= cell.complete_count;

    /// <summary>Whether a cell has been reached and not been shown as full yet.</summary>
    public bool IsNew(PanelCell cell) => IsReached(cell) && !player.Ever.Paid.Contains(cell.cell_id);

    bool IsReached(Mission mission) => Progress(mission) >= mission.complete_count;

    IEnumerable<Mission> Others(int type, Mission mission) =>
        master.Missions.Where(other => other.mission_type_id == type && other.counted != mission.counted);

    /// <summary>What follows from the account isn't counted but looked up.</summary>
    int Progress(string counted, Counters counters) => counted switch
    {
        "rank" => player.Rank(master).Level,
        "styles" => player.Styles.Count(style => style.Copy == "0"),
        "friend" => player.Friends.Values.Count(status => status == FriendStatus.EACH),
        "lv" => Highest(style => master.Rules.style_need_exp.At(style.Exp)),
        "giftlv" => Highest(style => master.Rules.Closeness(style.GiftExp)),
        _ => counters[counted],
    };

    int Highest(Func<OwnedStyle, Growth.Reached> growth) => player.Styles.Select(style => growth(style).Level).DefaultIfEmpty().Max();
}
