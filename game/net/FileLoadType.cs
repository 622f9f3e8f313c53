namespace MirelQuorin;

/// <summary>How a caller wants a content file.</summary>
public enum FileLoadType
{
    /// <summary>The copy on this machine, fetched first when it is missing.</summary>
    LOCAL = 0,

    /// <summary>The address on the content host; its bytes stay in memory.</summary>
    DOWNLOAD = 1,

    /// <summary>The address on the content host; the decoded picture stays in the texture cache.</summary>
    DOWNLOAD_TEXTURE = 11,
}
