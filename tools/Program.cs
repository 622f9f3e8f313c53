using System.Collections;
using Engine;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tools;

/// <summary>
/// Plays the steps in a file, <c>./drive FILE</c>, or from standard input, <c>./drive -</c>. Without either, it opens a window for normal play.
/// </summary>
static class Program
{
    const float OpeningSpeed = 20;

    /// <summary>Seconds after which the requested scene must be open, even if all content has to be drawn first.</summary>
    const double OpeningTimeout = 240;

    static int Main(string[] args)
    {
        StartOptions options;
        IEnumerable<string?>? lines;
        Launcher opened;
        try
        {
            string[] words = [.. ReadScriptOptions(args), .. args];
            // Without --data, a new player's folder is used, so that tests don't change a real player's game.
            options = StartOptions.Read(words.Contains("--data") ? words : [.. words, "--fresh"]);
            lines = options.Rest switch
            {
                [] => null,
                ["-"] => Driver.ReadLive(Console.In),
                [var file] => [.. File.ReadLines(file).Select(line => IsOptions(line) ? "" : line)],
                _ => throw new ArgumentException($"Only one script can be played at a time, not {string.Join(", ", options.Rest)}."),
            };
            opened = new(options, lines != null && !options.Window, typeof(Driver).Assembly);
        }
        catch (NoDisplayException fault)
        {
            Log.Print(fault.Message + Launcher.WithoutDisplay);
            return 1;
        }
        catch (Exception fault) when (fault is ArgumentException or IOException or UnauthorizedAccessException)
        {
            Log.Print(fault.Message);
            return 2;
        }
        using var launcher = opened;
        if (launcher.IsTaken)
        {
            Log.Print($"Another game is using {PlayerFolder.Path}. Close it first, or name another folder after --data.");
            return 2;
        }
        foreach (var folder in new[] { "gallery", "book" }) Screens.AddFolder(Path.Combine(Installation.Root, "tools", folder));
        Driver? driver = null;
        if (lines != null)
            driver = new(launcher.Host, Steps(lines), line => RunGameStep(launcher, line))
            {
                Speed = OpeningSpeed, ContinuesAfterFailure = options.Rest is ["-"], DiaryFile = options.Diary,
            };
        launcher.Host.DrawsFrames = driver == null;
        launcher.Host.Run();
        if (driver?.Failure is { } failure) return Report(failure, launcher.Host.Canvas);
        return driver?.Faults > 0 ? 1 : 0;

        // The way to the requested scene isn't shown, so it can run fast.
        IEnumerable<string?> Steps(IEnumerable<string?> lines)
        {
            for (var deadline = new Deadline(OpeningTimeout); !launcher.IsReady;)
            {
                if (deadline.IsOver) throw new StepFailedException("the requested scene didn't open");
                yield return null;
            }
            driver!.Speed = options.Speed;
            // Without a window, frames are drawn only for pictures, because drawing takes most of the time.
            launcher.Host.DrawsFrames = options.Window;
            foreach (var line in lines) yield return line;
        }
    }

    /// <summary>Returns the options that a file of steps contains. Those of the command line come after them and take precedence.</summary>
    static IEnumerable<string> ReadScriptOptions(string[] args) => args.Where((word, i) => File.Exists(word) && args.ElementAtOrDefault(i - 1) != "--diary")
        .Take(1).SelectMany(File.ReadLines).Where(IsOptions)
        .SelectMany(line => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries));

    static bool IsOptions(string line) => line.StartsWith("--");

    static int Report(string failure, Canvas canvas)
    {
        var picture = Path.Combine(Installation.Root, "out", "failed.png");
        canvas.Show(Frame.Draw);
        Log.Print(failure);
        foreach (var line in Log.RecentLines.Where(l => l.Level == LogLevel.Error)) Log.Print(line);
        try
        {
            canvas.SaveScreenshot(picture);
            Log.Print($"Screenshot of the failure: {picture}");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Print($"The screenshot of the failure can't be saved: {fault.Message}");
        }
        return 1;
    }

    static IEnumerator? RunGameStep(Launcher launcher, Line line) =>
        line.Verb == "quest" ? Fight(launcher, line) : RunImmediately(launcher, line) ? Driver.Pause(0) : null;

    /// <summary>Opens the fight of a quest. A second word names the player who lends a Style.</summary>
    static IEnumerator Fight(Launcher launcher, Line line)
    {
        ApiCommonDto._questId = line.Word(0, "the number of a quest");
        launcher.Server?.Cheats.Open(ApiCommonDto._questId);
        ApiCommonDto._friendUserId = line.Words.Length > 1 ? line.Words[1] : "0";
        // From these scenes, the game only leads to fights against other troupes.
        if (Stage.SceneName is Scenes.Battle or Scenes.Royale)
        {
            NextSceneManager.Go(Scenes.Home);
            while (Stage.SceneName != Scenes.Home || CommonLoading.Instance._isFeeder) yield return null;
        }
        NextSceneManager.Go(Scenes.Battle);
        yield return null;
    }

    static bool RunImmediately(Launcher launcher, Line line)
    {
        switch (line.Verb)
        {
            case "backend":
                if (launcher.Server is not { } server) throw new StepFailedException("this build starts no server");
                switch (line.Words)
                {
                    case ["give", "everything"]: server.Cheats.GiveEverything(); break;
                    case ["give", var rewards]: server.Cheats.Give(rewards); break;
                    case ["send", var rewards]: server.Cheats.Send(rewards); break;
                    case ["pass", var time]: server.Cheats.Pass(time); break;
                    case ["skip", "evening"]: server.Cheats.SkipTutorial(); break;
                    case ["friends", var count]: server.Cheats.AddFriends(int.Parse(count)); break;
                    case ["open", var quest]: server.Cheats.Open(quest); break;
                    case ["why", var quest]: Console.WriteLine(server.Cheats.WhyClosed(quest)); break;
                    case ["cast", var level, var styles]: server.Cheats.SetParty(int.Parse(level), styles); break;
                    case ["rank", var rank, var points]: server.Cheats.SetRank(int.Parse(rank), int.Parse(points)); break;
                    case ["give" or "send" or "pass" or "skip" or "friends" or "open" or "why" or "cast" or "rank", ..]:
                        throw new StepFailedException("the arguments are wrong: see game/README.md");
                    default: server.Faults.Apply(line.Words); break;
                }
                return true;
            // The game's own time, which runs slower on a busy machine.
            case "clock":
                Console.WriteLine($"{Frame.RealTime:0.0} s");
                return true;
            case "frames":
                Console.WriteLine($"the longest frame took {launcher.Host.TakeLongest():0.0} ms");
                return true;
            // A fight in ミレルロワイヤル against the first opponent on offer.
            case "duel":
                ApiCommonDto._battleUserId = ApiCommonDto.userBattle?.battle_user_list.FirstOrDefault()?.user_id
                    ?? throw new StepFailedException("there are no opponents yet: open SCENE_PVP first");
                NextSceneManager.Go(Scenes.Battle);
                return true;
            // Opens a story, as screens do; afterwards the player returns to the current scene.
            case "story":
                (ApiCommonDto._storyId, ApiCommonDto._storyToSceneName) = (line.Word(0, "the number of a story"), Stage.SceneName);
                launcher.Server?.Cheats.Open(ApiCommonDto._storyId);
                NextSceneManager.Go(Scenes.Story);
                return true;
            default: return false;
        }
    }
}
