/*
 * Builds the mission tabs from the master missions, with status and progress from a MissionBook
 * for the player. The type number selects the missions, the tab's name and the kind of deadline.
 * Without an open event, the event tab is still returned, but its list is empty.
 */
namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>
    /// The position is the mission type minus 1, and the length decides how many tabs Missions()
    /// returns.
    /// </summary>
    static readonly string[] missionTabs = ["デイリー", "ウィークリー", "スペシャル", "イベント"];

    /// <summary>Returns all missions, in the order of their tabs.</summary>
    public List<UserMissionDto.MissionTypeInfo> Missions() => [.. Enumerable.Range(1, missionTabs.Length).Select(Missions)];

    /// <summary>
    /// The type must be from 1 to the number of tabs; others fail when the name is looked up.
    /// </summary>
    public UserMissionDto.MissionTypeInfo Missions(int type)
    {
        var book = new MissionBook(master, player);
        // Event missions lead to the newest open event. Without one, they aren't shown.
        var eventId = Book.Groups(QuestType.EVENT).LastOrDefault(Book.IsOpen)?.quest_group_id;
        return new()
        {
            mission_type_id = Text(type),
            mission_type_name = missionTabs[type - 1],
            mission_list =
            [
                .. from mission in master.Missions
                where mission.mission_type_id == type && (type != MissionBook.Event || eventId != null)
                let reward = mission.rewards[0].Shown()
                let status = book.Status(mission)
                select new UserMissionDto.MissionInfo
                {
                    mission_id = mission.mission_id,
                    mission_name = mission.mission_name,
                    mission_status = (int)status,
                    mission_count = book.Progress(mission),
                    complete_count = mission.complete_count,
                    link_type_id = mission.link_type_id,
                    load_url = type == MissionBook.Event ? eventId! : "",
                    reward_type_id = reward.reward_type_id,
                    reward_id = reward.reward_id,
                    reward_count = reward.reward_count,
                    // The text names all rewards, but only the first one has a picture.
                    reward_name = string.Join("、", mission.rewards.Select(thing => $"{thing.Name}×{thing.Count:#,0}")),
                    limit_date = type > MissionBook.Weekly ? "" : status == MissionStatus.RECEIVE ? "受け取り忘れはプレゼントへ" : Deadline(type),
                },
            ],
        };
    }

    string Deadline(int type)
    {
        var today = context.Now.Date;
        // A week ends on Sunday, which is 0 in DayOfWeek. Wednesday is 3, so 4 days are added; on
        // Sunday the remainder makes 7 into 0, so the deadline is today and not a week later.
        var last = type == MissionBook.Daily ? today : today.AddDays((7 - (int)today.DayOfWeek) % 7);
        return last == today ? "今日 23:59まで" : $"{last.Month}月{last.Day}日 23:59まで";
    }
}
