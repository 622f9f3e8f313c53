/*
 * Takes the asked presents one by one, opens them into the account and returns the rewards
 * together with fresh lists of characters, Styles and equipment. The free room in the bag is
 * worked out once and then counted down by each equipment present.
 */
namespace MirelQuorin.Backend;

/// <summary>Takes presents out of the box. Equipment for which the bag has no room stays there, even if it is a part of one present.</summary>
sealed class UserPresentReceive : Call
{
    public override string Name => ApiConstants.API_USER_PRESENT_RECEIVE;

    public override object Answer(Account player, Request request)
    {
        var asked = request.Read<List<string>>(ApiConstants.PRESENT_IDS);
        var room = Context.Master.Rules.max_eq_count.ValueAt(player.Rank(Context.Master).Level) - player.Equipment.Count;
        var received = new List<(Present Present, RewardEntity.RewardInfo Reward)>();
        var (full, now) = (false, Context.Now);
        // Unknown and already received ids give null, which OfType drops. The loop runs over the
        // ids and not over Presents, so Split may change that list meanwhile.
        foreach (var waiting in asked.Distinct().Select(id => player.Presents.Find(present => present.Id == id && !present.Received)).OfType<Present>())
        {
            var present = waiting;
            if (present.RewardType == (int)RewardType.EQ && present.Count > room)
            {
                full = true;
                if (room <= 0) continue;
                // With room for 2 and a present of 5 pieces, only a part of 2 is opened. Later
                // equipment is skipped, but other kinds of presents still go through.
                present = player.Split(present, room);
            }
            if (present.RewardType == (int)RewardType.EQ) room -= present.Count;
            present.Taken = now;
            received.AddRange(player.Open(present, Context).Select(reward => (present, reward)));
        }
        var records = RecordsOf(player);
        return new UserPresentDto.UserPresentInfo
        {
            present_type_list = records.Presents(),
            receive_list = received.ConvertAll(one => records.Describe(one.Present, one.Reward)),
            receive_message = full ? "装備品がいっぱいです。\n入りきらないものは、プレゼントに残しました。" : "",
            user_chara_list = records.Charas(),
            user_style_list = records.Styles(),
            user_eq_list = records.Equipment(),
            contents_list = [],
        };
    }
}
