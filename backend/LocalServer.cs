using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace MirelQuorin.Backend;

/// <summary>
/// The game server and the content server of one machine. It runs inside the program and listens on the loopback only.
/// </summary>
public sealed class LocalServer : IDisposable
{
    readonly RequestPipeline pipeline;
    readonly ContentFiles contents;
    readonly ServerContext context;
    KestrelServer? running;

    /// <summary>The port that the server listens on. It stays the same after a stop and a start.</summary>
    public int Port { get; private set; }

    public Faults Faults { get; }
    public Cheats Cheats { get; }
    public DateTimeOffset Now => context.LocalNow;

    /// <summary>Starts a server with these options. It accepts requests when this method returns.</summary>
    public static LocalServer Start(ServerOptions options)
    {
        var server = new LocalServer(options);
        server.Listen();
        return server;
    }

    LocalServer(ServerOptions options)
    {
        Port = options.Port;
        Faults = new Faults(Listen, StopListening);
        context = new ServerContext(options);
        contents = context.Contents;
        Cheats = new Cheats(context);
        pipeline = new RequestPipeline(context, Faults);
    }

    // Kestrel without the usual web host, which would take over the signals that end the game.
    void Listen()
    {
        if (running != null) return;
        var options = new KestrelServerOptions { AddServerHeader = false, AllowSynchronousIO = false };
        options.Limits.MaxRequestBodySize = null;
        // The longest answers have several megabytes. With the default limits, writing them would pause again and again.
        options.Limits.MaxResponseBufferSize = null;
        options.Listen(IPAddress.Loopback, Port);
        var logs = NullLoggerFactory.Instance;
        var sockets = new SocketTransportFactory(Options.Create(new SocketTransportOptions { MaxWriteBufferSize = null }), logs);
        var listener = new KestrelServer(Options.Create(options), sockets, logs);
        try
        {
            listener.StartAsync(new Application(Answer), CancellationToken.None).GetAwaiter().GetResult();
        }
        catch (Exception fault) when (fault is IOException or SocketException)
        {
            listener.Dispose();
            throw new PortException(Port, fault);
        }
        Port = new Uri(listener.Features.Get<IServerAddressesFeature>()!.Addresses.First()).Port;
        running = listener;
    }

    void StopListening()
    {
        running?.StopAsync(new CancellationToken(true)).GetAwaiter().GetResult();
        running?.Dispose();
        running = null;
    }

    /// <summary>The listener stops within a second, but writing an account may take longer: <see cref="RequestPipeline.End"/> waits for it.</summary>
    public void Dispose()
    {
        StopListening();
        pipeline.End();
    }

    async Task Answer(HttpContext http)
    {
        if (!IsAllowed(http.Request))
        {
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        // The raw path: content addresses are escaped twice, and the framework would undo one of the two.
        var target = http.Features.Get<IHttpRequestFeature>()!.RawTarget.Split('?')[0];
        if (HttpMethods.IsPost(http.Request.Method) && target == $"/{ApiConstants.PROJECT_NAME}/{ApiConstants.END_POINT}")
            await pipeline.Answer(http);
        else if (HttpMethods.IsPost(http.Request.Method) && target.StartsWith(PaymentNotice.Path))
            http.Response.StatusCode = await pipeline.RecordPayment(PaymentNotice.Read(target), http.Request)
                ? StatusCodes.Status200OK : StatusCodes.Status404NotFound;
        else if (HttpMethods.IsGet(http.Request.Method) && contents.Find(target[1..]) is { } file)
            await Send(http.Response, file);
        else
            http.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    /// <summary>
    /// Whether a request uses the game's own host names, or this machine's, as tools do. Web pages are refused: browsers send an Origin header with
    /// their requests, or the page uses a host name of its own that resolves to this address.
    /// </summary>
    static bool IsAllowed(HttpRequest request) => !request.Headers.ContainsKey("Origin")
        && (request.Host.Host is "localhost" or "127.0.0.1" || SharedSettings.Current.IsHost(request.Host.Host));

    static async Task Send(HttpResponse response, string file)
    {
        response.ContentType = "application/octet-stream";
        response.ContentLength = new FileInfo(file).Length;
        await response.SendFileAsync(file);
    }

    sealed class Application(Func<HttpContext, Task> answer) : IHttpApplication<HttpContext>
    {
        public HttpContext CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);
        public Task ProcessRequestAsync(HttpContext http) => answer(http);
        public void DisposeContext(HttpContext http, Exception? exception) { }
    }
}
