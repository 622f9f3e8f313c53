/*
 * Checks the royale from both ends. Server tests send calls through Client, move the time with
 * Clock, set ranks with Server.Cheats and read the outcome with Look. Screen tests use no server
 * state: they fill the static ApiCommonDto by hand, build a panel or load the scene, and read its
 * labels and flags. That data must be set before the panel's Init or the scene's load, which read
 * it. The last test drives a whole game by a script.
 */
using Engine;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

public sealed class RoyaleTests : ServerFixture
{
    /// <summary>
    /// This isn't a mere look: the first call after a season's end hands out the result, and the
    /// next one no longer has it.
    /// </summary>
    Task<UserBattleDto.UserBattleInfo> Look() => Client.Get<UserBattleDto.UserBattleInfo>("user_battle");

    /// <summary>
    /// Starts a fight against the first opponent and gives up. It costs one challenge and earns the
    /// points of a loss.
    /// </summary>
    async Task Lose()
    {
        var opponent = (await Look()).battle_user_list[0].user_id;
        await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "battle_user_id", opponent, "party_id", "1");
        await Client.Get<ApiCommonDto.BaseInfo>("user_battle_retire", "battle_type_id", "2", "status", "3");
    }

    [Fact]
    public async Task Each_place_counts_those_who_are_better()
    {
        await Client.Begin();
        await Look();
        // High enough to put the player first, so that the order of the rows is known at one end.
        Server.Cheats.SetRank(10, 99_999);
        var rows = (await Client.Get<UserBattleDto.UserBattleRankingInfo>("user_battle_ranking")).total_ranking_list;
        Assert.Equal(Client.UserId, rows[0].user_id);
        // A place is one more than the number of those who are strictly better, so equals share a
        // place. Rank counts before points. It is text and must be parsed, since "10" would sort
        // before "9".
        Assert.All(rows, row => Assert.Equal(row.rank_no,
            1 + rows.Count(other => (int.Parse(other.battle_rank), other.battle_exp).CompareTo((int.Parse(row.battle_rank), row.battle_exp)) > 0)));
    }

    /// <summary>The ranking was loaded after the scene, so it is more recent.</summary>
    [Theory]
    [InlineData("3", 150, "9位 座長 ROYALE <size='50'>3</size> 150")]
    [InlineData("2", 0, "9位 座長 ROYALE <size='50'>2</size> 0")]
    public void The_ranking_shows_the_players_current_place(string rank, int points, string expected) => GameScreens.Play(stage =>
    {
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var ranking = stage.Build<PvpRankingPopupPanel>("PvpRankingPopupPanel");
        // The older data say place 4, the ranking says 9. The expected text takes place, rank and
        // points from the ranking, also when the rank has fallen.
        ApiCommonDto.userBattle = new() { user_id = "me", user_info = new() { user_name = "座長" }, rank_no = 4, battle_rank = "3", battle_exp = "150" };
        ApiCommonDto.userBattleRanking = new()
        {
            total_ranking_list =
            [
                new() { user_id = "other", user_name = "", rank_no = 1, battle_rank = "5", battle_exp = 700 },
                new() { user_id = "me", user_name = "座長", rank_no = 9, battle_rank = rank, battle_exp = points },
            ],
        };
        ranking.Init();
        // The player's own row is the last one. Empty labels are left out, so the text doesn't
        // depend on them.
        var own = ranking.Object.FindAll<FighterRow>().Last().Object.FindAll<Label>().Select(label => label.Text);
        Assert.Equal(expected, string.Join(' ', own.Where(text => text != "")));
    });

    [Fact]
    public async Task Challenges_and_seasons_go_on_after_the_clock_was_set_back()
    {
        await Client.Begin();
        for (var i = 0; i < 5; i++) await Lose();
        // Five of the six challenges are used.
        Assert.Equal(1, (await Look()).battle_count);
        Clock.Pass(TimeSpan.FromHours(6));
        Assert.Equal(3, (await Look()).battle_count);
        // Going back must neither take nor give anything: the count stays at 3 and the points are
        // those of the five losses. If the server waited for the old time to return, nothing would
        // be added for 400 days, but the next six hours bring two more.
        Clock.Pass(TimeSpan.FromDays(-400));
        var back = await Look();
        Assert.Equal((3, $"{5 * Rules.battle_lose_exp}"), (back.battle_count, back.battle_exp));
        Clock.Pass(TimeSpan.FromHours(6));
        Assert.Equal(5, (await Look()).battle_count);
        // A season lasts 28 days, so one ends in this span, also on the clock that was set back.
        Clock.Pass(TimeSpan.FromDays(28));
        Assert.NotNull((await Look()).battle_total_reward_info);
    }

    /// <summary>Whichever call comes first after the end of a season, its result is kept until the player opens the scene again, and is shown once.</summary>
    [Theory]
    [InlineData("user_battle_ranking")]
    [InlineData("user_battle_player")]
    [InlineData("user_battle_rankup_start", "party_id", "1")]
    public async Task A_season_that_ends_while_the_scene_is_open_is_still_reported(string call, params string[] keys)
    {
        await Client.Begin();
        Server.Cheats.SetRank(3, 100);
        // Taken before the end, to compare it with the place in the result.
        var place = (await Look()).rank_no;
        Clock.Pass(TimeSpan.FromDays(28));
        // This call is the first to notice the new season. It must succeed and mustn't use up the
        // result, which the next Look still has to bring.
        Assert.Equal("0", (await Client.Post(call, keys)).error_code);
        var season = (await Look()).battle_total_reward_info;
        Assert.Equal(("3", "4月1日～4月28日"), (season?.battle_rank, season?.open_date));
        // The player did nothing meanwhile, so the place can be the same or worse, but not better.
        Assert.True(season!.rank_no >= place);
        Assert.NotEmpty(season.reward_list);
        // The result was handed out by the call before.
        Assert.Null((await Look()).battle_total_reward_info);
    }

    /// <summary>The player chose the opponent before the season ended; the new season has others.</summary>
    [Fact]
    public async Task An_opponent_of_the_last_season_cannot_be_fought()
    {
        await Client.Begin();
        Server.Cheats.SetRank(3, 100);
        var gone = (await Look()).battle_user_list[0].user_id;
        Clock.Pass(TimeSpan.FromDays(28));
        // Moves the account into the new season, with new opponents, before the old one is asked
        // for.
        await Look();
        // "0" means success, so any other code is a refusal.
        Assert.NotEqual("0", (await Client.Post("user_battle_start", "battle_user_id", gone, "party_id", "1")).error_code);
        var fallen = await Look();
        // The refused fight took no challenge, as there are still 6. The rank fell from 3 to 2
        // with the season.
        Assert.Equal(("2", 6), (fallen.battle_rank, fallen.battle_count));
    }

    /// <summary>A lost fight for a higher rank costs some of the points. After a fall at a season's end it costs nothing.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public async Task A_lost_rank_fight_costs_points(bool fallen, int wins)
    {
        await Client.Begin();
        Server.Cheats.SetRank(2, 400);
        if (fallen)
        {
            // The account has to reach rank 2 by a fall, not by being set to it. So it is put at
            // rank 3 without points, and the season's end takes it down.
            await Look();
            Server.Cheats.SetRank(3, 0);
            Clock.Pass(TimeSpan.FromDays(28));
        }
        var before = await Look();
        var fight = await Client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_rankup_start", "party_id", "1");
        await Client.Get<UserBattleDto.UserBattleEndInfo>("user_battle_rankup_end", "battle_user_id", fight.battle_user_info!.user_id, "status", "2");
        // A normal loss costs as many points as one win brings, here 400 less battle_win_exp.
        // After a fall the points stay as they were.
        Assert.Equal(int.Parse(before.battle_exp) - wins * Rules.battle_win_exp, int.Parse((await Look()).battle_exp));
    }

    /// <summary>
    /// After a fall, the fight to return starts directly from a popup, with the party that is shown. If that party is empty, another can be chosen.
    /// Otherwise the popup stays until the fight begins, so that the player can try again if the server doesn't answer.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_fight_to_regain_a_rank_uses_the_party_that_is_shown(int shown, bool begins) => GameScreens.Play(_ =>
    {
        Settings.Player.Set(PrefsConstants.PVP_PARTY_ID, shown);
        Settings.Player.Set("tutorial_popup_pvp", 1);
        // Party 1 is empty and party 2 has one member, so the number shown decides whether a fight
        // can begin.
        ApiCommonDto.userBattle = new()
        {
            user_info = new() { user_name = "座長", player_lv = "1" }, battle_version = "2", battle_rank = "2", battle_exp = "0", rankup_flag = "-1",
            battle_need_exp = "400", battle_need_max_exp = "400", battle_rank_list = [],
            party_list = [new() { party_style_list = [] },
                new() { party_style_list = [new() { pos_id = "1", style_id = "01000010", chara_id = "01", style_lv = "1" }] }],
        };
        Stage.Load(Scenes.Royale);
        Assert.True(GameScreens.WaitFor(() => PvpRoyalRankUpPopup.Exists));
        Simulation.Pass(1);
        // The first press opens the offer, and the others mustn't decline it.
        Pointer.Press(Key.Escape);
        for (var i = 0; i < 5; i++)
        {
            Simulation.Pass(.2f);
            Pointer.Press(Key.Escape);
        }
        Simulation.Pass(1);
        // Accepts the offer.
        Simulation.Tap(ScreenQuery.Aim("はい"));
        // The shown party is chosen in both cases. With an empty one no direct fight is marked and
        // the popup closes.
        Assert.Equal(($"{shown}", begins, begins), (ApiCommonDto._battlePvpPartyIndex, ApiCommonDto._directRankupBattle, PvpRoyalRankUpPopup.Instance.Shown));
        // The empty party is explained by a message. When the fight begins there must be none.
        Assert.Equal(begins, SystemPopup.Instance.Object.Find("_BodyText")!.Get<Label>()!.Text == "");
    });

    /// <summary>The season ends while an opponent's party is open. The opponent may be at another place then, or gone.</summary>
    [Theory]
    [InlineData("a, b, c", "b")]
    [InlineData("b, c, d", "b")]
    [InlineData("c, d, e", null)]
    public void The_open_party_of_an_opponent_is_not_replaced_by_another(string later, string? shown) => GameScreens.Play(_ =>
    {
        // The id is also the name, so the label tells whose party is open.
        static List<UserBattleDto.BattleUserInfo> Opponents(string ids) =>
            [.. ids.Split(", ").Select(id => new UserBattleDto.BattleUserInfo { user_id = id, user_name = id, battle_rank = "1" })];

        ApiCommonDto.userBattle = new()
        {
            user_info = new() { user_name = "座長", player_lv = "1" }, battle_version = "2", battle_rank = "1", battle_exp = "0", rankup_flag = "0",
            battle_rank_list = [], party_list = [], battle_user_list = Opponents("a, b, c"),
        };
        Stage.Load(Scenes.Royale);
        Assert.True(GameScreens.WaitFor(() => PvpSceneManager.Exists));
        // Index 1 is b, the second of the three.
        PvpSceneManager.Instance.OpenBattleUserPartyPanel(1);
        ApiCommonDto.userBattle.battle_user_list = Opponents(later);
        // The opponent must be found again by id. In "b, c, d" the old index would lead to c, and
        // in "c, d, e" b is gone, so the panel must close.
        PvpSceneManager.Instance.Renew();
        var panel = PvpSceneManager.Instance._PvpPartyPanel;
        Assert.Equal(shown, panel.Shown ? panel.Object.Find("_UserNameText")!.Get<Label>()!.Text : null);
    });

    /// <summary>Their parties share a Style. It mustn't walk over from the board on which it stands in the other party.</summary>
    [Fact]
    public void The_members_of_the_next_opponent_come_from_the_back() => GameScreens.Play(stage =>
    {
        // One member with the same Style for each opponent. Just the board differs, 1 or 9.
        static UserBattleDto.BattleUserInfo Opponent(string id, string board) => new()
        {
            user_id = id, user_name = id, battle_rank = "1", party_info = new()
            {
                party_style_list = [new() { user_id = id, pos_id = "1", pos_no = board, style_id = "01000010", image_id = "01000010", chara_id = "01" }],
            },
        };
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        stage.Build<PvpRoyalPanel>("PvpRoyalPanel");
        ApiCommonDto.userBattle = new() { battle_user_list = [Opponent("a", "1"), Opponent("b", "9")], battle_style_list = [] };
        var panel = stage.Build<PvpPartyPanel>("PvpPartyPanel");
        panel.Init();
        // The same panel is filled a second time, so it still has the figure of the first
        // opponent, which could be taken for the same member.
        panel._battleUserListIndex = 1;
        panel.Init();
        var member = Assert.Single(panel.Object.FindAll<Figure>(), figure => figure.Object.Parent!.Shown);
        // Its way begins at X 0, so it has no distance to the side. Coming from the other board
        // would give another value.
        Assert.Equal(0, member.Get<Move>()!.From.X);
    });

    /// <summary>
    /// Plays the script on this fixture's data folder. The fixed seed makes the run repeatable.
    /// </summary>
    [Fact]
    public void A_player_can_fight_for_a_higher_rank() =>
        DrivenGame.Play($"tests/royale/visit.txt --data \"{Folder}\" --scene SCENE_PVP --speed 6 --seed 5");
}
