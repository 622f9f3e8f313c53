/*
 * Tests Http against a raw TCP server that replies with scripted text, so that broken and missing
 * answers can be produced exactly. A test calls Serve with one answer for each expected
 * connection, then Send, which runs frames until the callback has reported. The server's task
 * stores the requests that the test inspects afterwards. xUnit creates a new instance for each
 * test, so port, host name, folder and requests aren't shared.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;

using File = System.IO.File;

namespace MirelQuorin.Tests;

public sealed class HttpTests : IDisposable
{
    readonly TcpListener server = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Filled by the server's task. Tests read it only after an answer was reported.
    /// </summary>
    readonly List<string> requests = [];
    readonly string folder = Directory.CreateTempSubdirectory("http").FullName;
    readonly string host = $"{Guid.NewGuid():N}.example";

    public void Dispose()
    {
        server.Stop();
        Directory.Delete(folder, true);
    }

    /// <summary>Starts a server that sends these answers unchanged, one for each connection, and then hangs up. "" hangs up at once.</summary>
    void Serve(params string[] answers)
    {
        server.Start();
        // The port is known only once the listener has started, so this can't come earlier.
        Http.Redirect(host, ((IPEndPoint)server.LocalEndpoint).Port);
        Task.Run(async () =>
        {
            foreach (var answer in answers)
            {
                using var client = await server.AcceptTcpClientAsync();
                var stream = client.GetStream();
                var request = "";
                var buffer = new byte[4096];
                while (!IsWhole(request)) request += Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer));
                // Stored before the answer goes out, so a test that has its answer also finds the
                // request here.
                requests.Add(request);
                await stream.WriteAsync(Encoding.UTF8.GetBytes(answer));
            }
        });
    }

    /// <summary>
    /// A request may arrive in several pieces. It is whole when the blank line has come and at
    /// least Content-Length characters follow it; without that header, as in a GET, the blank line
    /// is enough.
    /// </summary>
    static bool IsWhole(string request)
    {
        var head = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (head < 0) return false;
        var length = request.Split("\r\n").FirstOrDefault(line => line.StartsWith("Content-Length: "))?[16..] ?? "0";
        // The 4 is the length of the blank line's "\r\n\r\n". The form "json_data=a%2Bb%2Fc%3D%3D"
        // announces 25, so 25 characters must follow.
        return request.Length - head - 4 >= int.Parse(length);
    }

    /// <summary>
    /// The length counts characters, which equals the bytes sent only for ASCII bodies.
    /// </summary>
    static string Answer(string body, string status = "200 OK") => $"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}";

    /// <summary>
    /// The answer is reported while frames run, so this waits in the frame loop and throws if no
    /// report comes within its 10 seconds.
    /// </summary>
    static HttpAnswer Send(HttpCall call)
    {
        HttpAnswer? answer = null;
        Http.Send(call, a => answer = a);
        FrameLoop.RunUntil(() => answer != null);
        return answer ?? throw new TimeoutException("no report");
    }

    [Fact]
    public void A_local_server_sees_the_address_as_it_was_written()
    {
        Serve(Answer("picture"));
        // The path is escaped twice in places: %252B must not become %2B or + on its way.
        var path = "/31%2F0A%2FQM9%252BQ70SN%252F0iXGE8J78r1A%253D%253D%7E.png?ver=202601010000";

        Assert.Equal("picture", Send(new($"https://{host}{path}")).Text);
        Assert.StartsWith($"GET {path} HTTP/1.1\r\n", requests[0]);
        Assert.Contains($"\r\nHost: {host}\r\n", requests[0]);
    }

    [Fact]
    public void Posts_forms_and_tries_again()
    {
        // The first try is cut off without an answer, the second gets a 503 and the third
        // succeeds: one call and two retries.
        Serve("", Answer("busy", "503 Busy"), Answer("done"));
        var answer = Send(new($"https://{host}/api")
        {
            Form = new Dictionary<string, string> { ["json_data"] = "a+b/c==" },
            Headers = new Dictionary<string, string> { ["User-Agent"] = "Some OS (10.0) ;; build/7" },
            Retries = 2,
            RetryDelay = .01f,
        });

        Assert.True(answer.IsSuccess);
        Assert.Equal("done", answer.Text);
        // The form must be sent again in full with each try, with +, / and = escaped.
        Assert.All(requests, request => Assert.EndsWith("\r\n\r\njson_data=a%2Bb%2Fc%3D%3D", request));
        Assert.All(requests, request => Assert.Contains("User-Agent: Some OS (10.0) ;; build/7\r\n", request));
        Assert.Equal(3, requests.Count);
    }

    [Fact]
    public void Reports_the_last_outcome_when_all_tries_fail()
    {
        Serve(Answer("busy", "503 Busy"), Answer("gone", "404 Not Found"));
        var answer = Send(new($"https://{host}/api") { Retries = 1, RetryDelay = .01f });
        // The first try's 503 is dropped; status and text come from the last try.
        Assert.Equal((404, "gone", false), (answer.Status, answer.Text, answer.IsSuccess));
    }

    /// <summary>The sender of a call that costs something must know whether the server may have received it.</summary>
    [Fact]
    public void Only_a_call_to_an_unreachable_server_counts_as_unheard()
    {
        HttpAnswer Post() => Send(new($"https://{host}/api") { Form = new Dictionary<string, string>() });
        Serve("");
        // The server had read the whole request before it hung up, so it may have acted on it.
        Assert.False(Post().NeverReceived);
        server.Stop();
        // With the listener stopped no connection is made, so the request can't have been
        // received.
        Assert.True(Post().NeverReceived);
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 100\r\nConnection: close\r\n\r\nhalf")]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\nConnection: close\r\n\r\nnone")]
    [InlineData("HTTP/1.1 206 Partial Content\r\nContent-Length: 4\r\nConnection: close\r\n\r\nhalf")]
    public void A_failed_download_leaves_the_old_file(string response)
    {
        var path = Path.Combine(folder, "a.aba");
        File.WriteAllText(path, "old");
        Serve(response);

        Assert.False(Send(new($"https://{host}/a") { SaveTo = path }).IsSuccess);
        Assert.Equal("old", File.ReadAllText(path));
        // A single file also means that no half-written one is left beside the old.
        Assert.Single(Directory.GetFiles(folder));
    }

    [Fact]
    public void Writes_a_whole_download_and_tells_how_far_it_is()
    {
        // The folder "new" doesn't exist yet, so the download has to create it.
        var path = Path.Combine(folder, "new", "a.aba");
        Serve(Answer(new string('x', 300_000)));
        (long, long) last = default;

        Assert.True(Send(new($"https://{host}/a") { SaveTo = path, Progress = (came, all) => last = (came, all) }).IsSuccess);
        Assert.Equal(300_000, new FileInfo(path).Length);
        Assert.Equal(300_000, last.Item2);
    }

    [Fact]
    public void A_silent_server_and_a_wrong_address_are_failures()
    {
        server.Start();
        Http.Redirect(host, ((IPEndPoint)server.LocalEndpoint).Port);
        // The system accepts the connection for the listener, but nobody reads or answers, so only
        // the time limit ends the call. Status 0 means that no answer came.
        Assert.Equal(0, Send(new($"https://{host}/") { TimeOut = .1f }).Status);
        // A scheme other than the web's must be reported through Fault, not thrown or left without
        // a report.
        Assert.NotNull(Send(new("file:///etc/passwd")).Fault);
    }

    [Fact]
    public void A_destroyed_owner_gets_no_answer()
    {
        // The first request may or may not get its answer.
        Serve(Answer("next"), Answer("next"));
        var called = false;
        Offscreen.Do(_ =>
        {
            var asker = new SceneObject().Add<Asker>();
            Http.Send(new($"https://{host}/") { Owner = asker }, _ => called = true);
            asker.Destroy();
        });
        Assert.Equal("next", Send(new($"https://{host}/")).Text);
        // Gives a late answer to the destroyed owner the chance to arrive before the check.
        FrameLoop.Run(.1f);
        Assert.False(called);
    }

    [Fact]
    public void A_row_of_calls_is_on_its_way_until_the_last_answer_is_heard()
    {
        Serve(Answer("first"), Answer("second"));
        // Busy covers all calls, so those of earlier tests must be over first.
        FrameLoop.RunUntil(() => !Http.Busy);
        var texts = "";
        void Hear(HttpAnswer answer) => texts += answer.Text + " ";
        Http.Send([(new($"https://{host}/1"), Hear), (new($"https://{host}/2"), Hear)], 1);
        FrameLoop.RunUntil(() => !Http.Busy);
        // Busy may turn false only after the second callback has run; otherwise its text would be
        // missing here.
        Assert.Equal("first second ", texts);
    }

    sealed class Asker : Component;
}
