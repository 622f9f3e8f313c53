using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

public sealed class FightTests : ServerFixture
{
    const string Quest = "10000102";

    static readonly string[] report =
        ["quest_id", Quest, "total_quest_count", "0", "battle_info", Json.Write(new BattleEntity.BattleLog { alive_count = 5, clear_time = 60 })];

    async Task<UserQuestDto.UserQuestStartInfo> Begin()
    {
        await Client.Begin();
        Server.Trial.Open(Quest);
        return await Client.Get<UserQuestDto.UserQuestStartInfo>(
            "user_quest_start", "quest_id", Quest, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0");
    }

    [Fact]
    public async Task A_fight_is_paid_for_at_its_start_and_booked_once()
    {
        var start = await Begin();
        Assert.True(start.user_info.stamina < start.user_info.stamina_max);
        Assert.All(start.battle_step_list.SelectMany(wave => wave.quest_monster_list),
            enemy => Assert.Contains(start.monster_list, info => info.style_id == enemy.style_id && info.hp > 0));

        var first = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report);
        var again = await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report);
        Assert.Equal(3, first.quest_result_info.mission_count);
        Assert.NotEmpty(first.quest_reward_list);
        Assert.Equal(Json.Write(first), Json.Write(again));
    }

    [Fact]
    public async Task Nothing_comes_of_a_fight_that_was_given_up_or_never_begun()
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
        Server.Trial.Give("ジェム×100");
        var paid = await Client.Get<ApiCommonDto.BaseInfo>("user_quest_continue", "quest_id", Quest);
        Assert.Equal(start.user_info.total_money + 100 - start.battle_info.continue_price, paid.user_info.total_money);
        Assert.Equal(2, (await Client.Get<UserQuestDto.UserQuestEndInfo>("user_quest_end", report)).quest_result_info.mission_count);
    }

    /// <summary>Turns in a round rise with quickness and with the number of those who fight.</summary>
    [Theory]
    [InlineData(0, 8, 0)]
    [InlineData(130, 8, 1)]
    [InlineData(510, 8, 4)]
    [InlineData(1100, 5, 5)]
    public void Quick_ones_have_more_turns(int agi, int members, int turns) => Assert.Equal(turns, BattleView.TurnsOf(agi, members, 400).Count);

    [Theory]
    [InlineData("first-fight")]
    [InlineData("retire")]
    public void A_fight_leads_back_to_the_map(string script)
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-fight-").FullName;
        try
        {
            var (code, errors) = DrivenGame.Play($"tests/battle/{script}.txt --data \"{folder}\" --scene SCENE_HOME --speed 6 --seed 5");
            Assert.True(code == 0, errors);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
