using System.Text;

namespace Engine;

/// <param name="Status">0 if there was no answer at all.</param>
/// <param name="Body">Empty if the body was saved to a file.</param>
/// <param name="Fault">Why the request failed; null if it didn't. An error status counts as a failure.</param>
public sealed record HttpAnswer(int Status, byte[] Body, string? Fault)
{
    /// <summary>True if no connection was made, so that the server can't have received the request.</summary>
    public bool NeverReceived { get; init; }

    /// <summary>Only status 200 counts: a partial file or "not modified" isn't a complete answer.</summary>
    public bool IsSuccess => Status == 200 && Fault == null;

    public string Text => Encoding.UTF8.GetString(Body);
}
