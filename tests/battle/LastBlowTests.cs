/*
 * Wins fights against a server in the same process, drops everything but the files a random number
 * of frames after the victory, and starts again from those files. Each attempt edits the account
 * while no server runs, fights, closes, serves the same folders anew and sends the game's start
 * call. The count of wins must then have grown by one. The local functions share the player's
 * folder, the client and the variable that holds the current server.
 */
using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Tests.Backend;

namespace MirelQuorin.Tests;

/// <summary>
/// The game ends in any frame after the last blow, and only the saved files remain. The next start reports the victory before anything else, and it counts
/// once. KILLS=150 sets the number of attempts; <see cref="KilledAfterWinningTests"/> kills whole games.
/// </summary>
public sealed class LastBlowTests
{
    const string Quest = "10000102", Wood = "500001", Floor = "50000101";

    /// <summary>Frames after which the server has received the report: fewer in a duel, where no curtain falls before that.</summary>
    const int QuestReportFrames = 170, DuelReportFrames = 80;

    static readonly int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "8");

    /// <summary>
    /// With a fixed seed, and a new instance of the class for each battle type, every run draws the
    /// same series of frames.
    /// </summary>
    readonly Random random = new(5);

    [Theory]
    [InlineData(BattleType.BATTLE_QUEST)]
    [InlineData(BattleType.BATTLE_PVP)]
    [InlineData(BattleType.BATTLE_DUNGEON)]
    public void A_fight_is_won_with_its_last_blow(BattleType type) => Offscreen.Do(_ =>
    {
        using var player = new AnotherPlayer();
        using var stage = new FightStage();
        var server = Serve();
        // The port is asked for through a function because the server is replaced twice in each
        // attempt, and the client must reach the current one.
        using var client = new TestClient(() => server.Port, DeviceHelper.Udid());
        client.Begin().GetAwaiter().GetResult();
        server.Cheats.Open(type == BattleType.BATTLE_DUNGEON ? Floor : Quest);
        server.Cheats.SetParty(80, KilledAfterWinningTests.Troupe);
        var before = Wins();
        var late = 0;
        for (var kill = 1; kill <= kills; kill++)
        {
            Close();
            Prepare();
            server = Serve();
            HttpManager._userId = client.UserId;
            FightStage.Open(Enter(), kill);
            while (!BattleView.Instance.IsWon) FightStage.Pass();
            // The draw can be 0: then the game ends at once, without one more frame after the
            // victory was noticed.
            for (var frames = random.Next(type == BattleType.BATTLE_PVP ? DuelReportFrames : QuestReportFrames); frames > 0; frames--)
            {
                FightStage.Pass();
                // Frames pass here as fast as they are computed, so the pause gives a call that is
                // under way some real time.
                Thread.Sleep(1);
            }
            // An empty entry counts as a report that is no longer waiting. At least one attempt
            // must end with the report still kept, or the test would prove nothing about the next
            // start.
            if (Settings.Player.Get(PrefsConstants.OPEN_CALL, "") == "") late++;

            Close();
            server = Serve();
            HttpManager._userId = client.UserId;
            Screens.Build("KeptObjects", Stage.Kept);
            bool? began = null;
            // Stays null until the answer is there. A start that succeeds but speaks of a fight
            // cut short counts as false, too.
            HttpManager.Instance.OnLoadComplete += (good, answer) => began = good && answer!.error_code == "0" && !answer.data.Contains("途中で幕が");
            HttpManager.Instance.SendValue(new() { [ApiConstants.API_NAME] = ApiConstants.API_USER_GAME_START });
            HttpManager.Instance.Request();
            Assert.True(GameScreens.WaitFor(() => began != null));
            // Attempts count from 1, so with 2 wins before, the third must end at 5. A lost
            // victory leaves the sum too low and one counted twice makes it too high.
            Assert.Equal((true, before + kill), (began, Wins()));
        }
        server.Dispose();
        // Most of these games end before the server has received the report.
        Assert.True(late < kills);

        LocalServer Serve()
        {
            var started = LocalServer.Start(new() { AccountFolder = player.Folder + "/accounts", ContentFolder = player.Folder + "/contents", Seed = 1 });
            // Each server may listen on another port, so the game's usual host has to be
            // redirected at every start.
            Http.Redirect(new Uri(EnvironmentManager.Domain()).Host, started.Port);
            return started;
        }

        void Close()
        {
            // Opening the settings from their file again drops what was only in memory, as the end
            // of a real game would.
            Stage.Clear();
            SceneObjectManager.Reset();
            server.Dispose();
            Settings.Player = Settings.Open(Path.Combine(player.Folder, "settings.json"));
        }

        SavedAccount Saved() => new(Path.Combine(player.Folder, "accounts", client.UserId + ".json"));

        int Wins()
        {
            // Duels are counted through whole division: if a victory brought 500, then 1700 gold
            // would make 3 wins and 2200 would make 4.
            var account = Saved().Account;
            return type switch
            {
                // A defeat brings less than this.
                BattleType.BATTLE_PVP => account.Count(CommonConstants.ITEM_GOLD_ID) / stage.Master.Rules.battle_win_gold,
                BattleType.BATTLE_DUNGEON => account.Quests.GetValueOrDefault(Floor)?.Clears ?? 0,
                _ => account.Quests[Quest].Clears,
            };
        }

        // Makes sure that another fight can begin.
        void Prepare()
        {
            var saved = Saved();
            var account = saved.Account;
            (account.Stamina.Points, account.Royale.Challenges) = (1000, 5);
            var party = account.Parties[0];
            account.Forest = new() { Group = Wood, Started = DateTime.UtcNow, Out = new() { Formation = party.Formation, Styles = [.. party.Styles] } };
            saved.Save();
        }

        UserQuestDto.UserQuestStartInfo Enter()
        {
            ApiCommonDto._questId = type == BattleType.BATTLE_DUNGEON ? Floor : Quest;
            var asked = type != BattleType.BATTLE_PVP
                ? client.Get<UserQuestDto.UserQuestStartInfo>("user_quest_start",
                    "quest_id", ApiCommonDto._questId, "party_id", "1", "friend_user_id", "0", "friend_style_id", "0", "style_ids", "[]")
                : client.Get<UserQuestDto.UserQuestStartInfo>("user_battle_start", "party_id", "1", "battle_user_id",
                    client.Get<UserBattleDto.UserBattleInfo>("user_battle").GetAwaiter().GetResult().battle_user_list[0].user_id);
            var start = asked.GetAwaiter().GetResult();
            // The test's client asked for this fight, not the game, so the game has to be given
            // the number of that call.
            start.call_number = client.Number;
            return start;
        }
    });
}
