namespace MirelQuorin.Backend;

/// <summary>Takes presents out of the box. Equipment that the bag has no room for stays there.</summary>
sealed class UserPresentReceive : Call
{
    public override string Name => ApiConstants.API_USER_PRESENT_RECEIVE;

    public override object Answer(Account player, Request request)
    {
        var asked = request.Read<List<string>>(ApiConstants.PRESENT_IDS);
        var room = World.Master.Rules.max_eq_count.Of(player.Rank(World.Master).Level) - player.Equipment.Count;
        var received = new List<(Present Present, RewardEntity.RewardInfo Reward)>();
        var (full, now) = (false, World.Now);
        foreach (var present in asked.Distinct().Select(id => player.Presents.Find(present => present.Id == id && !present.Received)).OfType<Present>())
        {
            if (present.RewardType == (int)RewardType.EQ && present.Count > room)
            {
                full = true;
                continue;
            }
            if (present.RewardType == (int)RewardType.EQ) room -= present.Count;
            (present.Received, present.Taken) = (true, now);
            var reward = World.Master.ThingOf(present.RewardType, present.RewardId).Times(present.Count);
            received.Add((present, player.UnlessKnown(reward, World.Master)));
            player.Open(present, World);
        }
        var records = RecordsOf(player);
        return new UserPresentDto.UserPresentInfo
        {
            present_type_list = records.Presents(),
            receive_list = received.ConvertAll(one => records.Describe(one.Present, one.Reward)),
            receive_message = full ? "装備品がいっぱいです。\n入りきらないものは、プレゼントに残しました。" : "",
            item_list = records.Items(),
            user_chara_list = records.Charas(),
            user_style_list = records.Styles(),
            user_eq_list = records.Equipment(),
            contents_list = [],
        };
    }
}
