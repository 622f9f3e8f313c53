using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

public sealed class RoyaleTests : ServerFixture
{
    Task<UserBattleDto.UserBattleInfo> Look() => Client.Get<UserBattleDto.UserBattleInfo>("user_battle");

    async Task Lose()
    {
        var opponent = (await Look()).battle_user_list[0].user_id;
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", opponent, "party_id", "1");
        await Client.Get<ApiCommonDto.BaseInfo>("user_battle_retire", "battle_type_id", "2", "status", "3");
    }

    [Fact]
    public async Task Challenges_and_seasons_go_on_after_the_clock_was_set_back()
    {
        await Client.Begin();
        for (var i = 0; i < 5; i++) await Lose();
        Assert.Equal(1, (await Look()).battle_count);
        Clock.Pass(TimeSpan.FromHours(6));
        Assert.Equal(3, (await Look()).battle_count);
        Clock.Pass(TimeSpan.FromDays(-400));
        var back = await Look();
        Assert.Equal((3, "100"), (back.battle_count, back.battle_exp));
        Clock.Pass(TimeSpan.FromHours(6));
        Assert.Equal(5, (await Look()).battle_count);
        Clock.Pass(TimeSpan.FromDays(28));
        Assert.NotNull((await Look()).battle_total_reward_info);
    }

    /// <summary>The mirrors were looked at before the season ended: now others stand there.</summary>
    [Fact]
    public async Task Whoever_is_no_longer_there_is_not_fought()
    {
        await Client.Begin();
        Server.Trial.Rank(3, 100);
        var gone = (await Look()).battle_user_list[0].user_id;
        Clock.Pass(TimeSpan.FromDays(28));
        await Look();
        Assert.NotEqual("0", (await Client.Post("user_battle_start", "battle_user_id", gone, "party_id", "1")).error_code);
        var fallen = await Look();
        Assert.Equal(("2", 6), (fallen.battle_rank, fallen.battle_count));
    }

    [Fact]
    public void A_visit_to_the_mirrors()
    {
        var (code, errors) = DrivenGame.Play($"tests/royale/visit.txt --data \"{Folder}\" --scene SCENE_PVP --speed 6 --seed 5");
        Assert.True(code == 0, errors);
    }
}
