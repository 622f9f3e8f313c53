/*
 * Serves files over plain HTTP on the local machine under an invented host name. The constructor
 * starts listening and redirects the name to the port, so a test passes Address to the game and
 * decides in its function what comes back. Each connection gets one answer and is closed.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;

namespace MirelQuorin.Tests.Server;

/// <summary>A content host that answers as a test likes, also late.</summary>
sealed class ContentHost : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, which is known after Start.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    /// <param name="answer">Gets the name of a file and gives what comes with status 200.</param>
    public ContentHost(Func<string, byte[]> answer)
    {
        listener.Start();
        Http.Redirect(Name, ((IPEndPoint)listener.LocalEndpoint).Port);
        Task.Run(async () =>
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                // An answer that takes long mustn't hold up other connections. Stopping the
                // listener makes the waiting accept fail, which ends the loop.
                _ = Task.Run(() => Answer(client, answer));
            }
        });
    }

    static void Answer(TcpClient client, Func<string, byte[]> answer)
    {
        using var stream = client.GetStream();
        using var reader = new StreamReader(stream, Encoding.ASCII);
        // From "GET /a/b.png HTTP/1.1" this takes "a/b.png".
        var file = reader.ReadLine()!.Split(' ')[1][1..];
        // The headers end with an empty line.
        while (reader.ReadLine() != "") { }
        var body = answer(file);
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        stream.Write(body);
    }

    /// <summary>
    /// Unique, so that redirects of several hosts don't meet.
    /// </summary>
    public string Name { get; } = $"{Guid.NewGuid():N}.example";

    public string Address(string file) => $"https://{Name}/{file}";

    public void Dispose() => listener.Stop();
}
