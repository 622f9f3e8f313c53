namespace MirelQuorin.Backend;

/// <summary>Gives the rewards of missions. Missions that aren't completed, or were already paid, give nothing.</summary>
sealed class UserMissionReward : Call
{
    public override string Name => ApiConstants.API_USER_MISSION_REWARD;

    public override object Answer(Account player, Request request)
    {
        var type = request.Number(ApiConstants.MISSION_TYPE_ID, 1, 4);
        var asked = request.Read<List<string>>(ApiConstants.MISSION_IDS);
        var book = new MissionBook(Context.Master, player);
        var done = book.Unpaid(type).FindAll(mission => asked.Contains(mission.mission_id));
        // The mission was completed, but its counter has begun again with a new day or week.
        if (done.Count == 0 && type <= MissionBook.Weekly && asked.Exists(id =>
            Context.Master.Missions.Find(id) is { } mission && mission.mission_type_id == type && book.Status(mission) == MissionStatus.NONE))
            throw new RefusedException(type == MissionBook.Daily ? "新しい日になりました。\nこれまでの報酬は、プレゼントに送りました。"
                : "新しい週になりました。\nこれまでの報酬は、プレゼントに送りました。");
        var rewards = book.Pay(done, Context.Random);
        foreach (var reward in rewards) player.Give(reward, "ミッション達成報酬", Context.Now);
        return new UserMissionDto.UserMissionReward { mission_type_info = RecordsOf(player).Missions(type), reward_list = rewards };
    }
}
