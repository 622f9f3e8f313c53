using System.Diagnostics;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>
/// A copy of the game in which the opening story isn't drawn yet. Artists have a low priority, so a busy machine may delay them for minutes.
/// </summary>
public sealed class FirstStartTests : IDisposable
{
    // On the same file system as the original, so that files can be hard links.
    readonly string gameFolder = Path.Combine(Installation.Root, "out", $"first-start-{Environment.ProcessId}");

    string Content => Path.Combine(gameFolder, "out", "content");
    string Programs => Path.Combine(gameFolder, "programs");

    const string Begin = """
        wait ゲームスタート 600
        tap OnStartButton
        wait 同意する
        key enter
        wait 決定
        tap _NameInput
        type 旅の座長
        tap OnNameEntryButton

        """;

    public FirstStartTests()
    {
        Directory.CreateDirectory(Path.Combine(gameFolder, "out"));
        foreach (var read in new[] { "screens", "backend", "artist", "desktop", "tools" })
            Directory.CreateSymbolicLink(Path.Combine(gameFolder, read), Path.Combine(Installation.Root, read));
        Run("cp", "-al", AppContext.BaseDirectory, Programs);
        Run("cp", "-al", Installation.Content, Content);
        foreach (var own in new[] { ".drawn", ".drawing", ".made/.busy", ".made/stories+" + CommonConstants.OPENING_STORY_ID })
            File.Delete(Path.Combine(Content, own));
        foreach (var story in Directory.GetFiles(Path.Combine(Content, "files"), CommonConstants.OPENING_STORY_ID + ".bin", SearchOption.AllDirectories))
            File.Delete(story);
    }

    public void Dispose() => Directory.Delete(gameFolder, true);

    static void Run(string program, params string[] arguments)
    {
        using var command = Process.Start(program, arguments);
        command.WaitForExit();
    }

    /// <summary>The next artist starts automatically. Only if none gets any further is the player asked, and nothing is lost by then.</summary>
    [Fact]
    public void The_opening_story_is_drawn_even_if_artists_are_killed()
    {
        // Another artist holds this lock, and the game's own waits for it.
        var other = new FileStream(Path.Combine(Content, ".made", ".busy"), FileMode.CreateNew, FileAccess.ReadWrite, FileShare.None);
        var (stage, drawn) = (Path.Combine(Content, "ui", "stage_story.aba"), Path.Combine(gameFolder, "stage"));
        File.Move(stage, drawn);
        var (artist, away) = (Path.Combine(Programs, "MirelQuorin.Artist"), Path.Combine(Programs, "away"));
        using var enough = new ManualResetEventSlim();
        var killing = Task.CompletedTask;
        // Kills artists as the system does when memory runs out.
        void EndArtists()
        {
            while (!enough.Wait(50)) Run("pkill", "-KILL", "-f", $"MirelQuorin.Artist --attended --out .*{Path.GetFileName(gameFolder)}/");
        }
        void SendAway()
        {
            enough.Set();
            // Otherwise the last pkill could end the artist that the game starts after CallBack.
            killing.Wait();
            File.Move(artist, away);
        }
        void CallBack()
        {
            File.Move(away, artist);
            // The other artist has drawn the stage, with a clock that is behind.
            File.Move(drawn, stage);
            other.Dispose();
        }
        var errors = DrivenGame.PlayIn(Programs, "- --speed 8",
            ("wait ゲームスタート 600\nframes\n", () => killing = Task.Run(EndArtists)),
            (Begin + """
            wait もう一度つくりますか 600
            frames

            """, SendAway),
            ("tap はい\nwait 1\nwait もう一度つくりますか\nframes\n", CallBack),
            ("""
            tap はい
            wait をダウンロードします 600
            tap はい
            wait ムービーを再生しますか？ 60
            tap いいえ
            wait ストーリーの音声 60
            tap いいえ
            wait 王さまの席のとなりに 60

            """, null));
        Assert.DoesNotContain("no stage", errors);
    }

    /// <summary>A mistake in a text stays until it is corrected: neither another artist nor a question would help.</summary>
    [Fact]
    public void Content_that_cannot_be_drawn_prevents_nobody_from_playing()
    {
        var artist = Path.Combine(gameFolder, "artist");
        File.Delete(artist);
        Run("cp", "-al", Path.Combine(Installation.Root, "artist"), artist);
        foreach (var (name, mistake) in new[] { ("stories/" + CommonConstants.OPENING_STORY_ID, "@nonsense"), ("sound/music/scores/victory", "tempo quick 2") })
        {
            var text = Path.Combine(artist, name + ".txt");
            File.Delete(text);
            File.WriteAllText(text, mistake);
        }
        Assert.Contains("there is no word @nonsense", DrivenGame.PlayIn(Programs, "- --speed 8", (Begin + "wait をダウンロードします 600\n", null)));
    }
}
