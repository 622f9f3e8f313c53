/*
 * Answers HTTP requests on a loopback port that the system picks. The constructor starts listening
 * and redirects an invented host name to that port, so that calls to Address reach the test's own
 * function. Each connection is read, answered once and closed.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>A host whose answers, and their delay, are set by a test.</summary>
sealed class ContentHost : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    /// <param name="answer">Returns the content, sent with status 200, for the name of a file.</param>
    public ContentHost(Func<string, byte[]> answer)
    {
        listener.Start();
        Http.Redirect(Name, Port);
        Task.Run(async () =>
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                // Each connection gets its own task, so that an answer function that waits doesn't
                // hold up other requests.
                _ = Task.Run(() => Answer(client, answer));
            }
        });
    }

    static void Answer(TcpClient client, Func<string, byte[]> answer)
    {
        using var stream = client.GetStream();
        using var reader = new StreamReader(stream, Encoding.ASCII);
        // "GET /slow.png HTTP/1.1" becomes "slow.png".
        var file = reader.ReadLine()!.Split(' ')[1][1..];
        var length = 0;
        while (reader.ReadLine() is { Length: > 0 } line)
            if (line.StartsWith("Content-Length: ")) length = int.Parse(line[16..]);
        reader.ReadBlock(new char[length]);
        var body = answer(file);
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        stream.Write(body);
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>
    /// Initialized before the constructor's body runs, which passes it to Http.Redirect.
    /// </summary>
    public string Name { get; } = $"{Guid.NewGuid():N}.example";

    public string Address(string file) => $"https://{Name}/{file}";

    public void Dispose() => listener.Stop();
}
