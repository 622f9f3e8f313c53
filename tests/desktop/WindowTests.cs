using System.Diagnostics;
using System.Text.Json;
using Engine;
using MirelQuorin.Desktop;
using Microsoft.Xna.Framework;
using File = System.IO.File;

namespace MirelQuorin.Tests;

public sealed class WindowTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-window-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    static readonly Rectangle laptop = new(0, 25, 1366, 743), large = new(0, 0, 3840, 2160), right = new(1366, 0, 1920, 1080);

    /// <summary>The frame is 10 points wider and 40 higher than the window.</summary>
    [Fact]
    public void A_window_fits_the_screen_that_is_there()
    {
        foreach (var (last, screens, now) in new (WindowPlace, Rectangle[], WindowPlace)[]
        {
            (new(100, 200, 1000, 500), [laptop], new(100, 200, 1000, 500)),
            // Its title bar was above the screen, and its edge outside.
            (new(900, 0, 1000, 500), [laptop], new(356, 25, 1000, 500)),
            // From a larger screen: it keeps its proportions.
            (new(500, 300, 2712, 1406), [laptop], new(0, 25, 1356, 703)),
            // The second screen was removed.
            (new(2000, 300, 800, 400), [laptop], new(278, 176, 800, 400)),
            (new(1400, 300, 800, 400), [laptop, right], new(1400, 300, 800, 400)),
            // Damaged settings: such a window would be invisible.
            (new(100, 200, int.MaxValue, 500), [laptop], WindowPlace.First(laptop)),
            (new(100, 200, 1000, 500) { Frame = new(1 << 30, 40) }, [laptop], WindowPlace.First(laptop)),
        }) Assert.Equal(now, last.Fit(screens));

        Assert.Equal(new(0, 25, 1248, 702), WindowPlace.First(laptop) with { X = 0, Y = 25 });
        var first = WindowPlace.First(large);
        Assert.Equal((3008, 1692), (first.Width, first.Height));
        Assert.Equal(large.Center, new Point(first.X + (first.Width + 10) / 2, first.Y + (first.Height + 40) / 2));
    }

    /// <summary>With a window manager: at each start the window used to move down by the height of its title bar.</summary>
    [Fact]
    public void A_window_comes_back_as_it_was_left()
    {
        using var screen = new VirtualScreen("1920x1080");
        var settings = Path.Combine(folder, "settings.json");
        var places = new List<string>();
        foreach (var steps in new[] { "", "minimise 1\nkey f11\n", "", "key f11\n", "" }) Play(steps);
        var (window, whole) = (places[0], places[0][..^1] + "1");
        Assert.EndsWith(" 1472 828 0 0", window);
        Assert.Equal([window, whole, whole, window, window], places);

        // A maximised window keeps the place that it returns to, even if it was minimised meanwhile.
        places.Clear();
        File.WriteAllText(settings, string.Concat(File.ReadLines(settings).Skip(1)).Replace("\"window_maximised\": 0", "\"window_maximised\": 1"));
        foreach (var steps in new[] { "", "minimise 1\n", "" }) Play(steps);
        Assert.Equal(Enumerable.Repeat(window[..^3] + "1 0", 3), places);

        void Play(string steps)
        {
            DrivenGame.Play($"- --window --scene GALLERY --data \"{folder}\"", $"wait 部品\n{steps}wait 1\n", screen.Display);
            var numbers = JsonDocument.Parse(Checksum.RemoveFrom(File.ReadAllBytes(settings))).RootElement.GetProperty("Numbers");
            places.Add(string.Join(' ',
                new[] { "x", "y", "width", "height", "maximised", "whole_screen" }.Select(name => numbers.GetProperty("window_" + name).GetInt32())));
        }
    }

    /// <summary>The player's folder is the given one, or a temporary one.</summary>
    [Theory]
    [InlineData("--data")]
    [InlineData("--fresh")]
    public async Task A_good_start_prints_nothing_and_leaves_only_a_players_folder(string option)
    {
        using var screen = new VirtualScreen("1280x720");
        var start = new ProcessStartInfo(Path.Combine(Installation.Root, "play"), option == "--data" ? [option, folder] : [option])
        {
            RedirectStandardOutput = true, RedirectStandardError = true, Environment = { ["DISPLAY"] = screen.Display, ["TMPDIR"] = folder },
        };
        start.Environment.Remove("SDL_VIDEODRIVER");
        using var game = Process.Start(start)!;
        var said = Task.WhenAll(game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync());
        bool IsPlayed() => Directory.GetFiles(folder, "settings.json", SearchOption.AllDirectories).Length > 0;
        // The title has logged in, and its music begins. With --filter, ./play may have to build the game first.
        for (var patience = 6000; patience > 0 && !IsPlayed() && !game.HasExited; patience--) await Task.Delay(100);
        // Closing the terminal doesn't end the game, except with a temporary player.
        using var closed = option == "--data" ? Process.Start("kill", $"-HUP {game.Id}") : null;
        closed?.WaitForExit();
        await Task.Delay(1000);
        if (game.HasExited) Assert.Fail(string.Concat(await said));
        // Ends the game with SIGTERM, as from a terminal.
        using var end = Process.Start("kill", $"{game.Id}");
        Assert.All(await said, text => Assert.Matches(@"^(Building\..*\n)?$", text));
        Assert.Equal(option == "--data", IsPlayed());
        // It has closed as if by its window, which saves the settings and an unsaved script.
        if (option == "--data") Assert.Contains("window_width", File.ReadAllText(Path.Combine(folder, "settings.json")));
    }

    [Fact]
    public void The_help_lists_exactly_the_options_that_exist()
    {
        var documented = File.ReadAllLines(Path.Combine(Installation.Root, "desktop", "options.txt"))
            .Where(line => line.StartsWith("  --")).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToList();
        var source = File.ReadAllText(Path.Combine(Installation.Root, "desktop", "StartOptions.cs"));
        Assert.Equal(System.Text.RegularExpressions.Regex.Matches(source, "\"(--[a-z-]+)\"").Select(found => found.Groups[1].Value).Distinct().Order(),
            documented.Select(words => words[0]).Order());
        // A word in capital letters stands for a value.
        foreach (var words in documented.Where(words => char.IsUpper(words[1][0])))
            Assert.EndsWith("needs a value.", Assert.Throws<ArgumentException>(() => StartOptions.Read([words[0]])).Message);
    }

    /// <summary>A killed game can't end its artist, which notices that its input was closed.</summary>
    [Fact]
    public void The_artist_ends_with_the_game_that_started_it()
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "MirelQuorin.Artist"), ["--attended", "--out", folder, "--threads", "1"])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        };
        using var artist = Process.Start(start)!;
        Assert.StartsWith("title 0 ", artist.StandardOutput.ReadLine());
        artist.StandardInput.Close();
        Assert.True(artist.WaitForExit(TimeSpan.FromSeconds(30)));
    }
}
