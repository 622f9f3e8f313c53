/*
 * Runs requests as background tasks and reports failures as an HttpAnswer too. Send hands a call
 * to SendWithRetries, which repeats SendOnce while there is a fault and then posts the callback to
 * the frame thread. SendOnce builds the request and has the body streamed by Copy, to memory or to
 * a file. openRequests goes up before the work starts and down in the posted callback, so Busy
 * also covers answers not yet delivered. Once a call's Owner is no longer alive, its callbacks are
 * skipped.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>Sends HTTP requests in the background and calls back on the frame thread, once for each request.</summary>
public static class Http
{
    static readonly ConcurrentDictionary<string, int> localPorts = new(StringComparer.OrdinalIgnoreCase);
    /// <summary>
    /// Redirected requests must reach this machine without a proxy, hence two clients. Both are
    /// reused, so that their connections stay pooled.
    /// </summary>
    static readonly Lazy<HttpClient> internetClient = new(() => Client(true)), loopback = new(() => Client(false));

    /// <summary>Sends all requests for a host to a port of this machine instead. Their addresses and the Host header stay the same.</summary>
    public static void Redirect(string host, int port) => localPorts[host] = port;

    public static void Send(HttpCall call, Action<HttpAnswer> done)
    {
        Interlocked.Increment(ref openRequests);
        Task.Run(() => SendWithRetries(call, done));
    }

    /// <summary>Sends requests in order, at most <paramref name="atOnce"/> at a time. A request doesn't wait for the callback of the previous one.</summary>
    public static void Send(IEnumerable<(HttpCall Call, Action<HttpAnswer> Done)> calls, int atOnce)
    {
        // The whole series counts as one open request, so that Busy stays true between two of them.
        Interlocked.Increment(ref openRequests);
        Task.Run(async () =>
        {
            // The filter runs as each call is fetched, so a call whose owner has gone by then is
            // dropped without being sent.
            await Parallel.ForEachAsync(calls.Where(next => IsWanted(next.Call)), new ParallelOptions { MaxDegreeOfParallelism = atOnce }, async (next, _) =>
            {
                Interlocked.Increment(ref openRequests);
                await SendWithRetries(next.Call, next.Done);
            });
            Interlocked.Decrement(ref openRequests);
        });
    }

    /// <summary>Whether any request is still open.</summary>
    public static bool Busy => openRequests > 0;

    static int openRequests;

    static async Task SendWithRetries(HttpCall call, Action<HttpAnswer> done)
    {
        var answer = await SendOnce(call);
        // Retries counts the extra attempts: 2 allows three in all. A status of 400 or above is a
        // fault as well and is retried.
        for (var i = 0; i < call.Retries && answer.Fault != null && IsWanted(call); i++)
        {
            await Task.Delay(TimeSpan.FromSeconds(call.RetryDelay));
            // If an earlier attempt may have reached the server, the request doesn't count as unheard.
            if (IsWanted(call)) answer = await SendOnce(call) is var next && answer.NeverReceived ? next : next with { NeverReceived = false };
        }
        Frame.Post(() =>
        {
            // Counted down even if the callback is skipped, and before it runs, so that done
            // doesn't find its own request in Busy.
            Interlocked.Decrement(ref openRequests);
            if (IsWanted(call)) done(answer);
        });
    }

    /// <summary>
    /// A call without an owner is always wanted, since null doesn't match the pattern.
    /// </summary>
    static bool IsWanted(HttpCall call) => call.Owner is not { Alive: false };

    static async Task<HttpAnswer> SendOnce(HttpCall call)
    {
        using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(call.TimeOut));
        var status = 0;
        try
        {
            using var request = CreateRequest(call, out var client);
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, timeout.Token);
            // Kept outside the try block, so that a failure while reading the body still reports
            // the status.
            status = (int)response.StatusCode;
            // Only a 200 is saved, so an error page can't replace the file.
            var body = status == 200 && call.SaveTo != null ? await Save(call, response, timeout) : await ReadBody(call, response, timeout);
            return new(status, body, status >= 400 ? $"{status} {response.ReasonPhrase}" : null);
        }
        catch (OperationCanceledException)
        {
            // Also reached when Copy stops for an owner that has gone; the callback is skipped
            // then, so nobody gets this text.
            return new(status, [], $"received nothing for {call.TimeOut} seconds");
        }
        catch (Exception fault)
        {
            // With these two errors no connection was made. After others the server may have acted
            // on the request.
            var neverReceived = fault is HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError or HttpRequestError.NameResolutionError };
            return new(status, [], fault.Message) { NeverReceived = neverReceived };
        }
    }

    static HttpRequestMessage CreateRequest(HttpCall call, out HttpClient client)
    {
        // The server needs the path as written: normalising would remove a level of escapes. Only addresses with spaces or non-ASCII characters are normalised.
        var raw = new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = call.Address.All(c => c is > ' ' and < '\x7f') };
        if (!Uri.TryCreate(call.Address, raw, out var uri) || uri.Scheme is not ("http" or "https"))
            throw new ArgumentException($"\"{call.Address}\" isn't a web address");

        var request = new HttpRequestMessage(call.Form == null ? HttpMethod.Get : HttpMethod.Post, uri);
        client = internetClient.Value;
        if (localPorts.TryGetValue(uri.Host, out var port))
        {
            client = loopback.Value;
            // Read before uri is replaced, or the Host header would name the local address.
            request.Headers.Host = uri.Authority;
            Uri.TryCreate($"http://127.0.0.1:{port}{uri.PathAndQuery}", raw, out uri);
            request.RequestUri = uri;
        }
        if (call.Form != null) request.Content = new FormUrlEncodedContent(call.Form);
        foreach (var (name, value) in call.Headers ?? new Dictionary<string, string>())
        {
            // Content headers such as Content-Type are refused here and belong to the content.
            // Removing first replaces the type that the form has set, and a request without a form
            // gets an empty body to carry them.
            if (request.Headers.TryAddWithoutValidation(name, value)) continue;
            request.Content ??= new ByteArrayContent([]);
            request.Content.Headers.Remove(name);
            request.Content.Headers.TryAddWithoutValidation(name, value);
        }
        return request;
    }

    static async Task<byte[]> ReadBody(HttpCall call, HttpResponseMessage response, CancellationTokenSource timeout)
    {
        var body = new MemoryStream();
        await Copy(call, response, body, timeout);
        return body.ToArray();
    }

    static async Task<byte[]> Save(HttpCall call, HttpResponseMessage response, CancellationTokenSource timeout)
    {
        // SaveTo is replaced only after the download is complete and checked. The inner using
        // closes the file before the check and the move. An exception becomes a fault in SendOnce,
        // so an invalid file is downloaded again if retries are left.
        var tempPath = AtomicFile.TempPath(call.SaveTo!);
        try
        {
            await using (var file = File.Create(tempPath)) await Copy(call, response, file, timeout);
            if (call.IsValidFile?.Invoke(tempPath) == false) throw new InvalidDataException("the downloaded file is invalid");
            File.Move(tempPath, call.SaveTo!, true);
        }
        catch
        {
            File.Delete(tempPath);
            throw;
        }
        return [];
    }

    static async Task Copy(HttpCall call, HttpResponseMessage response, Stream to, CancellationTokenSource timeout)
    {
        await using var from = await response.Content.ReadAsStreamAsync(timeout.Token);
        // 0 if the server doesn't state a length.
        var all = response.Content.Headers.ContentLength ?? 0;
        var buffer = new byte[64 << 10];
        long received = 0;
        // 1 while no progress report is waiting, so that a fast download can't fill the frame
        // queue.
        var reported = 1;
        while (await from.ReadAsync(buffer, timeout.Token) is var count and > 0)
        {
            // Each block restarts the clock: TimeOut limits the silence, not the whole transfer.
            timeout.CancelAfter(TimeSpan.FromSeconds(call.TimeOut));
            if (!IsWanted(call)) throw new OperationCanceledException();
            await to.WriteAsync(buffer.AsMemory(0, count), timeout.Token);
            Interlocked.Add(ref received, count);
            if (call.Progress == null || Interlocked.Exchange(ref reported, 0) == 0) continue;
            Frame.Post(() =>
            {
                // Set back before received is read: a block that still found 0 had already added
                // its bytes, so this report includes them.
                Volatile.Write(ref reported, 1);
                if (IsWanted(call)) call.Progress(Interlocked.Read(ref received), all);
            });
        }
    }

    static HttpClient Client(bool proxy) =>
        new(new SocketsHttpHandler { UseCookies = false, UseProxy = proxy, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        {
            // The token in SendOnce sets the limit; the default of 100 seconds would cut off calls
            // with a longer TimeOut.
            Timeout = Timeout.InfiniteTimeSpan,
        };
}
