/*
 * Starts the game as a separate process through DrivenGame and judges it by its exit code, its
 * error output and the pictures it leaves in the out folder. Play fails the test unless the code
 * is 0, while Run returns code and errors for tests that expect a failure. Steps come from a
 * script file or are passed as text, for which the script argument is a dash.
 */
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>Plays scripts as <c>./drive</c> does, each in its own process.</summary>
public class DriveTests
{
    /// <summary>
    /// The first value is a script below tools/, the others are the pictures it must leave:
    /// gallery/typing writes out/gallery/typing.png.
    /// </summary>
    [Theory]
    [InlineData("gallery/long-list", "long-list-end", "long-list")]
    [InlineData("gallery/typing", "typing")]
    [InlineData("gallery/choosing", "choosing-open", "choosing")]
    [InlineData("gallery/paging", "paging", "paging-last")]
    [InlineData("book/pages", "page-figure", "page-stage", "page-picture", "page-sounds")]
    [InlineData("book/sheets", "styles", "enemies", "stages", "things", "icons", "effects", "movies")]
    public void Developers_scenes_can_be_played_from_a_text(string script, params string[] pictures)
    {
        var scene = script.Split('/')[0];
        var folder = Directory.CreateDirectory(Path.Combine(Installation.Root, "out", scene)).FullName;
        var files = pictures.Select(picture => Path.Combine(folder, picture + ".png")).ToList();
        // Pictures of an earlier run would satisfy the check below even if this run made none.
        files.ForEach(File.Delete);
        DrivenGame.Play($"tools/{script}.txt --size 1280x720 --speed 8");
        Assert.All(files, file => Assert.True(File.Exists(file)));
    }

    [Fact]
    public void The_example_script_in_the_README_can_be_played()
    {
        var text = Path.Combine(Directory.CreateDirectory(Path.Combine(Installation.Root, "out")).FullName, "page.txt");
        // Takes the first indented block that starts with "--", up to the first line that isn't
        // indented by four spaces, so changes to the README's layout can change what is played.
        File.WriteAllLines(text, File.ReadLines(Path.Combine(Installation.Root, "game", "README.md"))
            .SkipWhile(line => !line.StartsWith("    --")).TakeWhile(line => line.StartsWith("    ")).Select(line => line.Trim()));
        DrivenGame.Play($"\"{text}\" --size 640x360 --speed 8");
    }

    [Fact]
    public void A_step_that_fails_says_why_and_shows_it()
    {
        var picture = Path.Combine(Installation.Root, "out", "failed.png");
        File.Delete(picture);
        var (code, errors) = DrivenGame.Run("- --scene GALLERY --speed 8", "tap ダイアログ\nwait 確認\ntap 文字\n");
        Assert.Equal(1, code);
        Assert.Contains("line 3: tap 文字: ", errors);
        Assert.Contains("would take the tap", errors);
        Assert.True(File.Exists(picture));
    }

    /// <summary>Steps with a wrong word, or where they can't be played. A live session continues after them.</summary>
    [Fact]
    public void Every_step_that_cannot_be_played_says_so()
    {
        // One step per line, because the check below derives the expected line number from the
        // position in this list.
        string[] steps =
        [
            "link 71", "link x", "quest 10000102", "quest 1", "quest", "duel", "story 1", "type a", "key x1", "press nothing", "away -1", "wheel nothing 1",
            "shot /proc/x.png", "backend", "backend give", "backend give nothing", "backend friends x", "backend friends 99999999999", "backend pass 1e300d",
            "backend fail nothing 1", "wait \"open", "visit OnQuest", "nothing",
        ];
        var (code, errors) = DrivenGame.Run("- --scene GALLERY --speed 20", string.Join('\n', steps) + "\n");
        Assert.Equal(1, code);
        // The code is 1 after a single failure as well, so each step's own message is looked for.
        Assert.All(steps.Index(), step => Assert.Contains($"line {step.Index + 1}: {step.Item}: ", errors));
    }

    [Fact]
    public void A_real_window_opens_and_closes()
    {
        // Declared with using, so the virtual screen stays until the game has ended. Its display
        // is passed on because --window needs a real one.
        using var screen = new VirtualScreen("1280x720");
        DrivenGame.Play("- --window --scene GALLERY --speed 8", "wait 部品\ntap 操作\nwait 長押し\n", screen.Display);
    }
}
