namespace MirelQuorin.Backend;

/// <summary>Takes the rewards of missions. One that isn't done, or was paid already, brings nothing.</summary>
sealed class UserMissionReward : Call
{
    public override string Name => ApiConstants.API_USER_MISSION_REWARD;

    public override object Answer(Account player, Request request)
    {
        var type = request.Number(ApiConstants.MISSION_TYPE_ID, 1, 4);
        var asked = request.Read<List<string>>(ApiConstants.MISSION_IDS);
        var book = new MissionBook(World.Master, player);
        var done = World.Master.Missions.Where(mission =>
            mission.mission_type_id == type && asked.Contains(mission.mission_id) && book.Status(mission) == MissionStatus.RECEIVE).ToList();
        // What was done counts again from nothing, so it isn't done any more.
        if (done.Count == 0 && type <= MissionBook.Weekly && asked.Exists(id =>
            World.Master.Missions.Find(id) is { } mission && mission.mission_type_id == type && book.Status(mission) == MissionStatus.NONE))
            throw new Refusal(type == MissionBook.Daily ? "新しい日になりました。\nデイリーミッションも、新しくなっています。"
                : "新しい週になりました。\nウィークリーミッションも、新しくなっています。");
        var rewards = new List<RewardEntity.RewardInfo>();
        foreach (var mission in done)
        {
            book.Counters(mission).Paid.Add(mission.mission_id);
            foreach (var reward in mission.rewards.Select(thing => thing.Draw(World.Dice)))
            {
                player.Give(reward, "ミッション達成報酬", World.Now);
                // Ten times the same is one line of the list.
                if (rewards.Find(other => (other.reward_type_id, other.reward_id) == (reward.reward_type_id, reward.reward_id)) is { } same)
                    same.reward_count += reward.reward_count;
                else rewards.Add(reward);
            }
        }
        return new UserMissionDto.UserMissionReward { mission_type_info = RecordsOf(player).Missions(type), reward_list = rewards };
    }
}
