namespace Engine;

/// <summary>What to ask a server for. The same call can be sent again.</summary>
public sealed class HttpCall(string address)
{
    public string Address { get; } = address;

    /// <summary>The fields of a form to post. Without them the call only fetches.</summary>
    public IReadOnlyDictionary<string, string>? Form { get; init; }

    public IReadOnlyDictionary<string, string>? Headers { get; init; }

    /// <summary>Where to write what comes (only with status 200). The file appears when it is whole. Without it the answer holds the bytes.</summary>
    public string? SaveTo { get; init; }

    /// <summary>
    /// Looks at the file that came before it gets its name, on a thread of the network. False: it is thrown away, and the attempt has
    /// failed.
    /// </summary>
    public Func<string, bool>? Fits { get; init; }

    /// <summary>How many more times to try after a failure or an error status, and the seconds before each.</summary>
    public int Retries { get; init; }
    public float RetryDelay { get; init; } = 5;

    /// <summary>Seconds of silence after which an attempt has failed.</summary>
    public float TimeOut { get; init; } = 60;

    /// <summary>Who asks. When it is destroyed, the call ends and reports nothing.</summary>
    public Component? Owner { get; init; }

    /// <summary>Bytes that came and bytes in all (0: unknown), at most once a frame.</summary>
    public Action<long, long>? Progress { get; init; }
}
