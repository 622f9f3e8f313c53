/*
 * Follows rewards from missions and presents to the player through the server's requests. Collect
 * and Receive send a list of ids and return the server's new state, so one answer shows both what
 * was paid and what still waits. Tests take ids from a list loaded just before, then send them
 * twice, too late or without room for the reward. In present_type_list, index 2 is where equipment
 * waits and index 4 is the history of what was received.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>Rewards of missions and presents: each is given once, and none is lost for lack of room.</summary>
public sealed class RewardTests : ServerFixture
{
    /// <summary>
    /// Sends the ids as they are, with repeated and unknown ones, and leaves the sorting out to the
    /// server.
    /// </summary>
    Task<UserMissionDto.UserMissionReward> Collect(params string[] ids) =>
        Client.Get<UserMissionDto.UserMissionReward>("user_mission_reward", "mission_type_id", "1", "mission_ids", Json.Write(ids.ToList()));

    /// <summary>
    /// The type is "1" even for ids read from another tab, so the server has to find a present by
    /// its id.
    /// </summary>
    Task<UserPresentDto.UserPresentInfo> Receive(params string[] ids) =>
        Client.Get<UserPresentDto.UserPresentInfo>("user_present_receive", "present_type_id", "1", "present_ids", Json.Write(ids.ToList()));

    [Fact]
    public async Task A_mission_is_paid_once_and_only_when_it_is_done()
    {
        await Client.Begin();
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        var ready = (await Client.Get<UserMissionDto.UserMissionInfo>("user_mission")).mission_type_list[0].mission_list
            .First(mission => mission.mission_status == (int)MissionStatus.RECEIVE);
        // The finished mission twice, one that isn't done and one that doesn't exist: a single
        // reward comes back, and the bad ids don't spoil the request.
        var paid = await Collect(ready.mission_id, ready.mission_id, "1005", "no mission");
        Assert.Equal(ready.reward_count, Assert.Single(paid.reward_list).reward_count);
        Assert.Equal((int)MissionStatus.RECEIVED,
            paid.mission_type_info!.mission_list.Single(mission => mission.mission_id == ready.mission_id).mission_status);
        // A later request must find the mission paid as well, not just a repeated id within one
        // list.
        Assert.Empty((await Collect(ready.mission_id)).reward_list);
    }

    /// <summary>A mission that was complete before midnight, or before Monday, counts from zero again.</summary>
    [Theory]
    [InlineData("1", "1d", "新しい日")]
    [InlineData("2", "7d", "新しい週")]
    public async Task A_reward_that_is_collected_too_late_is_refused_with_the_reason(string type, string time, string why)
    {
        await Client.Begin();
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        // Types count from 1 and the list from 0, so type "2" is at index 1. The id is read before
        // the clock moves, like that of a client that still shows the old list.
        var mission = (await Client.Get<UserMissionDto.UserMissionInfo>("user_mission")).mission_type_list[int.Parse(type) - 1].mission_list[0].mission_id;
        Server.Cheats.Pass(time);
        Assert.Contains(why, (await Client.Post("user_mission_reward", "mission_type_id", type, "mission_ids", Json.Write(new[] { mission }))).error_msg);
    }

    [Fact]
    public async Task Presents_are_opened_once_and_equipment_waits_while_the_bag_is_full()
    {
        await Client.Begin();
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        var present = Assert.Single((await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[0].present_list);
        var opened = await Receive(present.present_id, present.present_id);
        Assert.Equal(present.reward_count, Assert.Single(opened.receive_list).reward_count);
        Assert.Empty(opened.present_type_list[0].present_list);
        // An opened present isn't deleted but moves to the history, marked as received.
        Assert.Equal("1", Assert.Single(opened.present_type_list[4].present_list).receive_flag);
        Assert.Empty((await Receive(present.present_id)).receive_list);

        Server.Cheats.Send("金のタクト");
        // Give puts things straight into the bag, while Send makes a present of them. So the bag
        // is full here and the present sent before it still waits.
        Server.Cheats.Give("星飾りの杖×1000");
        var piece = (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[2].present_list.Single().present_id;
        var refused = await Receive(piece);
        // A full bag is no error: the answer is an ordinary one with nothing received, a message,
        // and the present still in its place.
        Assert.Empty(refused.receive_list);
        Assert.NotEqual("", refused.receive_message);
        Assert.Contains(refused.present_type_list[2].present_list, waiting => waiting.present_id == piece);
    }

    [Fact]
    public async Task A_present_of_more_pieces_than_the_bag_can_hold_is_received_in_parts()
    {
        await Client.Begin();
        Server.Cheats.Send("金のタクト×1000");
        // Single makes sure that the rest stays one present and is neither lost nor split.
        async Task<int> Waiting() => (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[2].present_list.Single().reward_count;
        var received = await Receive((await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[2].present_list.Single().present_id);
        var pieces = Assert.Single(received.receive_list).reward_count;
        // Both ends matter: at least one piece must have arrived, and at least one must be left
        // over.
        Assert.InRange(pieces, 1, 999);
        // If 990 pieces fit, 10 must still wait.
        Assert.Equal(1000 - pieces, await Waiting());
    }

    [Fact]
    public async Task The_history_begins_with_what_was_received_last_however_long_it_had_waited()
    {
        await Client.Begin();
        // Sent before all the gold, so in an order by sending it would be the oldest of 31
        // presents.
        Server.Cheats.Send("金のタクト");
        for (var i = 0; i < 30; i++) Server.Cheats.Send("GOLD×100");
        async Task<string[]> Waiting(int tab) =>
            [.. (await Client.Get<UserPresentDto.UserPresentInfo>("user_present")).present_type_list[tab].present_list.Select(present => present.present_id)];
        // The gold is received first and the equipment a day later, which reverses the order of
        // sending.
        await Receive(await Waiting(1));
        Clock.Pass(TimeSpan.FromDays(1));
        var history = (await Receive(await Waiting(2))).present_type_list[4].present_list;
        // Read after the day has passed, so the date in the history must be that of receiving. It
        // has no leading zeros, as in 4/1.
        var day = Clock.GetLocalNow();
        Assert.Equal(("金のタクト", $"{day.Month}/{day.Day}"), (history[0].item_name, history[0].regist_date));
    }
}
