using Engine;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Server;

public class AnswerTests
{
    /// <summary>A screen that begins to wait while the answer to another is on its way must not take it for its own.</summary>
    [Fact]
    public void An_answer_goes_to_those_who_asked() => GameScreens.Play(stage =>
    {
        var folder = Directory.CreateTempSubdirectory("answers").FullName;
        using var server = LocalServer.Start(new() { AccountFolder = folder, ContentFolder = Path.Combine(folder, "files") });
        Http.Redirect(new Uri(EnvironmentManager.Domain()).Host, server.Port);
        Stage.Kept.Build<SoundManager>("KeptObjects");
        var (http, heard) = (HttpManager.Instance, new List<string>());
        http.OnLoadComplete += (_, _) => heard.Add("asked");
        http.SendUserID(false);
        http.SendValue(new() { [ApiConstants.API_NAME] = "nothing" });
        http.SetRetryCount(0);
        http.Request();
        http.OnLoadComplete += (_, _) => heard.Add("waits for another");
        Assert.True(GameScreens.Comes(() => heard.Count > 0));
        Assert.Equal(["asked"], heard);
    });
}
