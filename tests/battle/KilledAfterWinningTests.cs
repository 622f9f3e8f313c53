using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>
/// The whole game is killed at some moment between the last blow of a fight and the first call of the next start, which may be killed, too. A victory that was
/// shown counts, exactly once. KILLS=100 sets the number of attempts, in quests, duels and the forest.
/// </summary>
public sealed class KilledAfterWinningTests : IDisposable
{
    /// <summary>Milliseconds after which the server has received the report, if it could.</summary>
    const int ReportDelay = 800;

    /// <summary>Milliseconds after which the next start has made its first call.</summary>
    const int FirstCallDelay = 3000;

    /// <summary>Five Styles who win any fight of these tests.</summary>
    public const string Troupe = "火の鳥の歌姫, 夜道の灯し手, 押し花の薬草師, 氷上の決闘者, 百年目の門番";

    const string Cast = $"backend cast 80 \"{Troupe}\"\n";
    const string Quest = "10000102", Wood = "500001", Floor = "50000101";

    static readonly int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "1");

    readonly Random random = new(Environment.GetEnvironmentVariable("KILLS") == null ? 3 : Environment.ProcessId);
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>Where each fight begins, and how its victories are counted.</summary>
    readonly (string Scene, string Fight, Func<Account, int> Wins)[] fights =
    [
        ("SCENE_HOME", "quest " + Quest, player => player.Quests.GetValueOrDefault(Quest)?.Clears ?? 0),
        // A defeat brings less than this.
        ("SCENE_PVP", "duel", player => player.Count(CommonConstants.ITEM_GOLD_ID) / Master.Load().Rules.battle_win_gold),
        ("SCENE_DUNGEON", "quest " + Floor, player => player.Quests.GetValueOrDefault(Floor)?.Clears ?? 0),
    ];

    [Fact]
    public void A_victory_counts_once_even_if_the_game_is_killed()
    {
        Visit(Cast);
        for (var kill = 0; kill < kills; kill++)
        {
            var (scene, fight, wins) = fights[kill % fights.Length];
            Prepare();
            var before = wins(Saved.Account);
            var trouble = DrivenGame.Kill(Game(scene), $"{fight}\nwon\nframes\n", TimeSpan.FromMilliseconds(random.Next(ReportDelay)));
            Assert.True(trouble == null, trouble);
            if (kill % 4 == 3) DrivenGame.Kill(Game(scene), "", TimeSpan.FromMilliseconds(random.Next(FirstCallDelay)));
            Visit();
            Assert.Equal(before + 1, wins(Saved.Account));
        }

        void Visit(string steps = "") => DrivenGame.Play(Game("SCENE_PVP"), steps + "wait 0.5\n");
    }

    string Game(string scene) => $"- --data \"{folder}\" --scene {scene} --size 640x360 --speed 8";

    SavedAccount Saved => new(Directory.GetFiles(Path.Combine(folder, "server"), "*.json").Single());

    /// <summary>Makes sure that another fight can begin.</summary>
    void Prepare()
    {
        var saved = Saved;
        var player = saved.Account;
        (player.Stamina.Points, player.Royale.Challenges) = (1000, 5);
        player.Forest = new()
        {
            Group = Wood, Started = DrivenGame.Begin.ToUniversalTime(),
            Out = new() { Formation = player.Parties[0].Formation, Styles = [.. player.Parties[0].Styles] },
        };
        saved.Save();
    }
}
