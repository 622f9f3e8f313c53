namespace Engine;

/// <summary>An HTTP request. It can be sent more than once.</summary>
public sealed class HttpCall(string address)
{
    public string Address { get; } = address;

    /// <summary>Form fields to post. Without them the request is a GET.</summary>
    public IReadOnlyDictionary<string, string>? Form { get; init; }

    public IReadOnlyDictionary<string, string>? Headers { get; init; }

    /// <summary>File to which the body is saved (only with status 200). It appears when it is complete. If null, the answer holds the bytes.</summary>
    public string? SaveTo { get; init; }

    /// <summary>Checks the downloaded file on a background thread before it gets its final name. False deletes it and counts as a failed attempt.</summary>
    public Func<string, bool>? IsValidFile { get; init; }

    /// <summary>Number of further attempts after a failure or an error status, and the seconds before each.</summary>
    public int Retries { get; init; }
    public float RetryDelay { get; init; } = 5;

    /// <summary>Seconds without data after which an attempt fails.</summary>
    public float TimeOut { get; init; } = 60;

    /// <summary>The component that sends the request. If it is destroyed, the request ends without a callback.</summary>
    public Component? Owner { get; init; }

    /// <summary>Gets the bytes received and the total (0 if unknown), at most once a frame.</summary>
    public Action<long, long>? Progress { get; init; }
}
