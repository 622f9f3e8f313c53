/*
 * Checks what happens between two accounts that are friends and between two devices that share one
 * account. The friend tests send changes through Update and read the outcome through Friends. The
 * transfer tests set a password with user_data_pass on one device, then enter it with the
 * account's trancefar_id in user_data_copy on a second TestClient. From then on the account
 * belongs to the second device, and the calls of the first are refused until it logs in anew.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>Friends, and an account that moves to another device.</summary>
public sealed class FriendAndTransferTests : ServerFixture
{
    /// <summary>The code in full-width characters, as a Japanese keyboard types it.</summary>
    static string Wide(string code) => string.Concat(code.Select(letter => (char)(letter - '!' + '！')));

    /// <summary>
    /// Besides reading the list, this visit settles open requests, so a test that sends one has to
    /// call it before it expects a friend.
    /// </summary>
    Task<UserFriendDto.UserFriendInfo> Friends() => Client.Get<UserFriendDto.UserFriendInfo>("user_friend");

    /// <summary>
    /// Hands back the plain answer, so that callers can check error_code for changes that are
    /// allowed and for those that aren't.
    /// </summary>
    async Task<ApiRecords.ResultInfo> Update(string player, FriendUpdateType what) =>
        await Client.Post("user_friend_update", "friend_user_id", player, "update_type_id", $"{(int)what}");

    [Fact]
    public async Task A_friendship_allows_only_changes_that_fit_its_state()
    {
        await Client.Begin();
        // A new player must already have a request waiting, or First throws.
        var asked = (await Friends()).friend_list.First(friend => friend.status == (int)FriendStatus.RECEIVE).user_id;
        // CANCEL doesn't fit a request that came from the other side. APPLY accepts it, and does
        // so once: the second time the two are friends already.
        Assert.NotEqual("0", (await Update(asked, FriendUpdateType.CANCEL)).error_code);
        Assert.Equal("0", (await Update(asked, FriendUpdateType.APPLY)).error_code);
        Assert.NotEqual("0", (await Update(asked, FriendUpdateType.APPLY)).error_code);

        var stranger = (await Client.Get<UserFriendDto.UserFriendInfo>("user_friend_recomend")).friend_list[0];
        // Wide moves each character up by 0xFEE0, so A (U+0041) becomes Ａ (U+FF21). The server has
        // to undo this before it searches.
        var found = await Client.Get<UserFriendDto.UserFriendInfo>("user_friend_search", "user_code", Wide(stranger.user_code));
        Assert.Equal(stranger.user_id, Assert.Single(found.friend_list).user_id);
        Assert.Equal("0", (await Update(stranger.user_id, FriendUpdateType.REQUEST)).error_code);
        // The request is answered by the next visit.
        Assert.Equal((int)FriendStatus.EACH, (await Friends()).friend_list.Single(friend => friend.user_id == stranger.user_id).status);
        Assert.Equal("0", (await Update(stranger.user_id, FriendUpdateType.DELETE)).error_code);
        Assert.DoesNotContain((await Friends()).friend_list, friend => friend.user_id == stranger.user_id);
    }

    [Fact]
    public async Task An_account_moves_with_code_and_password_and_leaves_the_old_device()
    {
        await Client.Begin("引っ越す人");
        var code = (await Client.LogIn()).trancefar_id;
        using var other = new TestClient(() => Server.Port, "other device");
        await other.LogIn();
        // No password has been set yet, and an empty one must not match that.
        Assert.NotEqual("0", (await other.Post("user_data_copy", "trancefar_id", code, "pass", "")).error_code);
        // Typed in full width, the password comes back in plain letters: it is converted when it
        // is stored, so either way of typing fits later.
        Assert.Equal("Abcd1234", (await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", Wide("Abcd1234"))).pass);

        var moved = await other.Get<UserDeviceDto.DataCopyInfo>("user_data_copy", "trancefar_id", Wide(code), "pass", Wide("Abcd1234"));
        Assert.Equal((Client.UserId, "1"), (moved.user_id, moved.user_data_flag));
        Assert.Equal("引っ越す人", (await other.LogIn()).user_name);
        // The old device still holds its former session, which the move has ended. Logging in
        // again gives it a different account and not the one that left.
        Assert.NotEqual("0", (await Client.Post("user_mission")).error_code);
        Assert.NotEqual(moved.user_id, (await Client.LogIn()).user_id);
    }

    [Fact]
    public async Task A_password_can_be_shown_again_but_not_read_in_a_file()
    {
        await Client.Begin();
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        Restart();
        Assert.Equal("Abcd1234", (await Client.LogIn()).pass);
        // Reads every file under the server's folder as text, so the password would be found
        // wherever it was written in plain form.
        Assert.DoesNotContain(Directory.GetFiles(Folder, "*", SearchOption.AllDirectories), file => File.ReadAllText(file).Contains("Abcd1234"));
        // Without this folder the stored password can't be shown any more. The next user_device
        // call says so in its message, and the login after it still works, with an empty pass.
        Directory.Delete(Path.Combine(Folder, "accounts", "secrets"), true);
        Assert.Contains("パスワード", (await Client.Post("user_device", "uiid", "device-20260101000000", "udid", "device")).error_msg);
        Assert.Equal("", (await Client.LogIn()).pass);
    }

    [Fact]
    public async Task A_move_whose_answer_was_lost_can_be_entered_once_more()
    {
        using var old = new TestClient(() => Server.Port, "old device");
        await old.Begin("引っ越す人");
        var code = (await old.LogIn()).trancefar_id;
        await old.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        // The second round repeats the move from the device that already has the account. It must
        // succeed with the same user_id and not fail because the code was used.
        for (var i = 0; i < 2; i++)
            Assert.Equal(old.UserId, (await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_copy", "trancefar_id", code, "pass", "Abcd1234")).user_id);
        Assert.Equal("引っ越す人", (await Client.LogIn()).user_name);
    }

    [Fact]
    public async Task A_fight_that_a_move_cuts_short_costs_nothing_and_brings_nothing()
    {
        await Client.Begin();
        Server.Cheats.Open("10000102");
        Server.Cheats.Give("ジェム×20");
        var code = (await Client.LogIn()).trancefar_id;
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        // Taken after the gift and before the start, so it holds the state to which the move must
        // return.
        var before = await Bag(Client);
        await Client.Get<UserQuestDto.UserQuestStartInfo>(
            "user_quest_start", "quest_id", "10000102", "total_quest_count", "1", "party_id", "1", "friend_user_id", "0", "friend_style_id", "0");
        // Two continues cost 20 gems together, just what was given above.
        for (var i = 0; i < 2; i++) await Client.Get<ApiRecords.BaseInfo>("user_quest_continue", "quest_id", "10000102");
        Assert.Equal(before.Gems - 20, (await Bag(Client)).Gems);

        using var other = new TestClient(() => Server.Port, "other device");
        await other.LogIn();
        await other.Get<UserDeviceDto.DataCopyInfo>("user_data_copy", "trancefar_id", code, "pass", "Abcd1234");
        // The old device can't finish the fight any more, so no reward can come from it either.
        Assert.Contains("別の端末", (await Client.Post("user_quest_end", "quest_id", "10000102", "battle_info", "{}")).error_msg);
        await other.LogIn();
        // Compares stamina, gems and gold at once: the cost of the start and of both continues
        // must have been returned.
        Assert.Equal(before, await Bag(other));

        // Returns a tuple because tuples are equal when all their values are, which lets one
        // assertion cover the three amounts.
        static async Task<(int Stamina, int Gems, int Gold)> Bag(TestClient client)
        {
            var player = (await client.Get<UserHomeDto.UserHomeInfo>("user_home")).user_info;
            return (player.stamina, player.total_money, player.gold);
        }
    }

    /// <summary>After a few wrong guesses even the right password is refused for some time.</summary>
    [Fact]
    public async Task A_password_cannot_be_guessed()
    {
        await Client.Begin();
        var code = (await Client.LogIn()).trancefar_id;
        await Client.Get<UserDeviceDto.DataCopyInfo>("user_data_pass", "pass", "Abcd1234");
        using var other = new TestClient(() => Server.Port, "other device");
        await other.LogIn();
        // Sends Abcd12350, Abcd12360 and so on to Abcd12390: five different guesses, each a
        // character longer than the password, so none can be right by accident.
        for (var i = 0; i < 5; i++) await other.Post("user_data_copy", "trancefar_id", code, "pass", $"Abcd123{(i + 5) % 10}0");
        Assert.NotEqual("0", (await other.Post("user_data_copy", "trancefar_id", code, "pass", "Abcd1234")).error_code);
        // Eleven minutes are enough for the refusal to end. The same code and password are then
        // accepted, so the wrong guesses didn't spoil them.
        Server.Cheats.Pass("11m");
        Assert.Equal("0", (await other.Post("user_data_copy", "trancefar_id", code, "pass", "Abcd1234")).error_code);
    }
}
