namespace MirelQuorin;

/// <summary>How a content file is loaded.</summary>
public enum FileLoadType
{
    /// <summary>From the copy on this machine, which is downloaded first if it is missing.</summary>
    LOCAL = 0,

    /// <summary>From the content host; its bytes stay in memory.</summary>
    DOWNLOAD = 1,

    /// <summary>From the content host; the decoded picture stays in the texture cache.</summary>
    DOWNLOAD_TEXTURE = 11,
}
