using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>
/// The whole game is killed at any moment between the last blow of a fight and the first call of the next start, which may be killed, too. What was
/// seen to be won is won, once. KILLS=170 tries it that often.
/// </summary>
public sealed class KilledAfterWinningTests : IDisposable
{
    /// <summary>By then the server has heard of it, if it could.</summary>
    const int Longest = 800;

    /// <summary>The next start has called it by then.</summary>
    const int Start = 3000;

    const string Cast = "backend cast 80 \"火の鳥の歌姫, 夜道の灯し手, 押し花の薬草師, 氷上の決闘者, 百年目の門番\"\n";
    const string Quest = "10000102", Wood = "500001", Floor = "50000101";

    static readonly int kills = int.Parse(Environment.GetEnvironmentVariable("KILLS") ?? "1");

    readonly Random dice = new(Environment.GetEnvironmentVariable("KILLS") == null ? 3 : Environment.ProcessId);
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-killed-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("SCENE_HOME", "quest " + Quest)]
    [InlineData("SCENE_PVP", "duel")]
    [InlineData("SCENE_DUNGEON", "quest " + Floor)]
    public void Whoever_strikes_the_last_blow_has_won_once(string scene, string fight)
    {
        var game = $"- --data \"{folder}\" --scene {scene} --size 640x360 --speed 8";
        Visit(Cast);
        var before = Wins();
        for (var kill = 1; kill <= kills; kill++)
        {
            // A new run through the forest begins when the last victory has been told.
            if (kill > 1 && fight.EndsWith(Floor)) Visit();
            Prepare();
            var trouble = DrivenGame.Kill(game, $"{fight}\nwon\nframes\n", TimeSpan.FromMilliseconds(dice.Next(Longest)));
            Assert.True(trouble == null, trouble);
            if (kill % 4 == 0) DrivenGame.Kill(game, "", TimeSpan.FromMilliseconds(dice.Next(Start)));
        }
        Visit();
        Assert.Equal(kills, Wins() - before);

        void Visit(string steps = "")
        {
            var (code, errors) = DrivenGame.Play(game, steps + "wait 0.5\n");
            Assert.True(code == 0, errors);
        }

        int Wins()
        {
            var player = Saved.Account;
            // A lost duel brings less.
            if (fight == "duel") return player.Count(CommonConstants.ITEM_GOLD_ID) / Master.Load().Rules.battle_win_gold;
            return player.Quests.GetValueOrDefault(fight.Split(' ')[1])?.Clears ?? 0;
        }
    }

    SavedAccount Saved => new(Directory.GetFiles(Path.Combine(folder, "server"), "*.json").Single());

    /// <summary>There is always another fight to be had.</summary>
    void Prepare()
    {
        var saved = Saved;
        var player = saved.Account;
        (player.Stamina.Points, player.Royale.Challenges) = (1000, 5);
        player.Forest = new()
        {
            Group = Wood, Started = DateTime.Now, Out = new() { Formation = player.Parties[0].Formation, Styles = [.. player.Parties[0].Styles] },
        };
        saved.Renew();
    }
}
