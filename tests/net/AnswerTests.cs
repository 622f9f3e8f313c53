/*
 * Checks what HttpManager reports for good, broken and refused answers. Play redirects the game's
 * domain to a local host that gives the same text to each request, Ask sends one call, and the
 * test waits until its handler has run.
 */
using System.Text;
using Engine;

namespace MirelQuorin.Tests;

public class AnswerTests
{
    /// <summary>
    /// The handler is added before the request, since only those present by then belong to the
    /// call. With no retries, a bad answer is reported after the first attempt.
    /// </summary>
    static void Ask(HttpManager.OnCompleteDelegate by)
    {
        var http = HttpManager.Instance;
        http.OnLoadComplete += by;
        http.SendUserID(false);
        http.SendValue(new() { [ApiConstants.API_NAME] = "nothing" });
        http.SetRetryCount(0);
        http.Request();
    }

    static void Play(string answer, Action test) => GameScreens.Play(stage =>
    {
        // The host lives only until the test returns, so a test has to wait for its answer itself.
        using var host = new ContentHost(_ => Encoding.UTF8.GetBytes(answer));
        Http.Redirect(new Uri(EnvironmentManager.Domain()).Host, host.Port);
        Stage.Kept.Build<SoundManager>("KeptObjects");
        test();
    });

    /// <summary>A screen that starts to wait while another's answer is on its way must not take that answer for its own.</summary>
    [Fact]
    public void An_answer_goes_to_those_who_asked() => Play("""{"error_code":"0","data":""}""", () =>
    {
        var heard = new List<string>();
        Ask((_, _) => heard.Add("asked"));
        // Added while the request is under way, so this handler must stay silent.
        HttpManager.Instance.OnLoadComplete += (_, _) => heard.Add("waits for another");
        Assert.True(GameScreens.WaitFor(() => heard.Count > 0));
        Assert.Equal(["asked"], heard);
    });

    [Theory]
    [InlineData("<html>Please log in</html>")]
    [InlineData("""{"error_code":"0","da""")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{}")]
    [InlineData("")]
    public void An_unreadable_answer_counts_as_none(string rubbish) => Play(rubbish, () =>
    {
        // Null means that nothing was heard yet. Either a positive result or an answer object
        // would make it true, so false proves that both are missing.
        bool? good = null;
        Ask((result, answer) => good = result || answer != null);
        Assert.True(GameScreens.WaitFor(() => good != null));
        Assert.False(good);
    });

    /// <summary>Whatever the server says about an open call, the next call at the title must be able to go on.</summary>
    [Theory]
    [InlineData("""{"error_code":"1000","error_msg":"no"}""")]
    [InlineData("""{"error_code":"0","data":"{\"answer"}""")]
    [InlineData("""{"error_code":"0","data":"{\"answer\":\"{\\\"da\",\"reward_list\":[]}"}""")]
    public void An_open_call_is_forgotten_once_the_server_has_answered(string answer) => Play(answer, () =>
    {
        // Call 7 is saved as still open. A refusal and two kinds of broken data all count as
        // answered, so the result is true and the note is emptied.
        Settings.Player.Set(PrefsConstants.OPEN_CALL, """{"Number":"7","ActionName":""}""");
        bool? good = null;
        Ask((result, _) => good = result);
        Assert.True(GameScreens.WaitFor(() => good != null));
        Assert.Equal((true, ""), (good, Settings.Player.Get(PrefsConstants.OPEN_CALL, "")));
    });
}
