/*
 * Tests how pictures and other files are fetched, checked, shown and kept in memory. The loading
 * tests serve content from a ContentHost and let frames pass until the callbacks have come, since
 * loaders report later. ContentsSaveManager's memory is static and outlives a test, so the last
 * test empties it before counting.
 */
using Engine;
using Manager;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

public class PictureLoadingTests
{
    static readonly string things = Path.Combine(Installation.Content, "files/34/1");
    static byte[] PictureOf(string item) => System.IO.File.ReadAllBytes(Path.Combine(things, item));

    /// <summary>
    /// Gives each loader a component of its own as its owner.
    /// </summary>
    sealed class Screen : Component;

    [Fact]
    public void The_picture_that_was_asked_for_last_stays() => GameScreens.Play(stage =>
    {
        // Holds back the slow answer until the quick picture is on screen, which fixes the order
        // of arrival without relying on timing.
        using var late = new ManualResetEventSlim();
        using var host = new ContentHost(file =>
        {
            // The limit lets the host's task end even if the test fails before it sets the event.
            if (file == "slow.png") late.Wait(TimeSpan.FromSeconds(20));
            // Both addresses deliver the same bytes, so the pictures can only be told apart as
            // objects, as the last check does.
            return PictureOf("100001_s.png");
        });
        var (image, loaded) = (stage.Add("image"), new List<string>());
        var loader = new HttpTextureManager(stage.Add<Screen>());
        loader.LoadTexture(1, host.Address("slow.png"), image, false, _ => loaded.Add("slow"));
        loader.LoadTexture(1, host.Address("quick.png"), image, false, _ => loaded.Add("quick"));
        Assert.True(GameScreens.WaitFor(() => loaded.Count == 1));
        var quick = image.Get<Image>()!.Picture;
        late.Set();
        Assert.True(GameScreens.WaitFor(() => loaded.Count == 2));
        // The overtaken request still reports to its caller, although its picture isn't shown.
        Assert.Equal(["quick", "slow"], loaded);
        Assert.Same(quick, image.Get<Image>()!.Picture);
    });

    /// <summary>A page that says "please log in" with status 200 must not be saved as a picture. Other files, such as movies, can't be checked.</summary>
    [Fact]
    public void Only_pictures_are_kept_as_pictures() => GameScreens.Play(stage =>
    {
        using var host = new ContentHost(file => file == "picture.png" ? PictureOf("100001_s.png") : "<html>"u8.ToArray());
        var folder = Directory.CreateTempSubdirectory("pictures").FullName;
        var results = new Dictionary<string, bool>();
        var loader = new HttpTextureManager(stage.Add<Screen>());
        foreach (var name in new[] { "page.png", "picture.png", "movie.usm" })
            loader.UrlDownload(0, host.Address(name), Path.Combine(folder, name), good => results[name] = good);
        var image = stage.Add("image");
        loader.LoadTexture(1, host.Address("page.png"), image, true, good => results["shown"] = good);
        // These two are loaded ahead into memory: the path is empty, and they are looked up by
        // address below.
        foreach (var name in new[] { "page.png", "picture.png" })
            loader.UrlDownload((int)FileLoadType.DOWNLOAD_TEXTURE, host.Address(name), "", good => results["ahead " + name] = good);
        // Three downloads to files, one picture to show and two loaded ahead make six reports.
        Assert.True(GameScreens.WaitFor(() => results.Count == 6));
        Assert.Equal([false, true], new[] { "page.png", "picture.png" }.Select(name => ContentsSaveManager.TextureLoad(host.Address(name)) != null));
        Assert.Equal((false, true, true, false), (results["page.png"], results["picture.png"], results["movie.usm"], results["shown"]));
        // The picture is saved with the extension .dat, the movie keeps its own, and the refused
        // page leaves no file.
        Assert.Equal(["movie.usm", "picture.dat"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
        // The image stays invisible when its picture is refused.
        Assert.Equal(0, image.Get<Image>()!.Color.A);
        Directory.Delete(folder, true);
    });

    /// <summary>A story that isn't on this machine is read from its address.</summary>
    [Fact]
    public void A_missing_file_is_handed_over_once_it_is_fetched() => GameScreens.Play(_ =>
    {
        var story = new byte[] { 1, 2, 3 };
        using var host = new ContentHost(_ => story);
        byte[]? received = null;
        // The file is asked for as a local one, but the address leads to a host, so it has to be
        // fetched first.
        HttpManager.BinaryLoad((int)FileLoadType.LOCAL, host.Address("scene.bin"), body => received = body);
        Assert.True(GameScreens.WaitFor(() => received != null));
        Assert.Equal(story, received);
    });

    [Fact]
    public void The_oldest_files_are_removed_when_memory_is_full() => Offscreen.Do(_ =>
    {
        const int mebibyte = 1 << 20;
        ContentsSaveManager.CleanCache();
        for (var i = 0; i < 5; i++) ContentsSaveManager.ContentsSave($"{i}", new byte[mebibyte]);
        // Saving "0" again replaces it, so five mebibytes still fit, and makes it the newest: the
        // order is now 1, 2, 3, 4, 0.
        ContentsSaveManager.ContentsSave("0", new byte[mebibyte]);
        // These reads don't renew anything: "1" and "2" are still the first to go below.
        Assert.All(Enumerable.Range(0, 5), i => Assert.NotNull(ContentsSaveManager.ContentsLoad($"{i}")));

        // One more of the older ones is removed than necessary.
        ContentsSaveManager.ContentsSave("new", new byte[1]);
        // Listed from oldest to newest. One byte too many would be covered by removing "1", but
        // "2" goes as well.
        string[] all = ["1", "2", "3", "4", "0", "new"];
        Assert.Equal(["3", "4", "0", "new"], all.Where(key => ContentsSaveManager.ContentsLoad(key) != null));

        ContentsSaveManager.CleanCache();
        ContentsSaveManager.ContentsSave("huge", new byte[6 * mebibyte]);
        // A file larger than the whole memory isn't kept, even when nothing else is there.
        Assert.Null(ContentsSaveManager.ContentsLoad("huge"));
    });
}
