using System.Text;

namespace Engine;

/// <param name="Status">0 if there was no answer at all.</param>
/// <param name="Body">Empty if it went into a file.</param>
/// <param name="Fault">Why the call failed; null if it didn't. An error status is a failure too.</param>
public sealed record HttpAnswer(int Status, byte[] Body, string? Fault)
{
    /// <summary>No server could be reached, so none can have heard of the call.</summary>
    public bool Unheard { get; init; }

    /// <summary>Only status 200 counts: a part of a file or "not modified" is no file.</summary>
    public bool Good => Status == 200 && Fault == null;

    public string Text => Encoding.UTF8.GetString(Body);
}
