namespace MirelQuorin.Backend;

/// <summary>A player's progress in the missions.</summary>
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

    /// <summary>Returns the missions of a kind that are completed but not paid yet.</summary>
    public List<Mission> Unpaid(int type) => [.. master.Missions.Where(mission => mission.mission_type_id == type && Status(mission) == MissionStatus.RECEIVE)];

    /// <summary>Marks missions as paid and returns their rewards, equal ones added up.</summary>
    public List<RewardEntity.RewardInfo> Pay(List<Mission> done, Random random)
    {
        var rewards = new List<RewardEntity.RewardInfo>();
        foreach (var mission in done)
        {
            Counters(mission).Paid.Add(mission.mission_id);
            foreach (var reward in mission.rewards.Select(thing => thing.Draw(random)))
                if (rewards.Find(other => (other.reward_type_id, other.reward_id) == (reward.reward_type_id, reward.reward_id)) is { } same)
                    same.reward_count += reward.reward_count;
                else rewards.Add(reward);
        }
        return rewards;
    }

    /// <summary>Sends the unclaimed rewards of a day or week that is over to the present box.</summary>
    public void SendUnpaid(int type, ServerContext context)
    {
        foreach (var reward in Pay(Unpaid(type), context.Random)) player.Send(reward, type == Daily ? "デイリーミッション" : "ウィークリーミッション", context.Now);
    }

    /// <summary>Returns the cells of the mission card that the player is working on; none once all cards are full.</summary>
    public List<PanelCell> Card()
    {
        var open = master.PanelCells.FirstOrDefault(cell => !player.Ever.Paid.Contains(cell.cell_id));
        return open == null ? [] : [.. master.PanelCells.Where(cell => cell.panel_mission_id == open.panel_mission_id)];
    }

    public bool IsReached(PanelCell cell) =>
        (cell.counted == "cell" ? Card().Count(other => other.counted != "cell" && IsReached(other)) : Progress(cell.counted, player.Ever))
        >= cell.complete_count;

    /// <summary>Whether a cell has been reached but not been shown as full yet.</summary>
    public bool IsNew(PanelCell cell) => IsReached(cell) && !player.Ever.Paid.Contains(cell.cell_id);

    bool IsReached(Mission mission) => Progress(mission) >= mission.complete_count;

    IEnumerable<Mission> Others(int type, Mission mission) =>
        master.Missions.Where(other => other.mission_type_id == type && other.counted != mission.counted);

    /// <summary>Returns a counter, or a value that follows from the account and needs no counter.</summary>
    int Progress(string counted, Counters counters) => counted switch
    {
        "rank" => player.Rank(master).Level,
        "styles" => player.Styles.Count(style => style.Copy == "0"),
        "friend" => player.Friends.Values.Count(status => status == FriendStatus.EACH),
        "lv" => Highest(style => master.Rules.style_need_exp.At(style.Exp)),
        "raise" => counters["strength"] + counters["eqstrength"],
        "trade" => counters["gift"] + counters["exchange"],
        "giftlv" => Highest(style => master.Rules.Closeness(style.GiftExp)),
        _ => counters[counted],
    };

    int Highest(Func<OwnedStyle, Growth.LevelProgress> growth) => player.Styles.Select(style => growth(style).Level).DefaultIfEmpty().Max();
}
