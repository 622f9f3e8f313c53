/*
 * Sends fight requests to the server and checks what it books for them: stamina, rewards, money,
 * levels and ranks. Apart from the scripted theory at the end, no battle is simulated: a test
 * starts a fight, then claims a result in a report or a status, and the server's answers are
 * compared. Client.Begin comes first in each of these tests, directly or through the Begin helper,
 * and a fight has to be started before its end is accepted. Get is used where the test needs the
 * answer's data, Post where it expects an error code other than "0".
 */
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

public sealed class FightTests : ServerFixture
{
    const string Quest = "10000102";

    /// <summary>
    /// Names and values alternate, and the quest's own pair comes first, so that report[2..] can be
    /// joined to another quest id. Five survivors and 60 seconds are enough for all three aims of
    /// this quest.
    /// </summary>
    static readonly string[] report =
        ["quest_id", Quest, "total_quest_count", "0", "battle_info", Json.Write(new BattleEntity.BattleLog { alive_count = 5, clear_time = 60 })];

    /// <summary>
    /// Returns the answer to the start request, whose user_info shows the player after the quest is
    /// opened and the stamina is paid, but before any result.
    /// </summary>
    async Task<UserQuestDto.UserQuestStartInfo> Begin()
    {
        await Client.Begin();
        Server.Cheats.Open(Quest);
        return await Client.Get<UserQuestDto.UserQuestStartInfo>(
            "user_quest_start", "quest_id", Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0");
    }

    [Fact]
    public async Task A_fight_is_paid_for_at_its_start_and_booked_once()
    {
        var start = await Begin();
        Assert.True(start.user_info.stamina < start.user_info.stamina_max);
        // Waves name their enemies only by style_id, while the figures are in monster_list, so
        // each enemy needs an entry there with HP.
        Assert.All(start.battle_step_list.SelectMany(wave => wave.quest_monster_list),
            enemy => Assert.Contains(start.monster_list, info => info.style_id == enemy.style_id && info.hp > 0));

        var first = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report);
        // Repeats the same report without a new start. The answer must be the first one again,
        // compared as JSON text so that all written fields count.
        var again = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report);
        Assert.Equal(3, first.quest_result_info.mission_count);
        Assert.NotEmpty(first.quest_reward_list);
        Assert.Equal(Json.Write(first), Json.Write(again));
    }

    /// <summary>
    /// Giving up closes the started fight, so neither a winning report nor an offer to continue may
    /// be accepted afterwards.
    /// </summary>
    [Fact]
    public async Task A_fight_that_was_given_up_or_never_begun_cannot_be_won()
    {
        await Begin();
        await Client.Get<ApiCommonDto.BaseInfo>("user_quest_retire", "quest_id", Quest, "status", "5");
        Assert.NotEqual("0", (await Client.Post("user_quest_end", report)).error_code);
        Assert.NotEqual("0", (await Client.Post("user_quest_continue", "quest_id", Quest)).error_code);
    }

    [Fact]
    public async Task Going_on_after_a_defeat_costs_its_price_and_an_aim()
    {
        var start = await Begin();
        Server.Cheats.Give("ジェム×100");
        var paid = await Client.Get<ApiCommonDto.BaseInfo>("user_quest_continue", "quest_id", Quest);
        // The start answer was given before the gift, so the expected sum is its money plus the
        // 100 given, less the price that the same answer quoted.
        Assert.Equal(start.user_info.total_money + 100 - start.battle_info.continue_price, paid.user_info.total_money);
        // The same report brings three aims in a fight without a continuation, so the missing one
        // is the cost of going on.
        Assert.Equal(2, (await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report)).quest_result_info.mission_count);
    }

    [Fact]
    public async Task A_chapter_rewards_each_number_of_aims_once()
    {
        await Client.Begin();
        // Opening this later quest is enough to start the three earlier ones used below.
        Server.Cheats.Open("10000110");
        var paid = new List<int>();
        // Three aims each: the seventh is reached in the third fight.
        foreach (var quest in new[] { "10000102", "10000105", "10000106", "10000106" })
        {
            await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", "quest_id",
                quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0");
            // Replaces the quest id of the shared report and keeps the rest, so each fight claims
            // the same perfect result.
            var end = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", ["quest_id", quest, .. report[2..]]);
            // Counts only rewards of exactly ten skip items, so other amounts of that item don't
            // disturb the result. The chapter's aims add up to 3, 6 and 9; the repeated quest
            // leaves them at 9, so the last fight pays nothing.
            paid.Add(end.quest_reward_list.Count(reward => reward.reward_id == CommonConstants.QUEST_SKIP_ITEM_ID && reward.reward_count == 10));
        }
        Assert.Equal([0, 0, 1, 0], paid);
    }

    /// <summary>
    /// Repeats one quest until its experience lifts the player a level, and checks the stamina
    /// after each fight. For example, 12 left and a new maximum of 50 must give 62, above the
    /// maximum; without a new level the 12 stay.
    /// </summary>
    [Fact]
    public async Task A_new_player_level_adds_full_stamina_to_what_is_left()
    {
        await Client.Begin();
        Server.Cheats.Open("10000201");
        BattleEntity.ExpInfo rise;
        do
        {
            await Client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start", "quest_id",
                Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0");
            rise = (await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report)).player_info;
            Assert.Equal(rise.before_lv == rise.after_lv ? rise.before_stamina : rise.before_stamina + rise.after_stamina_max, rise.after_stamina);
        }
        while (rise.before_lv == rise.after_lv);
    }

    /// <summary>
    /// Plays one fight against the first opponent on the current list and returns its booking. The
    /// result depends on the status alone, as the battle_info is empty: the callers pass "1" for a
    /// win and "2" for a defeat.
    /// </summary>
    async Task<UserBattleDto.UserBattleEndInfo> Duel(string status)
    {
        var royale = await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        var opponent = royale.battle_user_list[0].user_id;
        var start = await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", opponent, "party_id", "1");
        Assert.All(start.battle_step_list[0].quest_monster_list,
            member => Assert.Contains(start.monster_list, unit => unit.style_id == member.style_id && unit.hp > 0));
        return await Client.Get<UserBattleDto.UserBattleEndInfo>("user_battle_end",
            "battle_user_id", opponent, "target_no", "1", "battle_info", "{}", "status", status);
    }

    /// <summary>
    /// The order is win, defeat, win, win. The defeat adds its own points and doesn't undo the
    /// first win, and the fight for the next rank is refused until the third win sets the flag.
    /// </summary>
    [Fact]
    public async Task Three_wins_lead_to_the_fight_for_the_next_rank()
    {
        await Client.Begin();
        Assert.Equal("0", (await Duel("1")).rankup_flag);
        Assert.Equal(Rules.battle_win_exp + Rules.battle_lose_exp, (await Duel("2")).battle_exp);
        Assert.NotEqual("0", (await Client.Post("user_battle_rankup_start", "party_id", "1")).error_code);
        await Duel("1");
        Assert.Equal("1", (await Duel("1")).rankup_flag);
        var guard = await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_rankup_start", "party_id", "1");
        string[] won = ["battle_user_id", guard.battle_user_id, "target_no", "0", "battle_info", "{}", "status", "1"];
        // Reports the same victory twice. The rank must still be 2 afterwards, not 3, with its
        // points back at zero.
        foreach (var _ in new int[2]) await Client.Get<UserBattleDto.UserBattleEndInfo>("user_battle_rankup_end", won);
        var royale = await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        Assert.Equal(("2", "0", "1"), (royale.battle_rank, royale.battle_exp, royale.rankup_flag));
    }

    /// <summary>
    /// Starts at rank 9 by a cheat, so that a single won fight for the next rank must lead to 10.
    /// </summary>
    [Fact]
    public async Task The_last_rank_can_be_reached()
    {
        await Client.Begin();
        Server.Cheats.SetParty(80, "旅立ちの語り部");
        Server.Cheats.SetRank(9, 4000);
        var guard = await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_rankup_start", "party_id", "1");
        await Client.Get<UserBattleDto.UserBattleEndInfo>("user_battle_rankup_end", "battle_user_id", guard.battle_user_id, "status", "1");
        Assert.Equal("10", (await Client.Get<UserBattleDto.UserBattleInfo>("user_battle")).battle_rank);
    }

    /// <summary>The game is closed during the fight: against another troupe that counts as a defeat, and its report comes too late.</summary>
    [Fact]
    public async Task Leaving_a_fight_between_troupes_counts_as_a_defeat()
    {
        await Client.Begin();
        var royale = await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        var opponent = royale.battle_user_list[0].user_id;
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", opponent, "party_id", "1");
        Restart();
        var after = await Client.Get<UserBattleDto.UserBattleInfo>("user_battle");
        // A new player has no points yet, so the total equals the points for one defeat. The fight
        // is also taken from the remaining count, though no end was ever reported.
        Assert.Equal((royale.battle_count - 1, $"{Rules.battle_lose_exp}"), (after.battle_count, after.battle_exp));
        Assert.NotEqual("0", (await Client.Post("user_battle_end", "battle_user_id", opponent, "target_no", "1", "battle_info", "{}", "status", "1"))
            .error_code);
    }

    /// <summary>
    /// Plays each script from the home scene with a fixed seed, so that random draws don't differ
    /// from run to run.
    /// </summary>
    [Theory]
    [InlineData("first-fight")]
    [InlineData("retire")]
    [InlineData("server-errors")]
    [InlineData("window-focus")]
    public void A_fight_leads_back_to_the_map(string script) =>
        DrivenGame.PlaySessions("--scene SCENE_HOME --speed 6 --seed 5", "battle/" + script);
}
