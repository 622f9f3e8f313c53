/*
 * Checks what happens when a figure's archive arrives late, for nobody, or damaged. A local host
 * holds back the answer for the slow figure until the test sets an event, so the test decides what
 * happens before the archive comes. Afterwards each of these tests waits for the file on disk and
 * lets half a second pass, which gives an unwanted callback time to show itself.
 */
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

public sealed class FigureTests
{
    static readonly ContentPath slow = ContentPath.Style("FF000020", "FF"), quick = ContentPath.Style("FF000010", "FF");

    static ContentHost Open(ManualResetEventSlim late)
    {
        var host = new ContentHost(address =>
        {
            // Only the slow figure waits, and after 20 seconds it is answered anyway, so a test
            // that fails before setting the event can't block the host for ever.
            if (address.StartsWith(slow.Address)) late.Wait(TimeSpan.FromSeconds(20));
            return System.IO.File.ReadAllBytes(Path.Combine(Installation.Content, "files", (address.StartsWith(slow.Address) ? slow : quick).ReadablePath));
        });
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, host.Port);
        return host;
    }

    [Fact]
    public void The_last_requested_figure_is_shown() => GameScreens.Play(stage =>
    {
        // The event is declared before the host because using variables are disposed in reverse
        // order: the host, whose handler waits on the event, has to go first.
        using var late = new ManualResetEventSlim();
        using var host = Open(late);
        var figure = stage.Add<Figure>();
        var loaded = new List<string>();
        figure.Load("FF000020", "FF", _ => loaded.Add("first"));
        figure.Load("FF000010", "FF", good => loaded.Add($"second {good}"));
        Assert.True(GameScreens.WaitFor(() => loaded.Count == 1));
        // Remembers the second figure's data, to show later that the slow archive didn't replace
        // it.
        var worn = figure.Data;
        late.Set();
        Assert.True(GameScreens.WaitFor(() => System.IO.File.Exists(slow.OnThisMachine)));
        Simulation.Pass(.5f);
        Assert.Equal(["second True"], loaded);
        Assert.Same(worn, figure.Data);
    });

    [Fact]
    public void A_figure_that_left_while_loading_is_not_shown() => GameScreens.Play(stage =>
    {
        using var late = new ManualResetEventSlim();
        using var host = Open(late);
        var (figure, came) = (stage.Add<Figure>(), false);
        figure.Load("FF000020", "FF", _ => came = true);
        figure.Clear();
        late.Set();
        Assert.True(GameScreens.WaitFor(() => System.IO.File.Exists(slow.OnThisMachine)));
        Simulation.Pass(.5f);
        Assert.Equal((false, null), (came, figure.Data));
    });

    [Fact]
    public void An_archive_is_passed_only_to_owners_that_still_exist() => GameScreens.Play(stage =>
    {
        using var late = new ManualResetEventSlim();
        using var host = Open(late);
        var (gone, loaded) = (stage.Add("gone"), new List<bool>());
        Archives.Open(gone.Add<Figure>(), slow, _ => loaded.Add(false));
        gone.Destroy();
        late.Set();
        Assert.True(GameScreens.WaitFor(() => System.IO.File.Exists(slow.OnThisMachine)));
        Simulation.Pass(.5f);
        Archives.Open(stage.Add<Figure>(), slow, archive => loaded.Add(archive != null));
        // The list is checked without a wait, so the second call must deliver the archive at once.
        // A single true also shows that the destroyed owner was never called.
        Assert.Equal([true], loaded);
    });

    [Fact]
    public void An_archive_that_cannot_be_read_is_null() => GameScreens.Play(stage =>
    {
        // The host answers with a web page instead of an archive. The callback must still come,
        // with null, or its caller would wait for ever.
        using var host = new ContentHost(_ => "<html>"u8.ToArray());
        Http.Redirect(new Uri(EnvironmentManager.ContentsURI()).Host, host.Port);
        var loaded = new List<Archive?>();
        Archives.Open(stage.Add<Figure>(), slow, loaded.Add);
        Assert.True(GameScreens.WaitFor(() => loaded.Count == 1));
        Assert.Null(loaded[0]);
    });
}
