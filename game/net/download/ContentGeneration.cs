namespace MirelQuorin;

/// <summary>The state of the content that is made on this machine. On the first start the title opens before all of it is finished.</summary>
public static class ContentGeneration
{
    /// <summary>The progress from 0 to 1; null if no more content will be made.</summary>
    public static float? Progress { get; set; }

    /// <summary>Continues the work if it has stopped too early; null while it runs or when it is finished.</summary>
    public static Action? Resume { get; set; }

    /// <summary>Whether it has stopped because the disk is full.</summary>
    public static bool IsDiskFull { get; set; }

    /// <summary>Logs a failed download, which is an error only when all content is made.</summary>
    public static void LogFailedDownload(string address, string? fault)
    {
        var message = $"{ContentPath.ToReadable(address)} : {fault}";
        if (Progress == null) Log.Error(message);
        else Log.Info(message);
    }
}
