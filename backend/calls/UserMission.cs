namespace MirelQuorin.Backend;

/// <summary>The mission scene opens: daily, weekly, lasting and event missions, in the order of the tabs.</summary>
sealed class UserMission : Call
{
    static readonly string[] Tabs = ["デイリー", "ウィークリー", "スペシャル", "イベント"];

    public override string Name => ApiConstants.API_USER_MISSION;

    public override object Answer(Account player, Request request) => new UserMissionDto.UserMissionInfo
    {
        mission_type_list = [.. Tabs.Select((name, tab) => Tell(player, tab + 1, name))],
    };

    UserMissionDto.MissionTypeInfo Tell(Account player, int type, string name)
    {
        var book = new MissionBook(World.Master, player);
        return new()
        {
            mission_type_id = Text(type),
            mission_type_name = name,
            mission_list =
            [
                .. from mission in World.Master.Missions
                where mission.mission_type_id == type
                let reward = mission.rewards[0].Shown()
                select new UserMissionDto.MissionInfo
                {
                    mission_id = mission.mission_id,
                    mission_name = mission.Name,
                    mission_status = (int)book.Status(mission),
                    mission_count = book.Progress(mission),
                    complete_count = mission.complete_count,
                    link_type_id = mission.link_type_id,
                    load_url = "",
                    reward_type_id = reward.reward_type_id,
                    reward_id = reward.reward_id,
                    reward_count = reward.reward_count,
                    reward_name = reward.reward_name,
                    limit_date = Deadline(type),
                },
            ],
        };
    }

    string Deadline(int type)
    {
        var today = World.Now.Date;
        var last = type == MissionBook.Daily ? today : today.AddDays((7 - (int)today.DayOfWeek) % 7);
        return type <= MissionBook.Weekly ? $"{last.Month}月{last.Day}日 23:59まで" : "";
    }
}
